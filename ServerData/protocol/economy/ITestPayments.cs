namespace ServerData;

/// <summary>
/// Where the test store keeps what players have paid: nothing, in truth. The game's own server hands it over inside the process,
/// so nobody else can reach it. Each call returns when the result is stored.
/// </summary>
public interface ITestPayments
{
    /// <param name="userId">Who buys. Tokens are renewed now and then, and money must not be lost on that.</param>
    /// <returns>None when the player cannot buy this offer now, or nothing can be stored.</returns>
    CTestPayment? Pay(string userId, string productId, EShopOfferId offer);

    /// <summary>Books what was paid for, once.</summary>
    /// <param name="isReceived">The game hands it to the player now. Otherwise it waits until the player claims it.</param>
    /// <returns>False when nothing was booked.</returns>
    bool Confirm(string userId, string paymentId, bool isReceived);

    /// <summary>Takes back what nobody could deliver.</summary>
    void Cancel(string userId, string paymentId);

    /// <summary>What is paid and not confirmed, the oldest first.</summary>
    CTestPayment[] GetOpen(string userId);
}

/// <summary>A product and the offer that it was paid for.</summary>
public sealed record CTestPayment(string Id, string ProductId, EShopOfferId Offer);
