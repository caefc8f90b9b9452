namespace Engine;

/// <summary>Runs the phases of a frame. Each system of the engine has its step in the table below, at the phase where it belongs.</summary>
public static class FrameLoop
{
    private static readonly List<Action>[] Steps = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];

    static FrameLoop()
    {
        At(Phase.Clock, App.ReadClock);
        At(Phase.Clock, SoundMix.Step);
        At(Phase.Window, App.ReadWindow);
        At(Phase.Window, Canvases.FitScreen);
        At(Phase.Window, MemoryWatch.Step);
        At(Phase.Posted, App.RunPosted);
        At(Phase.Input, InputSystem.Step);
        At(Phase.Scenes, ArrivingTextures.Step);
        At(Phase.Scenes, Scenes.SwitchIn);
        At(Phase.Start, Life.StartComponents);
        At(Phase.Fixed, Life.RunFixedSteps);
        At(Phase.Update, Life.Update);
        At(Phase.Update, ContextKernel.TickAll);
        At(Phase.Routines, Routines.Step);
        At(Phase.Tweens, Tweens.StepAll);
        At(Phase.Motion, Animator.StepAll);
        At(Phase.Motion, ClipPlayer.StepAll);
        At(Phase.Motion, LooseBones.StepAll);
        At(Phase.Motion, ParticleSystem.StepAll);
        At(Phase.Late, Life.LateUpdate);
        At(Phase.Late, ContextKernel.LateTickAll);
        At(Phase.Late, RigCamera.PlaceAll);
        At(Phase.Late, AudioSource.UpdateAll);
        At(Phase.Removal, Life.RemoveDestroyed);
        At(Phase.Removal, Tweens.KillOrphans);
        At(Phase.Canvases, Canvases.Prepare);
        At(Phase.Drawing, Camera.RenderAll);
        At(Phase.Drawing, Canvases.Draw);
        At(Phase.EndOfFrame, Routines.StepEndOfFrame);
        At(Phase.Show, () => App.Host?.Show());
    }

    /// <summary>Adds a step for the whole life of the process. Steps of one phase run in the order in which they were added.</summary>
    public static void At(Phase phase, Action step) => Steps[(int)phase].Add(step);

    /// <param name="isSeen">False leaves the drawing out.</param>
    public static void RunFrame(bool isSeen = true)
    {
        for (var phase = Phase.Clock; phase <= Phase.Show; phase++)
        {
            if (!isSeen && phase == Phase.Drawing)
                continue;

            foreach (var step in Steps[(int)phase])
            {
                try
                {
                    step();
                }
                catch (Exception fault)
                {
                    EngineLog.Write(fault);
                }
            }
        }
    }
}
