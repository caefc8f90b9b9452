using VornEngine;

namespace Client;

/// <summary>Knows what the game sells, and hands it out.</summary>
public interface IPurchaseResolver
{
    /// <param name="confirm">Closes the transaction. It is told whether the player gets the purchase now; only if it succeeds may anything be handed out.</param>
    /// <exception cref="CUnsellableException">The game has nothing to give for this product.</exception>
    EPurchaseProcessingResult ProcessPurchase(CStoreProduct product, Func<bool, bool> confirm);

    void SetPurchaseResolvingLocked(bool state);
}

/// <summary>Trying again would not help, so the store may forget the purchase.</summary>
public sealed class CUnsellableException(string message) : Exception(message);
