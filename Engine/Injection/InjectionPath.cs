namespace Engine;

/// <summary>What is being made right now, outermost first. Messages tell it, so that one sees who needed what.</summary>
internal static class InjectionPath
{
    /// <summary>Nobody needs so many objects at once to make one, unless they need each other without end.</summary>
    private const int Deepest = 100;

    /// <summary>So many steps are told in a message.</summary>
    private const int Told = 10;

    private static readonly List<Type> Types = [];

    /// <summary>The one whose needs are being served.</summary>
    public static Type Last => Types[^1];

    public static bool IsEndless => Types.Count == Deepest;

    /// <summary>Dispose the result when the object is made.</summary>
    public static Step Enter(Type type)
    {
        Types.Add(type);
        return default;
    }

    /// <summary>Such as <c> (CFightController > CHpController)</c>; empty while nothing is being made.</summary>
    /// <param name="withLast">False where the message names the last one already.</param>
    public static string Tell(bool withLast)
    {
        var count = withLast ? Types.Count : Types.Count - 1;
        return count == 0 ? "" : $" ({string.Join(" > ", Types.Take(Math.Min(count, Told)).Select(type => type.Name))}{(count > Told ? " > ..." : "")})";
    }

    public static void Clear() => Types.Clear();

    public readonly struct Step : IDisposable
    {
        public void Dispose() => Types.RemoveAt(Types.Count - 1);
    }
}
