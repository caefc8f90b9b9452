using System.Numerics;

namespace Engine;

/// <summary>One particle of a <see cref="ParticleSystem"/>, in the space of its transform.</summary>
/// <param name="Life">Seconds that are left of it.</param>
/// <param name="StartLife">Seconds that it had at its birth.</param>
/// <param name="Rotation">In degrees.</param>
public record struct Particle(Vector3 Position, Vector3 Velocity, float Life, float StartLife, float Size, float Rotation, Color Color);

/// <summary>The places in the world to which particles were moved by hand, in the order in which their system shows them.</summary>
internal sealed class MovedParticles
{
    public Vector3[] Places = [];
    public int Count;
    public int Next;

    public bool TryTake(out Vector3 place)
    {
        place = Next < Count ? Places[Next] : default;
        return Next++ < Count;
    }
}
