using Engine;

namespace Client;

/// <summary>What something costs, as the player sees and pays it. It always tells how things are at this moment.</summary>
public interface IPrice
{
    /// <param name="priceVfxStartPosition">Where the money flies from.</param>
    /// <param name="spendLocation">What the player pays for.</param>
    void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail);

    string GetPriceText(CCurrencyConfig.ESize currencyIconSize);

    bool CanBeBought();

    /// <summary>The amount for statistics; 0 for what costs no currency.</summary>
    int GetPriceHcValue();

    /// <summary>Makes the prices of the rules payable.</summary>
    public sealed class Factory : Factory<ServerData.IPrice, IPrice>;

    public sealed class CustomFactory(Container container) : IMaker<ServerData.IPrice, IPrice>
    {
        public IPrice Make(ServerData.IPrice price) => price switch
        {
            ServerData.CFreePrice => container.Make<CFreePrice>(price),
            ServerData.CCurrencyPrice => container.Make<CCurrencyPrice>(price),
            ServerData.CRewardedVideoPrice => container.Make<CRewardedVideoPrice>(price),
            ServerData.CRealMoneyPrice => container.Make<CRealMoneyPrice>(price),
            ServerData.CCombinedPrice => container.Make<CCombinedPrice>(price),
            ServerData.CEmptyPrice => container.Make<CEmptyPrice>(price),
            _ => throw new ArgumentOutOfRangeException(nameof(price), price?.GetType().Name, "the player cannot pay such a price"),
        };
    }
}
