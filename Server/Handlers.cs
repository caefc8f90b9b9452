/*
 * Chooses the answer by the request's type; a type without a case gets an error under its HitId
 * plus one.
 */
using ServerData;

namespace Server;

/// <summary>Finds who answers a request.</summary>
internal sealed class Handlers(PlayerStore store)
{
    public CHitResponseBase Answer(CHitRequestBase request) => request switch
    {
        CValidateDbHitRequest => new CValidateDbHitResponse(store.IsSound()),
        _ => new CHitResponseBase(request.HitId + 1, EErrorState.ParseUnkownHitName),
    };
}
