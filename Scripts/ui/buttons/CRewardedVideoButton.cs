using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Brings a reward for watching a video. Players without adverts get it at once. It cannot be pressed while there is no video
/// or none is left for it; its owner refreshes it when that may have changed.
/// </summary>
public class CRewardedVideoButton : CButton
{
    private const string WatchKey = "General.Watch";
    private const string ClaimKey = "Claim";

    /// <summary>In seconds; longer than any double click.</summary>
    private const float RestDuration = 1;

    private CPlayerNoAdsStatusUpdater noAdsStatusUpdater = null!;
    private CQrAdsManager adsManager = null!;
    private CPlayer player = null!;
    private CAnalytics analytics = null!;
    private CQrTranslation translation = null!;

    private bool inited;
    private ERewardedVideoPlacement placement;
    private Func<bool>? isVideoAvailable;
    private Func<bool>? canStart;
    private Action? onStart;
    private Action? onFailStart;
    private Action? onSuccess;
    private Action? onFailed;
    private Routine? rest;

    /// <summary>Invites to watch, where the screen does not say what the video brings.</summary>
    [Authored] private CTextTranslation? caption;

    [Authored] private Image? videoIcon;
    [Authored] private Sprite? noAdsEnableSprite;
    [Authored] private Sprite? noAdsDisableSprite;

    /// <summary>Leaves the icon to the screen.</summary>
    [Authored] private bool canSkipRefreshVideoIcon;

    public virtual bool IsVideoAvailable => rest is not { IsDone: false } && adsManager.IsAdReady(EAdUnit.Rewarded) && isVideoAvailable?.Invoke() != false;

    public override bool CanBeUsed => !inited || IsVideoAvailable;

    /// <summary>What the button says. Players without adverts have nothing to watch.</summary>
    public string CaptionKey => player.NoAdsManager.IsActive ? ClaimKey : WatchKey;

    /// <summary>Counts once; the setters change things later.</summary>
    /// <param name="isVideoAvailable">Whether one is left for this button; none means always.</param>
    /// <param name="onClose">Not used.</param>
    /// <param name="canStart">Asked at the click, before anything plays.</param>
    public virtual void Init(
        ERewardedVideoPlacement placement, Func<bool>? isVideoAvailable = null, Action? onSuccess = null, Action? onStart = null, Action? onClose = null,
        Action? onFailed = null, Action? onFailStart = null, Func<bool>? canStart = null)
    {
        if (inited)
            return;

        inited = true;
        this.placement = placement;
        this.isVideoAvailable = isVideoAvailable;
        this.onSuccess = onSuccess;
        this.onStart = onStart;
        this.onFailed = onFailed;
        this.onFailStart = onFailStart;
        this.canStart = canStart;
        Listen(Click, PlayVideo);
        Refresh();
    }

    public void Refresh()
    {
        SetInteractable(IsVideoAvailable);
        RefreshVideoIcon();
    }

    /// <summary>For a moment after it has come below the pointer, so that nobody gets a video by a second click on what was there before.</summary>
    public void Rest()
    {
        if (!IsActiveAndEnabled)
            return;

        if (rest != null)
            Stop(rest);
        rest = this.Timer(EndRest, RestDuration, pUseTimeScale: false);
        Refresh();
    }

    public void RefreshVideoIcon()
    {
        if (caption is { Key: WatchKey or ClaimKey } && caption.Key != CaptionKey)
        {
            caption.Key = CaptionKey;
            caption.SetText(translation.GetText(CaptionKey));
        }
        if (!canSkipRefreshVideoIcon && videoIcon != null)
            videoIcon.Sprite = player.NoAdsManager.IsActive ? noAdsEnableSprite : noAdsDisableSprite;
    }

    public virtual void PlayVideo()
    {
        if (canStart?.Invoke() == false)
        {
            onFailStart?.Invoke();
            return;
        }

        onStart?.Invoke();
        if (player.NoAdsManager.IsActive)
        {
            analytics.FinishRewardedVideoNoAds(placement);
            OnSuccess();
            return;
        }

        // First, because a failure can be answered at once, and that switches it on again.
        SetInteractable(false);
        adsManager.TryPlayRewardedVideo(placement, OnSuccess, OnFailed);
    }

    public virtual void OnSuccess()
    {
        onSuccess?.Invoke();
        player.Count(CDeeds.VideoWatched());
        Refresh();
    }

    public virtual void OnFailed()
    {
        onFailed?.Invoke();
        Refresh();
    }

    public void SetIsVideoAvailable(Func<bool>? condition) => isVideoAvailable = condition;

    public void SetPlacement(ERewardedVideoPlacement placement) => this.placement = placement;

    public ERewardedVideoPlacement GetPlacement() => placement;

    public void SetAction(Action? onSuccess, Action? onFailed) => (this.onSuccess, this.onFailed) = (onSuccess, onFailed);

    public void OnRewardedVideoReady(SAdReadyData data)
    {
        if (inited && data.Unit == EAdUnit.Rewarded)
            SetInteractable(IsVideoAvailable);
    }

    /// <summary>What it waited for may have ended while it was hidden.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (inited)
            Refresh();
    }

    private void EndRest()
    {
        rest = null;
        Refresh();
    }

    private void Ctor(CPlayerNoAdsStatusUpdater noAdsStatusUpdater, CQrAdsManager adsManager, CAnalytics analytics, CPlayer player, CQrTranslation translation)
    {
        this.noAdsStatusUpdater = noAdsStatusUpdater;
        this.adsManager = adsManager;
        this.analytics = analytics;
        this.player = player;
        this.translation = translation;
        Listen(adsManager.OnAdReady, OnRewardedVideoReady);
        Listen(noAdsStatusUpdater.OnNoAdsStatusExpired, RefreshVideoIcon);
        Listen(player.NoAdsManager.OnTimeAdded, RefreshVideoIcon);
    }
}
