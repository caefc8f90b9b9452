/*
 * Builds the manor and its garden pieces from shapes given to the Sculptor, with colours and some
 * sizes read from the content line. Manor calls Wing three times and then sets the porch before
 * the middle one, so the porch positions depend on the sizes passed there. Hedge, IronGate and Urn
 * stand alone, and the one shared value is the fixed iron colour. Wing draws once from s.Dice for
 * each window, so the number of windows in one wing affects which are lit in the next.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>A noble house and its garden.</summary>
internal static class ManorProps
{
    private static readonly Vector3 Iron = Colors.Parse("#2c2c36");

    /// <summary>A long front with columns, rows of windows and two wings.</summary>
    public static void Manor(Sculptor s, ContentElement line)
    {
        var wall = line.Paint("wall", "#d8c8b0");
        var trim = line.Paint("trim", "#f4ead8");
        var roof = line.Paint("roof", "#46506a");
        var lit = line.Paint("light", "#ffc468");
        // The middle wing ends at x = 4.5 and the side wings begin at 4.4, so they overlap
        // slightly instead of leaving a slit. Being less deep, the side wings stand 0.36 further
        // back.
        Wing(s, 0, 9, 6.4f, 4.6f, wall, trim, roof, lit);
        Wing(s, -7.6f, 6.4f, 5.4f, 4, wall * 0.95f, trim, roof * 0.95f, lit);
        Wing(s, 7.6f, 6.4f, 5.4f, 4, wall * 0.95f, trim, roof * 0.95f, lit);

        // The porch.
        const float front = 4.2f;
        s.Box(Surface.Plain, new Vector3(0, 0.15f, front), new Vector3(5, 0.5f, 2.6f), trim * 0.85f);
        // The columns reach from 0.4, the top of the platform, to 3.6, the underside of the slab.
        // Change one of these heights and the others have to follow.
        for (var i = 0; i < 4; i++)
            s.Turned(Surface.Plain, new Vector3(-1.95f + i * 1.3f, 0.4f, front + 0.8f), [new(0.3f, 0), new(0.21f, 0.2f), new(0.18f, 3), new(0.3f, 3.2f)], 9,
                trim);
        s.Box(Surface.Plain, new Vector3(0, 3.8f, front), new Vector3(4.9f, 0.4f, 2.5f), trim);
        // The upper corners are just 0.04 apart, so this four-cornered sheet reads as a triangular
        // gable. It rests on the slab, whose top is at 4.
        s.Sheet(Surface.Plain, new(-2.5f, 4, front + 1.2f), new(2.5f, 4, front + 1.2f), new(0.02f, 5.1f, front + 1.2f), new(-0.02f, 5.1f, front + 1.2f),
            trim * 0.95f, 1);
        // The middle wing's wall face is at z = 2.76 (4.6 * 0.6), so the door straddles it and
        // stands out a little.
        s.Box(Surface.Planks, new Vector3(0, 1.6f, 2.75f), new Vector3(1.5f, 2.5f, 0.2f), Colors.Parse("#6a3a28"));
        s.Light(new Vector3(0, 2.6f, front + 0.4f), lit, 8, 1.8f);
    }

    public static void Hedge(Sculptor s, ContentElement line)
    {
        var leaves = line.Paints("leaves", "#24442c>#4f7c40");
        float length = line.Number("length", 4), high = line.Number("height", 1.1f);
        // A dark core that keeps the hedge from being seen through; the foliage rises to 1.04 of
        // the height and covers its top.
        s.Box(Surface.Plain, new Vector3(0, high * 0.46f, 0), new Vector3(length - 0.1f, high * 0.9f, 0.75f), leaves[0]);
        for (var x = -length / 2 + 0.3f; x < length / 2; x += 0.5f)
            s.Foliage(new Vector3(x, high * 0.62f, 0.12f), new Vector3(0.36f, high * 0.42f, 0.42f), 5, 0.75f, Leaf.Broad, leaves[0], leaves[^1]);
    }

    public static void IronGate(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#a8a098");
        // The width is measured between the centres of the posts. These are 0.9 thick, so the
        // default of 4.4 leaves 3.5 free.
        var half = line.Number("width", 4.4f) / 2;
        for (var side = -1; side <= 1; side += 2)
        {
            s.Box(Surface.Masonry, new Vector3(side * half, 1.5f, 0), new Vector3(0.9f, 3.2f, 0.9f), stone);
            s.Box(Surface.Plain, new Vector3(side * half, 3.2f, 0), new Vector3(1.15f, 0.26f, 1.15f), stone * 1.1f);
            s.Turned(Surface.Plain, new Vector3(side * half, 3.3f, 0), [new(0.2f, 0), new(0.34f, 0.3f), new(0.2f, 0.6f), new(0.01f, 0.7f)], 9, stone * 1.1f);
            // The wings of the gate stand open.
            for (var bar = 0; bar < 6; bar++)
            {
                // x stays fixed while the bars step along z, which puts each wing at right angles
                // to the opening, close to the inner face of its post.
                var at = new Vector3(side * (half - 0.5f), 0, 0.3f + bar * 0.28f);
                // The sine makes a curved top: 2.3 at the first bar, about 2.8 at the fourth and
                // 2.6 at the last. The upper rail at 2 stays below them all.
                s.Tube(Surface.Plain, [at, at + Vector3.UnitY * (2.3f + MathF.Sin(bar * 0.5f) * 0.5f)], [0.04f, 0.03f], 4, Iron, Iron);
            }
            foreach (var height in (ReadOnlySpan<float>)[0.4f, 2])
                s.Tube(Surface.Plain, [new(side * (half - 0.5f), height, 0.2f), new(side * (half - 0.5f), height, 1.8f)], [0.05f, 0.05f], 4, Iron, Iron);
        }
    }

    /// <summary>A stone vase with flowers.</summary>
    public static void Urn(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#c8beb0");
        s.Box(Surface.Plain, new Vector3(0, 0.3f, 0), new Vector3(0.8f, 0.7f, 0.8f), stone * 0.85f);
        // Stands on the block, whose top is at 0.65. The last point goes inwards and down, which
        // folds the lip over.
        s.Turned(Surface.Plain, Vector3.UnitY * 0.65f, [new(0.2f, 0), new(0.16f, 0.14f), new(0.42f, 0.5f), new(0.46f, 0.74f), new(0.56f, 0.84f), new(0.4f, 0.8f)], 11, stone);
        for (var i = 0; i < 3; i++)
            s.Tuft(new Vector3(s.Dice.Around(0.2f), 1.4f, 0.1f), 2, new Vector2(0.9f, 0.8f), Leaf.Flowers,
                Colors.Mix(line.Paints("flowers", "#e86a8a>#f8d8e0"), s.Dice.Next()));
    }

    private static void Wing(Sculptor s, float x, float wide, float high, float deep, Vector3 wall, Vector3 trim, Vector3 roof, Vector3 lit)
    {
        // Half the depth of the house, measured from its middle to the front wall; the whole is
        // thus 1.2 times the depth passed in.
        var front = deep * 0.6f;
        s.Box(Surface.Plaster, new Vector3(x, high / 2, 0), new Vector3(wide, high + 0.4f, front * 2), wall);
        s.Box(Surface.Plain, new Vector3(x, 0.2f, front), new Vector3(wide + 0.1f, 0.7f, 0.24f), trim * 0.8f);
        foreach (var height in (ReadOnlySpan<float>)[high * 0.5f, high])
            s.Box(Surface.Plain, new Vector3(x, height, front), new Vector3(wide + 0.3f, 0.22f, 0.3f), trim);
        // Rounds down, so a width of 9 gives six columns and 6.4 gives four; less than 1.5 gives
        // none. The row is then centred on the wing.
        var columns = (int)(wide / 1.5f);
        for (var floor = 0; floor < 2; floor++)
            for (var column = 0; column < columns; column++)
            {
                var at = new Vector3(x + (column - (columns - 1) / 2f) * 1.5f, high * (0.28f + floor * 0.48f), front);
                var isLit = s.Dice.Next() < 0.62f;
                s.Box(Surface.Plain, at, new Vector3(0.95f, 1.55f, 0.12f), trim);
                // The layers step forward: the frame ends 0.06 before the wall, the pane 0.10 and
                // the bars 0.14, so none hides the next.
                s.Box(Surface.Plain, at + Vector3.UnitZ * 0.05f, new Vector3(0.72f, 1.3f, 0.1f), isLit ? lit : Colors.Parse("#2c3448"), glow: isLit ? 0.5f : 0);
                s.Box(Surface.Plain, at + Vector3.UnitZ * 0.12f, new Vector3(0.05f, 1.3f, 0.04f), trim);
                s.Box(Surface.Plain, at + Vector3.UnitZ * 0.12f, new Vector3(0.72f, 0.05f, 0.04f), trim);
            }
        s.Light(new Vector3(x, high * 0.4f, front + 1.6f), lit, 6, 0);
        Vector3 left = new(x - wide / 2 - 0.35f, high, 0), right = new(x + wide / 2 + 0.35f, high, 0), ridge = Vector3.UnitY * (deep * 0.62f);
        // Pulls in both ends of the ridge so that the roof slopes at the sides too. At width 9 the
        // eaves reach 4.85 from the middle and the ridge 3.41.
        var inward = Vector3.UnitX * wide * 0.16f;
        s.Sheet(Surface.Shingles, left + Vector3.UnitZ * (front + 0.4f), right + Vector3.UnitZ * (front + 0.4f), right + ridge - inward, left + ridge + inward,
            roof, 1);
        // The ends are triangles made of four corners, hence the factor 1.01 that keeps the upper
        // two barely apart. The right end lists back and front the other way round, so that it
        // also faces outwards.
        s.Sheet(Surface.Shingles, left - Vector3.UnitZ * (front + 0.4f), left + Vector3.UnitZ * (front + 0.4f), left + ridge + inward,
            left + ridge + inward * 1.01f, roof * 0.9f, 1);
        s.Sheet(Surface.Shingles, right + Vector3.UnitZ * (front + 0.4f), right - Vector3.UnitZ * (front + 0.4f), right + ridge - inward,
            right + ridge - inward * 1.01f, roof * 0.9f, 1);
        // The foot stays hidden under the roof; in the middle wing the top clears the ridge by
        // about 0.75.
        s.Box(Surface.Masonry, new Vector3(x + wide * 0.3f, high + deep * 0.5f, -0.3f), new Vector3(0.8f, 2.6f, 0.8f), wall * 0.7f);
    }
}
