namespace Engine.Tests;

/// <summary>Shows elements of a content file on a canvas that covers the screen.</summary>
internal static class Screens
{
    public static GameRun Show(string elements, int width = 1280, int height = 720) => Headless.Start("Screen", content: Source(elements), width: width, height: height);

    public static TextSource Source(string elements) => new(
        ("Themes/Plain", "<theme><color name='gold' value='#F5C253'/><style name='PlainText' size='10'/></theme>"),
        ("Scenes/Screen", $"<scene><RectTransform name='canvas'><with.Canvas/><with.Raycaster/>{elements}</RectTransform></scene>"));

    /// <summary>Left, bottom, right and top of an object, in pixels.</summary>
    public static (float Left, float Bottom, float Right, float Top) EdgesOf(this GameRun game, string name)
    {
        var area = game.Find<RectTransform>(name).WorldArea;
        return (MathF.Round(area.X, 2), MathF.Round(area.Y, 2), MathF.Round(area.Right, 2), MathF.Round(area.Top, 2));
    }
}
