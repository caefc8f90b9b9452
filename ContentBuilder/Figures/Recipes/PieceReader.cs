using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Reads the pieces of a body or part and places their shapes on the bones of a skeleton.</summary>
internal sealed class PieceReader(Skeleton skeleton)
{
    private const float WornRounding = 0.05f;
    private const float HeldRounding = 0.004f;

    private readonly Dictionary<string, List<Shape>> trims = [];
    private readonly Dictionary<string, List<Paint>> decorations = [];
    private readonly HashSet<int> clothed = [];

    /// <summary>The part that is being read.</summary>
    private WornPart part = null!;

    /// <summary>How round boxes are that say nothing, in sizes of the bone; held things are measured in units of the world.</summary>
    private float usualRounding = WornRounding;

    /// <summary>Notes the bones whose skin a part hides altogether. To be called before Read.</summary>
    public void ReadCovers(ContentElement owner)
    {
        foreach (var bone in owner.Words("covers"))
            clothed.UnionWith(skeleton.FindAll(bone));
    }

    /// <summary>
    /// Notes what a part does to pieces of other parts: a hat cuts the hair, a patch is painted on cloth.
    /// To be called before Read.
    /// </summary>
    public void ReadChanges(WornPart part)
    {
        this.part = part;
        foreach (var trim in part.Element.All("trim"))
            ListOf(trims, trim.Text("of")).AddRange(ReadShapes(trim, part.On, cuts: true));
        foreach (var paint in part.Element.All("paint"))
            ListOf(decorations, paint.Text("of")).Add(ReadPaint(paint, part.On));
    }

    /// <param name="on">Bone of all shapes that name none.</param>
    public List<Piece> Read(WornPart part, string on, bool held)
    {
        this.part = part;
        usualRounding = held ? HeldRounding : WornRounding;
        return [.. part.Element.All("piece").SelectMany(piece => ReadPiece(piece, piece.Text("on", on), held)).Where(piece => piece.Solids.Count > 0)];
    }

    private IEnumerable<Piece> ReadPiece(ContentElement element, string on, bool held)
    {
        var blend = element.Number("blend", 0);
        var kind = element.Text("kind", "");
        var shapes = new List<Shape>();
        var stains = new List<Stain>();
        var paints = new List<Paint>();
        foreach (var child in element.Children)
        {
            if (child.Kind == "paint")
            {
                paints.Add(ReadPaint(child, on));
                continue;
            }

            foreach (var (bone, frame) in Frames(child, on))
            {
                if (child.Kind == "stain")
                    stains.Add(ReadStain(child, frame));
                else if (ReadShape(child, bone, frame, blend, child.Flag("cut")) is { } shape && (kind != "skin" || !clothed.Contains(bone)))
                    shapes.Add(shape);
            }
        }

        shapes.AddRange(ListOf(trims, kind));
        paints.AddRange(ListOf(decorations, kind));
        var finish = part.Palette.Read(element, "color");
        var skirt = element.Has("skirt") ? ReadSkirt(element) : null;
        var (carriesFace, detail, wall) = (element.Flag("face"), element.Number("detail", 1), element.Number("wall", 0));
        return ApartBySide(shapes).Select(some => new Piece(some, wall)
        {
            Finish = finish,
            Stains = stains,
            Paints = paints,
            CarriesFace = carriesFace,
            Detail = detail,
            Held = held,
            Skirt = skirt,
        });
    }

    private Skirt? ReadSkirt(ContentElement element)
    {
        if (Find(element, element.Text("skirt")) is not [var right, var left])
            return null;

        var leg = skeleton.Bones[left];
        return new Skirt(leg.Parent, left, right, leg.Joint, leg.Tip.Length() * 2);
    }

    /// <summary>A pair of boots is two pieces, so that nothing stretches between them when the legs part.</summary>
    private static IEnumerable<IEnumerable<Shape>> ApartBySide(List<Shape> shapes)
    {
        if (shapes.Any(shape => shape.Bond is { Side: 0, Cuts: false }))
            return [shapes];

        return new[] { 1, -1 }.Select(side => shapes.Where(shape => shape.Bond.Side != -side));
    }

    private Paint ReadPaint(ContentElement element, string on) =>
        new(part.Palette.Read(element, "color"), [.. ReadShapes(element, element.Text("on", on), cuts: false)]);

    private IEnumerable<Shape> ReadShapes(ContentElement owner, string on, bool cuts) => owner.Children.SelectMany(shape =>
        Frames(shape, on).Select(frame => ReadShape(shape, frame.Bone, frame.Frame, 0, cuts)).OfType<Shape>());

    private static List<T> ListOf<T>(Dictionary<string, List<T>> lists, string kind)
    {
        if (!lists.TryGetValue(kind, out var list))
            lists.Add(kind, list = []);
        return list;
    }

    /// <summary>
    /// The frames in which a shape is repeated: both bones of a pair, both sides of a middle bone
    /// (both="true"), or several places around its Y axis (copies="8", arc="180"). Another bone may move it
    /// (by="cape").
    /// </summary>
    private IEnumerable<(int Bone, BoneFrame Frame)> Frames(ContentElement element, string on)
    {
        var bones = Find(element, element.Text("on", on));
        var movers = element.Has("by") ? Find(element, element.Text("by")) : bones;
        if (movers.Count == 0)
            yield break;

        var copies = element.Whole("copies", 1);
        var arc = element.Number("arc", 360);
        var step = copies < 2 ? 0 : arc / (arc < 360 ? copies - 1 : copies);
        for (var i = 0; i < bones.Count; i++)
        {
            var bone = movers[Math.Min(i, movers.Count - 1)];
            var frame = skeleton.Bones[bones[i]].Frame;
            // Bones that the part has brought along have its size already.
            if (skeleton.Bones[bones[i]].Owner != part.Element.Text("name"))
                frame = frame with { Size = frame.Size * part.Scale };
            for (var copy = 0; copy < copies; copy++)
            {
                var angle = float.DegreesToRadians(step * copy - (arc < 360 ? arc / 2 : 0));
                yield return (bone, frame with { Spin = angle });
                if (element.Flag("both"))
                    yield return (bone, frame with { Spin = angle, Flipped = true });
            }
        }
    }

    private IReadOnlyList<int> Find(ContentElement element, string name)
    {
        var bones = skeleton.FindAll(name);
        if (bones.Count == 0)
            element.Fault($"sits on '{name}', which the body does not have");
        return bones;
    }

    private Shape? ReadShape(ContentElement element, int bone, BoneFrame frame, float blend, bool cuts)
    {
        var unit = frame.Size.X;
        var bond = new Bond(bone, element.Number("blend", blend) * unit, SideOf(bone), cuts);
        var r = element.Numbers("r", 1);

        // Rings and drums fit the body by default: a chest is wider than deep.
        var depth = element.Number("deep", frame.Size.Z / unit);
        switch (element.Kind)
        {
            case "tube":
                var across = frame.DirectionToModel(element.Vector3("across", Vector3.UnitZ));
                return element.Path("path") is { Length: > 0 } path ? new Tube(Knots(path, r, frame), across, element.Number("flat", 1)) { Bond = bond } : null;
            case "ball":
                var radii = r.Length == 3 ? new Vector3(r) * frame.Size : new Vector3(r[0] * unit);
                return new Ellipsoid(Place(element, frame), radii) { Bond = bond };
            case "box":
                var half = element.Vector3("size", Vector3.One) * frame.Size * 0.5f;
                return new RoundedBox(Place(element, frame), half, element.Number("round", usualRounding) * unit, element.Number("taper", 1)) { Bond = bond };
            case "drum":
                var halfHeight = element.Number("height", 1) * frame.Size.Y * 0.5f;
                return new Drum(Place(element, frame), halfHeight, r[0] * unit, r[^1] * unit, element.Number("round", 0.03f) * unit, depth) { Bond = bond };
            case "ring":
                return new Torus(Place(element, frame), r[0] * unit, r[^1] * unit, element.Number("tall", 1), depth) { Bond = bond };
            default:
                element.Fault("is no shape; there are tube, ball, box, drum, ring, paint and stain");
                return null;
        }
    }

    private int SideOf(int bone) => skeleton.Bones[bone].Name switch
    {
        var name when name.EndsWith(".l", StringComparison.Ordinal) => 1,
        var name when name.EndsWith(".r", StringComparison.Ordinal) => -1,
        _ => 0,
    };

    private static Placement Place(ContentElement element, BoneFrame frame) =>
        frame.Place(element.Vector3("at", Vector3.Zero), Rotations.Euler(element.Vector3("turn", Vector3.Zero)));

    private Stain ReadStain(ContentElement element, BoneFrame frame)
    {
        var r = element.Numbers("r", 1);
        var radii = r.Length == 3 ? new Vector3(r) * frame.Size : new Vector3(r[0] * frame.Size.X);
        return new Stain(frame.ToModel(element.Vector3("at", Vector3.Zero)), radii, part.Palette.Read(element, "color").Color, element.Number("strength", 1));
    }

    /// <summary>Spreads the given radii evenly over the points of a path.</summary>
    private static Vector4[] Knots(Vector3[] path, float[] radii, BoneFrame frame)
    {
        var knots = new Vector4[path.Length];
        for (var i = 0; i < path.Length; i++)
        {
            var along = path.Length == 1 ? 0 : i * (radii.Length - 1) / (path.Length - 1f);
            var from = Math.Min((int)along, Math.Max(radii.Length - 2, 0));
            var radius = float.Lerp(radii[from], radii[Math.Min(from + 1, radii.Length - 1)], along - from);
            knots[i] = new Vector4(frame.ToModel(path[i]), radius * frame.Size.X);
        }
        return knots;
    }
}
