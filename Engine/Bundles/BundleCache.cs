namespace Engine;

/// <summary>Keeps fetched bundles on the disk, each under its name and version.</summary>
public static class BundleCache
{
    private static string Folder => Path.Combine(Folders.Cache, "Bundles");

    /// <summary>A folder needs no time to get ready.</summary>
    public static bool Ready => true;

    public static bool IsCached(string name, Hash128 version) => File.Exists(PathOf(name, version));

    public static void DropOtherVersions(string name, Hash128 version)
    {
        if (!Directory.Exists(Folder))
            return;

        foreach (var file in Directory.GetFiles(Folder, SafeName(name) + ".*"))
            if (Hash128.TryParse(Path.GetExtension(file)[1..], out var other) && other != version)
                File.Delete(file);
    }

    internal static string PathOf(string name, Hash128 version) => Path.Combine(Folder, $"{SafeName(name)}.{version}");

    /// <summary>Names come from addresses: only what cannot lead to another folder stays in them.</summary>
    private static string SafeName(string name) => string.Concat(name.Select(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.' ? letter : '_'));
}
