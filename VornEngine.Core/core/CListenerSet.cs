namespace VornEngine;

/// <summary>
/// The listeners of one event, each held once. They stand in numbered places and are read in that order. A new one takes
/// the place that was freed last, else the next one; an emptied set starts again at the first place. The order in which
/// listeners are called depends on it, and no collection of the platform promises such an order.
/// </summary>
internal sealed class CListenerSet<TListener> where TListener : Delegate
{
    // Marks of places. Real listeners have odd marks, so none of them is mistaken for these two.
    private const int Free = 0;
    private const int Missing = 2;

    private int[] marks;
    private TListener?[] listeners;
    private readonly Stack<int> freed = new();
    private int used;

    public CListenerSet(int room)
    {
        marks = room > 0 ? new int[room] : [];
        listeners = room > 0 ? new TListener[room] : [];
    }

    public int Count => used - freed.Count;

    public void Add(TListener? listener)
    {
        if (Find(listener) >= 0)
            return;

        if (!freed.TryPop(out var place))
            place = TakeNextPlace();

        marks[place] = MarkOf(listener);
        listeners[place] = listener;
    }

    public void Remove(TListener? listener)
    {
        var place = Find(listener);
        if (place < 0)
            return;

        marks[place] = Free;
        listeners[place] = null;
        freed.Push(place);
        if (Count == 0)
            Clear();
    }

    public void Clear()
    {
        Array.Clear(marks, 0, used);
        Array.Clear(listeners, 0, used);
        freed.Clear();
        used = 0;
    }

    public void CopyTo(List<TListener?> list)
    {
        for (var place = 0; place < used; place++)
        {
            if (marks[place] != Free)
                list.Add(listeners[place]);
        }
    }

    private static int MarkOf(TListener? listener) => listener is null ? Missing : listener.GetHashCode() | 1;

    private int Find(TListener? listener)
    {
        var mark = MarkOf(listener);
        for (var start = 0; start < used; start++)
        {
            var step = marks.AsSpan(start, used - start).IndexOf(mark);
            if (step < 0)
                return -1;

            start += step;
            if (Equals(listeners[start], listener))
                return start;
        }
        return -1;
    }

    private int TakeNextPlace()
    {
        if (used == marks.Length)
        {
            var room = Math.Max(4, used * 2);
            Array.Resize(ref marks, room);
            Array.Resize(ref listeners, room);
        }
        return used++;
    }
}
