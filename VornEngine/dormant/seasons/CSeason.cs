namespace VornEngine;

/// <summary>A time of the year with decorations of its own. It may run over the turn of the year.</summary>
public sealed class CSeason(ESeason id, CSeason.SDate from, CSeason.SDate to)
{
    /// <summary>A day that every year has.</summary>
    public readonly struct SDate(int day, int month)
    {
        public int Day { get; } = day;
        public int Month { get; } = month;

        public bool IsLeapDay => (Day, Month) == (29, 2);

        internal DateOnly In(int year) => new(year, Month, Day);
    }

    public ESeason Id { get; } = id;
    public SDate From { get; } = from;
    public SDate To { get; } = to;

    /// <summary>Today, by the calendar of Greenwich. The first and the last day belong to the season.</summary>
    public bool IsActive
    {
        get
        {
            var today = DateOnly.FromDateTime(UtcClock.Now);
            var from = From.In(today.Year);
            var to = To.In(today.Year);
            return from > to ? today <= to || today >= from : today >= from && today <= to;
        }
    }
}
