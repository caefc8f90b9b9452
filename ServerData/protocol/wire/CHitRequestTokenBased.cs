namespace ServerData;

/// <summary>A request of a player who has connected before.</summary>
public abstract class CHitRequestTokenBased(EHitId pHitId, long todayPlayTime) : CHitRequestBase(pHitId, todayPlayTime)
{
    /// <summary>What the server gave the client at the last connection. Null until the request is sent.</summary>
    public string? CommunicationToken { get; private set; }

    /// <summary>Called just before sending: a request may wait so long that its token would be out of date.</summary>
    public void LoadToken() => CommunicationToken = CBaseRequestData.Token;

    public override string GetHitOwnerId() => $"{HitId} - {CommunicationToken}";
}
