/*
 * Fills a grid of square cells, one sprite in each, and returns it as a picture. Paint goes over
 * the pixels, works out from the position which sprite a pixel belongs to and where in it the
 * pixel lies, and asks Point for the two values. Point prepares radius, angle and rim once and
 * passes on what each shape needs; the simplest shapes are worked out right there.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>Paints all sprites into one picture: how solid each point is and how white-hot.</summary>
internal static class EffectSpritePainter
{
    public static Picture Paint()
    {
        const int cell = EffectSprites.Cell, width = EffectSprites.Columns * cell, height = EffectSprites.Rows * cell;
        var pixels = new uint[width * height];
        // Rows can be painted at the same time because each writes only its own part of the array
        // and Point keeps no state.
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                // Half a pixel is added to hit the middle of each pixel. In a cell of 4 pixels the
                // points would be -0.75, -0.25, 0.25 and 0.75. In the corners r goes beyond 1.
                var at = new Vector2(x % cell + 0.5f, y % cell + 0.5f) / cell * 2f - Vector2.One;
                // Cells are counted along the row, then row by row, so the numeric values of the
                // enum fix the place of each sprite.
                var (shape, core) = Point((EffectSprite)(y / cell * EffectSprites.Columns + x / cell), at);
                pixels[y * width + x] = Colors.Pack(new Vector3(core), shape);
            }
        });
        return Colors.ToPicture(pixels, width, height);
    }

    /// <summary>One point of a sprite; x runs to the right and y up, both from -1 to 1.</summary>
    private static (float Shape, float Core) Point(EffectSprite sprite, Vector2 p)
    {
        float r = p.Length(), angle = MathF.Atan2(p.Y, p.X), rim = Grain.Step(1f, 0.8f, r);
        // Rune can add up to more than 1 and is clamped here, and Flake goes through Glow for the
        // same reason. Numbers without a shape give a solid cell.
        return sprite switch
        {
            EffectSprite.Soft => (MathF.Pow(MathF.Max(0f, 1f - r), 2f), Grain.Step(0.3f, 0f, r) * 0.4f),
            EffectSprite.Spark => EffectShapes.Glow(MathF.Exp(-r * r * 9f) * 0.5f + Grain.Step(0.34f, 0.16f, r), rim),
            EffectSprite.Flare => EffectShapes.Flare(p, r, rim),
            EffectSprite.Flame => EffectShapes.Flame(p, r),
            EffectSprite.Smoke => EffectShapes.Smoke(p, r),
            EffectSprite.Ring => EffectShapes.Ring(r),
            EffectSprite.Rune => (Math.Clamp(EffectShapes.Rune(p, r, angle), 0f, 1f), 0.25f),
            EffectSprite.Star => EffectShapes.Star(r, angle),
            EffectSprite.Slash => EffectShapes.Slash(p),
            EffectSprite.Ribbon => EffectShapes.Ribbon(p),
            EffectSprite.Bolt => EffectShapes.Bolt(p),
            EffectSprite.Beam => EffectShapes.Beam(p),
            EffectSprite.Snow => EffectShapes.Glow(EffectShapes.Flake(r, angle), rim),
            EffectSprite.Leaf => EffectShapes.Leaf(p),
            EffectSprite.Cross => EffectShapes.Cross(p, rim),
            EffectSprite.Drop => EffectShapes.Drop(p),
            EffectSprite.Bubble => EffectShapes.Bubble(p, r),
            EffectSprite.Hex => (EffectShapes.Honeycomb(p), 0.3f),
            EffectSprite.Crack => EffectShapes.Crack(p, r),
            EffectSprite.Skull => EffectShapes.Skull(p),
            EffectSprite.Feather => EffectShapes.Feather(p),
            EffectSprite.Wind => EffectShapes.Wind(r, angle),
            EffectSprite.Ember => (Grain.Step(0.62f, 0.42f, MathF.Abs(p.X) + MathF.Abs(p.Y) * 0.8f), Grain.Step(0.4f, 0.1f, r)),
            EffectSprite.Shaft => (MathF.Pow(MathF.Max(0f, 1f - MathF.Abs(p.Y)), 1.5f) * Grain.Step(-1f, -0.1f, p.X) * Grain.Step(1f, 0.2f, p.X), 0f),
            EffectSprite.Blot => (Grain.Step(1f, 0.1f, r), 0f),
            EffectSprite.Mark => (EffectShapes.Mark(p, r, angle), 0f),
            _ => (1f, 0f),
        };
    }
}
