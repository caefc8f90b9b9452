using Engine;

namespace VornEngine;

/// <summary>Plays advertisements, one at a time, and tells how each of them has ended. All events come on the main thread.</summary>
public abstract class CAdsManagerBase : Component
{
    public readonly CEvent OnAdOpened = new();
    public readonly CEvent OnAdClosed = new();
    public readonly CEvent<SAdReadyData> OnAdReady = new();
    public readonly CEvent<SAdFinishData> OnAdFinish = new();
    public readonly CEvent<ICustomAdData?, SAdClickData> OnAdClicked = new();

    // The player had watched for so long that it counts all the same.
    public readonly CEvent OnClosedAdCommandMarkedAsSuccess = new();
    public readonly CEvent OnFailedAdCommandMarkedAsSuccess = new();

    /// <summary>So long may a provider take to tell how it ended, once the player is back in the game.</summary>
    private const float SecondsUntilGivenUp = 2;

    private readonly CMainThreadActions mainThreadActions = new();
    private readonly Lock commandLock = new();
    private CPlayAdCommand? activeCommand;
    private IAdProvider[] adProviders = [];
    private DateTime lastAdStartTime;
    private Routine? brokenAdTimer;
    private bool baseInitialized;

    /// <summary>Lies over the game as long as an advertisement runs.</summary>
    [Authored] private SceneObject? adProcessingOverlay;

    public bool IsAdProcessingOverlayActive => adProcessingOverlay is { ActiveSelf: true };

    public virtual void Initialize()
    {
        SetActiveAdProcessing(false);
        baseInitialized = true;
    }

    /// <summary>Once for each run. Nobody has to consent to anything, because nothing leaves this machine.</summary>
    public void InitializeAdProviders(string userId, params IAdProvider[] providers)
    {
        if (adProviders.Length > 0)
            return;

        adProviders = providers;
        lastAdStartTime = UtcClock.Now;
        foreach (var provider in providers)
            provider.Init(CallOnAdDidFinish, CallOnAdReadyCallback, CallOnAdClickedCallback, CallOnOpened, CallOnClosed, userId, usePersonalizedAds: true);
    }

    public bool IsAdReady(EAdUnit unit) => (unit != EAdUnit.Interstitial || CanPlayInterstitial()) && FindProvider(unit) != null;

    public virtual bool CanPlayInterstitial() => true;

    public bool IsAdShowing()
    {
        lock (commandLock)
            return activeCommand != null;
    }

    /// <summary>Exactly one of the two actions runs, at once or when the advertisement is over.</summary>
    public virtual void TryPlayAd(
        EAdUnit unit, Action<ICustomAdData?>? onSuccessfullyFinished, Action<SAdFinishInfo, ICustomAdData?>? onFailed, ICustomAdData? customAdData)
    {
        if (!IsAdReady(unit))
        {
            Refuse(new SAdFinishInfo(EAdPlayResult.NotReady));
            return;
        }
        if (IsAdShowing())
        {
            Refuse(new SAdFinishInfo(EAdPlayResult.Failed, "AdAlreadyShowing"));
            return;
        }

        lock (commandLock)
            activeCommand = new CPlayAdCommand(unit, onSuccessfullyFinished, onFailed, customAdData);
        SetActiveAdProcessing(true);
        FindProvider(unit)!.Show(unit, customAdData);

        void Refuse(SAdFinishInfo result)
        {
            onFailed?.Invoke(result, customAdData);
            OnAdFinish.Invoke(new SAdFinishData(result, unit, customAdData));
        }
    }

    public virtual void SetActiveAdProcessing(bool state)
    {
        if (state)
            lastAdStartTime = UtcClock.Now;
        adProcessingOverlay?.SetActive(state);
        Screen.KeepAwake = state;
    }

    /// <summary>Only the first result of an advertisement counts: one that was watched is closed afterwards, too.</summary>
    public void CallOnAdDidFinish(SAdFinishInfo result)
    {
        lock (commandLock)
        {
            if (activeCommand is { } command)
                mainThreadActions.AddAction(() => Finish(command, result));
            activeCommand = null;
        }
    }

    public void CallOnAdReadyCallback(EAdUnit unit) =>
        mainThreadActions.AddAction(() => OnAdReady.Invoke(new SAdReadyData(unit, (int)(UtcClock.Now - lastAdStartTime).TotalSeconds)));

    public void CallOnAdClickedCallback(SAdClickData adClickData)
    {
        lock (commandLock)
        {
            if (activeCommand is { } command)
                mainThreadActions.AddAction(() => OnAdClicked.Invoke(command.CustomData, adClickData));
        }
    }

    public void CallOnOpened() => mainThreadActions.AddAction(() => OnAdOpened.Invoke());

    public void CallOnClosed() => mainThreadActions.AddAction(() => OnAdClosed.Invoke());

    /// <summary>The game learns what happened when the advertisement is over.</summary>
    protected override void OnUpdate()
    {
        if (baseInitialized && !IsAdShowing())
            mainThreadActions.Run();
    }

    protected override void OnPause(bool isPaused)
    {
        if (!baseInitialized)
            return;

        foreach (var provider in adProviders)
            provider.OnAppPause(isPaused);
        if (isPaused || !IsAdShowing())
            return;

        Stop(brokenAdTimer);
        brokenAdTimer = Run(GiveUp());
    }

    protected override void OnDestroy()
    {
        foreach (var provider in adProviders)
            provider.Dispose();
    }

    private IAdProvider? FindProvider(EAdUnit unit) => Array.Find(adProviders, provider => provider.IsAdReady(unit));

    private System.Collections.IEnumerator GiveUp()
    {
        yield return Wait.RealSeconds(SecondsUntilGivenUp);
        CallOnAdDidFinish(new SAdFinishInfo(EAdPlayResult.NoCallbackFired));
    }

    private void Finish(CPlayAdCommand command, SAdFinishInfo result)
    {
        if (result.Result is EAdPlayResult.Closed or EAdPlayResult.Failed && command.WasWatchedLongEnough)
        {
            command.OnSuccessfullyFinished?.Invoke(command.CustomData);
            (result.Result == EAdPlayResult.Closed ? OnClosedAdCommandMarkedAsSuccess : OnFailedAdCommandMarkedAsSuccess).Invoke();
            result = result with { Result = EAdPlayResult.Success };
        }
        else if (result.Result == EAdPlayResult.Success)
        {
            command.OnSuccessfullyFinished?.Invoke(command.CustomData);
        }
        else
        {
            command.OnFailed?.Invoke(result, command.CustomData);
        }

        Stop(brokenAdTimer);
        SetActiveAdProcessing(false);
        OnAdFinish.Invoke(new SAdFinishData(result, command.Unit, command.CustomData));
    }
}
