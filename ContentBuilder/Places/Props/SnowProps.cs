/*
 * Builds the camp, ice and rock pieces of the mountains, with Y up and the front towards positive
 * Z. Each method reads its colours from the content line and gives finished shapes to the
 * Sculptor, sharing only the snow colour. Icicles and Peak spread their parts around the middle by
 * a fixed turn per step, while Cairn stacks upwards and carries the height along in a running
 * value.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>High in the mountains, where only expeditions come.</summary>
internal static class SnowProps
{
    private static readonly Vector3 White = Colors.Parse("#f2f6ff");

    public static void Tent(Sculptor s, ContentElement line)
    {
        var cloth = line.Paint("cloth", "#c8603a");
        var wood = Colors.Parse("#6a4e3c");
        const float half = 1.3f, high = 2, back = 2.6f;
        // The two slopes share the ridge at x = 0 and list front and back in opposite order, so
        // that both face outwards.
        s.Sheet(Surface.Plain, new(-half, 0, 0), new(-half, 0, -back), new(0, high, -back), new(0, high, 0.1f), cloth * 0.85f, 0.8f, sag: 0.08f);
        s.Sheet(Surface.Plain, new(half, 0, -back), new(half, 0, 0), new(0, high, 0.1f), new(0, high, -back), cloth, 0.8f, sag: 0.08f);
        // The flaps leave a gap 0.7 wide at the ground that closes towards the ridge. Through it
        // shows the bright sheet set 0.3 behind, which is 1 wide at the ground and so fills the
        // view.
        s.Sheet(Surface.Plain, new(-half, 0, 0), new(-0.35f, 0, 0), new(0, high, 0), new(-0.05f, high, 0), cloth * 0.7f, 2);
        s.Sheet(Surface.Plain, new(0.35f, 0, 0), new(half, 0, 0), new(0.05f, high, 0), new(0, high, 0), cloth * 0.7f, 2);
        s.Sheet(Surface.Plain, new(-0.5f, 0, -0.3f), new(0.5f, 0, -0.3f), new(0.05f, high, -0.3f), new(-0.05f, high, -0.3f), Colors.Parse("#ffb860") * 0.9f, 2);
        s.Tube(Surface.Planks, [new(0, -0.1f, 0.12f), new(0, high + 0.3f, 0.12f)], [0.06f, 0.05f], 5, wood, wood);
        s.Stone(Surface.Plain, new Vector3(half, 0, -1.2f), new Vector3(0.5f, 0.3f, 1.4f), White, White);
        s.Stone(Surface.Plain, new Vector3(-half, 0, -1.2f), new Vector3(0.5f, 0.25f, 1.4f), White * 0.95f, White);
        s.Light(new Vector3(0, 0.8f, 0.6f), Colors.Parse("#ffb860"), 4.5f, 0.8f);
    }

    /// <summary>Blue ice that the wind has frozen into spikes.</summary>
    public static void Icicles(Sculptor s, ContentElement line)
    {
        var ice = line.Paint("color", "#8fd0f8");
        var high = line.Number("height", 2.2f);
        for (var i = 0; i < 7; i++)
        {
            // A step of 2.4 radians, about 137.5 degrees, keeps the seven spikes on different
            // bearings. With the square root below, they spread evenly from the middle outwards
            // instead of crowding there.
            var turn = i * 2.4f;
            var away = MathF.Sqrt(i) * 0.34f * high / 2;
            var foot = new Vector3(MathF.Cos(turn) * away, -0.2f, MathF.Sin(turn) * away);
            // The direction tips away from the middle by half the foot's offset. Length falls with
            // i: the first spike keeps its full random share, the seventh 0.58 of it.
            s.Crystal(foot, new Vector3(foot.X * 0.5f + s.Dice.Around(0.12f), 1, foot.Z * 0.5f), high * s.Dice.Between(0.5f, 1) * (1 - i * 0.07f),
                high * 0.12f, ice, line.Number("glow", 0.06f));
        }
        s.Stone(Surface.Plain, Vector3.Zero, new Vector3(high * 0.5f, 0.25f, high * 0.4f), White, White);
    }

    /// <summary>Stones that travellers pile up to mark the way, with a small flag.</summary>
    public static void Cairn(Sculptor s, ContentElement line)
    {
        var stone = line.Paint("stone", "#7a8090");
        var foot = 0f;
        for (var i = 0; i < 5; i++)
        {
            // Sizes run 0.75, 0.62, 0.49, 0.36 and 0.23. A sixth stone would be 0.10 and a seventh
            // negative, so a higher pile needs a smaller step.
            var size = 0.75f - i * 0.13f;
            s.Stone(Surface.Plain, new Vector3(s.Dice.Around(0.08f), foot + size * 0.35f, s.Dice.Around(0.06f)), new Vector3(size, size * 0.5f, size * 0.85f),
                stone * s.Dice.Between(0.85f, 1.1f), i == 4 ? White : stone);
            // Rises by less than the stone's full height, so each stone sinks into the one below.
            // After the loop this is about 1.62, the top of the pile, and the pole starts 0.3
            // inside it.
            foot += size * 0.66f;
        }
        s.Tube(Surface.Planks, [new(0.1f, foot - 0.3f, 0), new(0.2f, foot + 1.3f, 0)], [0.04f, 0.03f], 4, stone * 0.6f, stone * 0.6f);
        s.Sheet(Surface.Plain, new(0.2f, foot + 0.8f, 0), new(1, foot + 0.9f, 0.1f), new(1, foot + 1.2f, 0.1f), new(0.2f, foot + 1.25f, 0),
            line.Paint("flag", "#d84a3a"), 0.4f, sag: 0.05f);
    }

    /// <summary>A steep rock with snow on every ledge, for what towers over a place.</summary>
    public static void Peak(Sculptor s, ContentElement line)
    {
        var rock = line.Paint("rock", "#5a6680");
        var high = line.Number("height", 9);
        for (var i = 0; i < 6; i++)
        {
            var turn = i * 2.4f + s.Dice.Next();
            // The first rock is the summit: it stands in the middle at full height and draws
            // nothing here or on the next line. The other five stand 0.16 to 0.3 of the height
            // away and are 0.35 to 0.75 as tall.
            var away = i == 0 ? 0 : high * s.Dice.Between(0.16f, 0.3f);
            var tall = high * (i == 0 ? 1 : s.Dice.Between(0.35f, 0.75f));
            var foot = new Vector3(MathF.Cos(turn) * away, -0.5f, MathF.Sin(turn) * away);
            var lean = new Vector3(s.Dice.Around(0.1f), 0, s.Dice.Around(0.06f)) * tall;
            var tint = rock * s.Dice.Between(0.85f, 1.1f);
            s.Tube(Surface.Plain, [foot, foot + new Vector3(0, tall * 0.36f, 0) + lean * 0.2f, foot + new Vector3(0, tall * 0.62f, 0) + lean * 0.7f],
                [tall * 0.34f, tall * 0.24f, tall * 0.13f], 6, tint * 0.85f, tint * 1.1f);
            // The snow cap starts at 0.56 of the height, below the end of the rock at 0.62, and is
            // slightly wider there, so it wraps the rock without a seam. Its lean follows the
            // rock's; change both together.
            s.Tube(
                Surface.Plain,
                [foot + new Vector3(0, tall * 0.56f, 0) + lean * 0.6f, foot + new Vector3(0, tall * 0.66f, 0) + lean * 0.75f, foot + new Vector3(0, tall, 0) + lean],
                [tall * 0.17f, tall * 0.13f, 0.02f], 6, White * 0.94f, White);
            s.Stone(Surface.Plain, foot + new Vector3(s.Dice.Around(tall * 0.2f), tall * 0.12f, tall * 0.22f),
                new Vector3(tall * 0.16f, tall * 0.14f, tall * 0.12f), tint, White, detail: 1);
        }
    }
}
