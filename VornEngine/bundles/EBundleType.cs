namespace VornEngine;

/// <summary>How a bundle reaches the player.</summary>
public enum EBundleType
{
    /// <summary>Shipped with the game.</summary>
    Local = 0,
    /// <summary>Brought by the store.</summary>
    PlayDelivery = 1,
    /// <summary>Downloaded by the game.</summary>
    Remote = 2,
}
