/*
 * Asks the player store whether it is sound and sends the result back.
 */
using ServerData;

namespace Server;

internal sealed class ValidateDb : Handler<CValidateDbHitRequest>
{
    protected override CHitResponseBase Answer(CValidateDbHitRequest request, Accounts accounts) =>
        new CValidateDbHitResponse(accounts.Store.IsSound());
}
