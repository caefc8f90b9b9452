namespace Engine;

/// <summary>
/// Empty folders for the player's files, so that a test neither sees nor changes what its developer has played. Each game of
/// a test gets its own; a test that starts the game several times lends them first and keeps them in between.
/// </summary>
public sealed class LentFolders : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("game").FullName;
    private readonly string usualData = Folders.Data;
    private readonly string usualCache = Folders.Cache;
    private readonly string usualBundles = Folders.Bundles;

    public LentFolders()
    {
        AreLent = true;
        Folders.Data = Path.Combine(root, "Data");
        Folders.Cache = Path.Combine(root, "Cache");
    }

    public static bool AreLent { get; private set; }

    public void Dispose()
    {
        AreLent = false;
        Folders.Data = usualData;
        Folders.Cache = usualCache;
        Folders.Bundles = usualBundles;    // building the content sets it
        Directory.Delete(root, recursive: true);
    }
}
