using VornEngine;

namespace Engine;

/// <summary>Runs all groups and fitters, the outer ones first, in frames in which something has changed.</summary>
internal static class LayoutPass
{
    private static readonly List<(Component Component, IArranger Arranger, int Depth)> Arrangers = [];
    private static readonly Comparison<(Component Component, IArranger Arranger, int Depth)> ByDepth = (a, b) => a.Depth.CompareTo(b.Depth);

    private static bool hasChanged;
    private static int sortedAt;

    static LayoutPass() => StaticState.OnRestart(Arrangers.Clear);

    /// <summary>A size, a text or anything else that sizes depend on is another one now.</summary>
    public static void MarkChanged() => hasChanged = true;

    public static void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;

        field = value;
        hasChanged = true;
    }

    public static void Add<T>(T component) where T : Component, IArranger
    {
        Arrangers.Add((component, component, 0));
        sortedAt = -1;
        hasChanged = true;
    }

    public static void Remove(Component component)
    {
        Arrangers.RemoveAll(entry => entry.Component == component);
        hasChanged = true;
    }

    public static void Run()
    {
        if (sortedAt != Transform.OrderChanges)
            Sort();
        if (!hasChanged)
            return;

        for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
            foreach (var (_, arranger, _) in Arrangers)
                arranger.Arrange(axis);
        hasChanged = false;
    }

    private static void Sort()
    {
        for (var i = 0; i < Arrangers.Count; i++)
        {
            // On one object the size comes first, then the places in it.
            var depth = 2 * Arrangers[i].Component.Transform.Depth + (Arrangers[i].Component is LayoutGroup ? 1 : 0);
            Arrangers[i] = Arrangers[i] with { Depth = depth };
        }
        Arrangers.Sort(ByDepth);
        sortedAt = Transform.OrderChanges;
        hasChanged = true;
    }
}
