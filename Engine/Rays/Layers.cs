using VornEngine;

namespace Engine;

/// <summary>Groups of objects that cameras and rays tell apart, up to 32. Their names stand in <c>Content/Layers.txt</c>, one a line.</summary>
public static class Layers
{
    internal const int Most = 32;

    private static string[]? names;

    static Layers() => StaticState.OnRestart(() => names = null);

    private static string[] Names => names ??= Read(Resources.Text("Layers") ?? "");

    /// <summary>The number of a layer; -1, with a line in the log, when the file does not have it.</summary>
    public static int Index(string name)
    {
        var index = Find(name);
        if (index < 0)
            EngineLog.Write(LogType.Error, $"there is no layer '{name}'");
        return index;
    }

    /// <summary>As <see cref="Index"/>, but says nothing about a missing one.</summary>
    internal static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>A bit for each of these layers.</summary>
    public static int Mask(params string[] names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Index(name) is >= 0 and var index)
                mask |= 1 << index;
        return mask;
    }

    private static string[] Read(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (lines.Length <= Most)
            return lines;

        EngineLog.Write(LogType.Error, $"Layers.txt has {lines.Length} layers; only the first {Most} count");
        return lines[..Most];
    }
}
