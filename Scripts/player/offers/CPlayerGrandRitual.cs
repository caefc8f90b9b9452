/*
 * Follows the player through the ritual's chain of offers and counts the fixed heroes given for
 * each kind of scroll. The base class keeps the position in the chain and whether it is finished,
 * while this class works out from the offers' rewards which scrolls remain. SetupTransportData
 * restores both the position and the four counters.
 */
using ServerData;

namespace Client;

/// <summary>The player's way through today's offers of the grand ritual.</summary>
public sealed class CPlayerGrandRitual() : CPlayerOfferChain(Config.GetOffers())
{
    public bool IsAllOffersBought => IsFinished;

    // How many of its fixed heroes the ritual has given, by scroll.
    public int CountSummonedFirstTimeCommonScrolls { get; private set; }
    public int CountSummonedFirstTimeUncommonScrolls { get; private set; }
    public int CountSummonedFirstTimeRareScrolls { get; private set; }
    public int CountSummonedFirstTimeEpicScrolls { get; private set; }

    /// <summary>
    /// Static because the base constructor's argument needs it before the object exists.
    /// </summary>
    private static CGrandRitualConfig Config => CGameValuesConfig.GrandRitualConfig;

    public void SetupTransportData(CGrandRitualTransportData data)
    {
        Setup(data.CurrentOfferIndex, data.IsAllOffersBought);
        CountSummonedFirstTimeCommonScrolls = data.CountSummonedFirstTimeCommonScrolls;
        CountSummonedFirstTimeUncommonScrolls = data.CountSummonedFirstTimeUncommonScrolls;
        CountSummonedFirstTimeRareScrolls = data.CountSummonedFirstTimeRareScrolls;
        CountSummonedFirstTimeEpicScrolls = data.CountSummonedFirstTimeEpicScrolls;
    }

    /// <summary>How many scrolls of a kind the ritual still offers today.</summary>
    public int GetCountNotClaimedScrolls(EScrollRarity scrollRarity) =>
        IsAllOffersBought ? 0 : GetOffers().Skip(CurrentOfferIndex).Count(offer => GetScroll(offer) == scrollRarity);

    /// <summary>How many offers of each currency are left.</summary>
    public Dictionary<ECurrencyId, int> GetRemainingCountScrolls() =>
        GetOffers().Skip(CurrentOfferIndex).CountBy(offer => ((ServerData.CCurrencyReward)offer.Reward).Currency.Id).ToDictionary();

    /// <summary>
    /// Works by distance: the currency one after ScrollCommon becomes Common + 1. Both enums must
    /// therefore list the scrolls in the same order without gaps. Any currency outside the range
    /// gives None.
    /// </summary>
    public EScrollRarity GetScrollByCurrency(ECurrencyId currencyId) =>
        currencyId is >= ECurrencyId.ScrollCommon and <= ECurrencyId.ScrollEpic
            ? EScrollRarity.Common + (currencyId - ECurrencyId.ScrollCommon)
            : EScrollRarity.None;

    public EScrollRarity GetCurrentScrollRarity() => GetScroll(Config.GetOffer(CurrentOfferIndex));

    public int GetCountSummonedFirstTimeHeroes(EScrollRarity scrollRarity) => scrollRarity switch
    {
        EScrollRarity.Common => CountSummonedFirstTimeCommonScrolls,
        EScrollRarity.Uncommon => CountSummonedFirstTimeUncommonScrolls,
        EScrollRarity.Rare => CountSummonedFirstTimeRareScrolls,
        EScrollRarity.Epic => CountSummonedFirstTimeEpicScrolls,
        _ => 0,
    };

    /// <summary>
    /// The caller names the offer, so the result does not depend on where the chain stands now.
    /// </summary>
    public void IncreaseFirstTimeGrandRitualHeroesCount(int offerIndex)
    {
        var scroll = GetScroll(Config.GetOffer(offerIndex));
        // The counter stops at the configured number. With a limit of 2, the first two calls count
        // and a third changes nothing.
        if (GetCountSummonedFirstTimeHeroes(scroll) >= Config.GetCountFirstTimeHeroesInRarity(scroll))
            return;

        switch (scroll)
        {
            case EScrollRarity.Common: CountSummonedFirstTimeCommonScrolls++; break;
            case EScrollRarity.Uncommon: CountSummonedFirstTimeUncommonScrolls++; break;
            case EScrollRarity.Rare: CountSummonedFirstTimeRareScrolls++; break;
            case EScrollRarity.Epic: CountSummonedFirstTimeEpicScrolls++; break;
        }
    }

    /// <summary>
    /// A reward that is not a currency gives None, which none of the four counters matches.
    /// </summary>
    private EScrollRarity GetScroll(CBaseOfferConfig offer) =>
        offer.Reward is ServerData.CCurrencyReward reward ? GetScrollByCurrency(reward.Currency.Id) : EScrollRarity.None;
}
