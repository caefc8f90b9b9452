namespace ServerData;

/// <summary>Something that the shop sells.</summary>
public sealed class CShopOfferConfig
{
    public CShopOfferConfig(EShopOfferId id, IReward reward, IPrice price, int unlockOnPlayerLevel, bool autoClaim)
    {
        Id = id;
        Reward = reward;
        Price = price;
        UnlockOnPlayerLevel = unlockOnPlayerLevel;
        AutoClaim = autoClaim;
        if (price is ISetOfferId priceOfOffer)
            priceOfOffer.OfferId = id;
    }

    public EShopOfferId Id { get; }
    public IReward Reward { get; }
    public IPrice Price { get; }
    public int UnlockOnPlayerLevel { get; }

    /// <summary>The player gets the reward as soon as it is paid, without asking for it.</summary>
    public bool AutoClaim { get; }
}
