using System.Numerics;

namespace Client;

/// <summary>A target that the player can see and click.</summary>
public interface IGameTargetable : ITargetable
{
    Vector3 MarkerPosition { get; }
    Vector3 ClickPosition { get; }
}
