namespace ServerData;

/// <summary>Asks for what the player has paid and not yet got.</summary>
public sealed class CClaimPurchaseRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimPurchaseRequest, todayPlayTime), IAnsweredBy<CClaimPurchaseResponse>
{
    public CClaimPurchaseRequest() : this(0)
    {
    }
}

public sealed class CClaimPurchaseResponse(CPurchaseTransportData[] purchases)
    : CHitResponseBase(EHitId.ClaimPurchaseResponse)
{
    public CClaimPurchaseResponse() : this(null!)
    {
    }

    public CPurchaseTransportData[] Purchases { get; private set; } = purchases;
}
