/*
 * Signs a player in. The ticket gives the user id, the stored player is found or a new one
 * created, what the time away has brought is caught up, and the answer carries the full record
 * with a new token.
 */
using ServerData;

namespace Server;

internal sealed class Connect : Handler<CConnectHitRequest>
{
    protected override CHitResponseBase Answer(CConnectHitRequest request, Accounts accounts)
    {
        var data = request.ConnectionData;
        if (accounts.GetUserId(request.AuthToken, data.OverrideUid) is not { } userId)
            return request.Fail(EErrorState.InvalidServiceValidation);

        var player = accounts.Find(userId);
        if (player == null)
        {
            // Create stores nothing; the player first reaches the store with the Save below.
            player = accounts.Create(userId);
            if (accounts.IsDeveloper)
                player = DeveloperStart.Apply(player, data, accounts.Store);
        }

        player.IsAnonymous = request.IsSignedInAnonymously;
        player.Platform = data.Platform;
        player.TryBeginDay();
        player.Roster.MendLessons();
        player.Trader.RefreshWhileAway();
        player.Purchases.OpenPaidPasses();
        player.Arena.Raids.CatchUp();
        var energy = player.Wallet.RegenerateEnergy();
        // Comes before Save because making a record can change the player: Wallet.ToRecord draws a
        // new ingot seed and sets its count back to 0.
        var record = player.ToRecord();
        accounts.Save(player);
        return new CConnectHitResponse(record, accounts.NewToken(userId), energy, player.TimeOffset + accounts.ClockOffset);
    }
}
