namespace Engine;

/// <summary>Runs the phases of a frame. Each system of the engine registers its step once, at the phase where it belongs.</summary>
public static class FrameLoop
{
    private static readonly List<Action>[] Steps = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];

    /// <summary>Adds a step for the whole life of the process. Steps of one phase run in the order in which they were added.</summary>
    public static void At(Phase phase, Action step) => Steps[(int)phase].Add(step);

    public static void RunFrame()
    {
        foreach (var phase in Steps)
            foreach (var step in phase)
                step();
    }
}
