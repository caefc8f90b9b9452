namespace Client;

/// <summary>How a place in the league looks.</summary>
public enum ELeagueRankingVisual
{
    None = 0,
    Default = 1,
    Gold = 2,
    Silver = 3,
    Bronze = 4,
    Player = 5,
}
