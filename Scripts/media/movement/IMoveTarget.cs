using Engine;

namespace Client;

/// <summary>Whatever travels with the party from one battlefield to the next.</summary>
public interface IMoveTarget
{
    void MoveToPosition(Transform target, Action onDone, float delay);
}
