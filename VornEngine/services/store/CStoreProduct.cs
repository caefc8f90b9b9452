namespace VornEngine;

/// <summary>Something that the store sells.</summary>
public sealed class CStoreProduct(string id, CProductMetadata metadata)
{
    public string Id { get; } = id;
    public CProductMetadata Metadata { get; } = metadata;
    public bool AvailableToPurchase { get; set; } = true;

    /// <summary>Of the purchase that waits to be confirmed; none when there is none.</summary>
    public string? TransactionId { get; set; }

    /// <summary>What that purchase is for, as far as the buyer has said so.</summary>
    public string? Purpose { get; set; }

    public string? Receipt { get; set; }
}

/// <summary>What the store tells about a product in the player's country.</summary>
public sealed class CProductMetadata(decimal localizedPrice, string localizedPriceString, string isoCurrencyCode)
{
    public decimal LocalizedPrice { get; } = localizedPrice;
    public string LocalizedPriceString { get; } = localizedPriceString;
    public string IsoCurrencyCode { get; } = isoCurrencyCode;
}
