/*
 * Asks for a rewarded video and writes into a label which of the two callbacks came: the first
 * means paid, the second not paid.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Plays an advertisement and tells how it ended.</summary>
public sealed class CGalleryVideo : Component
{
    [Authored] private Label result = null!;

    private CQrAdsManager adsManager = null!;

    private void PlayVideo() => adsManager.TryPlayRewardedVideo(ERewardedVideoPlacement.TEST, () => result.Text = "Paid", () => result.Text = "Not paid");

    private void Ctor(CQrAdsManager adsManager) => this.adsManager = adsManager;
}
