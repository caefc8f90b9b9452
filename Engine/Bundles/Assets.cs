namespace Engine;

public static class Assets
{
    /// <summary>Frees the memory of assets that nobody uses any more; they are made anew when they are asked for again.</summary>
    public static IWaitable ReleaseUnused() => new Release();

    private sealed class Release : IWaitable
    {
        public Release()
        {
            TemplateLibrary.Loosen();
            foreach (var bundle in Bundle.Loaded)
                bundle.Loosen();
            BackgroundWork.Run(() =>
            {
                // Unpacking leaves large gaps in the memory, which others could use.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
                GC.WaitForPendingFinalizers();
                App.Post(Finish);
            });
        }

        public bool KeepWaiting { get; private set; } = true;

        private void Finish()
        {
            foreach (var bundle in Bundle.Loaded)
                bundle.HoldAgain();
            TemplateLibrary.HoldAgain();
            RenderTexture.ReleaseOld();
            KeepWaiting = false;
        }
    }
}
