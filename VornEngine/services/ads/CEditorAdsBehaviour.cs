/*
 * Plays the part of an ad provider with a fake screen whose buttons decide the result. Init keeps
 * the callbacks, Show opens the screen, and a button goes through End, which tells the result
 * first and closes the screen after it. The callbacks for ready and click are not kept, so those
 * events never come from here.
 */
using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Stands for advertisements while somebody develops: buttons say how they end, and switches let them go wrong.</summary>
public sealed class CEditorAdsBehaviour : Component, IAdProvider
{
    private const string Info = "TestAd";
    private const float DelaySeconds = 3;

    /// <summary>It never tells how it ended.</summary>
    [Authored] public bool testNoAdCallback;

    /// <summary>It fails at once.</summary>
    [Authored] public bool testAdsFail;

    /// <summary>Above 0 it takes its time to appear.</summary>
    [Authored] public float testAdDelay;

    /// <summary>Has the buttons.</summary>
    [Authored] private SceneObject fakeRewardedAdUi = null!;

    private Action<SAdFinishInfo>? onAdFinished;
    private Action? onAdOpened, onAdClosed;

    public void Init(
        Action<SAdFinishInfo> onAdFinished, Action<EAdUnit> onAdReady, Action<SAdClickData> onAdClicked, Action onAdOpened, Action onAdClosed,
        string userId, bool usePersonalizedAds) => (this.onAdFinished, this.onAdOpened, this.onAdClosed) = (onAdFinished, onAdOpened, onAdClosed);

    /// <summary>
    /// CAdsManagerBase takes the first provider that is ready, so those behind this one in its list
    /// get no turn.
    /// </summary>
    public bool IsAdReady(EAdUnit unit) => true;

    public void Show(EAdUnit unit, ICustomAdData? customAdData)
    {
        // This failure is told before anything is shown, so neither opened nor closed is reported.
        if (testAdsFail)
            Finish(EAdPlayResult.Failed);
        else if (testAdDelay > 0)
            Run(ShowLater());
        else
            SetActiveFakeAd(true);
    }

    public void OnAppPause(bool pauseStatus)
    {
    }

    /// <summary>
    /// Buttons pressed later still close the screen but report no result.
    /// </summary>
    public void Dispose() => onAdFinished = null;

    public void button_CompleteRewardedAdInEditor() => End(EAdPlayResult.Success);

    public void button_CloseRewardedAdInEditor() => End(EAdPlayResult.Closed);

    public void button_FailAdInEditor() => End(EAdPlayResult.Failed);

    private void End(EAdPlayResult result)
    {
        // Without a result, CAdsManagerBase counts the advertisement as running until its own
        // timer gives up, which starts on the return from a pause.
        if (!testNoAdCallback)
            Finish(result);
        SetActiveFakeAd(false);
    }

    private void Finish(EAdPlayResult result) => onAdFinished?.Invoke(new SAdFinishInfo(result, Info));

    private void SetActiveFakeAd(bool state)
    {
        fakeRewardedAdUi.SetActive(state);
        (state ? onAdOpened : onAdClosed)?.Invoke();
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(DelaySeconds);
        SetActiveFakeAd(true);
    }
}
