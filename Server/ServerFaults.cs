using ServerData;

namespace Server;

/// <summary>Lets a developer see what the game does when the server answers badly, slowly or never.</summary>
public sealed record ServerFaults
{
    /// <summary>The only kind of request that suffers; <see cref="EHitId.None"/> for all.</summary>
    public EHitId HitId { get; init; }

    /// <summary>Answered instead of handling the request; <see cref="EErrorState.None"/> handles it.</summary>
    public EErrorState Error { get; init; }

    /// <summary>How long the answer is held back.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>The request is handled, but its answer is lost.</summary>
    public bool IsSilent { get; init; }

    internal bool Concerns(EHitId hitId) => HitId == EHitId.None || HitId == hitId;
}
