using VornEngine;

namespace Engine;

/// <summary>
/// What is always at hand. Texts that the engine needs before any bundle is open lie as files beside the program; all
/// else is in the bundle "Resources", which opens by itself. Names are paths without ending, in any letter case.
/// </summary>
public static class Resources
{
    public const string BundleName = "Resources";

    private static Dictionary<string, string>? pathsByName;
    private static string listedFrom = "";
    private static bool areFilesOpen, hasLookedForBundle;
    private static uint openChecksum;

    static Resources() => StaticState.OnRestart(() => (pathsByName, areFilesOpen, hasLookedForBundle) = (null, false, false));

    private static string FileFolder => Path.Combine(Folders.Game, "Resources");

    /// <summary>Null when nothing of that name and type is there.</summary>
    public static T? Load<T>(string path) where T : class => OwnBundle()?.Load<T>(path);

    /// <summary>A text with its folder, such as <c>Scenes/Start</c>; null when there is none.</summary>
    public static string? Text(string path) => Files().TryGetValue(path, out var file) ? File.ReadAllText(file) : OwnBundle()?.Text(path);

    /// <summary>Opens the bundle anew when it has been built again since. What was taken from it before stays as it was.</summary>
    public static void Refresh()
    {
        if (hasLookedForBundle && FindRecord()?.Checksum != openChecksum)
        {
            OwnBundle()?.Unload(withObjects: false);
            hasLookedForBundle = false;
        }
        Open();
    }

    /// <summary>Makes the files and the bundle a part of <see cref="Content"/>. Call it again when the bundle was not there yet.</summary>
    public static void Open()
    {
        if (!areFilesOpen && Directory.Exists(FileFolder))
        {
            areFilesOpen = true;
            Content.Add(new ContentFolder(FileFolder));
        }
        OwnBundle();
    }

    private static Bundle? OwnBundle()
    {
        if (!hasLookedForBundle && File.Exists(Path.Combine(Folders.Bundles, BundleIndex.FileName)))
        {
            hasLookedForBundle = true;
            if (FindRecord() is { } record)
            {
                openChecksum = record.Checksum;
                Bundle.OpenNow(Path.Combine(Folders.Bundles, record.FileName), record.Checksum);
            }
        }
        return Bundle.Loaded.FirstOrDefault(bundle => bundle.Name == BundleName);
    }

    private static BundleRecord? FindRecord() => BundleIndex.Read(Folders.Bundles).Bundles.FirstOrDefault(bundle => bundle.Name == BundleName);

    private static Dictionary<string, string> Files()
    {
        var folder = FileFolder;
        if (pathsByName != null && listedFrom == folder)
            return pathsByName;

        pathsByName = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (Directory.Exists(folder))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                pathsByName[Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')] = file;
        listedFrom = folder;
        return pathsByName;
    }
}
