using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// Shows cards with the game's own heroes where other machines show advertisements. They are always ready, earn nothing and tell the
/// same things in the same order.
/// </summary>
public sealed class CQrIronSourceAdsBehaviour(IObjectInstatiator instantiator, CAnalytics analytics, CQrFirebase firebase) : IAdProvider
{
    private const string CardTemplate = "VideoCard";
    private const string Platform = "ironSource";
    private const string Network = "Quellrun";
    private const string Currency = "USD";

    /// <summary>Each is read by somebody else.</summary>
    private static readonly string[] impressionEvents = ["ad_impression", "custom_ad_impression", "custom_ad_impression_ag1", "custom_ad_impression_ag2"];

    private Action<SAdFinishInfo>? onAdFinished;
    private Action? onAdOpened;
    private Action? onAdClosed;
    private CVideoCard? card;

    public void Init(
        Action<SAdFinishInfo> onAdFinished, Action<EAdUnit> onAdReady, Action<SAdClickData> onAdClicked, Action onAdOpened, Action onAdClosed,
        string userId, bool usePersonalizedAds)
    {
        (this.onAdFinished, this.onAdOpened, this.onAdClosed) = (onAdFinished, onAdOpened, onAdClosed);
        onAdReady(EAdUnit.Rewarded);
    }

    /// <summary>Nobody has to watch anything that they did not ask for.</summary>
    public bool IsAdReady(EAdUnit unit) => unit == EAdUnit.Rewarded && onAdFinished != null;

    public void Show(EAdUnit unit, ICustomAdData? customAdData)
    {
        card = instantiator.Instantiate(Content.Find<CVideoCard>(CardTemplate)!, null);
        Objects.KeepAcrossScenes(card.Object);
        card.Show(Close);
        onAdOpened?.Invoke();
    }

    /// <summary>Whoever leaves does not watch.</summary>
    public void OnAppPause(bool pauseStatus)
    {
        if (pauseStatus)
            card?.Close();
    }

    public void Dispose() => (onAdFinished, onAdOpened, onAdClosed) = (null, null, null);

    /// <summary>The reward comes before the closing.</summary>
    private void Close(bool wasWatched)
    {
        var hero = card!.Hero.ToString();
        Objects.Destroy(card.Object);
        card = null;
        if (wasWatched)
        {
            OnImpression(hero);
            onAdFinished?.Invoke(new SAdFinishInfo(EAdPlayResult.Success, null, Network, hero));
        }
        onAdFinished?.Invoke(new SAdFinishInfo(EAdPlayResult.Closed, null, Network, hero));
        onAdClosed?.Invoke();
    }

    /// <summary>Nobody measures the revenue of these cards or tries several of them, so there is neither precision nor a group.</summary>
    private void OnImpression(string instanceName)
    {
        foreach (var impression in impressionEvents)
            firebase.Analytics.LogEvent(
                impression, ("ad_platform", Platform), ("ad_source", Network), ("ad_unit_name", nameof(EAdUnit.Rewarded)), ("ad_format", instanceName),
                ("currency", Currency), ("precision", null), ("ab", null), ("value", 0.0));
        analytics.AdImpression(Platform, Network, nameof(EAdUnit.Rewarded), instanceName, Currency, "0");
    }
}
