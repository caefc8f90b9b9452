/*
 * Needs two proofs: the communication token must lead to a connected player, and the sign-in
 * ticket names the user whose progress is shown. That other player is only read, neither saved nor
 * given a token.
 */
using ServerData;

namespace Server;

/// <summary>Tells what the player would find under another sign-in.</summary>
internal sealed class GetProgressOfSignIn : Handler<CPlayerProgressDataRequest>
{
    protected override CHitResponseBase Answer(CPlayerProgressDataRequest request, Accounts accounts)
    {
        if (accounts.FindConnected(request.CommunicationToken) is not { } asking)
            return request.Fail(EErrorState.InvalidCommunicationToken);
        accounts.Save(asking);
        if (accounts.GetUserId(request.AuthToken) is not { } userId)
            return request.Fail(EErrorState.InvalidServiceValidation);
        // An empty response means that nothing is stored under the other sign-in; this is an
        // answer, not a failure.
        return accounts.Find(userId) is { } player
            ? new CPlayerProgressDataResponse(player.FirstEntryTime, player.Level, player.Roster.ToRecord())
            : new CPlayerProgressDataResponse();
    }
}
