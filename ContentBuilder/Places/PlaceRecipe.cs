using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// A place's recipe. Its route runs along x; the party fights at the <c>spot</c>s on it, one after the other. What
/// stands inside a spot's element is placed from there, everything else from the world's origin.
/// </summary>
internal sealed class PlaceRecipe
{
    /// <summary>How far the scenery goes on beyond the first and the last spot.</summary>
    private const float Margin = 24;

    private readonly ContentElement root;

    public PlaceRecipe(ContentElement root)
    {
        this.root = root;
        var spots = root.All("spot").Select(spot => spot.Number("at", 0)).ToArray();
        Spots = spots.Length > 0 ? spots : [0];
        Left = Spots.Min() - Margin;
        Right = Spots.Max() + Margin;
        var camera = Part("camera");
        Eye = camera.Vector3("from", new Vector3(-2.6f, 4.7f, -14.6f));
        LookAt = camera.Vector3("to", new Vector3(0.2f, 2.1f, 0.6f));
        FieldOfView = camera.Number("lens", 36);
        IsAround = camera.Flag("around");
    }

    public IReadOnlyList<float> Spots { get; }

    /// <summary>Where the painted and lit ground begins and ends.</summary>
    public float Left { get; }
    public float Right { get; }

    /// <summary>The camera of a fight, from its spot.</summary>
    public Vector3 Eye { get; }
    public Vector3 LookAt { get; }
    public float FieldOfView { get; }

    /// <summary>The camera goes round the middle of the place and sees all of it from there.</summary>
    public bool IsAround { get; }

    /// <summary>An element that every place has once.</summary>
    public ContentElement Part(string kind)
    {
        if (root.Child(kind) is { } part)
            return part;

        root.Fault($"the place has no <{kind}>");
        return new ContentElement(new System.Xml.Linq.XElement(kind), root.File, root.Faults);
    }

    /// <summary>Elements of a kind with the x from which they are placed: those of the whole place, then those of each spot.</summary>
    public IEnumerable<(ContentElement Line, float From)> All(params string[] kinds)
    {
        foreach (var line in root.Children)
            if (Array.IndexOf(kinds, line.Kind) >= 0)
                yield return (line, 0);
        foreach (var spot in root.All("spot"))
            foreach (var line in spot.Children)
                if (Array.IndexOf(kinds, line.Kind) >= 0)
                    yield return (line, spot.Number("at", 0));
    }

    /// <summary>The layers of the ground: the place's own from the lowest to the highest, then those of each spot.</summary>
    public IEnumerable<(ContentElement Line, float From)> GroundLayers
    {
        get
        {
            foreach (var (ground, from) in All("ground"))
                foreach (var layer in ground.Children)
                    yield return (layer, from);
        }
    }
}
