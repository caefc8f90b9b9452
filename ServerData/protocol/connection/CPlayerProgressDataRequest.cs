namespace ServerData;

/// <summary>Asks how far the player has come whom another sign-in belongs to.</summary>
public sealed class CPlayerProgressDataRequest(string authToken, long playTime)
    : CHitRequestTokenBased(EHitId.ServiceLoginRequest, playTime), IAnsweredBy<CPlayerProgressDataResponse>
{
    public CPlayerProgressDataRequest() : this("", 0)
    {
    }

    public string AuthToken { get; private set; } = authToken;

    public override string GetHitOwnerId() => $"{HitId} - {AuthToken}";
}

/// <summary>Without a player, the time and the level are -1.</summary>
public sealed class CPlayerProgressDataResponse(long firstEntryTime, int playerLevel, CHeroesTransportData? heroes)
    : CHitResponseBase(EHitId.ServiceLoginResponse)
{
    public CPlayerProgressDataResponse() : this(-1, -1, null)
    {
    }

    /// <summary>In unix seconds.</summary>
    public long FirstEntryTime { get; private set; } = firstEntryTime;

    public int PlayerLevel { get; private set; } = playerLevel;
    public CHeroesTransportData? Heroes { get; private set; } = heroes;
}
