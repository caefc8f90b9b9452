using Engine;
using ServerData;

namespace Client;

/// <summary>An amount that the player gains or spends, and where it flies from and to on the screen.</summary>
public readonly struct SCurrencySourceData(SCurrency currency, Transform? startPosition, Transform? endPosition)
{
    public SCurrency Currency { get; } = currency;
    public Transform? StartPosition { get; } = startPosition;
    public Transform? EndPosition { get; } = endPosition;
}
