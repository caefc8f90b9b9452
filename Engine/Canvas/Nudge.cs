using System.Numerics;

namespace Engine;

/// <summary>A growth and then a shift, in pixels. The default changes nothing.</summary>
internal readonly struct Nudge
{
    private readonly Vector2 shift;
    private readonly float growth;

    private Nudge(Vector2 shift, float growth) => (this.shift, this.growth) = (shift, growth);

    public bool IsNone => growth == 0 && shift == default;

    public float Scale => 1 + growth;

    public static Nudge By(Vector2 shift) => new(shift, 0);

    public static Nudge About(Vector2 center, float scale) => new(center * (1 - scale), scale - 1);

    public Vector2 Apply(Vector2 point) => point * Scale + shift;

    /// <summary>This one first, then the other.</summary>
    public Nudge Then(Nudge next) => new(next.Apply(shift), Scale * next.Scale - 1);
}
