namespace ServerData;

/// <summary>Fills one of the trader's fixed sets.</summary>
public sealed class CSpecialTraderOffersBuilder
{
    private readonly List<CTraderOfferConfig> offers = [];

    public CSpecialTraderOffersBuilder(
        Dictionary<ETraderSpecialOffersId, List<CTraderOfferConfig>> specialOffers, ETraderSpecialOffersId id) =>
        specialOffers.Add(id, offers);

    /// <param name="index">The place among the trader's cards; by default the next one.</param>
    public CSpecialTraderOffersBuilder AddSpecialOffer(IReward reward, CCurrencyPrice price, int index = -1)
    {
        offers.Add(new CTraderOfferConfig(reward, price, index < 0 ? offers.Count : index));
        return this;
    }
}
