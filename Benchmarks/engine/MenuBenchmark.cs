using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Benchmarks;

/// <summary>Frame times of a menu that rests, and how long the game takes until its first scene stands. Needs a screen.</summary>
internal static class MenuBenchmark
{
    private static readonly string[] Pages = ["widgets", "list", "motion"];

    public static void Run()
    {
        WindowHost host;
        try
        {
            host = new WindowHost("Benchmarks", 1280, 720);
        }
        catch (InvalidOperationException fault)
        {
            Report.Line("left out", fault.Message);
            return;
        }

        using (var game = new GameRun(host, ""))
        {
            FigureBenchmarks.OpenBundles();
            Scenes.Load("Gallery");
            game.Run(seconds: 2);
            foreach (var page in Pages)
            {
                game.Click(page + "Tab");
                game.Run(seconds: 1);
                PlaceBenchmarks.Measure(game, $"menu, page {page}");
            }
        }
        MeasureStart();
    }

    private static void MeasureStart()
    {
        var start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Game.CFightShow).Assembly.Location, "--check", "0"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Report.Line("from the start of the program to the first picture of its first scene, and out again", string.Create(CultureInfo.InvariantCulture, $"{Stopwatch.GetElapsedTime(start).TotalSeconds,9:0.0} s"));
    }
}
