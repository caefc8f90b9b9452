using ContentBuilder;
using Engine;

namespace Game;

/// <summary>Brings the content up to date while the window opens. An installed game has all of it already.</summary>
internal static class ContentPreparation
{
    private static Task<BuildReport>? building;
    private static float share;

    /// <summary>From 0 to 1.</summary>
    public static float Progress => share;

    public static bool IsDone => building is not { IsCompleted: false };

    public static void Begin()
    {
        if (ContentBuild.ContentFolder != null)
            building = Task.Run(() => ContentBuild.Ensure(progress => share = progress.Share));
    }

    /// <summary>Tells what is wrong with the sources. The game goes on with what could be built.</summary>
    public static void TellFaults()
    {
        foreach (var fault in building?.Result.Faults.All ?? [])
            EngineLog.Write(LogType.Warning, fault.ToString());
    }
}
