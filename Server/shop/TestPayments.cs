/*
 * Passes each call of the test store to the player's Purchases. Ask wraps them all: it queues the
 * work on the game, finds the player, runs the question and saves, then blocks the caller until
 * the answer is there.
 */
using Microsoft.Data.Sqlite;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>Lets the test store in, by the same queue as all requests.</summary>
internal sealed class TestPayments(GameThread game) : ITestPayments
{
    public CTestPayment? Pay(string userId, string productId, EShopOfferId offer) => Ask(userId, known => known.Purchases.Pay(productId, offer));

    public bool Confirm(string userId, string paymentId, bool isReceived) => Ask(userId, known =>
    {
        known.Purchases.Book(paymentId, isReceived);
        return true;
    });

    /// <summary>
    /// An unknown payment id removes nothing and is no error.
    /// </summary>
    public void Cancel(string userId, string paymentId) => Ask(userId, known => known.Purchases.Open.RemoveAll(payment => payment.Id == paymentId));

    /// <summary>
    /// Copied within the queued work, so the caller never walks the live list while the game
    /// changes it.
    /// </summary>
    public CTestPayment[] GetOpen(string userId) => Ask(userId, known => known.Purchases.Open.ToArray()) ?? [];

    /// <returns>The default when the answer is no, the player is unknown or nothing could be stored.</returns>
    private T? Ask<T>(string userId, Func<Player, T> question) => game.Handle(accounts =>
    {
        if (accounts.Find(userId) is not { } player)
            return default;

        try
        {
            // A refusal thrown here skips the save below.
            var answer = question(player);
            accounts.Save(player);
            return answer;
        }
        catch (Refusal refusal)
        {
            CDebug.LogWarning($"The store is refused. {refusal.Message}", logStacktrace: false);
        }
        catch (Exception fault) when (fault is not SqliteException)
        {
            CDebug.LogError(fault);
        }
        return default;
    }).GetAwaiter().GetResult();
}
