using static ServerData.EShopOfferId;

namespace ServerData;

/// <summary>The variants of the starter packs, and the periods of the timed packs.</summary>
public sealed class CShopPacksConfig
{
    public const int MaxCountActiveStarterPacks = 2;

    /// <summary>In seconds, like the next one.</summary>
    public const int WeeklyPackIntervalPurchasing = 7 * CTime.SecondsPerDay;

    public const int MonthlyPackIntervalPurchasing = 30 * CTime.SecondsPerDay;

    private readonly Dictionary<EPlayerPackId, CStarterPackVariantConfig> starterPackVariantOffers = [];
    private readonly CStarterPackVariantsDataBuilder starterPackVariantsDataBuilder;

    public CShopPacksConfig()
    {
        starterPackVariantsDataBuilder = new(starterPackVariantOffers);
        RegisterNewStarterPack(EPlayerPackId.StarterPackStandard1, CTime.SecondsPerDay)
            .AddPackVariants(StarterPackStandard1_Variant1, StarterPackStandard1_Variant2);
        RegisterNewStarterPack(EPlayerPackId.StarterPackStandard2, CTime.SecondsPerDay)
            .AddPackVariants(
                StarterPackStandard2_Variant1, StarterPackStandard2_Variant2, StarterPackStandard2_Variant3,
                StarterPackStandard2_Variant4);
        RegisterNewStarterPack(EPlayerPackId.StarterPackAdvanced1, CTime.SecondsPerDay)
            .AddPackVariants(StarterPackAdvanced1_Variant1);
        RegisterNewStarterPack(EPlayerPackId.StarterPackAdvanced2, CTime.SecondsPerDay)
            .AddPackVariants(StarterPackAdvanced2_Variant1, StarterPackAdvanced2_Variant2, StarterPackAdvanced2_Variant3);
    }

    public CStarterPackVariantsDataBuilder RegisterNewStarterPack(EPlayerPackId packId, int availableDelayPackPurchasingInSeconds) =>
        starterPackVariantsDataBuilder.RegisterNewStarterPack(packId, availableDelayPackPurchasingInSeconds);

    /// <summary>Null for a pack without variants.</summary>
    public CStarterPackVariantConfig? GetStarterPackVariantOffer(EPlayerPackId packId) => starterPackVariantOffers.GetValueOrDefault(packId);

    /// <summary>The pack that can take the form of the offer; none if there is no such pack.</summary>
    public EPlayerPackId GetStarterPackIdByVariant(EShopOfferId shopOfferId) =>
        starterPackVariantOffers.FirstOrDefault(pack => pack.Value.HasVariantId(shopOfferId)).Key;
}
