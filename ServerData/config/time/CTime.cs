using VornEngine;

namespace ServerData;

/// <summary>
/// The clock of the game: seconds since 1970, shifted by an offset that the server may set. Days and midnights are those
/// of UTC. A time zone offset is given in seconds.
/// </summary>
public static class CTime
{
    public const int SecondsPerDay = 86400;

    public static readonly DateTime EpochTime = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    public static readonly CServerTimeProvider ServerTimeProvider = new();

    private static long timeOffset;

    static CTime() => StaticState.OnRestart(ResetTimeOffsetInSecs);

    public static long UnixTimestamp() => UnixTimestamp(UtcClock.Now);

    public static long UnixTimestamp(DateTime pFromDate, bool includeOffset = true) =>
        ((pFromDate - EpochTime).Ticks / TimeSpan.TicksPerSecond) + (includeOffset ? timeOffset : 0);

    public static DateTime GetTime() => GetTime(UnixTimestamp());
    public static DateTime GetTime(long pSecs) => EpochTime.AddSeconds(pSecs);

    /// <summary>The moment of the next midnight in seconds since 1970, not the time that is left until then.</summary>
    public static long GetSecondsToMidnight(long clientTimeZoneOffset) =>
        UnixTimestamp(GetTime().Date.AddDays(1), includeOffset: false) - clientTimeZoneOffset;

    public static int GetCurrentDay(long clientTimeZoneOffset) => EpochDays(UnixTimestamp(), clientTimeZoneOffset);

    /// <summary>The number of the day, counted from 1970, in which a moment lies.</summary>
    public static int EpochDays(long fromTime, long clientTimeZoneOffset) => (int)((fromTime + clientTimeZoneOffset) / SecondsPerDay);

    /// <summary>The first Sunday after the start of 1970 was day 3.</summary>
    public static DayOfWeek GetCurrentDayOfWeek() => (DayOfWeek)((GetCurrentDay(0) - 3) % 7);

    public static long UnixTimestampFromEpochDays(int dayes) => dayes * (long)SecondsPerDay;

    public static void SetTimeOffsetInSecs(long pValue) => timeOffset = pValue;
    public static void AddTimeOffsetInSecs(long pValue) => timeOffset += pValue;
    public static long GetTimeOffsetInSecs() => timeOffset;
    public static void ResetTimeOffsetInSecs() => timeOffset = 0;

    public sealed class CServerTimeProvider : ITimeProvider
    {
        public long GetTime() => UnixTimestamp();
    }
}
