namespace ServerData;

/// <summary>Opens a session. The answer carries the whole state of the player.</summary>
public sealed class CConnectHitRequest(
    string authToken, bool isSignedInAnonymously, string deviceId, CConnectionTransportData connectionData)
    : CHitRequestBase(EHitId.ServiceConnectRequest, 0), IAnsweredBy<CConnectHitResponse>
{
    public CConnectHitRequest() : this(null!, false, null!, null!)
    {
    }

    /// <summary>What the sign-in service vouches with. Never write it to a log.</summary>
    public string AuthToken { get; private set; } = authToken;

    public bool IsSignedInAnonymously { get; private set; } = isSignedInAnonymously;
    public string DeviceId { get; private set; } = deviceId;
    public CConnectionTransportData ConnectionData { get; private set; } = connectionData;

    public override bool DoCheckDataConsistencyBeforeResponseArrived => false;

    public override string GetHitOwnerId() => ToString()!;
}

public sealed class CConnectHitResponse(
    CPlayerTransportData player, string communicationToken, int newlyGeneratedEnergyCount, long debugTimeOffset)
    : CHitResponseBase(EHitId.ServiceConnectResponse)
{
    public CConnectHitResponse() : this(null!, null!, 0, 0)
    {
    }

    public CConnectHitResponse(EErrorState pError) : this() => Error = pError;

    public CPlayerTransportData Player { get; private set; } = player;

    /// <summary>Every later request carries it.</summary>
    public string CommunicationToken { get; private set; } = communicationToken;

    /// <summary>What has grown while the player was away.</summary>
    public int NewlyGeneratedEnergyCount { get; private set; } = newlyGeneratedEnergyCount;

    /// <summary>Shifts the game's clock, in seconds.</summary>
    public long DebugTimeOffset { get; set; } = debugTimeOffset;
}
