using System.Numerics;

namespace Engine;

public enum PlacePart
{
    Solid,
    Leaves,
    Ground,
    Sky,
}

/// <summary>A soft glow around a lamp or a fire.</summary>
public readonly record struct Halo(Vector3 At, Vector3 Light, float Size);

/// <summary>
/// A place to fight or to look at: painted ground, scenery with baked light, the far view, light and air. Put it into a
/// scene with <see cref="Scenery"/>. The route runs along x and is seen towards z.
/// </summary>
public sealed class Place : Asset
{
    /// <summary>How the corners of all its meshes lie in memory: position, paint and open sky, direction and sway, lamps and glow, texture.</summary>
    public static readonly VertexLayout Layout = new(32,
        new VertexPart(0, 3, VertexPartType.Float, false, 0),
        new VertexPart(1, 4, VertexPartType.UnsignedByte, true, 12),
        new VertexPart(2, 4, VertexPartType.SignedByte, true, 16),
        new VertexPart(3, 4, VertexPartType.UnsignedByte, true, 20),
        new VertexPart(4, 2, VertexPartType.Float, false, 24));

    private readonly Texture[] pictures;

    internal Place(PlaceData data, Func<string, Texture> findTexture, Func<string, Effect> findEffect)
    {
        Atmosphere = data.Atmosphere;
        Spots = data.Spots;
        (Eye, LookAt, FieldOfView) = (data.Eye, data.LookAt, data.FieldOfView);
        GroundLight = data.GroundLight.Upload();
        GroundArea = data.GroundArea;
        Halos = data.Halos;
        Air = [.. data.Air.Select(air => (findEffect(air.Effect), air.At))];
        Texture ground = data.Ground.Upload(), panorama = data.Panorama.Upload();
        pictures = [ground, panorama, GroundLight];
        var materials = data.Meshes.Select(mesh => (mesh.Part, mesh.Surface)).Distinct().ToDictionary(kind => kind, kind => Paint(kind.Part, kind.Surface));
        Meshes = [.. data.Meshes.Select(mesh => (mesh.Part, mesh.Upload(), materials[(mesh.Part, mesh.Surface)], mesh.Patches))];

        Material Paint(PlacePart part, string surface)
        {
            var material = MakeMaterial(part);
            if (part == PlacePart.Sky)
                material.SetFloat(Shader.Id("brightness"), data.SkyBrightness);
            if (part is PlacePart.Ground or PlacePart.Sky)
                material.SetTexture(Shader.Id("painting"), part == PlacePart.Ground ? ground : panorama);
            else
                material.SetTexture(Shader.Id("surface"), findTexture(SurfaceTexture(surface)));
            return material;
        }
    }

    public Atmosphere Atmosphere { get; }

    /// <summary>Where the party fights, as places on the x axis.</summary>
    public IReadOnlyList<float> Spots { get; }

    /// <summary>The camera of a fight, seen from its spot.</summary>
    public Vector3 Eye { get; }
    public Vector3 LookAt { get; }
    public float FieldOfView { get; }

    internal (PlacePart Part, Mesh Mesh, Material Material, GroundPatch[] Patches)[] Meshes { get; }
    internal Halo[] Halos { get; }
    internal (Effect Effect, Vector3 At)[] Air { get; }

    /// <summary>Baked light on the ground: that of lamps and fires, and how much of the sky is open.</summary>
    internal Texture GroundLight { get; }

    /// <summary>Corner and size of what <see cref="GroundLight"/> covers.</summary>
    internal Vector4 GroundArea { get; }

    public static string SurfaceTexture(string surface) => "Surfaces/" + surface;

    protected internal override void OnDisable()
    {
        foreach (var (_, mesh, _, _) in Meshes)
            Objects.Destroy(mesh);
        foreach (var picture in pictures)
            Objects.Destroy(picture);
    }

    private static Material MakeMaterial(PlacePart part)
    {
        // Figures come first, because they hide what is behind them. The sky is only drawn where nothing else is.
        var (shader, order) = part switch { PlacePart.Ground => ("Ground", 20), PlacePart.Sky => ("Panorama", 30), _ => ("Surface", 10) };
        var material = new Material(Shader.Find(shader) ?? throw new FileNotFoundException($"The shader {shader} is missing")) { Order = order };
        if (part == PlacePart.Leaves)
        {
            material.SetKeyword("CUT_OUT", true);
            material.Order++;
        }
        return material;
    }
}
