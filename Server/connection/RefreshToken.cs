/*
 * Exchanges a sign-in ticket for a new communication token. Unlike Connect it creates nobody: a
 * user without a stored player gets PlayerNotFound, and the token is made only after that check.
 */
using ServerData;

namespace Server;

internal sealed class RefreshToken : Handler<CRefreshTokenRequest>
{
    protected override CHitResponseBase Answer(CRefreshTokenRequest request, Accounts accounts)
    {
        if (accounts.GetUserId(request.AuthToken, request.OverrideUid) is not { } userId)
            return request.Fail(EErrorState.InvalidServiceValidation);
        return accounts.Find(userId) == null
            ? request.Fail(EErrorState.PlayerNotFound)
            : new CRefreshTokenResponse(accounts.NewToken(userId));
    }
}
