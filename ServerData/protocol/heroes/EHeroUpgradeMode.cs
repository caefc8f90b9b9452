namespace ServerData;

/// <summary>What an upgrade does to a hero.</summary>
public enum EHeroUpgradeMode
{
    None = 0,
    LevelUp = 1,
    RankUp = 2,
}
