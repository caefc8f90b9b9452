/*
 * Builds a house from the ground up as sheets, boxes and tubes sent to a Sculptor. Build draws the
 * colours and width, makes the ground floor with its door and window, and then adds upper floors,
 * each wider and deeper than the one below. It carries the current height in y and the grown width
 * and depth on to Roof, so the order of these steps matters. Storey makes bare walls, Timber lays
 * beams over them, and Window serves both the floors and the gable. Details are placed on the
 * front, at +z.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>A half-timbered house: stone below, plaster and beams above, a sagging tiled roof. It faces +z.</summary>
internal static class HouseProp
{
    public static void Build(Sculptor s, ContentElement line)
    {
        // One draw picks a point in the colour range, so the whole house has one plaster shade;
        // the roof gets a draw of its own.
        var plaster = Colors.Mix(line.Paints("plaster", "#d9c4a0>#cfa983"), s.Dice.Next());
        var timber = line.Paint("timber", "#4b3327");
        var roof = Colors.Mix(line.Paints("roof", "#8a4534>#6d4a55"), s.Dice.Next());
        var lit = line.Paint("lit", "#ffb04a");
        var stone = line.Paint("stone", "#8b8078");
        var floors = line.Whole("floors", 2);
        float wide = line.Number("width", 4.6f) * s.Dice.Between(0.92f, 1.1f), deep = line.Number("depth", 4.5f);

        const float groundFloor = 2.5f;
        const float upperFloor = 2.25f;
        // The ground floor is made outside the loop, so floors below 2 still give one storey with
        // a roof at 2.5.
        Storey(s, 0f, groundFloor, wide, deep, Surface.Masonry, stone);
        Door(s, new Vector3(-wide * 0.22f, 0f, deep / 2f), timber);
        Window(s, new Vector3(wide * 0.24f, 1.45f, deep / 2f), new Vector2(0.95f, 0.95f), lit, lit: true, timber);

        var y = groundFloor;
        for (var floor = 1; floor < floors; floor++)
        {
            // Grown before the walls are made, so the floor juts out 0.175 on each side and 0.25
            // at the front, and its beams and windows use the new size.
            wide += 0.35f;
            deep += 0.5f;
            Storey(s, y, upperFloor, wide, deep, Surface.Plaster, plaster);
            Timber(s, y, upperFloor, wide, deep, timber);
            for (var i = -1; i <= 1; i++)
                Window(s, new Vector3(i * wide * 0.31f, y + 1.2f, deep / 2f), new Vector2(0.72f, 0.95f), lit, s.Dice.Next() < 0.7f, timber);
            // Moves up to the next floor's base. With two floors y ends at 2.5 + 2.25 = 4.75,
            // where the roof starts.
            y += upperFloor;
        }
        Roof(s, y, wide, deep, line.Number("pitch", 1.25f), roof, plaster, timber, lit);
    }

    /// <summary>
    /// Layers a window on a wall that faces +z, with center on the wall's surface. The front faces
    /// step outwards, frame 0.07, pane 0.09, bars 0.12 and sill 0.27, so none hides the next. A
    /// null frame falls back to a dark brown.
    /// </summary>
    public static void Window(Sculptor s, Vector3 center, Vector2 size, Vector3 light, bool lit, Vector3? frame = null)
    {
        var wood = frame ?? Colors.Parse("#3d2c25");
        s.Box(Surface.Planks, center, new Vector3(size.X + 0.2f, size.Y + 0.2f, 0.14f), wood);
        // An unlit pane is dull blue with no glow, and it adds no light to the scene.
        var pane = lit ? light : Colors.Parse("#3c4257");
        s.Box(Surface.Plain, center + Vector3.UnitZ * 0.04f, new Vector3(size.X, size.Y, 0.1f), pane, glow: lit ? 0.5f : 0f);
        s.Box(Surface.Planks, center + Vector3.UnitZ * 0.08f, new Vector3(0.06f, size.Y, 0.08f), wood);
        s.Box(Surface.Planks, center + Vector3.UnitZ * 0.08f, new Vector3(size.X, 0.06f, 0.08f), wood);
        s.Box(Surface.Planks, center + new Vector3(0f, -size.Y * 0.5f - 0.1f, 0.12f), new Vector3(size.X + 0.36f, 0.1f, 0.3f), wood * 1.25f);
        if (lit)
            s.Light(center + new Vector3(0f, -0.2f, 1.1f), light * 0.5f, 3.8f, size.X * 1.6f);
    }

    /// <summary>
    /// Makes the front and the two sides, with no back wall. Corners run low left, low right, top
    /// right, top left as seen from outside; keep that order when adding a wall.
    /// </summary>
    private static void Storey(Sculptor s, float y, float high, float wide, float deep, Surface surface, Vector3 color)
    {
        // A storey at y = 0 starts half a unit under the ground, so no gap shows below it. The
        // exact comparison works because Build passes a literal 0 for the ground floor.
        float x = wide / 2f, z = deep / 2f, foot = y == 0f ? -0.5f : y;
        s.Sheet(surface, new(-x, foot, z), new(x, foot, z), new(x, y + high, z), new(-x, y + high, z), color);
        s.Sheet(surface, new(x, foot, z), new(x, foot, -z), new(x, y + high, -z), new(x, y + high, z), color);
        s.Sheet(surface, new(-x, foot, -z), new(-x, foot, z), new(-x, y + high, z), new(-x, y + high, -z), color);
    }

    /// <summary>
    /// foot is the middle of the doorway's lower edge on the wall. The frame, panel and knob come
    /// forward in turn, to 0.1, 0.15 and 0.22, and a stone step lies in front.
    /// </summary>
    private static void Door(Sculptor s, Vector3 foot, Vector3 timber)
    {
        s.Box(Surface.Planks, foot + Vector3.UnitY * 1f, new Vector3(1.25f, 2.1f, 0.2f), timber);
        s.Box(Surface.Planks, foot + new Vector3(0f, 0.95f, 0.07f), new Vector3(0.95f, 1.85f, 0.16f), timber * 1.9f);
        s.Box(Surface.Masonry, foot + new Vector3(0f, 0.06f, 0.4f), new Vector3(1.5f, 0.18f, 0.7f), Colors.Parse("#8f867c"));
        s.Box(Surface.Plain, foot + new Vector3(0.3f, 0.95f, 0.18f), new Vector3(0.1f, 0.1f, 0.08f), Colors.Parse("#d8a748"));
    }

    /// <summary>Beams on the front and both sides: sills, posts and slanting braces.</summary>
    private static void Timber(Sculptor s, float y, float high, float wide, float deep, Vector3 wood)
    {
        const float beam = 0.2f;
        // Beams are centred just outside the wall, so they stand out from the plaster instead of
        // sharing its plane.
        var front = deep / 2f + 0.03f;
        foreach (var level in (ReadOnlySpan<float>)[0.08f, 0.62f, high - 0.1f])
            s.Box(Surface.Planks, new Vector3(0f, y + level, front), new Vector3(wide + 0.12f, beam, beam * 0.8f), wood);
        // Dividing by 4f keeps fractions: the five posts stand at -0.5, -0.25, 0, 0.25 and 0.5 of
        // the width.
        for (var i = 0; i <= 4; i++)
            s.Box(Surface.Planks, new Vector3(wide * (i / 4f - 0.5f), y + high / 2f, front), new Vector3(beam, high, beam * 0.7f), wood);
        for (var side = -1; side <= 1; side += 2)
        {
            // 0.375 is the middle of the outer bay, between the posts at 0.25 and 0.5. The lean
            // flips with side, so the braces mirror each other.
            s.Box(Surface.Planks, new Vector3(side * wide * 0.375f, y + 0.35f, front), new Vector3(0.13f, 0.95f, 0.13f), wood, lean: side * 1.05f);
            foreach (var level in (ReadOnlySpan<float>)[0.08f, high - 0.1f])
                s.Box(Surface.Planks, new Vector3(side * (wide / 2f + 0.02f), y + level, 0f), new Vector3(beam * 0.8f, beam, deep), wood);
            for (var i = 0; i < 3; i++)
                s.Box(Surface.Planks, new Vector3(side * (wide / 2f + 0.02f), y + high / 2f, deep * (i / 3f - 0.35f)),
                    new Vector3(beam * 0.7f, high, beam), wood);
        }
    }

    /// <summary>
    /// Covers the top floor: y is the top of its walls, and wide and deep are its grown size. pitch
    /// is the ridge's rise per unit of half width.
    /// </summary>
    private static void Roof(Sculptor s, float y, float wide, float deep, float pitch, Vector3 tiles, Vector3 plaster, Vector3 wood, Vector3 lit)
    {
        const float over = 0.55f;
        // With y 4.75, width 4.95 and pitch 1.25 the ridge is at about 7.84. The eaves drop by
        // just 0.55 of what a straight slope would, to about 4.37, so the roof flattens at its
        // edge.
        float x = wide / 2f + over, z = deep / 2f + over, eave = y - over * pitch * 0.55f, ridge = y + wide / 2f * pitch;
        var sag = deep * 0.045f;
        Vector3 frontTop = new(0f, ridge, z), backTop = new(0f, ridge, -z);
        for (var side = -1; side <= 1; side += 2)
        {
            Vector3 frontLow = new(side * x, eave, z), backLow = new(side * x, eave, -z);
            // Pulls the middle of the slope down and inwards. This breaks each side into two
            // sheets with a hollow between eave and ridge.
            var middleFront = Vector3.Lerp(frontLow, frontTop, 0.5f) - new Vector3(side * 0.12f, 0.16f, 0f);
            var middleBack = Vector3.Lerp(backLow, backTop, 0.5f) - new Vector3(side * 0.12f, 0.16f, 0f);
            Slope(frontLow, backLow, middleBack, middleFront, side);
            Slope(middleFront, middleBack, backTop, frontTop, side);
            s.Tube(Surface.Planks, [frontLow, middleFront, frontTop + Vector3.UnitY * 0.08f], [0.15f, 0.14f, 0.14f], 4, wood, wood);
        }
        // The ridge line dips by the same sag that is passed to the slopes.
        s.Tube(Surface.Shingles, [frontTop, Vector3.Lerp(frontTop, backTop, 0.5f) - Vector3.UnitY * sag, backTop], [0.17f, 0.17f, 0.17f], 6,
            tiles * 0.9f, tiles * 0.9f);

        var wall = deep / 2f;
        // The top corners are 0.04 apart, so this four-cornered sheet is in effect a triangle. It
        // stays 0.25 below the ridge, under the tiles.
        s.Sheet(Surface.Plaster, new(-wide / 2f, y, wall), new(wide / 2f, y, wall), new(0.02f, ridge - 0.25f, wall), new(-0.02f, ridge - 0.25f, wall),
            plaster, 1f);
        s.Box(Surface.Planks, new Vector3(0f, y + (ridge - y) * 0.42f, wall + 0.03f), new Vector3(0.18f, (ridge - y) * 0.9f, 0.14f), wood);
        s.Box(Surface.Planks, new Vector3(0f, y + (ridge - y) * 0.3f, wall + 0.03f), new Vector3(wide * 0.62f, 0.18f, 0.16f), wood);
        Window(s, new Vector3(0f, y + (ridge - y) * 0.5f, wall + 0.04f), new Vector2(0.55f, 0.7f), lit, s.Dice.Next() < 0.6f, wood);

        var chimney = new Vector3(wide * 0.24f, ridge - wide * 0.12f, -deep * 0.1f);
        s.Box(Surface.Masonry, chimney, new Vector3(0.62f, 2f, 0.62f), Colors.Parse("#7d665b"));
        // The stack is 2 high around its centre, so one unit up puts the cap on its top edge.
        s.Box(Surface.Masonry, chimney + Vector3.UnitY, new Vector3(0.78f, 0.18f, 0.78f), Colors.Parse("#8f7a6c"));

        // Lays one strip of tiles. The left side is a mirror image, which would reverse the corner
        // order, so the pairs are swapped to keep the order that Storey uses.
        void Slope(Vector3 a, Vector3 b, Vector3 c, Vector3 d, int side)
        {
            if (side > 0)
                s.Sheet(Surface.Shingles, a, b, c, d, tiles, 1.3f, sag: sag);
            else
                s.Sheet(Surface.Shingles, b, a, d, c, tiles, 1.3f, sag: sag);
        }
    }
}
