using System.ComponentModel;
using System.Diagnostics;
using ContentBuilder;
using Engine;

namespace Game;

/// <summary>Brings the content up to date while the window opens. An installed game has all of it already.</summary>
internal static class ContentPreparation
{
    /// <summary>The largest bundle needs nearly as much.</summary>
    private const int MegabytesToBuild = 100;

    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(1);

    private static Task<BuildReport>? building;
    private static int percent;
    private static Process? builder;

    /// <summary>Also while another program builds, which this one waits for.</summary>
    public static int Percent => percent = BundleProgress.ReadPercent(Folders.Bundles) ?? percent;

    public static bool IsDone => building is not { IsCompleted: false };

    public static bool HasBuilt => building is { IsCompletedSuccessfully: true, Result.Built: > 0 };

    /// <param name="firstFightIsEnough">Where nothing is built yet, the player need not wait for the rest.</param>
    public static void Begin(bool firstFightIsEnough)
    {
        if (ContentBuild.ContentFolder != null)
            building = Task.Run(() => Build(firstFightIsEnough));
    }

    /// <summary>Builds what is still missing while the player plays. A program of its own does not hold up the pictures of this one.</summary>
    public static void BeginRest()
    {
        if (ContentBuild.ContentFolder == null || ContentBuild.IsComplete)
            return;

        builder = StartBuilder("");
        if (builder == null)
        {
            BuildWhatIsMissing();
            return;
        }
        builder.PriorityClass = ProcessPriorityClass.BelowNormal;
        builder.EnableRaisingEvents = true;
        builder.Exited += (_, _) => BuildWhatIsMissing();
    }

    /// <summary>Builds damaged bundles anew. An installed game cannot.</summary>
    public static bool TryRepair(IEnumerable<BundleRecord> damaged)
    {
        if (building is not { IsCompletedSuccessfully: true })
            return false;

        foreach (var bundle in damaged)
            File.Delete(Path.Combine(Folders.Bundles, bundle.FileName));
        Begin(firstFightIsEnough: false);
        return true;
    }

    /// <summary>Tells what is wrong with the sources. The game goes on with what could be built.</summary>
    public static void TellFaults()
    {
        if (building?.Exception?.GetBaseException() is { } failure)
            EngineLog.Write(LogType.Error, $"the content cannot be brought up to date: {failure.Message}");
        else
            foreach (var fault in building?.Result.Faults.All ?? [])
                EngineLog.Write(LogType.Warning, fault.ToString());
    }

    /// <summary>The first build takes long, and the builder's own program is compiled for long work. What it leaves undone is done here.</summary>
    private static BuildReport Build(bool firstFightIsEnough)
    {
        ContentBuild.Locate();
        if (firstFightIsEnough && !ContentBuild.IsComplete)
        {
            using var program = StartBuilder("--first");
            program?.WaitForExit();
        }
        while (true)
        {
            while (!ContentBuild.IsComplete && Folders.FreeMegabytes(Folders.Bundles) < MegabytesToBuild)
                WaitForHelp($"There is no room left for {Folders.Bundles}.");
            try
            {
                var report = ContentBuild.Ensure(_ => BundleProgress.Hindrance = null, firstFightIsEnough);
                BundleProgress.Hindrance = null;    // another program may have built all of it
                return report;
            }
            catch (Exception fault) when (!ContentBuild.IsComplete)
            {
                WaitForHelp(fault.Message);
            }
        }
    }

    /// <summary>The player reads it on whatever screen waits for the content.</summary>
    private static void WaitForHelp(string reason)
    {
        BundleProgress.Hindrance = $"The game's content cannot be built.\n{reason}\nIt goes on as soon as this is mended.";
        Thread.Sleep(BetweenTries);
    }

    /// <returns>Null when it does not start.</returns>
    private static Process? StartBuilder(string arguments)
    {
        try
        {
            var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "ContentBuilder.exe" : "ContentBuilder"), arguments)
            {
                UseShellExecute = false,
                CreateNoWindow = true,
                RedirectStandardOutput = true,
            })!;
            program.BeginOutputReadLine();
            return program;
        }
        catch (Exception fault) when (fault is Win32Exception or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>The other program may not start, or somebody may have ended it, and without the rest there is no main menu.</summary>
    private static void BuildWhatIsMissing()
    {
        if (!ContentBuild.IsComplete)
            Begin(firstFightIsEnough: false);
    }
}
