using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// A figure that has taken its place before the camera, the middle of its head at the origin. Only what the picture shows is sculpted:
/// a robe ends where the picture does.
/// </summary>
internal sealed class Sitter
{
    private readonly float height;

    /// <param name="turn">Degrees by which the figure looks past the camera.</param>
    public Sitter(FigureRecipe recipe, IReadOnlyList<Limb> limbs, Movement movement, float time, float turn)
    {
        height = recipe.Height;
        var frame = recipe.Skeleton.Bones[recipe.Head].Frame;
        HeadSize = frame.Size.Y;
        Bones = new MotionBaker(recipe.Skeleton, limbs, recipe.Height).PlaceBones(movement, time);
        var place = Matrix4x4.CreateTranslation(-Vector3.Transform(World.Of(frame.Origin), Bones[recipe.Head])) * Matrix4x4.CreateRotationY(float.DegreesToRadians(turn));
        for (var i = 0; i < Bones.Length; i++)
            Bones[i] *= place;
    }

    public float HeadSize { get; }

    /// <summary>For each bone, the way from its place at rest to its place before the camera.</summary>
    public Matrix4x4[] Bones { get; }

    /// <param name="finestCell">How finely the surface is measured where shapes are thin, as a share of the height.</param>
    public FigureMesh Sculpt(IEnumerable<Piece> pieces, IReadOnlyList<FaceArea> faces, Studio studio, int triangles, float finestCell) =>
        World.Of(new FigureSculptor([.. pieces.Where(piece => Crop(piece, studio))], faces, height, finestCell).Build(triangles));

    /// <summary>Limits a piece to what the picture shows of it.</summary>
    /// <returns>False when that is nothing.</returns>
    private bool Crop(Piece piece, Studio studio)
    {
        // Where shapes melt together, the surface swells beyond both.
        var swelling = piece.Bounds.Max.Y - piece.Solids.Max(shape => shape.Bounds.Max.Y);
        var seen = piece.Solids.Select(shape => SeenOf(shape.Bounds.Grown(swelling), Bones[shape.Bond.Bone], studio)).OfType<Bounds>().ToList();
        if (seen.Count > 0)
            piece.Sculpted = seen.Aggregate((all, part) => all.Including(part));
        return seen.Count > 0;
    }

    private static Bounds? SeenOf(Bounds atRest, Matrix4x4 bone, Studio studio)
    {
        atRest = World.Of(atRest);
        var placed = atRest.Transformed(bone);
        var seen = studio.Seen(placed.Min.Z, placed.Max.Z);
        if (!placed.Overlaps(seen) || !Matrix4x4.Invert(bone, out var back))
            return null;

        seen = Common(placed, seen).Transformed(back);
        return atRest.Overlaps(seen) ? World.Of(Common(atRest, seen)) : null;
    }

    private static Bounds Common(Bounds a, Bounds b) => new(Vector3.Max(a.Min, b.Min), Vector3.Min(a.Max, b.Max));
}
