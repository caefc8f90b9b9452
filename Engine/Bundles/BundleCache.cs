namespace Engine;

/// <summary>Keeps fetched bundles on the disk, each under its name and version.</summary>
public static class BundleCache
{
    private static string Folder => Path.Combine(Folders.Cache, "Bundles");

    public static bool IsCached(string name, Hash128 version) => File.Exists(PathOf(name, version));

    /// <summary>Also clears away what is left of downloads that were cut short.</summary>
    public static void DropOtherVersions(string name, Hash128 version)
    {
        if (!Directory.Exists(Folder))
            return;

        var wanted = PathOf(name, version);
        foreach (var file in Directory.GetFiles(Folder, SafeName(name) + ".*"))
            if (file != wanted && HasVersion(file, wanted.LastIndexOf('.') + 1))
                Delete(file);
    }

    /// <summary>What is being written stays until the next time, and so does what the disk does not give up.</summary>
    internal static void Delete(string path)
    {
        try
        {
            new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
        }
    }

    /// <summary>Where it lies or would lie.</summary>
    public static string PathOf(string name, Hash128 version) => Path.Combine(Folder, $"{SafeName(name)}.{version}");

    /// <summary>Downloads that were never finished have more behind it.</summary>
    private static bool HasVersion(string path, int at) =>
        path.Length >= at + Hash128.Digits && Hash128.TryParse(path.Substring(at, Hash128.Digits), out _);

    /// <summary>Names come from addresses: only what cannot lead to another folder stays in them.</summary>
    private static string SafeName(string name) => string.Concat(name.Select(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.' ? letter : '_'));
}
