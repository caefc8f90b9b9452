/*
 * Builds the shop's offers in the constructor and serves them by id or by tab. AddShopTab stores
 * the offers of a tab and also lists their ids, while AddShopOffer and AddStarterPack store an
 * offer that can be reached only by its id. The private static helpers at the end create the
 * offers, rewards and prices, and Offer sets the usual unlock level and automatic claim. Both
 * lookups log an unknown key and return null or an empty array instead of throwing.
 */
using VornEngine;
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;
using static ServerData.EInAppPrice;
using static ServerData.EShopOfferId;

namespace ServerData;

/// <summary>What the shop sells, by tab. Some offers stand on no tab and appear on their own.</summary>
public sealed class CShopOffersConfig
{
    public const EHeroId PreregistrationHeroReward = CHeroesConfig.PreregistrationHeroReward;

    public CShopOffersConfig()
    {
        // The last number of an entry is the player level that unlocks it, or 1 where it is left
        // out. Levels 8, 12 and 7 equal the treasure, multi-battle and arena constants of
        // CPlayerLevelConfig but are separate literals, so a change there must be repeated here.
        AddShopTab(EShopTab.CrystalShop,
            Offer(CrystalShop_TreasureMap, Currency(Gold, 0), new CFreePrice(EFreePriceId.None, 1), 8),
            Offer(CrystalShop_Gold, Currency(Gold, 50_000), Crystals(5), 3),
            Offer(CrystalShop_EnergyRefill, Currency(Energy, 10), Crystals(10)),
            Offer(CrystalShop_Multibattle, Currency(MultiBattle, 10), Crystals(10), 12),
            Offer(CrystalShop_ArenaEnergy, Currency(ArenaEnergy, 10), Crystals(10), 7),
            Offer(CrystalShop_RareScroll, Currency(ScrollRare, 1), Crystals(70)),
            Offer(CrystalShop_HeroXpNectar, Currency(HeroXpNectar, 1), Crystals(200), 2),
            Offer(CrystalShop_AmbrosiaRank3, Currency(Ambrosia3Rank, 1), Crystals(15), 6),
            Offer(CrystalShop_AmbrosiaRank4, Currency(Ambrosia4Rank, 1), Crystals(80), 6));

        // CProductsConfig pairs a store product of its own with each of these five ids, so a pack
        // added here needs a product and a pairing there too.
        AddShopTab(EShopTab.CrystalPacks,
            Pack(CrystalPacks_PileOfCrystals, 250, ECurrencyRewardCustomIconId.PileOfCrystals, Usd5, Usd5),
            Pack(CrystalPacks_PouchOfCrystals, 600, ECurrencyRewardCustomIconId.PouchOfCrystals, Usd10, Usd12),
            Pack(CrystalPacks_ChestOfCrystals, 1_300, ECurrencyRewardCustomIconId.ChestOfCrystals, Usd20, Usd25),
            Pack(CrystalPacks_WagonOfCrystals, 3_000, ECurrencyRewardCustomIconId.WagonOfCrystals, Usd40, Usd60),
            Pack(CrystalPacks_HoardOfCrystals, 8_000, ECurrencyRewardCustomIconId.HoardOfCrystals, Usd100, Usd160));

        AddShopTab(EShopTab.BattlePass,
            Offer(HeroPass_Premium, new CPassPremiumReward(EPassRewardId.HeroPass, false), Money(Usd15, Usd30)),
            Offer(HeroPass_ExtraPremium, new CPassPremiumReward(EPassRewardId.HeroPass, true), Money(Usd20, Usd40)),
            Offer(LeaguePass_Premium, new CPassPremiumReward(EPassRewardId.LeaguePass, false), Money(Usd10, Usd20)),
            Offer(LeaguePass_ExtraPremium, new CPassPremiumReward(EPassRewardId.LeaguePass, true), Money(Usd15, Usd30)));

        // The weekly pack and its promotional form give the same rewards and differ only in the
        // price, Usd15 against Usd8. Change the contents of both together.
        AddShopTab(EShopTab.SpecialShop,
            Offer(SpecialShop_WeeklyPack, Several(NoAds(7), Currency(ScrollEpic, 1), Currency(Hc, 500)), Money(Usd15, Usd40)),
            Offer(SpecialShop_PromotionalWeeklyPack, Several(NoAds(7), Currency(ScrollEpic, 1), Currency(Hc, 500)), Money(Usd8, Usd40)),
            Offer(SpecialShop_MonthlyPack, Several(NoAds(30), Currency(ScrollEpic, 4), Currency(Hc, 2_000)), Money(Usd40, Usd160)));

        // Built without Offer, which would set autoClaim to true. This is the one offer here whose
        // reward the player has to ask for. Its price names a store product directly instead of a
        // price point.
        AddShopOffer(new CShopOfferConfig(
            Preregistration, Several(new CHeroReward(PreregistrationHeroReward), Currency(Hc, 500)),
            new CProductPrice(EProductId.Preregistration, Preregistration), 1, autoClaim: false));
        AddShopOffer(Offer(StarterPack, Several(Currency(ScrollEpic, 1), NoAds(3), Currency(Hc, 250)), Money(Usd3, Usd25)));

        // CShopPacksConfig groups these ids into packs, and the variants of one pack share their
        // prices. A variant listed there but not added here would make GetShopOfferConfig log an
        // error and return null.
        AddStarterPack(StarterPackStandard1_Variant1, Usd2, Usd8, Currency(ScrollRare, 3), Currency(Gold, 100_000), Currency(Hc, 200));
        AddStarterPack(StarterPackStandard1_Variant2, Usd2, Usd8, Currency(ScrollUncommon, 20), Currency(Gold, 100_000), Currency(Hc, 250));
        AddStarterPack(StarterPackStandard2_Variant1, Usd5, Usd20, Currency(ScrollEpic, 1), NoAds(3), Currency(Hc, 250));
        AddStarterPack(StarterPackStandard2_Variant2, Usd5, Usd20, Currency(ScrollEpic, 1), Currency(Gold, 200_000), Currency(Hc, 500));
        AddStarterPack(StarterPackStandard2_Variant3, Usd5, Usd20, Currency(ScrollRare, 10), Currency(Gold, 200_000), Currency(Hc, 500));
        AddStarterPack(StarterPackStandard2_Variant4, Usd5, Usd20, new CHeroReward(EHeroId.Zeradiz), Currency(Gold, 200_000), Currency(Hc, 500));
        AddStarterPack(StarterPackAdvanced1_Variant1, Usd2, Usd15, Currency(ScrollEpic, 1), Currency(Gold, 200_000), Currency(Hc, 250));
        AddStarterPack(StarterPackAdvanced2_Variant1, Usd2, Usd20, Currency(ScrollEpic, 1), NoAds(3), Currency(Hc, 250));
        AddStarterPack(StarterPackAdvanced2_Variant2, Usd2, Usd20, Currency(ScrollEpic, 1), Currency(Ambrosia4Rank, 4), Currency(Hc, 250));
        AddStarterPack(StarterPackAdvanced2_Variant3, Usd2, Usd20, Currency(ScrollEpic, 1), Currency(Gold, 500_000), Currency(Hc, 500));
    }

    /// <summary>
    /// Filled through Add, which throws on a known id, so an id stands for one offer and can be on
    /// one tab at most.
    /// </summary>
    public Dictionary<EShopOfferId, CShopOfferConfig> ShopOffers { get; } = [];

    public Dictionary<EShopTab, EShopOfferId[]> ShopTabShopOffers { get; } = [];

    /// <summary>Null for an id that is not on sale.</summary>
    public CShopOfferConfig? GetShopOfferConfig(EShopOfferId shopOfferId)
    {
        if (ShopOffers.TryGetValue(shopOfferId, out var offer))
            return offer;

        CDebug.LogError($"Pro zadany EShopOfferId={shopOfferId} neexistuje zadna shop offer!");
        return null;
    }

    public EShopOfferId[] GetShopTabOffers(EShopTab shopTab)
    {
        // Returns the stored array itself, so a caller that sorts or changes it changes the tab
        // for everyone. EShopTab.None has no entry and gets the empty array.
        if (ShopTabShopOffers.TryGetValue(shopTab, out var offers))
            return offers;

        CDebug.LogError($"Pro zadany EShopTab={shopTab} neexistuji zadne shop offers!");
        return [];
    }

    private void AddShopTab(EShopTab shopTab, params CShopOfferConfig[] offers)
    {
        foreach (var offer in offers)
            AddShopOffer(offer);
        // Keeps the order of the arguments. The offers were stored just before, so each id listed
        // on a tab can be found in ShopOffers.
        ShopTabShopOffers.Add(shopTab, [.. offers.Select(offer => offer.Id)]);
    }

    private void AddShopOffer(CShopOfferConfig offer) => ShopOffers.Add(offer.Id, offer);

    /// <summary>
    /// Takes no unlock level, so a starter pack gets the default of 1 from Offer.
    /// </summary>
    private void AddStarterPack(EShopOfferId id, EInAppPrice price, EInAppPrice fakePrice, params IReward[] rewards) =>
        AddShopOffer(Offer(id, Several(rewards), Money(price, fakePrice)));

    private static CShopOfferConfig Pack(
        EShopOfferId id, int crystals, ECurrencyRewardCustomIconId icon, EInAppPrice price, EInAppPrice fakePrice) =>
        Offer(id, new CCurrencyReward(new SCurrency(Hc, crystals), icon), Money(price, fakePrice));

    /// <summary>
    /// The constructor of CShopOfferConfig writes the id into a price that implements ISetOfferId.
    /// Give each offer its own price object, as Crystals and Money do by creating one per call; a
    /// shared one would keep only the id of the last offer.
    /// </summary>
    private static CShopOfferConfig Offer(EShopOfferId id, IReward reward, IPrice price, int unlockOnPlayerLevel = 1) =>
        new(id, reward, price, unlockOnPlayerLevel, autoClaim: true);

    /// <summary>
    /// The reward counts in seconds, so NoAds(7) passes 7 * CTime.SecondsPerDay.
    /// </summary>
    private static CNoAdsReward NoAds(int days) => new(days * CTime.SecondsPerDay);

    private static CMultipleReward Several(params IReward[] rewards) => new(rewards);

    private static CCurrencyPrice Crystals(int amount) => new(new SCurrency(Hc, amount));

    private static CRealMoneyPrice Money(EInAppPrice price, EInAppPrice fakePrice) => new(price, fakePrice);
}
