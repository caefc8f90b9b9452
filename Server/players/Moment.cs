using VornEngine;

namespace Server;

/// <summary>
/// A time of the server, in unix seconds, and its calendar. A developer can make the days shorter; weeks and months then follow.
/// </summary>
/// <param name="DaysPerSeason">For hero passes and leagues alike; null leaves their own lengths.</param>
public readonly record struct Moment(long Seconds, int SecondsPerDay, int? DaysPerSeason)
{
    /// <summary>The game's clock rounds up, and so runs a little ahead.</summary>
    public const int MaxSecondsAhead = 5;

    private const int DaysPerWeek = 7;
    private const int DaysPerMonth = 30;
    private const int MondayOffset = 3;     // the first day of 1970 was a Thursday

    public int Day => (int)(Seconds / SecondsPerDay);
    public int Week => (Day + MondayOffset) / DaysPerWeek;
    public int Month => Day / DaysPerMonth;
    public long EndOfWeek => ((Week + 1L) * DaysPerWeek - MondayOffset) * SecondsPerDay;
    public DateTime Date => DateTime.UnixEpoch.AddSeconds(Seconds).Date;

    /// <summary>The latest time that the game can already show.</summary>
    public Moment Ahead => After(MaxSecondsAhead);

    public Moment After(long seconds) => this with { Seconds = Seconds + seconds };
    public long AfterDays(int days) => Seconds + (long)days * SecondsPerDay;

    public static Moment Now(ServerOptions options) =>
        new((long)(UtcClock.Now - DateTime.UnixEpoch).TotalSeconds + options.ClockOffset, options.SecondsPerDay, options.DaysPerSeason);
}
