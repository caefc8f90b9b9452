/*
 * Trades a sign-in token for a new communication token. The request derives from CHitRequestBase
 * and brings the sign-in token itself, and the answer returns the new one in CommunicationToken.
 */
namespace ServerData;

/// <summary>Asks for a new token before the old one is out of date.</summary>
public sealed class CRefreshTokenRequest(string authToken, string? overrideUid)
    : CHitRequestBase(EHitId.RefreshCommunicationTokenRequest, 0), IAnsweredBy<CRefreshTokenResponse>
{
    public CRefreshTokenRequest() : this(null!, null)
    {
    }

    public string AuthToken { get; private set; } = authToken;
    public string? OverrideUid { get; set; } = overrideUid;

    public override bool DoCheckDataConsistencyBeforeResponseArrived => false;

    /// <summary>
    /// Uses the inherited ToString, since this class declares none of its own.
    /// </summary>
    public override string GetHitOwnerId() => ToString()!;
}

public sealed class CRefreshTokenResponse(string token) : CHitResponseBase(EHitId.RefreshCommunicationTokenResponse)
{
    public CRefreshTokenResponse() : this(null!)
    {
    }

    public string CommunicationToken { get; private set; } = token;
}
