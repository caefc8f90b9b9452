namespace Engine;

/// <summary>Finds assets in whatever bundle has them.</summary>
public static class Assets
{
    /// <summary>The asset of that name, or the component of a template. Null when no open bundle has one of that type.</summary>
    public static T? Find<T>(string name) where T : class => Find(typeof(T), name) as T;

    public static object? Find(Type type, string name)
    {
        foreach (var bundle in Bundle.Loaded)
            if (bundle.Load(type, name) is { } found)
                return found;
        return null;
    }

    /// <summary>A text of the content by its path, such as <c>Menus/Shop</c>: from an open bundle, or shipped beside the game.</summary>
    public static string? Text(string path)
    {
        foreach (var bundle in Bundle.Loaded)
            if (bundle.Text(path) is { } text)
                return text;
        return Resources.Text(path);
    }

    /// <summary>Frees the memory of assets that nobody uses any more; they are made anew when they are asked for again.</summary>
    public static IWaitable ReleaseUnused() => new Release();

    private sealed class Release : IWaitable
    {
        public Release()
        {
            foreach (var bundle in Bundle.Loaded)
                bundle.Loosen();
            BackgroundWork.Run(() =>
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
                App.Post(Finish);
            });
        }

        public bool KeepWaiting { get; private set; } = true;

        private void Finish()
        {
            foreach (var bundle in Bundle.Loaded)
                bundle.HoldAgain();
            KeepWaiting = false;
        }
    }
}
