using VornEngine;

namespace ServerData;

/// <summary>What came out of a frame: a message, or the reason why there is none.</summary>
public readonly struct SHitWrapper
{
    public readonly EErrorState error;
    public readonly CHitBase? hit;

    public SHitWrapper(CHitBase pHit) : this(pHit, EErrorState.Ok)
    {
    }

    public SHitWrapper(CHitBase? pHit, EErrorState pErrorState)
    {
        hit = pHit;
        error = pErrorState;
    }

    public SHitWrapper(EErrorState pError) : this(null, pError)
    {
    }

    /// <param name="playerGuid">Whom the failure concerns, for the log.</param>
    public SHitWrapper(EErrorState pError, string playerGuid, bool logError) : this(pError)
    {
        if (logError)
            CDebug.LogError($"{pError} stacktrace for {playerGuid}", logStacktrace: pError != EErrorState.InvalidCommunicationToken);
    }
}
