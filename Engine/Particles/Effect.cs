using System.Numerics;

namespace Engine;

/// <summary>An effect of a fight or of the air: a list of elements on a common clock, in the colours and with the matter of its school.</summary>
public sealed class Effect : Asset
{
    /// <summary>Where something flies: at the height of a fighter's chest.</summary>
    private const float Chest = 1.1f;

    private readonly List<Element> elements = [];
    private readonly Spread flight;
    private readonly float lift;

    /// <summary>Reads it from its settings, and its elements from those below them.</summary>
    public Effect(string name, ContentElement settings) : this(name, settings, settings, settings.Children)
    {
    }

    /// <summary>For recipes whose parts stand in different places.</summary>
    public Effect(string name, ContentElement settings, ContentElement school, IEnumerable<ContentElement> parts)
    {
        Name = name;
        Colors = [.. school.Colors("colors", Color.White).Select(color => new Vector3(color.R, color.G, color.B))];
        Body = school.Choice("body", EffectSprite.Soft);
        Bits = school.Choice("bits", EffectSprite.Spark);
        flight = settings.Range("flight", 0, 0);
        lift = settings.Number("lift", 0);
        foreach (var part in parts)
            if (Create(part) is { } element)
                elements.Add(element);
        Length = elements.Count == 0 ? 0 : elements.Max(element => element.End);
        Particles = [.. elements.OfType<ParticlesElement>()];
        LongestLife = Particles.Select(particles => particles.LongestLife).DefaultIfEmpty().Max();
    }

    /// <summary>In seconds, until nothing is left of it.</summary>
    public float Length { get; }

    /// <summary>When something that flies reaches its target; 0 if nothing flies.</summary>
    public float Impact => flight.High;

    /// <summary>The longest that one particle lives.</summary>
    public float LongestLife { get; }

    internal ParticlesElement[] Particles { get; }
    internal Vector3[] Colors { get; }
    internal EffectSprite Body { get; }
    internal EffectSprite Bits { get; }
    internal int ElementCount => elements.Count;

    /// <summary>Adds what is seen at a moment.</summary>
    public void Draw(EffectBatch batch, in Stage stage, float time)
    {
        foreach (var element in elements)
            element.Draw(batch, stage, time);
    }

    internal Vector3 Locate(Anchor anchor, in Stage stage, float time)
    {
        switch (anchor)
        {
            case Anchor.Caster:
                return stage.Caster;
            case Anchor.Target:
                return stage.TargetAt(time);
            case Anchor.Sky:
                return stage.TargetAt(time) + Vector3.UnitY * 7;
            default:
                var way = Math.Clamp((time - flight.Low) / MathF.Max(flight.High - flight.Low, 0.01f), 0, 1);
                return Vector3.Lerp(stage.Caster, stage.Target, way) + Vector3.UnitY * (Chest + lift * 4 * way * (1 - way));
        }
    }

    private Element? Create(ContentElement line)
    {
        switch (line.Kind)
        {
            case "particles":
                return new ParticlesElement(line, this);
            case "decal":
                return new DecalElement(line, this);
            case "ribbon":
                return new RibbonElement(line, this);
            case "slash":
                return new SlashElement(line, this);
            case "beam":
                return new BeamElement(line, this);
            case "bolt":
                return new BoltElement(line, this);
            case "rays":
                return new RaysElement(line, this);
            case "dome":
                return new DomeElement(line, this);
            case "shards":
                return new ShardsElement(line, this);
            case "flash":
                return new FlashElement(line, this);
            case "dim":
                return new DimElement(line, this);
            default:
                line.Fault($"<{line.Kind}> is no part of an effect: write particles, decal, ribbon, slash, beam, bolt, rays, dome, shards, flash or dim");
                return null;
        }
    }
}
