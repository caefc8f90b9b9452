using ServerData;

namespace Server;

/// <summary>Ends the choice between the present progress and that of another sign-in.</summary>
internal sealed class Migrate : Handler<CMigrateRequest>
{
    protected override CHitResponseBase Answer(CMigrateRequest request, Accounts accounts)
    {
        if (accounts.FindConnected(request.CommunicationToken) is not { } player)
            return request.Fail(EErrorState.InvalidCommunicationToken);
        if (accounts.GetUserId(request.AuthToken) is not { } userId)
            return request.Fail(EErrorState.InvalidServiceValidation);
        if (!request.UseCurrent)
            return new CMigrateResponse(accounts.Find(userId)?.Name ?? "");      // the game connects anew with the other sign-in

        accounts.Store.Move(player.UserId, userId);
        player.UserId = userId;
        player.IsAnonymous = false;
        accounts.Save(player);
        return new CMigrateResponse(player.Name);
    }
}
