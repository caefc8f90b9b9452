namespace Engine;

/// <summary>Where files lie. The host may set other folders before anything reads them; tests use temporary ones.</summary>
public static class Folders
{
    private const string Program = "Quellrun";
    private const int Megabyte = 1_000_000;

    /// <summary>With less room than this, saving may fail.</summary>
    private const int MegabytesToSave = 10;

    /// <summary>The player's own files.</summary>
    public static string Data { get; set; } = Path.Combine(OfPlayer(), Program);

    /// <summary>What is shipped with the game. It may be read only.</summary>
    public static string Game { get; set; } = AppContext.BaseDirectory;

    /// <summary>The bundles with their index. In the repository the content builder sets it to where it has written them.</summary>
    public static string Bundles { get; set; } = Path.Combine(AppContext.BaseDirectory, "Bundles");

    /// <summary>What can be loaded again.</summary>
    public static string Cache { get; set; } = Path.Combine(OfPlayer(), Program, "Cache");

    /// <summary>The space left where this path lies or would lie.</summary>
    public static long FreeMegabytes(string path)
    {
        var folder = new DirectoryInfo(path);
        while (folder is { Exists: false, Parent: { } parent })
            folder = parent;
        return new DriveInfo(folder.FullName).AvailableFreeSpace / Megabyte;
    }

    /// <summary>How much room is missing for the player's own files; 0 if there is enough.</summary>
    public static long MegabytesMissingToSave() => Math.Max(0, MegabytesToSave - FreeMegabytes(Data));

    private static string OfPlayer()
    {
        var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return folder.Length > 0 ? folder : AppContext.BaseDirectory;    // a user without a home
    }
}
