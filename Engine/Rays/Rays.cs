using VornEngine;

namespace Engine;

/// <summary>Finds what a line through the world meets, such as the fighter under the pointer.</summary>
public static class Rays
{
    internal static readonly List<Collider> Colliders = [];

    static Rays() => StaticState.OnRestart(Colliders.Clear);

    /// <summary>The nearest collider.</summary>
    /// <param name="layers">Bits of the layers that count; see <see cref="Layers.Mask"/>.</param>
    public static bool Cast(Ray ray, float distance, int layers, out RayHit hit)
    {
        hit = default;
        var nearest = distance;
        foreach (var collider in Colliders)
        {
            if (!TryHit(collider, ray, nearest, layers, out var at))
                continue;

            nearest = at;
            hit = new RayHit(collider, ray.At(at), at);
        }
        return hit.Collider != null;
    }

    /// <summary>All colliders on the way, in no order, as many as <paramref name="into"/> holds. The result is their number.</summary>
    public static int CastAll(Ray ray, float distance, int layers, RayHit[] into)
    {
        var count = 0;
        foreach (var collider in Colliders)
            if (count < into.Length && TryHit(collider, ray, distance, layers, out var at))
                into[count++] = new RayHit(collider, ray.At(at), at);
        return count;
    }

    private static bool TryHit(Collider collider, Ray ray, float distance, int layers, out float at)
    {
        at = (layers >> collider.Object.Layer & 1) != 0 ? collider.Enter(ray) : -1;
        return at >= 0 && at <= distance;
    }
}
