using System.Diagnostics;
using System.Globalization;
using Engine;
using VornEngine;

namespace Game;

/// <summary>Lets the game run for a while and then tells whether it went well: no errors in the log, and a picture on the screen.</summary>
internal sealed class SelfCheck
{
    public const string FirstScene = "Preparation";

    private const int FewestColors = 50;

    private readonly float seconds;
    private readonly List<string> errors = [];
    private double start;
    private int frames, colors;
    private long megabytes;

    /// <summary>From the start of the program, in seconds.</summary>
    private double firstPicture, firstScene;

    public SelfCheck(float seconds)
    {
        this.seconds = seconds;
        EngineLog.Received += Note;
        FrameLoop.At(Phase.EndOfFrame, Step);
        FrameLoop.At(Phase.Show, NoteTimes);
    }

    /// <summary>The player sees more than the preparation.</summary>
    private static bool HasBegun => Scenes.Active.Name is not (FirstScene or "");

    /// <summary>Prints the result and gives the exit code.</summary>
    public int Tell()
    {
        EngineLog.Received -= Note;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"first picture after {firstPicture:0.00} s, first scene after {firstScene:0.00} s, {megabytes} MB in use"));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{frames} frames in {seconds} s, {colors} colours on the screen, {errors.Count} errors"));
        return errors.Count == 0 && colors >= FewestColors ? 0 : 1;
    }

    private void Note(string text, string stack, LogType type)
    {
        if (type is LogType.Log or LogType.Warning)
            return;

        lock (errors)
            errors.Add(text);
    }

    private void NoteTimes()
    {
        if (firstScene > 0)
            return;

        using var program = Process.GetCurrentProcess();
        var now = (UtcClock.Now - program.StartTime.ToUniversalTime()).TotalSeconds;
        if (firstPicture == 0)
            firstPicture = now;
        if (HasBegun)
            firstScene = now;
    }

    private void Step()
    {
        // The time counts from the first picture on; building the content may take a minute.
        if (!HasBegun)
            return;

        if (frames++ == 0)
            start = Time.RealNow;
        if (Time.RealNow - start < seconds)
            return;

        megabytes = Environment.WorkingSet / 1_000_000;
        var device = GraphicsDevice.Current;
        var pixels = device.ReadPixels(0, 0, 0, device.ScreenWidth, device.ScreenHeight);
        colors = Enumerable.Range(0, pixels.Length / 4).Select(i => (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2])).Distinct().Count();
        new Picture(device.ScreenWidth, device.ScreenHeight, pixels).Save(Path.Combine("Pictures", "check.png"));
        App.Quit();
    }
}
