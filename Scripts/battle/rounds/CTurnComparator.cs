namespace Client;

/// <summary>
/// Who has the turn first. Ties are common, since less than one whole cycle counts as none, so the way of sorting decides
/// turns as well. That is why it stands here and not in the hands of a library.
/// </summary>
public sealed class CTurnComparator : IComparer<IHaveTurn>
{
    /// <summary>Up to this many are sorted by insertion; longer lists do not occur in a fight.</summary>
    private const int LongestShortList = 16;

    /// <summary>
    /// Below 0 when the first one has its turn before the second. Of two dead ones each stands before the other: behind
    /// the living they change their order whenever they are sorted.
    /// </summary>
    public int Compare(IHaveTurn? first, IHaveTurn? second)
    {
        if (!second!.CanHaveTurn)
            return -1;

        if (!first!.CanHaveTurn)
            return 1;

        var cycles = ToWholeCycles(first.RemainingCycleCount - second.RemainingCycleCount);
        return cycles != 0 ? cycles : second.LastTurnCount - first.LastTurnCount;
    }

    /// <summary>Sorts in place.</summary>
    public void Sort<T>(List<T> turns) where T : class, IHaveTurn
    {
        switch (turns.Count)
        {
            case <= 1:
                break;
            case 2:
                SwapIfNeeded(turns, 0, 1);
                break;
            case 3:
                SwapIfNeeded(turns, 0, 1);
                SwapIfNeeded(turns, 0, 2);
                SwapIfNeeded(turns, 1, 2);
                break;
            case <= LongestShortList:
                SortByInsertion(turns);
                break;
            default:
                turns.Sort(this);
                break;
        }
    }

    private void SwapIfNeeded<T>(List<T> turns, int first, int second) where T : class, IHaveTurn
    {
        if (Compare(turns[first], turns[second]) > 0)
            (turns[first], turns[second]) = (turns[second], turns[first]);
    }

    private void SortByInsertion<T>(List<T> turns) where T : class, IHaveTurn
    {
        for (var i = 1; i < turns.Count; i++)
        {
            var turn = turns[i];
            var place = i;
            while (place > 0 && Compare(turn, turns[place - 1]) < 0)
            {
                turns[place] = turns[place - 1];
                place--;
            }
            turns[place] = turn;
        }
    }

    /// <summary>Towards 0. A speed of 0 gives infinite cycles, which count as the lowest number, whatever their sign.</summary>
    private static int ToWholeCycles(float cycles) => float.IsInfinity(cycles) ? int.MinValue : (int)cycles;
}
