/*
 * Opens the gallery in a window and measures the frames of each page, then starts the game as a
 * process of its own to learn how long its first picture takes. The window is closed before that,
 * so it does not compete with the new process.
 */
using System.Diagnostics;
using ContentBuilder;
using Engine;

namespace Benchmarks;

/// <summary>Frame times of a menu that rests, and how long the game takes until something can be seen. Needs a screen.</summary>
internal static class MenuBenchmark
{
    private static readonly string[] Pages = ["widgets", "list", "motion"];

    public static void Run()
    {
        using (var game = Windowed.Start(1280, 720))
        {
            game.DrawsAll = true;
            ContentBuild.Open();
            Scenes.Load("Gallery");
            game.Run(seconds: 2);
            foreach (var page in Pages)
            {
                game.Click(page + "Tab");
                // Gives the page a second to come to rest, so that its opening is not measured.
                game.Run(seconds: 1);
                FrameTimes.Measure(game, $"menu, page {page}");
            }
        }
        MeasureStart();
    }

    private static void MeasureStart()
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Game.CFightShow).Assembly.Location, "--check", "0"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Read to the end before waiting for the exit: a process whose output pipe is full would
        // otherwise never finish.
        var told = game.StandardOutput.ReadToEnd().Split('\n');
        game.WaitForExit();
        // The program times itself and its line is printed as it stands; without such a line,
        // First throws.
        Report.Line("from the start of the program", told.First(line => line.StartsWith("first picture", StringComparison.Ordinal)));
    }
}
