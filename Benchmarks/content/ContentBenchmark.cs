/*
 * Builds the content twice into one temporary folder and reports both times, with the slowest
 * sources of the first build in between.
 */
using System.Globalization;
using ContentBuilder;

namespace Benchmarks;

/// <summary>Builds all content from nothing, then once more when nothing has changed.</summary>
internal static class ContentBenchmark
{
    private const int SlowestShown = 5;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("content");
        try
        {
            var full = ContentBuild.BuildInto(folder.FullName);
            Report.Line($"full build of {full.Sources} sources into {full.Packed} bundles", Seconds(full.Time));
            foreach (var (path, time) in full.Slowest.Take(SlowestShown))
                Report.Line($"  {path}", Seconds(time));
            // Must go into the same folder as the full build, since its results there are what
            // makes this build an unchanged one.
            Report.Line("the same, unchanged", Seconds(ContentBuild.BuildInto(folder.FullName).Time));
        }
        finally
        {
            // Runs after a failed build too, so no half-filled folder stays behind.
            folder.Delete(recursive: true);
        }
    }

    private static string Seconds(TimeSpan time) => string.Create(CultureInfo.InvariantCulture, $"{time.TotalSeconds,12:0.00} s");
}
