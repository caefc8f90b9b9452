/*
 * Asks for a database check and brings back its result as a single flag.
 */
namespace ServerData;

/// <summary>Lets the server check its database.</summary>
public sealed class CValidateDbHitRequest() : CHitRequestBase(EHitId.ValidateDbRequest, 0), IAnsweredBy<CValidateDbHitResponse>
{
    /// <summary>
    /// A constant, so all requests of this type share one id.
    /// </summary>
    public override string GetHitOwnerId() => "ValidateDbRequest";
}

public sealed class CValidateDbHitResponse(bool isSuccess) : CHitResponseBase(EHitId.ValidateDbResponse)
{
    /// <summary>
    /// An answer that nobody has filled in reads as a failed check.
    /// </summary>
    public CValidateDbHitResponse() : this(false)
    {
    }

    public bool IsSuccess { get; private set; } = isSuccess;
}
