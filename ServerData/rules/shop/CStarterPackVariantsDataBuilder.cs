namespace ServerData;

/// <summary>Lists the starter packs, each followed by its variants.</summary>
public sealed class CStarterPackVariantsDataBuilder(Dictionary<EPlayerPackId, CStarterPackVariantConfig> starterPackVariantOffers)
{
    private CStarterPackVariantConfig? current;

    public CStarterPackVariantsDataBuilder RegisterNewStarterPack(EPlayerPackId packId, int availableDelayPackPurchasingInSeconds)
    {
        current = new CStarterPackVariantConfig(availableDelayPackPurchasingInSeconds);
        starterPackVariantOffers.Add(packId, current);
        return this;
    }

    /// <summary>They belong to the pack that was registered last.</summary>
    public CStarterPackVariantsDataBuilder AddPackVariants(params EShopOfferId[] variants)
    {
        current!.AddPackVariants(variants);
        return this;
    }
}
