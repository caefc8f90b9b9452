using System.Numerics;
using Engine;

namespace Client;

/// <summary>An effect that grows with the picture below which it plays.</summary>
public sealed class CParticleAspectScaler : Component
{
    public void SetScale(float scale) => Transform.LocalScale = new Vector3(scale);
}
