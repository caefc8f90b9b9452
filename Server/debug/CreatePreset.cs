/*
 * Stores the connected player's present progress as a preset under the requested id, so that
 * DeveloperStart can let a new player go on from it. An unknown token fails and stores nothing.
 */
using ServerData;

namespace Server;

internal sealed class CreatePreset : Handler<CHitCreatePlayerProgressPresetRequest>, IDeveloperHandler
{
    protected override CHitResponseBase Answer(CHitCreatePlayerProgressPresetRequest request, Accounts accounts)
    {
        if (accounts.FindConnected(request.CommunicationToken) is not { } player)
            return request.Fail(EErrorState.InvalidCommunicationToken);

        accounts.Store.SavePreset(request.PresetId, player);
        return new CHitCreatePlayerProgressPresetResponse();
    }
}
