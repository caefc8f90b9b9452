/*
 * Sends a number of seconds to move time on by.
 */
namespace ServerData;

/// <summary>Moves a developer's time on.</summary>
public sealed class CFastForwardDebugHitRequest(long seconds) : CHitRequestTokenBased(EHitId.FastForwardDebugRequest, 0), IAnsweredBy<CFastForwardDebugHitResponse>
{
    public CFastForwardDebugHitRequest() : this(0)
    {
    }

    /// <summary>
    /// Kept apart from the play time, for which the base class gets 0.
    /// </summary>
    public long Seconds { get; private set; } = seconds;
}

public sealed class CFastForwardDebugHitResponse() : CHitResponseBase(EHitId.FastForwardDebugResponse);
