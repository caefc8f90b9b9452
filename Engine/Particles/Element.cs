using System.Numerics;

namespace Engine;

/// <summary>
/// One layer of an effect. Elements keep no state: what they look like follows from the time alone, so an effect can be
/// shown at any moment, in slow motion or backwards, and needs no memory while it runs.
/// </summary>
public abstract class Element
{
    /// <summary>What is not made of particles fades this fast once its effect is stopped.</summary>
    private const float FadeWhenStopped = 0.3f;

    private readonly Vector3[] colors;
    private readonly Spread shade;
    private readonly float power;
    private readonly float solid;
    private readonly Keys fade;
    private readonly float height;

    protected Element(ContentElement line, Effect effect)
    {
        Effect = effect;
        Seed = (uint)(effect.ElementCount + 1) * 977;
        Start = line.Number("start", 0);
        Time = line.Number("time", 0.6f);
        Place = line.Choice("at", Anchor.Target);
        Sprite = line.Text("sprite", "body") switch
        {
            "body" => effect.Body,
            "bits" => effect.Bits,
            _ => line.Choice("sprite", EffectSprite.Soft),
        };
        colors = line.Has("colors") ? [.. line.Colors("colors").Select(color => new Vector3(color.R, color.G, color.B))] : effect.Colors;
        shade = line.Range("shade", 0, 1);
        power = line.Number("power", 1.6f);
        solid = line.Number("solid", 0);
        fade = new Keys(line.Keys("fade", 1, 1, 0));
        height = line.Number("up", 0);
    }

    protected Effect Effect { get; }
    protected uint Seed { get; }
    protected float Start { get; }
    protected float Time { get; }
    protected Anchor Place { get; }
    protected EffectSprite Sprite { get; }

    /// <summary>When nothing of this element is left.</summary>
    public virtual float End => Start + Time;

    public abstract void Draw(EffectBatch batch, in Stage stage, float time);

    /// <summary>0 below the first edge, 1 above the second, smooth between them.</summary>
    protected static float Step(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    protected Vector3 Origin(in Stage stage, float time) => Effect.Locate(Place, stage, time) + Vector3.UnitY * height;

    protected float FadeAt(float age) => fade.At(age);

    /// <summary>The light of this element at an age from 0 to 1.</summary>
    protected Vector4 LightAt(float age)
    {
        var strength = fade.At(age);
        var place = Math.Clamp(float.Lerp(shade.Low, shade.High, age), 0, 1) * (colors.Length - 1);
        var index = Math.Min((int)place, Math.Max(colors.Length - 2, 0));
        var color = colors.Length == 1 ? colors[0] : Vector3.Lerp(colors[index], colors[index + 1], place - index);
        return new Vector4(color * color * (power * strength), solid * strength);
    }

    /// <summary>The same for something that fades when its effect is stopped.</summary>
    protected Vector4 LightAt(float age, in Stage stage, float time) =>
        LightAt(age) * Math.Clamp(1 - (time - stage.Until) / FadeWhenStopped, 0, 1);

    /// <summary>How far the element has come, from 0 to 1; false while it is not seen.</summary>
    protected bool IsSeen(in Stage stage, float time, out float age)
    {
        age = (time - Start) / Time;
        return age is >= 0 and < 1 && time < stage.Until + FadeWhenStopped && Start < stage.Until;
    }
}
