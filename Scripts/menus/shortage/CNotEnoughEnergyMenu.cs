using ServerData;

namespace Client;

/// <summary>Offers energy for crystals or a video.</summary>
public sealed class CNotEnoughEnergyMenu : CMenu
{
    public void Setup(Action<EMissionPayment> onSuccess, ECurrencyId energyCurrency, ERewardedVideoPlacement videoPlacement, bool isAdsAvailable)
    {
    }
}
