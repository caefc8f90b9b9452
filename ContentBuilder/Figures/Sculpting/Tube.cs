/*
 * Measures the signed distance from eight points at once to a tube whose centre line and radius
 * follow cubics through the knots. The constructor turns the knots into parts and samples these
 * into straight chords. Distance finds the nearest place on the chords, moves it closer on the
 * true curve, then subtracts the radius there. A place is one number throughout: 1.25 means a
 * quarter of the way through the second part.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A tube along a smooth curve whose radius changes from point to point; one point makes a ball.</summary>
internal sealed class Tube : Shape
{
    /// <summary>
    /// More chords give the search a better start, but each one adds a pass to every distance
    /// measured.
    /// </summary>
    private const int StepsPerPart = 4;

    private readonly Part[] parts;
    private readonly Chord[] chords;
    /// <summary>
    /// Has to be of unit length, or the stretch in Distance would not match the flatness.
    /// </summary>
    private readonly Vector3 flatAxis;
    private readonly float flatness;

    /// <summary>The curve between two knots: place and radius are <c>Start + (Leaving + (Bend + Twist t) t) t</c>.</summary>
    private readonly record struct Part(Vector4 Start, Vector4 Leaving, Vector4 Bend, Vector4 Twist)
    {
        /// <summary>
        /// W carries the radius, so it is interpolated just like the place.
        /// </summary>
        public Vector4 At(float t) => Start + (Leaving + (Bend + Twist * t) * t) * t;
    }

    /// <param name="Share">The way divided by its squared length.</param>
    private readonly record struct Chord(Vector3 Start, Vector3 Way, Vector3 Share);

    /// <summary>
    /// Along is the slope by t and is not normalised; Distance divides by its squared length to
    /// turn a way into a change of t.
    /// </summary>
    private readonly record struct Spine(PointPack Place, Vector256<float> Radius, PointPack Along);

    /// <param name="knots">Places on the curve, each with the radius there.</param>
    /// <param name="flatness">Thickness along <paramref name="flatAxis"/> as a share of the radius: 1 is round.</param>
    public Tube(Vector4[] knots, Vector3 flatAxis, float flatness)
    {
        this.flatAxis = flatAxis;
        this.flatness = flatness;
        parts = knots.Length == 1
            ? [new Part(knots[0], default, default, default)]
            : [.. Enumerable.Range(0, knots.Length - 1).Select(from => PartOf(knots, from))];

        // One or two knots give a point or a straight line, which a single chord matches exactly.
        var steps = knots.Length < 3 ? 1 : StepsPerPart;
        // The last sample needs t = 1, as the remainder would put it back at the start of the last
        // part. Three knots give 2 parts and 9 points: number 5 is part 1 at 0.25, number 8 is
        // part 1 at 1.
        var points = Enumerable.Range(0, parts.Length * steps + 1).Select(i => parts[Math.Min(i / steps, parts.Length - 1)].At(i == parts.Length * steps ? 1 : i % steps / (float)steps)).ToArray();
        chords = [.. points.Zip(points.Skip(1), (from, to) => ChordOf(from.AsVector3(), to.AsVector3()))];

        var reach = points.Max(point => point.W);
        Bounds = points.Select(point => new Bounds(point.AsVector3(), point.AsVector3())).Aggregate((all, one) => all.Including(one)).Grown(reach);
        Thickness = knots.Max(knot => knot.W) * Math.Min(1, flatness);
    }

    public override Bounds Bounds { get; }

    public override float Thickness { get; }

    public override Vector256<float> Distance(in PointPack points)
    {
        var place = NearestOnChords(points);
        var spine = At(place);
        // With a single part the chord is the curve itself, so there is nothing to correct.
        if (parts.Length > 1)
        {
            // One step along the true curve makes up for the straight chords.
            var step = (points - spine.Place).Dot(spine.Along) / Vector256.Max(spine.Along.Dot(spine.Along), Vector256.Create(1e-8f));
            spine = At(Pack.Clamp(place + step, 0, parts.Length));
        }

        var offset = points - spine.Place;
        if (flatness == 1)
            return offset.Length() - spine.Radius;

        // Scales the offset along the axis by 1 / flatness: at 0.5, a point 0.1 away along it
        // counts as 0.2, so the surface lies at half the radius there. The factor at the end keeps
        // the stretched distance from growing too fast.
        var stretch = offset.Dot(flatAxis) * (1 / flatness - 1);
        var stretched = new PointPack(offset.X + stretch * flatAxis.X, offset.Y + stretch * flatAxis.Y, offset.Z + stretch * flatAxis.Z);
        return (stretched.Length() - spine.Radius) * Math.Min(1, flatness);
    }

    private static Chord ChordOf(Vector3 from, Vector3 to)
    {
        var way = to - from;
        // The chord of a ball has no length; the floor makes its share zero instead of NaN, so t
        // stays 0.
        return new Chord(from, way, way / Math.Max(way.LengthSquared(), 1e-12f));
    }

    private static Part PartOf(Vector4[] knots, int from)
    {
        Vector4 a = knots[from], b = knots[from + 1];
        if (knots.Length < 3)
            return new Part(a, b - a, default, default);

        // The slope at a knot is half the way between its neighbours, so parts join smoothly. An
        // end knot gets a mirrored neighbour, which makes its slope b - a.
        var leaving = (b - (from > 0 ? knots[from - 1] : a * 2 - b)) * 0.5f;
        var arriving = ((from + 2 < knots.Length ? knots[from + 2] : b * 2 - a) - a) * 0.5f;
        // These factors make the part reach b at t = 1 with the slope arriving. For values 0, 1, 3
        // the first part has leaving 1, bend -0.5 and twist 0.5, which add up to 1.
        return new Part(a, leaving, 3 * (b - a) - 2 * leaving - arriving, 2 * (a - b) + leaving + arriving);
    }

    /// <returns>Place along the curve, counted in knots.</returns>
    private Vector256<float> NearestOnChords(in PointPack points)
    {
        var nearest = Vector256.Create(float.MaxValue);
        var place = Vector256<float>.Zero;
        for (var i = 0; i < chords.Length; i++)
        {
            ref readonly var chord = ref chords[i];
            var offset = points + -chord.Start;
            var t = Pack.Clamp(offset.Dot(chord.Share), 0, 1);
            var aside = new PointPack(offset.X - t * chord.Way.X, offset.Y - t * chord.Way.Y, offset.Z - t * chord.Way.Z);
            var distance = aside.Dot(aside);
            var isNearer = Vector256.LessThan(distance, nearest);
            nearest = Vector256.Min(nearest, distance);
            place = Pack.Select(isNearer, t + Vector256.Create((float)i), place);
        }
        // Turns chords into knots: with 4 chords a part, 6.5 becomes 1.625.
        return place * ((float)parts.Length / chords.Length);
    }

    /// <summary>Place, radius and direction on the curve; the points may lie on different parts of it.</summary>
    private Spine At(Vector256<float> place)
    {
        // Starts at the last part that all eight points have reached; later parts then overwrite
        // only the points that lie on them. For places 1.2 and 2.7, part 1 serves both at first,
        // then part 2 replaces the second with t = 0.7.
        var first = 0;
        while (first + 1 < parts.Length && Vector256.GreaterThanOrEqualAll(place, Vector256.Create(first + 1f)))
            first++;

        var result = At(first, place - Vector256.Create((float)first));
        for (var i = first + 1; i < parts.Length; i++)
        {
            var isHere = Vector256.GreaterThanOrEqual(place, Vector256.Create((float)i));
            if (isHere.ExtractMostSignificantBits() == 0)
                break;

            var here = At(i, place - Vector256.Create((float)i));
            result = new Spine(Select(isHere, here.Place, result.Place), Pack.Select(isHere, here.Radius, result.Radius), Select(isHere, here.Along, result.Along));
        }
        return result;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Spine At(int index, Vector256<float> t)
    {
        ref readonly var part = ref parts[index];
        var place = new PointPack(Cubic(part, 0, t), Cubic(part, 1, t), Cubic(part, 2, t));
        var along = new PointPack(Slope(part, 0, t), Slope(part, 1, t), Slope(part, 2, t));
        // Between knots the cubic may dip below zero where the radius drops sharply.
        return new Spine(place, Vector256.Max(Cubic(part, 3, t), Vector256<float>.Zero), along);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Cubic(in Part part, int axis, Vector256<float> t) =>
        Vector256.Create(part.Start[axis]) + (Vector256.Create(part.Leaving[axis]) + (Vector256.Create(part.Bend[axis]) + t * part.Twist[axis]) * t) * t;

    /// <summary>
    /// The derivative of Cubic by t, so the two must change together.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Slope(in Part part, int axis, Vector256<float> t) =>
        Vector256.Create(part.Leaving[axis]) + (Vector256.Create(2 * part.Bend[axis]) + t * (3 * part.Twist[axis])) * t;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static PointPack Select(Vector256<float> mask, in PointPack yes, in PointPack no) =>
        new(Pack.Select(mask, yes.X, no.X), Pack.Select(mask, yes.Y, no.Y), Pack.Select(mask, yes.Z, no.Z));
}
