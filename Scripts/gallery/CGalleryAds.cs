/*
 * Runs the ads manager against an editor provider, whose switches make an ad fail, give no
 * callback or come with a delay. Play notes the time and asks for a rewarded ad, and OnUpdate
 * counts the seconds while one is showing. The outcome arrives through the callbacks of TryPlayAd
 * or through the two events for late payment.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Plays videos that end as a developer says, and tells what the game makes of it.</summary>
public sealed class CGalleryAds : CAdsManagerBase
{
    [Authored] private CEditorAdsBehaviour provider = null!;
    [Authored] private Label clock = null!;
    [Authored] private Label result = null!;

    private double start;
    private int shownSeconds;

    protected override void OnStart()
    {
        Initialize();
        InitializeAdProviders("", provider);
        Listen(OnClosedAdCommandMarkedAsSuccess, () => result.Text = "Closed late: paid all the same");
        Listen(OnFailedAdCommandMarkedAsSuccess, () => result.Text = "Failed late: paid all the same");
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var seconds = (int)(Time.RealNow - start);
        // The label is written only when a new whole second begins.
        if (!IsAdShowing() || seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        clock.Text = $"{seconds} s";
    }

    /// <summary>
    /// Minus one differs from the first count, so the clock shows 0 s too and not the end of the
    /// last ad.
    /// </summary>
    private void Play()
    {
        (start, shownSeconds) = (Time.RealNow, -1);
        TryPlayAd(EAdUnit.Rewarded, _ => result.Text = "Paid", (info, _) => result.Text = $"Not paid: {info.Result}", null);
    }

    private void SwitchFailing(bool isOn) => provider.testAdsFail = isOn;

    private void SwitchSilence(bool isOn) => provider.testNoAdCallback = isOn;

    private void SwitchDelay(bool isOn) => provider.testAdDelay = isOn ? 1 : 0;
}
