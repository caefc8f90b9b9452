using System.ComponentModel;
using System.Diagnostics;
using ContentBuilder;
using Engine;

namespace Game;

/// <summary>Brings the content up to date while the window opens. An installed game has all of it already.</summary>
internal static class ContentPreparation
{
    private static Task<BuildReport>? building;
    private static float share;
    private static Process? builder;

    /// <summary>From 0 to 1.</summary>
    public static float Progress => share;

    public static bool IsDone => building is not { IsCompleted: false };

    public static bool HasBuilt => building is { IsCompletedSuccessfully: true, Result.Built: > 0 };

    /// <summary>Why nothing could be built; null when all went well or only single sources have faults.</summary>
    public static string? Failure => building?.Exception?.InnerException?.Message;

    /// <param name="firstFightIsEnough">Where nothing is built yet, the player need not wait for the rest.</param>
    public static void Begin(bool firstFightIsEnough)
    {
        if (ContentBuild.ContentFolder != null)
            building = Task.Run(() => ContentBuild.Ensure(progress => share = progress.Share, firstFightIsEnough));
    }

    /// <summary>Builds what is still missing while the player plays. A program of its own does not hold up the pictures of this one.</summary>
    public static void BeginRest()
    {
        if (ContentBuild.ContentFolder == null || ContentBuild.IsComplete)
            return;

        try
        {
            builder = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "ContentBuilder.exe" : "ContentBuilder"))
            {
                UseShellExecute = false,
                CreateNoWindow = true,
                RedirectStandardOutput = true,
            })!;
            builder.PriorityClass = ProcessPriorityClass.BelowNormal;
            builder.OutputDataReceived += (_, _) => { };
            builder.BeginOutputReadLine();
            builder.EnableRaisingEvents = true;
            builder.Exited += (_, _) => BuildWhatIsMissing();
        }
        catch (Exception fault) when (fault is Win32Exception or InvalidOperationException)
        {
            BuildWhatIsMissing();
        }
    }

    /// <summary>The other program may not start, or somebody may have ended it, and without the rest there is no main menu.</summary>
    private static void BuildWhatIsMissing()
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
        if (Failure != null)
            EngineLog.Write(LogType.Error, $"the content cannot be brought up to date: {Failure}");
        else
            foreach (var fault in building?.Result.Faults.All ?? [])
                EngineLog.Write(LogType.Warning, fault.ToString());
    }
}
