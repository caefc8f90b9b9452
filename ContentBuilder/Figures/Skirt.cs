using System.Numerics;

namespace ContentBuilder;

/// <summary>Lets the lower part of a robe follow the legs below it, so that wide steps do not come out of the cloth.</summary>
/// <param name="Hips">The bone from which the cloth hangs.</param>
/// <param name="Left">The bone of the left leg.</param>
/// <param name="Joint">Where the left leg begins.</param>
internal sealed record Skirt(int Hips, int Left, int Right, Vector3 Joint, float LegLength)
{
    private const float Most = 0.8f;

    /// <summary>Gives part of the hips' share to the leg of that side: more further down and further out.</summary>
    public BoneShare Share(BoneShare share, Vector3 point)
    {
        var down = Math.Clamp((Joint.Y - point.Y) / (LegLength * 0.7f), 0, 1);
        var aside = Math.Clamp(0.5f + Math.Abs(point.X) / Joint.X * 0.5f, 0, 1);
        var leg = Most * down * (2 - down) * aside * Math.Clamp(Math.Abs(point.X) / (Joint.X * 0.5f), 0, 1);
        return leg > 0 ? new BoneShare(share.First, point.X > 0 ? Left : Right, 1 - leg) : share;
    }
}
