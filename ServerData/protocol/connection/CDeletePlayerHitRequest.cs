/*
 * Pairs the request to delete a player with its answer. The request carries sign-in data itself,
 * and the answer adds nothing of its own to the base class but a way to set Error.
 */
namespace ServerData;

/// <summary>Deletes the player, so that the next connection begins anew.</summary>
public sealed class CDeletePlayerHitRequest(
    string authToken, bool isSignedInAnonymously, string deviceId, string? overrideUid)
    : CHitRequestBase(EHitId.PlayerDeleteRequest, 0), IAnsweredBy<CDeletePlayerHitResponse>
{
    public CDeletePlayerHitRequest() : this(null!, false, null!, null)
    {
    }

    public string AuthToken { get; private set; } = authToken;
    public bool IsSignedInAnonymously { get; private set; } = isSignedInAnonymously;
    public string DeviceId { get; private set; } = deviceId;
    public string? OverrideUid { get; private set; } = overrideUid;

    public override bool DoCheckDataConsistencyBeforeResponseArrived => false;

    /// <summary>
    /// Two requests with the same token get the same id, even if DeviceId or OverrideUid differ.
    /// </summary>
    public override string GetHitOwnerId() => $"{HitId} - {AuthToken}";
}

public sealed class CDeletePlayerHitResponse() : CHitResponseBase(EHitId.PlayerDeleteResponse)
{
    public CDeletePlayerHitResponse(EErrorState pError) : this() => Error = pError;
}
