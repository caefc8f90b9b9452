/*
 * Deletes the stored player of the user named by the sign-in ticket or by a developer's override.
 * A ticket nobody has issued fails before the store is touched.
 */
using ServerData;

namespace Server;

internal sealed class DeletePlayer : Handler<CDeletePlayerHitRequest>
{
    protected override CHitResponseBase Answer(CDeletePlayerHitRequest request, Accounts accounts)
    {
        if (accounts.GetUserId(request.AuthToken, request.OverrideUid) is not { } userId)
            return request.Fail(EErrorState.InvalidServiceValidation);

        accounts.Store.Delete(userId);
        return new CDeletePlayerHitResponse();
    }
}
