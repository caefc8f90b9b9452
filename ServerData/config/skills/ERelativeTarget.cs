namespace ServerData;

/// <summary>Fighters as seen from the source and the target of an event of the fight.</summary>
public enum ERelativeTarget
{
    None = 0,
    Target = 1,
    Source = 2,
    TargetTeam = 3,
    SourceTeam = 4,
    SourceEnemyTeam = 5,           // the team that the source fights against
    RandomEnemyTeam = 6,           // one fighter of the source's enemy team
    RandomAllyTeam = 7,            // one fighter of the source's team
    TargetNearby = 8,              // the target and those beside it
    SourceTeamOthers = 9,
    TargetTeamOthers = 10,
    RandomTargetTeam = 11,         // one fighter of the target's team
    RandomTargetTeamOthers = 12,
}
