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

    /// <summary>Builds what is still missing while the player plays.</summary>
    public static void BeginRest()
    {
        if (!ContentBuild.IsComplete)
            Begin(firstFightIsEnough: false);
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

    /// <summary>Somebody may end the builder's own program, or it does not start. What it leaves undone is done here.</summary>
    private static BuildReport Build(bool firstFightIsEnough)
    {
        ContentBuild.Locate();
        if (!ContentBuild.IsComplete)
            RunBuilder(firstFightIsEnough);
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

    /// <summary>The first build takes long. A program of its own is compiled for that, and does not hold up the pictures of this one.</summary>
    private static void RunBuilder(bool firstFightIsEnough)
    {
        try
        {
            using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "ContentBuilder.exe" : "ContentBuilder"), firstFightIsEnough ? "--first" : "")
            {
                UseShellExecute = false,
                CreateNoWindow = true,
                RedirectStandardOutput = true,
            })!;
            program.BeginOutputReadLine();
            if (!firstFightIsEnough)
                program.PriorityClass = ProcessPriorityClass.BelowNormal;
            program.WaitForExit();
        }
        catch (Exception fault) when (fault is Win32Exception or InvalidOperationException)
        {
            // It does not start here, and the game builds by itself.
        }
    }
}
