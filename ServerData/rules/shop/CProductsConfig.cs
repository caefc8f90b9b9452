/*
 * Registers the store products and finds them by our id or by the store's name for them. The
 * constructor first adds the products and then pairs some of them with a shop offer, an order it
 * must keep because pairing reads them back from Products. The special packs get no offer here,
 * since one such product can stand for the price of many offers.
 */
using static ServerData.EProductId;

namespace ServerData;

/// <summary>Everything that is registered with the stores.</summary>
public sealed class CProductsConfig
{
    public CProductsConfig()
    {
        AddProduct(CrystalsPile, "crystals_pile");
        AddProduct(CrystalsPouch, "crystals_pouch");
        AddProduct(CrystalsChest, "crystals_chest");
        AddProduct(CrystalsWagon, "crystals_wagon");
        AddProduct(CrystalsHoard, "crystals_hoard");
        AddProduct(HeroPassPremium, "hero_pass_premium");
        AddProduct(HeroPassExtraPremium, "hero_pass_premium_extra");
        AddProduct(LeaguePassPremium, "league_pass_premium");
        AddProduct(LeagueExtraPassPremium, "league_pass_premium_extra");
        AddProduct(Preregistration, "pre_registration_reward");
        AddProduct(StarterPack, "starter_pack");
        // Relies on SpecialPack1 to SpecialPack27 having consecutive numbers in EProductId.
        // SpecialPack7 gives 6 + 1, so its name is "specialpack7".
        for (var id = SpecialPack1; id <= SpecialPack27; id++)
            AddProduct(id, $"specialpack{id - SpecialPack1 + 1}");

        // The offer of the pre-registration pairs itself with its product.
        Products[CrystalsPile].PairWithShopOffer(EShopOfferId.CrystalPacks_PileOfCrystals);
        Products[CrystalsPouch].PairWithShopOffer(EShopOfferId.CrystalPacks_PouchOfCrystals);
        Products[CrystalsChest].PairWithShopOffer(EShopOfferId.CrystalPacks_ChestOfCrystals);
        Products[CrystalsWagon].PairWithShopOffer(EShopOfferId.CrystalPacks_WagonOfCrystals);
        Products[CrystalsHoard].PairWithShopOffer(EShopOfferId.CrystalPacks_HoardOfCrystals);
        Products[HeroPassPremium].PairWithShopOffer(EShopOfferId.HeroPass_Premium);
        Products[HeroPassExtraPremium].PairWithShopOffer(EShopOfferId.HeroPass_ExtraPremium);
        Products[LeaguePassPremium].PairWithShopOffer(EShopOfferId.LeaguePass_Premium);
        Products[LeagueExtraPassPremium].PairWithShopOffer(EShopOfferId.LeaguePass_ExtraPremium);
        Products[StarterPack].PairWithShopOffer(EShopOfferId.StarterPack);
    }

    public Dictionary<EProductId, CProduct> Products { get; } = [];

    /// <summary>
    /// Throws for an id that was not added, unlike the lookup by store id, which returns null.
    /// </summary>
    public CProduct GetProduct(EProductId id) => Products[id];

    /// <summary>Null for an id that no store knows. An id of one platform must have lost its prefix before.</summary>
    public CProduct? GetProduct(string storeId) => Products.Values.FirstOrDefault(product => product.StoreId == storeId);

    /// <summary>
    /// The prefix becomes part of StoreId, so a lookup by store id must include it:
    /// "qr.starter_pack" is found, "starter_pack" is not.
    /// </summary>
    private void AddProduct(EProductId id, string name) => Products.Add(id, new CProduct(id, "qr." + name));
}
