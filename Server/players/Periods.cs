namespace Server;

/// <summary>
/// Tells when what belongs to a day, a week, a month or a season ends. A clock that was wrong for a while ends nothing when it is
/// right again.
/// </summary>
internal static class Periods
{
    /// <param name="now">The number that the clock gives now.</param>
    /// <param name="last">The one that it gave before.</param>
    /// <param name="same">All other numbers that the contents have had because the clock went back.</param>
    /// <returns>Whether other contents begin.</returns>
    public static bool Begins(int now, int last, HashSet<int> same)
    {
        if (now > last && !same.Contains(now))
        {
            same.Clear();
            return true;
        }

        if (now != last)
            same.Add(last);
        return false;
    }
}
