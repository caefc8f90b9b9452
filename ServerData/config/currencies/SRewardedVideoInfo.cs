using Newtonsoft.Json;

namespace ServerData;

/// <summary>Tells the server how a reward was claimed.</summary>
[method: JsonConstructor]
public readonly struct SRewardedVideoInfo(bool useRewardedVideo, bool isNoAdsActive)
{
    public bool UseRewardedVideo { get; } = useRewardedVideo;

    /// <summary>Whether the player was free of adverts at that moment.</summary>
    public bool IsNoAdsActive { get; } = isNoAdsActive;
}
