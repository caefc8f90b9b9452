/*
 * Builds temple buildings, lanterns, a guardian statue, bamboo and graves from shapes sent to a
 * Sculptor. A public method takes its colours and sizes from the ContentElement and places parts
 * in local space, with y up and the front towards +z. Pagoda stacks its floors with a running
 * height and calls Roof for each one; Gate gets the paths of its two upper beams from Curve. The
 * other methods are self-contained. Only Bamboo and Grave draw from s.Dice, so the rest depend on
 * their line alone.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Temples, gates and lanterns of an old empire.</summary>
internal static class EastProps
{
    /// <summary>
    /// Tint of the pagoda's base; the other props read their own stone colour from the line.
    /// </summary>
    private static readonly Vector3 Stone = Colors.Parse("#77787c");

    /// <summary>A tower of several floors whose roofs curve up at their corners.</summary>
    public static void Pagoda(Sculptor s, ContentElement line)
    {
        var wall = line.Paint("wall", "#8c2f2a");
        var roof = line.Paint("roof", "#2f4a4a");
        var lit = line.Paint("light", "#ffb45a");
        var floors = line.Whole("floors", 3);
        var width = line.Number("width", 5);
        s.Box(Surface.Masonry, new Vector3(0, 0.3f, 0), new Vector3(width * 1.35f, 0.9f, width * 1.35f), Stone);
        // Running height of the current floor's bottom. It starts at 0.7, just under the base's
        // top at 0.75, so no gap shows.
        var foot = 0.7f;
        for (var floor = 0; floor < floors; floor++)
        {
            // Each floor loses a fifth of the full width, so up to five floors keep a positive
            // width (1 - 4 * 0.2 = 0.2).
            var wide = width * (1 - floor * 0.2f);
            var high = 2.1f - floor * 0.18f;
            s.Box(Surface.Plaster, new Vector3(0, foot + high / 2, 0), new Vector3(wide * 0.8f, high, wide * 0.8f), wall * 0.85f);
            // Five posts span the front from -0.4 to 0.4 of wide, which puts the outer two at the
            // wall's corners. Sides and back get none.
            for (var post = -2; post <= 2; post++)
                s.Box(Surface.Planks, new Vector3(post * wide * 0.2f, foot + high / 2, wide * 0.41f), new Vector3(0.2f, high, 0.16f), wall * 1.25f);
            for (var pane = -1; pane <= 1; pane += 2)
            {
                var at = new Vector3(pane * wide * 0.2f, foot + high * 0.5f, wide * 0.42f);
                s.Box(Surface.Planks, at, new Vector3(wide * 0.2f, high * 0.5f, 0.06f), lit, glow: 0.55f);
                s.Box(Surface.Planks, at + new Vector3(0, 0, 0.04f), new Vector3(0.05f, high * 0.5f, 0.05f), wall * 0.5f);
            }
            s.Light(new Vector3(0, foot + high * 0.4f, wide * 0.75f), lit, 5, 0);
            // Roof needs the top of the walls, so foot is raised before the call.
            foot += high;
            Roof(s, foot, wide * 0.74f, wide * 0.42f, 0.95f, roof);
            // The roof is 0.95 high but foot rises by 0.62, so the next floor starts inside it and
            // covers its open top. With three floors foot goes 0.7, 3.42, 5.96, 8.32, and the
            // finial stands on the last value.
            foot += 0.62f;
        }
        s.Turned(Surface.Plain, new Vector3(0, foot, 0), [new(0.3f, 0), new(0.12f, 0.3f), new(0.22f, 0.55f), new(0.1f, 0.75f), new(0.15f, 0.95f), new(0.01f, 1.7f)], 7, Colors.Parse("#d8a840"));
    }

    /// <summary>Two red posts with a curved beam across, in front of holy places.</summary>
    public static void Gate(Sculptor s, ContentElement line)
    {
        var wood = line.Paint("wood", "#b23a28");
        // Half the width is the distance of a post from the middle; the beams are multiples of it,
        // so they reach past the posts at any size.
        float half = line.Number("width", 4.6f) / 2, high = line.Number("height", 4.6f);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Turned(Surface.Planks, new Vector3(side * half, 0, 0), [new(0.34f, -0.2f), new(0.3f, 0.5f), new(0.25f, high)], 9, wood);
            s.Turned(Surface.Plain, new Vector3(side * half, 0, 0), [new(0.46f, -0.1f), new(0.42f, 0.4f), new(0.3f, 0.45f)], 9, Colors.Parse("#2c2a30"));
        }
        s.Box(Surface.Planks, new Vector3(0, high * 0.78f, 0), new Vector3(half * 2.5f, 0.34f, 0.3f), wood * 0.9f);
        // Curve returns seven points, so the list of radii must have seven entries too.
        s.Tube(Surface.Planks, Curve(half * 1.5f, high + 0.05f, 0.3f), [0.2f, 0.22f, 0.23f, 0.23f, 0.23f, 0.22f, 0.2f], 6, wood, wood);
        // The dark cap is longer, 0.31 higher and bends up more than the beam under it, so the gap
        // widens towards the ends.
        s.Tube(Surface.Plain, Curve(half * 1.62f, high + 0.36f, 0.42f), [0.15f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.15f], 6, Colors.Parse("#23272e"),
            Colors.Parse("#23272e"));
        s.Box(Surface.Planks, new Vector3(0, high * 0.9f, 0.06f), new Vector3(0.6f, 0.7f, 0.16f), Colors.Parse("#d8a840"));
    }

    /// <summary>A round paper lantern that hangs from a bent pole.</summary>
    public static void PaperLantern(Sculptor s, ContentElement line)
    {
        var lit = line.Paint("light", "#ff7a3c");
        var high = line.Number("height", 3.2f);
        var wood = Colors.Parse("#3a2c2a");
        s.Tube(Surface.Planks, [new(0, -0.2f, 0), new(0, high * 0.9f, 0), new(0.25f, high, 0), new(0.75f, high * 0.97f, 0)], [0.09f, 0.07f, 0.06f, 0.04f], 5,
            wood, wood);
        // Hangs the lantern below the pole's tip. At high 3.2 its base is at 2.18 and its upper
        // cap ends at 3.02, just under the tip at about 3.1.
        var at = new Vector3(0.7f, high - 1.02f, 0);
        s.Turned(Surface.Plain, at, [new(0.12f, 0), new(0.3f, 0.1f), new(0.38f, 0.38f), new(0.3f, 0.66f), new(0.12f, 0.76f)], 10, lit, 0.75f);
        s.Turned(Surface.Plain, at + Vector3.UnitY * 0.74f, [new(0.16f, 0), new(0.14f, 0.1f)], 8, wood);
        s.Turned(Surface.Plain, at - Vector3.UnitY * 0.1f, [new(0.14f, 0), new(0.16f, 0.1f)], 8, wood);
        s.Light(at + new Vector3(0, 0.3f, 0.5f), lit, 7, 2);
    }

    /// <summary>
    /// Stacks a turned foot, a glowing block, four corner posts and a cap. The heights depend on
    /// each other: the posts run from 1.39 to 1.93, so they bite into the foot's top at 1.4 and the
    /// cap's base at 1.92.
    /// </summary>
    public static void StoneLantern(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#7c8078");
        var lit = line.Paint("light", "#8fffc0");
        s.Turned(Surface.Plain, Vector3.Zero, [new(0.5f, -0.1f), new(0.45f, 0.2f), new(0.2f, 0.3f), new(0.18f, 1.1f), new(0.45f, 1.25f), new(0.46f, 1.4f)], 8,
            stone);
        s.Box(Surface.Plain, new Vector3(0, 1.66f, 0), new Vector3(0.5f, 0.5f, 0.5f), lit, glow: 0.9f);
        // Bit 0 of corner picks the x side and bit 1 the z side: corner 1 is at (0.26, -0.26) and
        // corner 3 at (0.26, 0.26).
        for (var corner = 0; corner < 4; corner++)
            s.Box(Surface.Plain, new Vector3((corner & 1) * 0.52f - 0.26f, 1.66f, (corner >> 1) * 0.52f - 0.26f), new Vector3(0.12f, 0.54f, 0.12f), stone);
        s.Turned(Surface.Plain, Vector3.UnitY * 1.92f, [new(0.66f, 0), new(0.5f, 0.16f), new(0.2f, 0.34f), new(0.14f, 0.42f), new(0.01f, 0.66f)], 6,
            stone * 0.9f);
        s.Light(new Vector3(0, 1.7f, 0.5f), lit, 6, 1.6f);
    }

    /// <summary>A sitting stone lion on a block.</summary>
    public static void Guardian(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#8a8d8a");
        var eyes = line.Paint("eyes", "#8fffc0");
        // The block's top is at 0.45 + 0.55 = 1.0 and its front at z = 0.95. The paws below sink
        // 0.02 into that top and end flush with the front, so move them together.
        s.Box(Surface.Masonry, new Vector3(0, 0.45f, 0), new Vector3(1.5f, 1.1f, 1.9f), stone * 0.8f);
        s.Stone(Surface.Plain, new Vector3(0, 1.5f, -0.25f), new Vector3(0.55f, 0.6f, 0.75f), stone, stone, detail: 1);
        s.Stone(Surface.Plain, new Vector3(0, 2.1f, 0.2f), new Vector3(0.66f, 0.72f, 0.55f), stone * 0.9f, stone, detail: 1);
        s.Stone(Surface.Plain, new Vector3(0, 2.2f, 0.5f), new Vector3(0.42f, 0.42f, 0.42f), stone * 1.1f, stone * 1.1f, detail: 1);
        s.Box(Surface.Plain, new Vector3(0, 2.05f, 0.86f), new Vector3(0.4f, 0.22f, 0.3f), stone * 1.05f, taper: 0.8f);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Tube(Surface.Plain, [new(side * 0.34f, 1.7f, 0.35f), new(side * 0.34f, 1.02f, 0.62f)], [0.22f, 0.18f], 6, stone, stone);
            s.Box(Surface.Plain, new Vector3(side * 0.34f, 1.08f, 0.74f), new Vector3(0.36f, 0.2f, 0.42f), stone * 1.05f);
            s.Box(Surface.Plain, new Vector3(side * 0.17f, 2.34f, 0.86f), new Vector3(0.1f, 0.08f, 0.08f), eyes, glow: 1);
            // The lean is multiplied by side, so the ears mirror each other.
            s.Box(Surface.Plain, new Vector3(side * 0.34f, 2.62f, 0.4f), new Vector3(0.16f, 0.26f, 0.14f), stone, lean: side * -0.3f, taper: 0.4f);
        }
    }

    /// <summary>
    /// Seven stalks with random foot, height and drift. Each is a three-point tube whose middle is
    /// pushed sideways to bend it.
    /// </summary>
    public static void Bamboo(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#2c4a34>#5f8a54");
        var stalk = line.Paint("stalk", "#7a9a50");
        var high = line.Number("height", 6.5f);
        for (var i = 0; i < 7; i++)
        {
            var foot = new Vector3(s.Dice.Around(0.9f), -0.1f, s.Dice.Around(0.7f));
            var tall = high * s.Dice.Between(0.7f, 1.15f);
            var top = foot + new Vector3(s.Dice.Around(0.8f), tall, s.Dice.Around(0.5f));
            s.Tube(Surface.Plain, [foot, Vector3.Lerp(foot, top, 0.5f) + new Vector3(s.Dice.Around(0.2f), 0, 0), top], [0.08f, 0.07f, 0.03f], 5, stalk * 0.8f,
                stalk);
            // Tufts sit at 0.5, 0.66, 0.82 and 0.98 of the way up, so the lower half stays bare.
            // The first and last leaf colours are used; a single colour serves as both.
            for (var tuft = 0; tuft < 4; tuft++)
                s.Foliage(Vector3.Lerp(foot, top, 0.5f + tuft * 0.16f), new Vector3(0.5f, 0.3f, 0.4f), 4, 1, Leaf.Fern, leaves[0], leaves[^1]);
        }
    }

    public static void Grave(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#6a6e74");
        // Drawn once and kept, because slab and round top must tilt by the same amount.
        var lean = s.Dice.Around(0.16f);
        s.Box(Surface.Plain, new Vector3(0, 0.1f, 0), new Vector3(1, 0.3f, 0.6f), stone * 0.8f);
        s.Box(Surface.Plain, new Vector3(0, 0.75f, 0), new Vector3(0.66f, 1.2f, 0.2f), stone, lean);
        // A short tube along z makes the rounded top: radius 0.33 is half the slab's width and its
        // length of 0.2 is the slab's depth. A lean of 0.1 moves it to x = -0.13.
        s.Tube(Surface.Plain, [new(-lean * 1.3f, 1.3f, -0.1f), new(-lean * 1.3f, 1.3f, 0.1f)], [0.33f, 0.33f], 10, stone, stone);
        for (var i = 0; i < 2; i++)
            s.Tuft(new Vector3(s.Dice.Around(0.5f), 0, 0.35f), 1, new Vector2(0.6f, 0.4f), Leaf.Grass, Colors.Parse("#4a5a48"));
    }

    /// <summary>Four slopes that sag between their corners.</summary>
    private static void Roof(Sculptor s, float foot, float eave, float ridge, float high, Vector3 color)
    {
        const float lift = 0.34f;
        // Both arrays go around the square in the same order, so index i is the same corner below
        // and above.
        Vector3[] low = [new(-eave, foot + lift, eave), new(eave, foot + lift, eave), new(eave, foot + lift, -eave), new(-eave, foot + lift, -eave)];
        Vector3[] top = [new(-ridge, foot + high, ridge), new(ridge, foot + high, ridge), new(ridge, foot + high, -ridge), new(-ridge, foot + high, -ridge)];
        for (var i = 0; i < 4; i++)
        {
            // The remainder joins the last corner back to the first.
            var next = (i + 1) % 4;
            // Corners are raised by lift and the sheet sags by 0.8 of it, which is what makes the
            // eaves look turned up at the corners.
            s.Sheet(Surface.Shingles, low[i], low[next], top[next], top[i], color, 0.8f, sag: lift * 0.8f);
            s.Tube(
                Surface.Plain,
                [low[i] * new Vector3(1.04f, 1, 1.04f) + Vector3.UnitY * 0.08f, Vector3.Lerp(low[i], top[i], 0.4f) - Vector3.UnitY * 0.05f, top[i]],
                [0.05f, 0.09f, 0.09f], 5, color * 0.7f, color * 0.7f);
        }
        // Closes the roof from below, inside the eaves.
        s.Box(Surface.Planks, new Vector3(0, foot + 0.06f, 0), new Vector3(eave * 1.5f, 0.12f, eave * 1.5f), color * 0.5f);
    }

    /// <summary>
    /// Returns seven points from -half to half. The ends rise by the full amount and the middle
    /// stays flat: with rise 0.3 the lifts are 0, 0.02, 0.11 and 0.3 from the centre out. Abs is
    /// needed because a negative base with a fractional power gives NaN.
    /// </summary>
    private static Vector3[] Curve(float half, float high, float rise) =>
        [.. Enumerable.Range(-3, 7).Select(i => new Vector3(half * i / 3, high + rise * MathF.Pow(MathF.Abs(i) / 3f, 2.4f), 0))];
}
