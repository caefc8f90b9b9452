using System.Numerics;
using VornEngine;

namespace Engine;

/// <summary>
/// Runs the groups and fitters that a change concerns, the outer ones first: those around it, and those whose own or
/// whose parent's size is another one. Closed screens stay awake, so most of them have nothing to do.
/// </summary>
internal static class LayoutPass
{
    private static readonly List<Entry> Arrangers = [];
    private static readonly List<RectTransform> Changed = [];
    private static readonly Comparison<Entry> ByDepth = (a, b) => a.Depth.CompareTo(b.Depth);
    private static readonly Predicate<Entry> HasLeft = entry => entry.Component.Ticket != entry.Ticket;

    private static bool isSorted, hasGaps, runsAgain;

    static LayoutPass() => StaticState.OnRestart(() =>
    {
        Arrangers.Clear();
        Changed.Clear();
    });

    /// <summary>A size, a text or anything else that sizes depend on is another one now.</summary>
    public static void MarkChanged(Component component) => (component.Transform as RectTransform)?.MarkLayout();

    public static bool Change<T>(Component component, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        MarkChanged(component);
        return true;
    }

    public static void Add<T>(T component) where T : Component, IArranger
    {
        Arrangers.Add(new Entry(component, component));
        isSorted = false;
        MarkChanged(component);
    }

    public static void Remove(Component component)
    {
        hasGaps = true;
        MarkChanged(component);
    }

    /// <summary>A rectangle hangs somewhere else, with all that lies below it.</summary>
    public static void MarkMoved() => isSorted = false;

    /// <summary>Remembers a rectangle whose mark this pass takes away.</summary>
    public static void Note(RectTransform rectangle) => Changed.Add(rectangle);

    /// <summary>A width has followed from a height, which the groups around it have not seen yet.</summary>
    public static void RunAgain() => runsAgain = true;

    public static void Run()
    {
        if (Changed.Count == 0)
            return;

        Sort();
        runsAgain = false;
        ArrangeAll();
        if (runsAgain)
            ArrangeAll();
        foreach (var rectangle in Changed)
            rectangle.NeedsLayout = false;
        Changed.Clear();
    }

    private static void ArrangeAll()
    {
        for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
            for (var i = 0; i < Arrangers.Count; i++)
                if (Arrangers[i].IsConcerned)
                    Arrange(Arrangers[i], axis);
        foreach (var entry in Arrangers)
            entry.NoteSizes();
    }

    private static void Arrange(Entry entry, Axis axis)
    {
        try
        {
            entry.Arranger.Arrange(axis);
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, entry.Component);
        }
    }

    private static void Sort()
    {
        if (hasGaps)
            Arrangers.RemoveAll(HasLeft);
        hasGaps = false;
        if (isSorted)
            return;

        isSorted = true;
        foreach (var entry in Arrangers)
            entry.FindDepth();
        Arrangers.Sort(ByDepth);
    }

    private sealed class Entry(Component component, IArranger arranger)
    {
        public readonly Component Component = component;
        public readonly IArranger Arranger = arranger;
        public readonly int Ticket = component.Ticket;
        private (Vector2 Own, Vector2 Around) known;

        public int Depth { get; private set; }

        public bool IsConcerned => Rectangle.NeedsLayout || known != Sizes;

        private RectTransform Rectangle => (RectTransform)Component.Transform;

        private (Vector2 Own, Vector2 Around) Sizes => (Rectangle.Rect.Size, (Rectangle.Parent as RectTransform)?.Rect.Size ?? default);

        public void NoteSizes() => known = Sizes;

        /// <summary>On one object the size comes first, then the places in it.</summary>
        public void FindDepth() => Depth = 2 * Rectangle.Depth + (Arranger is LayoutGroup ? 1 : 0);
    }
}
