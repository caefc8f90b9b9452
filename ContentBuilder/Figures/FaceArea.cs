using System.Numerics;

namespace ContentBuilder;

/// <summary>The window through which the face picture is projected onto a head.</summary>
/// <param name="Look">Direction in which the face looks.</param>
/// <param name="Fold">Both halves of the head show the same picture (eyes at the sides): a point in the middle plane and its normal.</param>
internal readonly record struct FaceArea(
    Vector3 Center, Vector3 Look, Vector3 Up, float Width, float Height, (Vector3 Middle, Vector3 Side)? Fold)
{
    /// <summary>Place in the picture, 0 to 1 from its top left corner.</summary>
    public Vector2 Project(Vector3 point)
    {
        if (Fold is { } fold)
            point -= fold.Side * (2 * Math.Min(Vector3.Dot(point - fold.Middle, fold.Side), 0));

        var side = Vector3.Normalize(Vector3.Cross(Up, Look));
        var offset = point - Center;
        return new Vector2(0.5f + Vector3.Dot(offset, side) / Width, 0.5f - Vector3.Dot(offset, Up) / Height);
    }

    public bool Faces(Vector3 point, Vector3 normal)
    {
        if (Fold is { } fold && Vector3.Dot(point - fold.Middle, fold.Side) < 0)
            normal -= fold.Side * (2 * Vector3.Dot(normal, fold.Side));

        var place = Project(point);
        return Vector3.Dot(normal, Look) > 0.1f && place.X is > 0.02f and < 0.98f && place.Y is > 0.02f and < 0.98f;
    }
}
