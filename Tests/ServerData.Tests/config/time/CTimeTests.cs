/*
 * Tests the day, midnight and offset arithmetic of CTime against a clock that stands still.
 * SetClock replaces the source of the current time, and the offset is further static state.
 * Dispose restarts that state after each test, so that neither leaks into the next one.
 */
using VornEngine;

namespace ServerData.Tests;

public sealed class CTimeTests : IDisposable
{
    /// <summary>
    /// Day 19723 since the epoch: 19723 * 86400 = 1704067200.
    /// </summary>
    private const long NewYear2024 = 1704067200;

    public void Dispose() => StaticState.Restart();

    [Fact]
    public void The_clock_drops_fractions_and_counts_days_and_weekdays()
    {
        // The 700 milliseconds must vanish, or the timestamps below would not be whole seconds.
        SetClock(new DateTime(2024, 1, 1, 0, 0, 0, 700, DateTimeKind.Utc));

        Assert.Equal(NewYear2024, CTime.UnixTimestamp());
        Assert.Equal(NewYear2024, CTime.ServerTimeProvider.GetTime());
        Assert.Equal(19723, CTime.GetCurrentDay(0));
        Assert.Equal(19722, CTime.GetCurrentDay(-1));
        Assert.Equal(DayOfWeek.Monday, CTime.GetCurrentDayOfWeek());
        Assert.Equal(NewYear2024, CTime.UnixTimestampFromEpochDays(19723));
        Assert.Equal(19722, CTime.EpochDays(NewYear2024 - 1, 0));
    }

    [Theory]
    [InlineData(1, 12, 2)]
    [InlineData(2, 0, 3)]       // midnight itself waits for the next one
    public void The_next_midnight_is_a_moment_not_a_span(int day, int hour, int midnightOfDay)
    {
        SetClock(new DateTime(2024, 1, day, hour, 0, 0, DateTimeKind.Utc));
        // Noon on January 1 gives the timestamp 1704067200 + 86400 = 1704153600, not the 43200
        // seconds that are left.
        Assert.Equal(CTime.UnixTimestamp(new DateTime(2024, 1, midnightOfDay)), CTime.GetSecondsToMidnight(0));
    }

    [Fact]
    public void The_servers_offset_moves_everything_but_given_dates()
    {
        // Half an hour before midnight, an offset of one hour is enough to move the day from 19723
        // to 19724.
        var now = new DateTime(2024, 1, 1, 23, 30, 0, DateTimeKind.Utc);
        SetClock(now);
        CTime.SetTimeOffsetInSecs(3600);

        Assert.Equal(now.AddHours(1), CTime.GetTime());
        Assert.Equal(19724, CTime.GetCurrentDay(0));
        Assert.Equal(3600, CTime.UnixTimestamp() - CTime.UnixTimestamp(now, includeOffset: false));

        // Adding works on top of the offset set before: 3600 - 3600 = 0.
        CTime.AddTimeOffsetInSecs(-3600);
        Assert.Equal(now, CTime.GetTime());
    }

    private static void SetClock(DateTime now) => UtcClock.Use(() => now);
}
