namespace ServerData;

/// <summary>The server's answer. One that tells of a failure needs no more than this.</summary>
public class CHitResponseBase : CHitBase
{
    public CHitResponseBase() : this(EErrorState.None)
    {
    }

    public CHitResponseBase(EErrorState pError) : this(EHitId.BaseResponse, pError)
    {
    }

    public CHitResponseBase(EHitId pHitId, EErrorState pError = EErrorState.Ok) : base(pHitId) => Error = pError;

    public EErrorState Error { get; private protected set; }
}
