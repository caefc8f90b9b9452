/*
 * Renders built fighters into an off-screen picture and examines the pixels that differ from the
 * background. Start opens the engine and the content, Show places a fighter in its cell, Frame
 * sets up the camera, and Draw reads the picture back for OutlineOf. Start has to come first, and
 * Frame before Draw, which uses the camera that Frame stores. One test compares the outlines of
 * fighters of equal size; the other counts the pixels left while a knight dissolves and returns.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace ContentBuilder.Tests;

/// <summary>Draws fighters in front of a plain wall. The pictures are there for people to look at, too.</summary>
[Collection("Engine")]
public sealed class FigurePictureTests : IDisposable
{
    private const int Width = 14 * CellWidth;
    private const int CellWidth = 190;
    private const int CellHeight = 230;
    private const float PixelsPerUnit = 100;

    /// <summary>
    /// Stays null until Start has run, so Dispose also works when the window could not be opened.
    /// </summary>
    private GameRun? game;
    private Camera camera = null!;

    public void Dispose() => game?.Dispose();

    /// <summary>One picture of them all: faction by faction, the bosses below.</summary>
    [WindowFact]
    public void Every_fighter_is_known_by_its_outline()
    {
        Start();
        var heroes = CGameValuesConfig.Heroes.AllHeroes.OrderBy(hero => hero.Faction).ThenBy(hero => hero.Id).Select(hero => hero.Id.ToString()).ToLookup(IsBoss);
        var cells = Arrange([.. heroes[false]], 1, 0);
        cells.AddRange(Arrange([.. heroes[true]], 2, cells[^1].Top + CellHeight));
        foreach (var cell in cells)
            Show(cell);
        game!.Run(0.5f);

        Frame(Width, cells[^1].Top + 2 * CellHeight);
        // The outlines are taken before post-processing is added, as OutlineOf tests for exact
        // equality with the wall colour.
        var plain = Draw();
        camera.Object.Add<CQrPostProcessController>().SetPostProcessStack(Content.Find<CPostProcessStack>("Portrait"));
        Draw().Save(Path.Combine(GameRun.PictureFolder, "Fighters.png"));

        var outlines = cells.ConvertAll(cell => OutlineOf(plain, cell));
        for (var i = 0; i < cells.Count; i++)
            for (var other = 0; other < i; other++)
                if (cells[i].Size == cells[other].Size)
                    Assert.False(Shared(outlines[i], outlines[other]) > 0.86f, $"{cells[i].Hero} looks like {cells[other].Hero}");
    }

    [WindowFact]
    public void The_fallen_crumble_to_nothing_and_come_back_whole()
    {
        Start();
        var cell = new Cell("Knight", 0, 0, 1);
        var model = Show(cell).Object.Get<CCharacterModel>()!;
        Frame(CellWidth, CellHeight);
        model.SetDissolveDuration(1);
        game!.Step();
        var whole = CountPixels();

        model.Dissolve(true);
        game.Run(0.5f);
        Draw().Save(Path.Combine(GameRun.PictureFolder, "Dissolving.png"));
        Assert.InRange(CountPixels(), whole * 0.2f, whole * 0.8f);
        // By now 1.1 seconds have passed, more than the dissolve duration of 1, so no pixel may be
        // left.
        game.Run(0.6f);
        Assert.Equal(0, CountPixels());

        model.Dissolve(false);
        model.Undissolve(true);
        game.Run(0.5f);
        Assert.InRange(CountPixels(), whole * 0.2f, whole * 0.8f);
        game.Run(0.6f);
        Assert.InRange(CountPixels(), whole * 0.95f, whole * 1.05f);

        int CountPixels() => OutlineOf(Draw(), cell).Count(isFilled => isFilled);
    }

    /// <param name="Left">Pixels from the left edge of the picture, as <paramref name="Top"/> from above.</param>
    /// <param name="Size">Bosses take twice the room of others.</param>
    private readonly record struct Cell(string Hero, int Left, int Top, int Size);

    private static bool IsBoss(string hero) => hero.EndsWith("Boss", StringComparison.Ordinal);

    private static List<Cell> Arrange(string[] heroes, int size, int top)
    {
        // A row holds 14 ordinary fighters or 7 bosses. The boss with index 9 gets column 9 % 7 =
        // 2 and row 9 / 7 = 1, so its Left is 2 * 190 * 2 = 760 and its Top lies 460 below the
        // given one.
        var perRow = Width / CellWidth / size;
        return [.. heroes.Select((hero, i) => new Cell(hero, i % perRow * CellWidth * size, top + i / perRow * CellHeight * size, size))];
    }

    private static Animator Show(Cell cell)
    {
        var figure = Objects.Copy(Content.Find<Animator>(cell.Hero)!);
        // Top counts downwards while y grows upwards, hence the minus. The figure's origin goes to
        // the middle of the cell, at nine tenths of its height.
        figure.Transform.Position = new Vector3(cell.Left + 0.5f * CellWidth * cell.Size, -(cell.Top + 0.9f * CellHeight * cell.Size), 0) / PixelsPerUnit;
        figure.Transform.Euler = new Vector3(0, 205, 0);
        figure.Controller = new AnimatorOverride(figure.Controller!) { ["Idle"] = Content.Find<AnimationClip>($"{cell.Hero}/Idle") };
        return figure;
    }

    private void Start()
    {
        // Stored before the content is opened, so that Dispose closes the game even if opening
        // fails.
        game = Windowed.Start(320, 180);
        ContentBuild.Open();
    }

    private void Frame(int width, int height)
    {
        camera = new SceneObject("camera").Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, height / PixelsPerUnit / 2, new Color(0.2f, 0.23f, 0.3f));
        camera.Transform.Position = new Vector3(width, -height, -4000) / PixelsPerUnit / 2;
        camera.Target = RenderTexture.Take(width, height, depthBits: 24);
    }

    private Picture Draw()
    {
        camera.Render();
        var target = camera.Target!;
        return new Picture(target.Width, target.Height, GraphicsDevice.Current.ReadPixels(target.Target, 0, 0, target.Width, target.Height));
    }

    /// <summary>Which pixels of a cell differ from the wall behind.</summary>
    private static bool[] OutlineOf(Picture picture, Cell cell)
    {
        var (width, height) = (CellWidth * cell.Size, CellHeight * cell.Size);
        // Pixel rows count from the bottom and cells from the top, so this is the cell's lowest
        // row.
        var low = picture.Height - cell.Top - height;
        var filled = new bool[width * height];
        for (var i = 0; i < filled.Length; i++)
        {
            var pixel = picture.Pixels.AsSpan(((low + i / width) * picture.Width + cell.Left + i % width) * 4, 3);
            // The picture's first pixel, its bottom left corner, stands for the wall and must stay
            // uncovered. Alpha is left out of the comparison.
            filled[i] = !pixel.SequenceEqual(picture.Pixels.AsSpan(0, 3));
        }
        return filled;
    }

    /// <summary>How much of what either of them covers is covered by both.</summary>
    private static float Shared(bool[] a, bool[] b)
    {
        var (both, any) = (0, 0);
        for (var i = 0; i < a.Length; i++)
        {
            both += a[i] & b[i] ? 1 : 0;
            any += a[i] | b[i] ? 1 : 0;
        }
        return (float)both / any;
    }
}
