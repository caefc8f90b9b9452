/*
 * Opens the content bundles, sets the fighters out in a grid and checks that no two of the same
 * size share more than 86 percent of their outline. Arrange gives each fighter a cell in pixels,
 * Show puts a copy of its model there, and Draw reads the camera's picture back. OutlineOf then
 * cuts the fighters out by the same cells, so Show, the camera and OutlineOf have to agree on cell
 * size and scale.
 */
using System.Numerics;
using Engine;
using ServerData;

namespace ContentBuilder.Tests;

/// <summary>Draws all fighters in one picture, faction by faction and the bosses below, for people to look at.</summary>
[Collection("Engine")]
public sealed class LineUpTests
{
    private const int Width = 14 * CellWidth;
    private const int CellWidth = 190;
    private const int CellHeight = 230;
    private const float PixelsPerUnit = 100;

    [WindowFact]
    public void Every_fighter_is_known_by_its_outline()
    {
        using var game = Windowed.Start(320, 180);
        var content = ContentBuild.Ensure();
        foreach (var bundle in BundleIndex.Read(content.Folder).Bundles.Where(bundle => bundle.Name != Resources.BundleName))
            Bundle.OpenNow(Path.Combine(content.Folder, bundle.FileName), bundle.Checksum);

        var heroes = CGameValuesConfig.Heroes.AllHeroes.OrderBy(hero => hero.Faction).ThenBy(hero => hero.Id).Select(hero => hero.Id.ToString()).ToLookup(IsBoss);
        var cells = Arrange([.. heroes[false]], 1, 0);
        // At this point the last cell is an ordinary fighter's, so the bosses begin one row below
        // it.
        cells.AddRange(Arrange([.. heroes[true]], 2, cells[^1].Top + CellHeight));
        foreach (var cell in cells)
            Show(cell);
        game.Run(0.5f);

        var camera = new SceneObject("camera").Add<Camera>();
        // The last cell is now a boss, two cell heights tall, and the picture ends at its lower
        // edge.
        var height = cells[^1].Top + 2 * CellHeight;
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, height / PixelsPerUnit / 2, new Color(0.2f, 0.23f, 0.3f));
        // The picture spans x from 0 to Width and y from 0 down to -height, at 100 pixels to the
        // unit. Halving both puts the camera over its centre, 20 units in front.
        camera.Transform.Position = new Vector3(Width, -height, -4000) / PixelsPerUnit / 2;
        camera.Target = RenderTexture.Take(Width, height, depthBits: 24);
        var plain = Draw(camera);
        camera.Object.Add<PostProcessing>();
        Draw(camera).Save(Path.Combine(GameRun.PictureFolder, "Fighters.png"));

        var outlines = cells.ConvertAll(cell => OutlineOf(plain, cell));
        // Compares each pair once. Sizes must match because Shared walks two arrays of equal
        // length.
        for (var i = 0; i < cells.Count; i++)
            for (var other = 0; other < i; other++)
                if (cells[i].Size == cells[other].Size)
                    Assert.False(Shared(outlines[i], outlines[other]) > 0.86f, $"{cells[i].Hero} looks like {cells[other].Hero}");
    }

    /// <param name="Left">Pixels from the left edge of the picture, as <paramref name="Top"/> from above.</param>
    /// <param name="Size">Bosses take twice the room of others.</param>
    private readonly record struct Cell(string Hero, int Left, int Top, int Size);

    private static bool IsBoss(string hero) => hero.EndsWith("Boss", StringComparison.Ordinal);

    private static List<Cell> Arrange(string[] heroes, int size, int top)
    {
        var perRow = Width / CellWidth / size;
        return [.. heroes.Select((hero, i) => new Cell(hero, i % perRow * CellWidth * size, top + i / perRow * CellHeight * size, size))];
    }

    private static void Show(Cell cell)
    {
        var figure = Objects.Copy(Content.Find<Animator>(cell.Hero)!);
        figure.Transform.Position = new Vector3(cell.Left + 0.5f * CellWidth * cell.Size, -(cell.Top + 0.9f * CellHeight * cell.Size), 0) / PixelsPerUnit;
        // Half a turn would face the camera; the further 25 degrees show the figure at an angle.
        figure.Transform.Euler = new Vector3(0, 205, 0);
        figure.Controller = new AnimatorOverride(figure.Controller!) { ["Idle"] = Content.Find<AnimationClip>($"{cell.Hero}/Idle") };
    }

    private static Picture Draw(Camera camera)
    {
        camera.Render();
        var target = camera.Target!;
        return new Picture(target.Width, target.Height, GraphicsDevice.Current.ReadPixels(target.Target, 0, 0, target.Width, target.Height));
    }

    /// <summary>Which pixels of a cell differ from the wall behind.</summary>
    private static bool[] OutlineOf(Picture picture, Cell cell)
    {
        var (width, height) = (CellWidth * cell.Size, CellHeight * cell.Size);
        var low = picture.Height - cell.Top - height;
        var filled = new bool[width * height];
        for (var i = 0; i < filled.Length; i++)
        {
            // In an ordinary cell, 190 pixels wide, i = 200 means row 1 and column 10. Each pixel
            // takes four bytes, of which the three colour bytes are compared.
            var pixel = picture.Pixels.AsSpan(((low + i / width) * picture.Width + cell.Left + i % width) * 4, 3);
            filled[i] = !pixel.SequenceEqual(picture.Pixels.AsSpan(0, 3));
        }
        return filled;
    }

    /// <summary>How much of what either of them covers is covered by both.</summary>
    private static float Shared(bool[] a, bool[] b)
    {
        // If two outlines of 100 pixels have 90 in common, any is 110 and the result about 0.82,
        // just below the limit.
        var (both, any) = (0, 0);
        for (var i = 0; i < a.Length; i++)
        {
            both += a[i] & b[i] ? 1 : 0;
            any += a[i] | b[i] ? 1 : 0;
        }
        return (float)both / any;
    }
}
