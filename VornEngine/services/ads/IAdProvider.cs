namespace VornEngine;

/// <summary>Somebody who has advertisements to show. He may call back on any thread.</summary>
public interface IAdProvider
{
    void Init(
        Action<SAdFinishInfo> onAdFinished, Action<EAdUnit> onAdReady, Action<SAdClickData> onAdClicked, Action onAdOpened, Action onAdClosed,
        string userId, bool usePersonalizedAds);

    bool IsAdReady(EAdUnit unit);

    void Show(EAdUnit unit, ICustomAdData? customAdData);

    void OnAppPause(bool pauseStatus);

    void Dispose();
}
