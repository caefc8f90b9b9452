namespace ServerData;

/// <summary>Moves the player to another sign-in.</summary>
public sealed class CMigrateRequest(bool useCurrent, string authToken, long playTime)
    : CHitRequestTokenBased(EHitId.MigrateRequest, playTime), IAnsweredBy<CMigrateResponse>
{
    public CMigrateRequest() : this(false, "", 0)
    {
    }

    /// <summary>The progress of this device wins over that of the other sign-in.</summary>
    public bool UseCurrent { get; private set; } = useCurrent;

    /// <summary>The sign-in to move to.</summary>
    public string AuthToken { get; private set; } = authToken;

    public override string GetHitOwnerId() => $"{HitId} - {AuthToken}, {UseCurrent}";
}

public sealed class CMigrateResponse(string newPlayerName) : CHitResponseBase(EHitId.MigrateResponse)
{
    public CMigrateResponse() : this(null!)
    {
    }

    public string NewPlayerName { get; private set; } = newPlayerName;
}
