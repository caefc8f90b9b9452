namespace ServerData;

/// <summary>The forms that a starter pack can take. A player sees one of them.</summary>
public sealed class CStarterPackVariantConfig(int availableDelayPackPurchasingInSeconds)
{
    private readonly List<EShopOfferId> variantOffers = [];

    /// <summary>How long the pack stays on offer.</summary>
    public int AvailableDelayPackPurchasingInSeconds { get; } = availableDelayPackPurchasingInSeconds;

    public void AddPackVariants(EShopOfferId[] variants) => variantOffers.AddRange(variants);

    /// <summary>None for an unknown variant: the index is set from afar and may be anything.</summary>
    public EShopOfferId GetVariant(int index) =>
        index >= 0 && index < variantOffers.Count ? variantOffers[index] : EShopOfferId.None;

    public bool HasVariantId(EShopOfferId shopOfferId) => variantOffers.Contains(shopOfferId);
}
