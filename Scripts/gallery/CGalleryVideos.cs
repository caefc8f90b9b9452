/*
 * Sets up a video button that pays 5 Hc through Pay whenever it reports success. StopAdverts
 * grants 20 seconds without adverts, in which the button can be tried without a video.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Crystals for watching a video, at once for players without adverts.</summary>
public sealed class CGalleryVideos : Component
{
    private const int SecondsWithoutAdverts = 20;

    private CPlayer player = null!;

    [Authored] private CRewardedVideoButton watch = null!;

    protected override void OnStart() => watch.Init(ERewardedVideoPlacement.ShopGold, onSuccess: Pay);

    private void Pay() =>
        player.PlayerCurrencies.AddCurrency(new SCurrency(ECurrencyId.Hc, 5), watch.Transform, null, CAnalytics.ECurrencyChangedSource.None);

    private void StopAdverts()
    {
        player.NoAdsManager.AddNoAdsTime(SecondsWithoutAdverts);
        // The time without adverts has just changed, so the button has to look again.
        watch.Refresh();
    }

    private void Ctor(CPlayer player) => this.player = player;
}
