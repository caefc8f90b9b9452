using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Takes the place of a store: the packs lie with the bundles that have come with the game, and come from there into the cache.</summary>
public sealed class CLocalPacks : IPackDelivery
{
    private readonly List<CRequest> waiting = [];
    private bool isMobileDataAllowed;

    /// <summary>Shows the player the question and hands his answer on. Without it nobody asks.</summary>
    public Action<Action<bool>>? MobileDataQuestion { get; set; }

    /// <summary>Files of this machine cost nothing, so only those who want to see the question get it.</summary>
    private bool NeedsConfirmation => CConfigVorn.Instance is { ConfirmMobileData: true } && MobileDataQuestion != null && !isMobileDataAllowed;

    public bool IsDownloaded(CAssetBundleBase bundle) => BundleCache.IsCached(bundle.Filename, bundle.Hash128);

    public IPackRequest Retrieve(CAssetBundleBase bundle)
    {
        var request = new CRequest(bundle);
        if (NeedsConfirmation && !IsDownloaded(bundle))
            waiting.Add(request);
        else
            request.Begin();
        return request;
    }

    public IEnumerator ConfirmMobileData(Action<bool> onAnswer)
    {
        bool? answer = null;
        MobileDataQuestion!(given => answer = given);
        yield return Wait.Until(() => answer != null);
        if (answer == true)
        {
            isMobileDataAllowed = true;
            waiting.ForEach(request => request.Begin());
            waiting.Clear();
        }
        onAnswer(answer == true);
    }

    public BundleOpening? Open(CAssetBundleBase bundle) =>
        IsDownloaded(bundle) ? Bundle.OpenFile(BundleCache.PathOf(bundle.Filename, bundle.Hash128), bundle.Crc) : null;

    private sealed class CRequest(CAssetBundleBase bundle) : IPackRequest
    {
        private BundleRequest? copy;

        public EPackStatus Status => Error != EPadError.NoError || copy is { IsDone: true } ? EPackStatus.Done
            : copy == null ? EPackStatus.WaitingForWifi : EPackStatus.Coming;

        public EPadError Error
        {
            get => field != EPadError.NoError ? field : copy?.Result switch
            {
                null or RequestResult.InProgress or RequestResult.Success => EPadError.NoError,
                RequestResult.DataError => EPadError.Other,
                _ => EPadError.NetworkError,
            };
            private set;
        }

        public float Progress => copy?.Progress ?? 0;

        /// <summary>Does nothing for a pack that nobody wants any more.</summary>
        public void Begin()
        {
            if (Status == EPackStatus.Done)
                return;

            if (!BundleCache.IsCached(bundle.Filename, bundle.Hash128) && bundle.CachedSizeInMb > Folders.FreeMegabytes(Folders.Cache))
            {
                Error = EPadError.InsufficientStorage;
                return;
            }
            copy = new BundleRequest(bundle.StreamingAssetsPath, bundle.Hash128, bundle.Crc);
            copy.Send();
        }

        public void Cancel()
        {
            if (Status == EPackStatus.Done)
                return;

            Error = EPadError.Canceled;
            copy?.Abort();
        }
    }
}
