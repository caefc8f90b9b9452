namespace ServerData;

/// <summary>The answer to any request of a game that the server no longer understands.</summary>
public sealed class CHitBadGameVersionResponse(long serverStartTime, long currentServerTime)
    : CHitResponseBase(EHitId.BadGameVersionResponse)
{
    public CHitBadGameVersionResponse() : this(0, 0)
    {
    }

    /// <summary>In unix seconds, like the next one.</summary>
    public long ServerStartTime { get; private set; } = serverStartTime;

    public long CurrentServerTime { get; private set; } = currentServerTime;
}
