using System.Collections;
using VornEngine;

namespace Client;

public sealed partial class CBundleManager
{
    /// <summary>
    /// What a screen wants to have open. It may be done at once; else the screen waits while it is downloading, calls
    /// <see cref="Unpack"/> and waits until it is done.
    /// </summary>
    public sealed class CLoadRequest
    {
        private readonly CBundleManager bundleManager;
        private readonly int[] bundleIds;

        /// <summary>Others bring these bundles, and the request only shows how far they are.</summary>
        private bool isBroughtByOthers;

        public CLoadRequest(CBundleManager bundleManager, int[] bundleIds)
        {
            (this.bundleManager, this.bundleIds) = (bundleManager, bundleIds);
            IsDone = bundleManager.AreBundlesLoaded([.. bundleManager.GetAllBundlesWithDependencies(bundleIds)]);
            bundleManager.AddLoadedBundles(bundleIds);
            if (!IsDone)
                bundleManager.Run(Begin());
        }

        /// <summary>Null until the way is free.</summary>
        public CBundleRequest? Request { get; private set; }

        public bool IsDone { get; private set; }
        public bool IsDownloading => Request == null || isBroughtByOthers || (!Request.Failed && Request.IsProcessing);

        public void Unpack() => bundleManager.Run(UnpackAll());

        /// <summary>What comes in the background already comes next, and nothing comes twice.</summary>
        private IEnumerator Begin()
        {
            var background = bundleManager.BackgroundDownload;
            if (background.IsRunning && !background.IsDownloading)
                background.ForceRetry();
            while (background.IsRunning && !background.IsDownloading)
                yield return null;

            if (background.IsDownloading)
            {
                var coming = background.CurrentBackgroundLoad!;
                coming.PrioritizeDownload(bundleIds);
                var wanted = Array.FindAll(coming.BundlesToDownload, bundle => bundleIds.Contains(bundle.VornBundle.Id));
                (Request, isBroughtByOthers) = (new CBundleRequest(bundleManager, wanted, wanted), true);
                while (coming.IsProcessing && Request.IsProcessing)
                    yield return null;
            }
            isBroughtByOthers = false;
            Request = bundleManager.LoadBundles(bundleIds, pSimultaneousDownload: false);
        }

        private IEnumerator UnpackAll()
        {
            yield return Request!.UnpackBundles();
            if (!Request.Failed && bundleManager.sceneRequest == this)
                bundleManager.SetLoadedBundlesAndUnloadOld(bundleIds);
            IsDone = true;
        }
    }
}
