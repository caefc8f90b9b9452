using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The server's clock in unix seconds: set at every connection and moved on by this machine's own clock. It rounds up, so it
/// can be a second ahead.
/// </summary>
public sealed class CServerTime : Component, ITimeProvider
{
    /// <summary>Now.</summary>
    public long EpochTime;

    /// <summary>The moment that the last connection named for the start of the server's day.</summary>
    public long DayRefreshTime;

    private DateTime appStartupTime = UtcClock.Now;
    private long lastServerTimestamp;

    /// <summary>Whole seconds since the last connection.</summary>
    public int RealtimeSinceStartup => (int)Math.Ceiling((UtcClock.Now - appStartupTime).TotalSeconds);

    public DateTime UtcTime => CTime.GetTime(EpochTime);

    public void Init() => appStartupTime = UtcClock.Now;

    public long GetTime() => EpochTime;

    public void OnTimestampReceived(long pTimestamp)
    {
        lastServerTimestamp = pTimestamp;
        appStartupTime = UtcClock.Now;
        EpochTime = pTimestamp + RealtimeSinceStartup;
    }

    protected override void OnUpdate() => EpochTime = lastServerTimestamp + RealtimeSinceStartup;
}
