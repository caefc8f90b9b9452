namespace ServerData;

/// <summary>The season of the hero pass.</summary>
public sealed class CSeasonTransportData(int actualSeason, long seasonEndTime, bool isSeasonRefreshed)
{
    public int ActualSeason { get; private set; } = actualSeason;

    /// <summary>In unix seconds.</summary>
    public long SeasonEndTime { get; private set; } = seasonEndTime;

    /// <summary>Began since the player's last connection.</summary>
    public bool IsSeasonRefreshed { get; private set; } = isSeasonRefreshed;
}
