/*
 * Paints eight kinds of plants in grey into one picture of 1024 by 512 pixels and tells where each
 * of them lies. Draw and Area both derive the cell from the number of the Leaf, so the order of
 * the enum decides the layout, and a picture drawn with another order no longer fits the areas.
 * Draw moves the canvas to a cell and calls the painter of that plant, which works in coordinates
 * from 0 to 256 with y pointing down and builds its shape from calls of Blade. Solid then turns
 * the finished bitmap into the pixels of the Picture.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Plants painted once into one picture. They are pale; the recipe's colours tint them.</summary>
internal enum Leaf { Broad, Needles, Fern, Grass, Flowers, Ivy, Reeds, Thorns }

internal static class FoliageAtlas
{
    private const int Width = Columns * Cell;
    /// <summary>
    /// Two rows of four cells hold exactly the eight leaves. A ninth would need a third row here
    /// and in the divisors of Area.
    /// </summary>
    private const int Height = 2 * Cell;
    /// <summary>
    /// The painters have this size written into their numbers, such as 128 for the middle and 256
    /// for the ground, so it can't change alone.
    /// </summary>
    private const int Cell = 256;
    private const int Columns = 4;

    /// <summary>The corners of a plant in the picture, mirrored on request.</summary>
    public static (Vector2 From, Vector2 To) Area(Leaf leaf, bool mirrored)
    {
        var index = (int)leaf;
        // Ivy is 5, so it lies in column 1 of row 1: from (0.25, 0.5) to (0.5, 1) before the edge
        // is taken off.
        var start = new Vector2(index % Columns / (float)Columns, index / Columns / 2f);
        var end = start + new Vector2(1f / Columns, 0.5f);
        // Two pixels on each side, so that filtering at the rim does not mix in the neighbouring
        // plant.
        var edge = new Vector2(2f / Width, 2f / Height);
        start += edge;
        end -= edge;
        // Only X is swapped, so From.X is greater than To.X in a mirrored area.
        return mirrored ? (start with { X = end.X }, end with { X = start.X }) : (start, end);
    }

    public static Picture Draw()
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        foreach (var leaf in Enum.GetValues<Leaf>())
        {
            // Each plant has dice with a seed of its own, so a painter that rolls more or fewer
            // numbers does not change the other plants.
            var dice = new Dice((uint)leaf + 11);
            canvas.Save();
            // The clip is given in coordinates of the whole picture and must come before
            // Translate. It cuts off leaves that would reach into the next cell.
            canvas.ClipRect(SKRect.Create((int)leaf % Columns * Cell, (int)leaf / Columns * Cell, Cell, Cell));
            canvas.Translate((int)leaf % Columns * Cell, (int)leaf / Columns * Cell);
            Action<SKCanvas, Dice> draw = leaf switch
            {
                Leaf.Broad => Broad,
                Leaf.Needles => Needles,
                Leaf.Fern => Fern,
                Leaf.Grass => (c, d) => Blades(c, d, 34, 16f, 0.5f),
                Leaf.Flowers => Flowers,
                Leaf.Ivy => Ivy,
                Leaf.Reeds => (c, d) => Blades(c, d, 16, 9f, 0.25f),
                _ => Thorns,
            };
            draw(canvas, dice);
            canvas.Restore();
        }
        return Colors.ToPicture(Solid(bitmap), Width, Height);
    }

    /// <summary>A loose ball of leaves; the ones painted last are the brightest.</summary>
    private static void Broad(SKCanvas canvas, Dice dice)
    {
        const int leaves = 70;
        for (var i = 0; i < leaves; i++)
        {
            var angle = dice.Next() * MathF.Tau;
            // The square root spreads the leaves evenly over the disc instead of crowding them in
            // the middle. The outer limit shrinks from 92 to about 69, so the late, bright leaves
            // lie further inside.
            var away = MathF.Sqrt(dice.Next()) * 92f * (1f - 0.25f * i / leaves);
            var tone = 0.45f + 0.5f * i / leaves + dice.Around(0.07f);
            Blade(canvas, 128f + MathF.Cos(angle) * away, 128f + MathF.Sin(angle) * away, angle + dice.Around(0.9f), dice.Between(30f, 44f), 11f, tone);
        }
    }

    private static void Needles(SKCanvas canvas, Dice dice)
    {
        for (var twig = 0; twig < 7; twig++)
        {
            // Seven twigs fan out from a point near the top of the cell; the middle one (twig 3)
            // has the angle π/2, which is straight down. The twigs themselves are not drawn, only
            // the pairs of needles along them.
            var lean = (twig - 3) * 0.36f + MathF.PI / 2f;
            for (var i = 0; i < 22; i++)
            {
                var along = 18f + i * 8.5f;
                float x = 128f + MathF.Cos(lean) * along, y = 10f + MathF.Sin(lean) * along;
                for (var side = -1; side <= 1; side += 2)
                    Blade(canvas, x, y, lean + side * 0.6f, 26f, 3.6f, 0.5f + 0.4f * dice.Next());
            }
        }
    }

    private static void Fern(SKCanvas canvas, Dice dice)
    {
        for (var frond = 0; frond < 7; frond++)
        {
            var lean = (frond - 3) * 0.42f;
            for (var i = 0; i < 17; i++)
            {
                var t = i / 17f;
                // The bend grows towards the tip, from 0.5 to about 1.35 times the lean, so the
                // outer fronds arch over while the middle one stays upright.
                var bend = lean * (0.5f + t * 0.9f);
                float x = 128f + MathF.Sin(bend) * t * 165f, y = 250f - MathF.Cos(bend) * t * 215f;
                for (var side = -1; side <= 1; side += 2)
                    Blade(canvas, x, y, -MathF.PI / 2f + bend + side * 1.05f, 40f * (1f - t * 0.8f), 6f, 0.5f + 0.4f * t + dice.Around(0.06f));
            }
        }
    }

    private static void Blades(SKCanvas canvas, Dice dice, int count, float width, float spread)
    {
        for (var i = 0; i < count; i++)
        {
            var root = 128f + dice.Around(82f);
            // Blades lean outwards and get shorter away from the middle: 82 pixels off, one leans
            // by the whole spread and loses 82/220, about 37 %, of its length, before the random
            // part.
            var lean = (root - 128f) / 82f * spread + dice.Around(0.3f);
            var length = dice.Between(110f, 235f) * (1f - MathF.Abs(root - 128f) / 220f);
            Blade(canvas, root, 256f, -MathF.PI / 2f + lean, length, width * 0.5f, 0.55f + 0.4f * i / count);
        }
    }

    private static void Flowers(SKCanvas canvas, Dice dice)
    {
        for (var i = 0; i < 9; i++)
        {
            float root = 128f + dice.Around(70f), lean = dice.Around(0.35f), length = dice.Between(90f, 200f);
            Blade(canvas, root, 256f, -MathF.PI / 2f + lean, length, 3.5f, 0.42f);
            // The tip of the stem, where the blossom sits. Lean is measured from upright here,
            // which matches the angle -π/2 + lean given to Blade; change both together.
            float x = root + MathF.Sin(lean) * length, y = 256f - MathF.Cos(lean) * length;
            for (var petal = 0; petal < 6; petal++)
                Blade(canvas, x, y, petal * MathF.Tau / 6f, 21f, 7.5f, 1f);
            using var heart = new SKPaint { Color = new SKColor(150, 150, 150), IsAntialias = true };
            canvas.DrawCircle(x, y, 6f, heart);
        }
    }

    private static void Ivy(SKCanvas canvas, Dice dice)
    {
        for (var strand = 0; strand < 6; strand++)
        {
            // Strands hang from the top edge at x from 34 to 224, and their leaves point roughly
            // downwards.
            float x = 34f + strand * 38f, length = dice.Between(120f, 245f);
            for (var y = 6f; y < length; y += 13f)
                Blade(canvas, x + dice.Around(6f), y, MathF.PI / 2f + dice.Around(1.3f), 24f, 9f, 0.5f + 0.45f * dice.Next());
        }
    }

    private static void Thorns(SKCanvas canvas, Dice dice)
    {
        for (var i = 0; i < 13; i++)
        {
            float root = 128f + dice.Around(60f), lean = dice.Around(0.9f);
            for (var joint = 0; joint < 5; joint++)
            {
                // From joint to joint the pieces shrink from 62 to 30 pixels in length and from
                // 5.5 to 1.5 in half width, while the lean wanders, so the cane bends as it
                // climbs.
                var length = 62f - joint * 8f;
                float x = root, y = 256f - joint * 42f;
                Blade(canvas, x, y, -MathF.PI / 2f + lean, length, 5.5f - joint, 0.5f + joint * 0.08f);
                root += MathF.Sin(lean) * 42f;
                lean += dice.Around(0.6f);
            }
        }
    }

    /// <summary>One leaf: a pointed oval with a light side and a dark side.</summary>
    private static void Blade(SKCanvas canvas, float x, float y, float angle, float length, float halfWidth, float tone)
    {
        canvas.Save();
        // Moving before turning makes the leaf turn about its own stalk. From then on x runs along
        // the leaf to its tip, and the sign of the width picks the side.
        canvas.Translate(x, y);
        canvas.RotateRadians(angle);
        Half(-halfWidth, tone);
        Half(halfWidth, tone * 0.82f);
        canvas.Restore();

        void Half(float width, float light)
        {
            // Random parts can lift a tone above 1, which must not reach the cast to a byte.
            var grey = (byte)Math.Clamp(light * 255f, 0f, 255f);
            using var paint = new SKPaint { Color = new SKColor(grey, grey, grey), IsAntialias = true };
            using var path = new SKPathBuilder();
            path.MoveTo(0f, 0f);
            // A quadratic curve gets only half way to its control point, so twice the width there
            // makes the leaf exactly as wide as asked.
            path.QuadTo(length * 0.4f, width * 2f, length, 0f);
            path.LineTo(0f, 0f);
            using var shape = path.Detach();
            canvas.DrawPath(shape, paint);
        }
    }

    /// <summary>Gives clear pixels the tone of leaves, so that no dark rim shows where texels mix.</summary>
    private static uint[] Solid(SKBitmap bitmap)
    {
        var pixels = new uint[Width * Height];
        var source = bitmap.GetPixelSpan();
        for (var i = 0; i < pixels.Length; i++)
        {
            float alpha = source[i * 4 + 3];
            // The bitmap is premultiplied, so dividing by alpha brings back the painted tone: 64
            // at alpha 128 gives 0.5. Red is enough, as everything is grey. Below an alpha of 8
            // the quotient would be too coarse, or a division by zero, so a fixed tone stands in
            // while alpha itself is kept.
            var tone = alpha < 8f ? 0.6f : source[i * 4] / alpha;
            pixels[i] = Colors.Pack(new Vector3(tone), alpha / 255f);
        }
        return pixels;
    }
}
