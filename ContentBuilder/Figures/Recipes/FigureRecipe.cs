using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>A figure as described in its file: a body in some build and colours, what it wears and what it holds.</summary>
internal sealed class FigureRecipe
{
    private readonly ContentElement element;
    private readonly ContentElement body;
    private readonly FigureLibrary library;
    private readonly Palette palette;
    private readonly List<WornPart> worn;

    private FigureRecipe(ContentElement element, ContentElement body, FigureLibrary library)
    {
        this.element = element;
        this.body = body;
        this.library = library;
        palette = library.Colors.With(element.All("colors"));
        worn = [.. FindParts(element.Text("head", body.Text("head", ""))), .. FindParts(element.Text("wears", "")), .. FindSpecialParts("wear")];

        var build = new BodyBuild(element.All("build"));
        var reader = new SkeletonReader(build);
        reader.Add(body, 1);
        worn.ForEach(part => reader.Add(part.Element, part.Scale));
        Skeleton = reader.Skeleton;
        (IsBoss, Character) = (element.Flag("boss"), element.Text("character", ""));
        Height = body.Number("height", 1.7f) * build.Height;
        PortraitSpan = body.Number("span", 1);
        Face = element.Child("face") is { } face ? library.Faces.Read(face, palette) : null;
    }

    public Skeleton Skeleton { get; }

    public float Height { get; }

    /// <summary>None for figures whose eyes are part of their shape.</summary>
    public FaceStyle? Face { get; }

    /// <summary>The bone that a portrait shows; less than 0 when the body has no such bone.</summary>
    public int Head => Skeleton.FindAll(body.Text("portrait", "head")).FirstOrDefault(-1);

    /// <summary>How much more than usual a portrait shows around the head, so that a long muzzle finds room.</summary>
    public float PortraitSpan { get; }

    /// <summary>Bosses have a second form.</summary>
    public bool IsBoss { get; }

    /// <summary>The bone from which projectiles leave.</summary>
    public string Muzzle => body.Text("muzzle", "head");

    /// <summary>The bone that projectiles hit.</summary>
    public string Heart => body.Text("heart", "chest");

    /// <summary>By which the game knows the figure; empty where that is the name of the file.</summary>
    public string Character { get; }

    /// <summary>Null, with a fault, when the body does not exist.</summary>
    public static FigureRecipe? Read(ContentElement element, FigureLibrary library) =>
        library.Body(element) is { } body ? new FigureRecipe(element, body, library) : null;

    public (Limb[] Limbs, Movement[] Movements) ReadMotion()
    {
        if (library.Motion(body) is not { } motion)
            return ([], []);

        var reader = new MotionReader(motion, Skeleton, element.Words("stance"), body.Words("lacks"));
        return (reader.ReadLimbs(), reader.ReadMovements());
    }

    public List<Piece> ReadPieces()
    {
        var reader = new PieceReader(Skeleton);
        worn.ForEach(part => reader.ReadCovers(part.Element));
        worn.ForEach(reader.ReadChanges);
        var pieces = new List<Piece>(reader.Read(new WornPart(body, 1, palette), "", held: false));
        pieces.AddRange(worn.SelectMany(part => reader.Read(part, part.On, held: false)));
        pieces.AddRange(ReadHeld("right", "grip.r"));
        pieces.AddRange(ReadHeld("left", "grip.l"));
        return pieces;

        IEnumerable<Piece> ReadHeld(string hand, string grip) =>
            FindParts(element.Text(hand, "")).Concat(FindSpecialParts(hand)).SelectMany(part => reader.Read(part, grip, held: true));
    }

    public List<FaceArea> ReadFaceAreas() => Face == null ? [] : [.. worn.Select(part => part.Element).Prepend(body).SelectMany(part => part.All("face")).SelectMany(ReadFaceAreas)];

    private IEnumerable<WornPart> FindParts(string names)
    {
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (library.Part(element, name) is { } part)
                yield return new WornPart(part, 1, palette);
    }

    /// <summary>Parts with an element of their own, in another size or in other colours: <c>&lt;wear part="hat" scale="1.2"&gt;&lt;colors cloth="red"/&gt;&lt;/wear&gt;</c>.</summary>
    private IEnumerable<WornPart> FindSpecialParts(string kind)
    {
        foreach (var special in element.All(kind))
            if (library.Part(special, special.Text("part")) is { } part)
                yield return new WornPart(part, special.Number("scale", 1), palette.With(special.All("colors")));
    }

    private IEnumerable<FaceArea> ReadFaceAreas(ContentElement face)
    {
        var heads = Skeleton.FindAll(face.Text("on"));
        if (heads.Count == 0)
            face.Fault("sits on a bone that the body does not have");

        return heads.Select(head => Skeleton.Bones[head].Frame).Select(frame => new FaceArea(
            frame.ToModel(face.Vector3("at", Vector3.Zero)),
            frame.DirectionToModel(face.Vector3("look", Vector3.UnitZ)),
            frame.DirectionToModel(face.Vector3("up", Vector3.UnitY)),
            face.Number("width", 2) * frame.Size.X,
            face.Number("height", 2) * frame.Size.Y,
            face.Flag("folded") ? (frame.Origin, frame.DirectionToModel(Vector3.UnitX)) : null));
    }
}
