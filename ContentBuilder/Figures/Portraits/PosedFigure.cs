using System.Numerics;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>A figure in one moment of a movement, ready to be painted.</summary>
/// <param name="Bones">For each bone, the way from its place at rest to its place now.</param>
/// <param name="Face">The picture of its expression, if it has one.</param>
internal sealed record PosedFigure(FigureMesh Mesh, Matrix4x4[] Bones, SKBitmap? Face, Vector3 RimColor)
{
    public Vector3 PointOf(in FigureVertex vertex)
    {
        var share = vertex.Surface.A / 255f;
        return Vector3.Lerp(Vector3.Transform(vertex.Position, Bones[vertex.SecondBone]), Vector3.Transform(vertex.Position, Bones[vertex.FirstBone]), share);
    }

    public Vector3 NormalOf(in FigureVertex vertex)
    {
        var normal = new Vector3((sbyte)vertex.Normal.R, (sbyte)vertex.Normal.G, (sbyte)vertex.Normal.B) / sbyte.MaxValue;
        var share = vertex.Surface.A / 255f;
        return Vector3.Normalize(Vector3.Lerp(Vector3.TransformNormal(normal, Bones[vertex.SecondBone]), Vector3.TransformNormal(normal, Bones[vertex.FirstBone]), share));
    }
}
