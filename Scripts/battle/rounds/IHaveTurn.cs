namespace Client;

/// <summary>Somebody whose place in the order of turns can be told.</summary>
public interface IHaveTurn
{
    bool CanHaveTurn { get; }

    /// <summary>How long until the turn meter is full. Below 0 when it is over the full mark already.</summary>
    float RemainingCycleCount { get; }

    /// <summary>How often others were moved on since its own last turn.</summary>
    int LastTurnCount { get; }
}
