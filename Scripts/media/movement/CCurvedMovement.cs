/*
 * Setup replaces the given points by a dense line of short pieces along Bézier curves, and Update
 * then walks that line by a distance budget until the last point. It needs at least three points,
 * and Setup must come before Update.
 */
using System.Numerics;
using Engine;
using Vector = Engine.Vector;

namespace Client;

/// <summary>Runs through points and cuts the corners, as a living being would.</summary>
internal sealed class CCurvedMovement : CMovement
{
    /// <summary>Each bend is walked in this many short pieces.</summary>
    private const int IdentityCount = 20;

    private const float Granularity = 1f / IdentityCount;
    /// <summary>
    /// In square units, as it is compared with a difference of squares.
    /// </summary>
    private const float PrecisionThreshhold = 0.0001f;
    private const float RotationEase = 10;

    private Vector3[] movePoints = [];

    /// <summary>The last point that it has reached.</summary>
    private int movePointer;

    public override void Setup(Transform target, ReadOnlySpan<Vector3> points, float speed, Action? onDone)
    {
        base.Setup(target, points, speed, onDone);
        movePoints = Trace(points);
        movePointer = 0;
        target.Position = movePoints[0];
    }

    public override bool Update(float deltaTime)
    {
        // The distance for this step. What is left after a point goes into the next piece: with a
        // budget of 0.5 and 0.2 to go, 0.3 remains, so speed does not drop at the joints.
        var budget = speed * deltaTime;
        while (budget > 0)
        {
            var next = movePoints[movePointer + 1];
            var distance = Vector3.Distance(Target.Position, next);
            if (distance * distance - budget * budget > PrecisionThreshhold)
            {
                // Taken between traced points, not from the current position, so small errors in
                // position do not turn the target.
                var direction = Vector.Normalized(next - movePoints[movePointer]);
                Target.Position += direction * budget;
                if (direction != Vector3.Zero)
                    Target.Rotation = Rotations.Towards(Target.Rotation, Rotations.Look(direction), deltaTime * RotationEase);
                return false;
            }

            movePointer++;
            Target.Position = next;
            budget -= distance;
            // The rest of the budget is dropped. After true there is no next point to read, so
            // Update must not be called again.
            if (movePointer == movePoints.Length - 1)
            {
                onDone?.Invoke();
                return true;
            }
        }
        // Reached with no budget, as when time stands still, or when it ran out exactly at a
        // point.
        return false;
    }

    /// <summary>One bend around each inner point, from the middle of the way before it to the middle of the way after it.</summary>
    private static Vector3[] Trace(ReadOnlySpan<Vector3> points)
    {
        // Four points make 2 bends and 2 * 20 + 1 = 41 traced points.
        var bends = points.Length - 2;
        var traced = new Vector3[bends * IdentityCount + 1];
        traced[0] = points[0];
        for (var bend = 0; bend < bends; bend++)
        {
            var corner = points[bend + 1];
            // Inner bends meet halfway between corners, while the outermost ones reach the true
            // first and last points. Both controls sit on the corner, which pulls the curve close
            // to it.
            var curve = new CCurveData(
                bend == 0 ? points[0] : (points[bend] + corner) / 2,
                corner,
                corner,
                bend == bends - 1 ? points[^1] : (corner + points[bend + 2]) / 2);
            // Starts at 1 because the point for 0 is already there, as the end of the previous
            // bend or as the first point.
            for (var i = 1; i <= IdentityCount; i++)
                traced[bend * IdentityCount + i] = curve.At(i * Granularity);
        }
        return traced;
    }

    /// <summary>One cubic Bézier curve.</summary>
    private readonly record struct CCurveData(Vector3 from, Vector3 fromControl, Vector3 toControl, Vector3 to)
    {
        public Vector3 At(float t)
        {
            // The four weights add up to 1: t = 0 gives from, t = 1 gives to, and t = 0.5 weighs
            // them 1/8, 3/8, 3/8 and 1/8.
            var left = 1 - t;
            return left * left * left * from + 3 * left * left * t * fromControl + 3 * left * t * t * toControl + t * t * t * to;
        }
    }
}
