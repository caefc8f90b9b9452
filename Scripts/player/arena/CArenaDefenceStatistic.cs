using ServerData;

namespace Client;

/// <summary>How well the player's defence does.</summary>
public sealed class CArenaDefenceStatistic
{
    /// <summary>In seconds.</summary>
    public const int AutoRefreshDataWithServerInterval = 3600;

    private long lastRefreshTime;

    public CArenaDefenceStatistic(CArenaDefenceStatisticTransportData? data) => SetupTransportData(data);

    /// <summary>How often others were offered this defence.</summary>
    public int OverallGenerated { get; private set; }

    /// <summary>How often they attacked it.</summary>
    public int OverallTargeted { get; private set; }

    /// <summary>How often it held.</summary>
    public int OverallDefended { get; private set; }

    /// <summary>The part of the attacks that it held against.</summary>
    public float OverallSuccess { get; private set; }

    public int LastWeekGenerated { get; private set; }
    public int LastWeekTargeted { get; private set; }
    public int LastWeekDefended { get; private set; }
    public float LastWeekSuccess { get; private set; }

    public void SetupTransportData(CArenaDefenceStatisticTransportData? data)
    {
        if (data == null)
            return;

        lastRefreshTime = CTime.UnixTimestamp();
        OverallGenerated = data.OverallGenerated;
        OverallTargeted = data.OverallTargeted;
        OverallDefended = data.OverallDefended;
        OverallSuccess = PartOf(OverallDefended, OverallTargeted);
        LastWeekGenerated = data.LastWeekGenerated;
        LastWeekTargeted = data.LastWeekTargeted;
        LastWeekDefended = data.LastWeekDefended;
        LastWeekSuccess = PartOf(LastWeekDefended, LastWeekTargeted);
    }

    /// <summary>Asks the server again once an hour.</summary>
    /// <param name="isDataSendToServer">Only then does the callback run.</param>
    public void TryAutoRefreshDataWithServer(out bool isDataSendToServer, CServerHits serverHits, CPlayTimeCounter playTimeCounter, Action onSuccess)
    {
        isDataSendToServer = CTime.UnixTimestamp() - lastRefreshTime >= AutoRefreshDataWithServerInterval;
        if (!isDataSendToServer)
            return;

        serverHits.Hit<CAutoRefreshArenaDefenceStatisticRequest, CAutoRefreshArenaDefenceStatisticResponse>(new(playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response => SetupTransportData(response.Statistic))
            .SuccessCallback(_ => onSuccess())
            .Go();
    }

    private static float PartOf(int count, int all) => all == 0 ? 0 : (float)count / all;
}
