using System.Numerics;
using Engine;

namespace Client;

/// <summary>Lies on the ground below a fighter who stands out.</summary>
public sealed class CTargetRing : Component
{
    [Authored] private GroundMark ring = null!;

    public void Show(Vector3 position, Color color)
    {
        Transform.Position = position;
        ring.Color = color;
        Object.SetActive(true);
    }
}
