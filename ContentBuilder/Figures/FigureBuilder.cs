using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>
/// Makes figures from their recipes. Each becomes a template of its own name with bones and a collider, and beside it the
/// mesh, three leaner ones, the material, the picture of the face, and a clip for every movement.
/// </summary>
internal sealed class FigureBuilder : SourceBuilder
{
    /// <summary>Triangles for any size in a fight.</summary>
    private const int Full = 7000;

    /// <summary>Triangles in a fight where no graphics card helps, and for outlines and the plainest picture there.</summary>
    private const int Middle = 2500, Lean = 1350;

    /// <summary>Triangles for shadows, whose map has no room for details.</summary>
    private const int Shadow = 600;

    private const int FaceSize = 256;

    public override string Folder => "Models";

    public override string[] Code => ["Figures", "Painting"];

    public override int Effort => 100;

    public override IEnumerable<string> SharedFiles(string contentFolder) =>
        Directory.EnumerateDirectories(Path.Combine(contentFolder, Folder)).SelectMany(folder => Directory.EnumerateFiles(folder, "*.xml"));

    public override void Build(SourceFile source, AssetOutput output)
    {
        // The library is read anew for each figure, and its faults must not stop others.
        var faults = new ContentFaults();
        var library = new FigureLibrary(Path.Combine(source.ContentFolder, Folder), faults);
        if ((source with { Faults = faults }).ReadXml() is { } element && FigureRecipe.Read(element, library) is { } recipe)
            Build(source.Name, element, recipe, library, faults, output);
        foreach (var fault in faults.All)
            source.Faults.Add(fault.File, fault.Line, fault.Text);
    }

    private static void Build(string name, ContentElement element, FigureRecipe recipe, FigureLibrary library, ContentFaults faults, AssetOutput output)
    {
        var (limbs, movements) = recipe.ReadMotion();
        var (pieces, faces) = (recipe.ReadPieces(), recipe.ReadFaceAreas());
        var rim = element.Choice("affinity", Glow.None);
        element.CheckAllRead();
        if (faults.Any)
            return;

        var sculptor = new FigureSculptor(pieces, faces, recipe.Height);
        var full = World.Of(sculptor.Build(Full));
        AddMesh(name, full, recipe, output);
        AddMesh($"{name}/Middle", World.Of(sculptor.Build(Middle)), recipe, output);
        AddMesh($"{name}/Lean", World.Of(sculptor.Build(Lean)), recipe, output);
        AddMesh($"{name}/Shadow", World.Of(sculptor.Build(Shadow)).WithoutPaint(), recipe, output);

        using var face = recipe.Face is { } style ? new FacePainter(style, FaceSize).PaintAll() : null;
        AddMaterial(name, face, rim, output);

        var baker = new MotionBaker(recipe.Skeleton, limbs, recipe.Height);
        foreach (var (movement, clip) in movements.Zip(baker.Bake(movements)))
            output.Add(AnimationClipKind.KindName, $"{name}/{movement.Name}", clip.Write);

        // The first movement is the one in which the figure stands and breathes.
        var standing = new PosedFigure(full, baker.PlaceBones(movements[0], 0), null, rim.Color());
        output.Add(new BuiltAsset("Templates", name, FigureTemplate.Write(name, recipe, full, Standing(standing), library.Template)));
    }

    /// <summary>The room that the figure takes without what it holds.</summary>
    private static Bounds Standing(PosedFigure figure) =>
        BoundsOf(figure.Mesh.Vertices.Where(vertex => !vertex.IsHeld).Select(vertex => figure.PointOf(vertex)));

    private static Bounds BoundsOf(IEnumerable<Vector3> points) => points.Select(point => new Bounds(point, point)).Aggregate((all, one) => all.Including(one));

    private static void AddMesh(string name, FigureMesh mesh, FigureRecipe recipe, AssetOutput output)
    {
        var bounds = BoundsOf(mesh.Vertices.Select(vertex => vertex.Position));
        // Clips stretch and throw a figure, and it must not vanish at the edge of the picture.
        output.Add(MeshKind.KindName, name, to => MeshKind.Write(to, FigureVertex.Layout, MemoryMarshal.AsBytes(mesh.Vertices.AsSpan()), mesh.Corners,
            bounds.Grown(recipe.Height * 0.3f), [.. recipe.Skeleton.Bones.Select(bone => World.Of(bone.Joint))]));
    }

    private static void AddMaterial(string name, SKBitmap? face, Glow rim, AssetOutput output)
    {
        var textures = new Dictionary<string, string>();
        if (face != null)
        {
            textures["facePicture"] = name;
            output.Add(TextureKind.KindName, name, to => TextureKind.Write(to, face.Width, face.Height, Filter.Mipmaps, Wrap.Clamp, face.GetPixelSpan()));
        }
        output.Add(MaterialKind.KindName, name, to => MaterialKind.Write(to, "Figure", new Dictionary<string, Vector4> { ["rimColor"] = new(rim.Color(), 1) }, textures));
    }
}
