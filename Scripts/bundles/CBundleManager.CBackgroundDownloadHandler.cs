using System.Collections;
using Engine;
using VornEngine;

namespace Client;

public sealed partial class CBundleManager
{
    /// <summary>Brings all bundles onto this machine while the player plays, and tries again until they are there.</summary>
    public sealed class CBackgroundDownloadHandler(CBundleManager bundleManager)
    {
        private const float RetryDelayInSec = 3;

        /// <summary>Null before the first attempt and between two of them.</summary>
        public CBundleRequest? CurrentBackgroundLoad { get; private set; }

        public bool IsRunning { get; private set; }
        public bool IsDone { get; private set; }

        /// <summary>Until the next attempt.</summary>
        public float RetrySeconds { get; private set; }

        public bool IsDownloading => IsRunning && CurrentBackgroundLoad != null;

        public void StartDownload()
        {
            IsRunning = true;
            bundleManager.Run(Download());
        }

        public void ForceRetry() => RetrySeconds = 0;

        private IEnumerator Download()
        {
            while (true)
            {
                CurrentBackgroundLoad = bundleManager.LoadBundles(bundleManager.GetAllBundleIds(), pSimultaneousDownload: false);
                while (CurrentBackgroundLoad.IsProcessing)
                    yield return null;
                if (!CurrentBackgroundLoad.Failed)
                    break;

                // The player wants none of it now. Whatever he needs then comes by itself, and the rest when he plays again.
                if (CurrentBackgroundLoad.Error == EBundleLoadResult.Aborted)
                {
                    (IsRunning, CurrentBackgroundLoad) = (false, null);
                    yield break;
                }

                CurrentBackgroundLoad = null;
                for (RetrySeconds = RetryDelayInSec; RetrySeconds > 0; RetrySeconds = Math.Max(0, RetrySeconds - Time.UnscaledDelta))
                    yield return null;
            }
            (IsRunning, IsDone) = (false, true);
        }
    }
}
