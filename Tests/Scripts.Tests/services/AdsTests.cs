/*
 * Checks when a rewarded video pays and what the rest of the game hears of it. The first test
 * plays through CQrAdsManager with the real video card; the second puts a provider without any
 * answers behind the base manager, which then has to judge by time alone. Both collect results in
 * the two fields, so order and repetition of the callbacks can be read there. xUnit creates the
 * class anew for each case, so the fields start empty.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Videos for a reward, as a player sees them.</summary>
[Collection("Engine")]
public sealed class AdsTests
{
    private readonly List<EAdPlayResult> told = [];
    private string outcome = "";

    /// <summary>
    /// The first value picks the one thing the player does during the video; "watched" matches none
    /// of the conditions and simply lets it run.
    /// </summary>
    [Theory]
    [InlineData("watched", "paid", EAdPlayResult.Success)]
    [InlineData("closed", "refused", EAdPlayResult.Closed)]
    [InlineData("escaped", "refused", EAdPlayResult.Closed)]
    [InlineData("minimised", "refused", EAdPlayResult.Closed)]
    [InlineData("unfocused", "paid", EAdPlayResult.Success)]        // somebody may look elsewhere
    public void Only_whoever_watches_to_the_end_is_paid(string what, string expected, EAdPlayResult result)
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        var ads = game.Resolve<CQrAdsManager>();
        ads.OnAdFinish.AddListener(data => told.Add(data.Result.Result));
        Play(ads);
        game.Run.Run(seconds: 1);
        Assert.True(ads.IsAdShowing() && ads.IsAdProcessingOverlayActive);

        // Nobody can watch two of them.
        Play(ads);
        // The second request is refused at once while the first video goes on. It also reports
        // Failed, which is why the list below begins with that.
        Assert.Equal("refused", outcome);

        // Cleared so that the answer to the first video stands alone; otherwise a paid one would
        // read "refusedpaid".
        outcome = "";
        if (what == "closed")
            game.Click("VideoCard/close");
        if (what == "escaped")
            game.Run.Press(Key.Escape);
        if (what == "minimised")
        {
            game.Run.Minimise(true);
            game.Run.Minimise(false);
        }
        if (what == "unfocused")
            game.Run.Focus(false);
        // Long enough for the video to reach its end. In the three cases that broke it off, it
        // shows that no payment follows later.
        game.Run.Run(seconds: 6);

        Assert.Equal(expected, outcome);
        Assert.Equal([EAdPlayResult.Failed, result], told);
        Assert.Empty(Objects.FindAll<CVideoCard>());
        Assert.False(game.Resolve<CPersistentMenuManager>().IsActive(), "the menus below have heard of it");
        Assert.True(ads.IsAdReady(EAdUnit.Rewarded) && !ads.IsAdProcessingOverlayActive);

        // Whoever reads the statistics wants the revenue as a number.
        var analytics = game.Resolve<CQrFirebase>().Analytics;
        analytics.Flush();
        // The line has to end in a bare 0.0. A value written as text would end in a quotation mark
        // and the brace, and would not be counted.
        var impressions = File.ReadLines(Path.Combine(Folders.Data, CAnalyticsProviderFirebase.FileName)).Count(line => line.Contains("ad_impression", StringComparison.Ordinal) && line.EndsWith("\"value\":0.0}", StringComparison.Ordinal));
        Assert.Equal(result == EAdPlayResult.Success ? 4 : 0, impressions);
    }

    [Fact]
    public void Whoever_has_watched_long_enough_is_paid_even_if_nobody_says_so()
    {
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        // Any living object will do as a host for the component; the one with CServerHits is at
        // hand.
        var silent = Objects.FindAll<CServerHits>()[0].Object.Add<SilentAds>();
        silent.Initialize();
        silent.InitializeAdProviders("", new SilentProvider());

        silent.TryPlayAd(EAdUnit.Rewarded, null, (info, _) => told.Add(info.Result), null);
        // Leaving and coming back stands for a video that covered the game. After 1.5 seconds the
        // manager still waits for the provider, after 2.5 it has given up and reports
        // NoCallbackFired.
        game.Run.Minimise(true);
        game.Run.Minimise(false);
        game.Run.Run(seconds: 1.5f);
        Assert.True(silent.IsAdShowing());
        game.Run.Run(seconds: 1);
        Assert.Equal([EAdPlayResult.NoCallbackFired], told);

        silent.TryPlayAd(EAdUnit.Rewarded, _ => outcome = "paid", null, null);
        // The clock jumps 31 seconds ahead while the second video is open. The provider then
        // reports Closed, but the time that has passed counts for more, and the player is paid.
        var later = UtcClock.Now.AddSeconds(31);
        UtcClock.Use(() => later);
        silent.CallOnAdDidFinish(new SAdFinishInfo(EAdPlayResult.Closed));
        game.Run.Step(2);
        Assert.Equal("paid", outcome);
    }

    /// <summary>
    /// Both callbacks append to the outcome, so one that is called twice shows as "paidpaid".
    /// </summary>
    private void Play(CQrAdsManager ads) =>
        ads.TryPlayRewardedVideo(ERewardedVideoPlacement.TreasureMap, () => outcome += "paid", () => outcome += "refused");

    /// <summary>
    /// Adds nothing to the base class, so its own rules are what is tested.
    /// </summary>
    private sealed class SilentAds : CAdsManagerBase;

    /// <summary>
    /// Claims to have a video at any time, shows nothing and drops the callbacks it is given, so no
    /// answer ever comes from it.
    /// </summary>
    private sealed class SilentProvider : IAdProvider
    {
        public void Init(
            Action<SAdFinishInfo> onAdFinished, Action<EAdUnit> onAdReady, Action<SAdClickData> onAdClicked, Action onAdOpened, Action onAdClosed,
            string userId, bool usePersonalizedAds)
        {
        }

        public bool IsAdReady(EAdUnit unit) => true;

        public void Show(EAdUnit unit, ICustomAdData? customAdData)
        {
        }

        public void OnAppPause(bool pauseStatus)
        {
        }

        public void Dispose()
        {
        }
    }
}
