using VornEngine;

namespace Engine;

/// <summary>
/// Plays the clips of a controller on its object: moves bones and properties and calls the methods that clips name.
/// Where states change, the old pose fades into the new one.
/// </summary>
public sealed class Animator : Component, IContentCheck
{
    private const int MostChangesPerStep = 8;

    private static readonly LiveList<Animator> Playing = new();

    private readonly ClipStage stage;
    private AnimatorController? controller;
    private AnimatorGraph? graph;
    private float[] values = [];
    private int state;
    private double time;
    private bool isRunning;
    private bool isFirstStep;
    private float fade;
    private float fadeLength;

    static Animator() => StaticState.OnRestart(Playing.Clear);

    public Animator() => stage = new ClipStage(this);

    /// <summary>A controller with the same states and parameters as the last one goes on where that one was.</summary>
    [Authored]
    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            if (graph == value?.Graph)
                return;

            End();
            graph = value?.Graph;
            Reset();
        }
    }

    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>How fast time passes for the figure, whichever way its clip plays.</summary>
    internal float Pace => graph == null ? 1 : MathF.Abs(Speed * PaceOf(graph.States[state]));

    /// <summary>The number by which states and parameters are called; the same in every run.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }

    /// <summary>Switches to a state at once. The pose changes with the next step.</summary>
    /// <param name="time">From 0 at the start of the clip to 1 at its end.</param>
    public void Play(int state, int layer = 0, float time = 0)
    {
        CheckLayer(layer);
        var index = graph?.FindState(state) ?? -1;
        if (index < 0)
            EngineLog.Write(LogType.Warning, "the animator has no such state", this);
        else
            Enter(index, time, 0);
    }

    /// <summary>Goes on by some seconds at once, also when the animator is switched off. No seconds show the present pose.</summary>
    public void Step(float seconds)
    {
        if (graph == null)
            return;

        if (!isRunning)
            Begin();
        for (var changes = 0; changes < MostChangesPerStep && TryLeave(); changes++)
        {
        }

        var current = graph.States[state];
        var passed = seconds * Speed * PaceOf(current);
        fade = Math.Max(fade - Math.Abs(passed), 0);
        if (controller!.ClipIn(current.Slot) is { } clip)
            Advance(clip, current.Backwards ? -passed : passed, current.Backwards);
        else
            time = current.Backwards ? 0 : 1;
        stage.RaiseEvents();
    }

    public AnimatorState State(int layer = 0)
    {
        CheckLayer(layer);
        return graph == null ? default : new AnimatorState(graph.States[state].Hash, (float)time, controller!.ClipIn(graph.States[state].Slot)?.Length ?? 0);
    }

    public void SetBool(int id, bool v) => Set(id, v ? 1 : 0);
    public void SetInt(int id, int v) => Set(id, v);
    public void SetFloat(int id, float v) => Set(id, v);
    public float GetFloat(int id) => graph?.FindParameter(id) is >= 0 and var index ? values[index] : 0;

    /// <summary>Stays set until a transition uses it.</summary>
    public void SetTrigger(int id) => Set(id, 1);

    public void ResetTrigger(int id) => Set(id, 0);

    public IEnumerable<string> FindFaults() => controller?.Clips.SelectMany(clip => ClipCalls.FindMissing(Object, clip)) ?? [];

    internal static void StepAll() => Playing.ForEach(static animator => animator.Step(Time.Delta));

    protected internal override void OnEnable() => Playing.Add(this);

    /// <summary>An object that was away starts anew; an animator that was only switched off goes on.</summary>
    protected internal override void OnDisable()
    {
        Playing.Remove(this);
        if (Object.ActiveInHierarchy)
            return;

        End();
        Reset();
    }

    private static void CheckLayer(int layer)
    {
        if (layer != 0)
            throw new ArgumentOutOfRangeException(nameof(layer), layer, "Animators have one layer");
    }

    private void Begin()
    {
        isRunning = true;
        Tell(graph!.Behaviours, static (behaviour, animator) => behaviour.OnMachineEnter(animator));
        Tell(graph.States[state].Behaviours, static (behaviour, animator) => behaviour.OnStateEnter(animator));
    }

    private void End()
    {
        if (!isRunning)
            return;

        isRunning = false;
        Tell(graph!.States[state].Behaviours, static (behaviour, animator) => behaviour.OnStateExit(animator));
        Tell(graph.Behaviours, static (behaviour, animator) => behaviour.OnMachineExit(animator));
    }

    /// <summary>An exception ends only that call.</summary>
    private void Tell(StateBehaviour[] behaviours, Action<StateBehaviour, Animator> what)
    {
        foreach (var behaviour in behaviours)
        {
            try
            {
                what(behaviour, this);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, this);
            }
        }
    }

    private void Reset()
    {
        values = graph == null ? [] : Array.ConvertAll(graph.Parameters, parameter => parameter.Start);
        (state, time, fade, isFirstStep) = (0, 0, 0, true);
        stage.Clear();
    }

    private void Set(int id, float value)
    {
        var index = graph?.FindParameter(id) ?? -1;
        if (index < 0)
            EngineLog.Write(LogType.Warning, "the animator has no such parameter", this);
        else
            values[index] = value;
    }

    private float PaceOf(AnimatorStateEntry entry) => entry.SpeedParameter < 0 ? 1 : values[entry.SpeedParameter];

    private bool TryLeave()
    {
        foreach (var transition in graph!.States[state].Transitions)
        {
            if (!IsReady(transition))
                continue;

            foreach (var condition in transition.Conditions)
                if (graph.Parameters[condition.Parameter].Kind == ParameterKind.Trigger)
                    values[condition.Parameter] = 0;
            Enter(transition.Target, graph.States[transition.Target].Backwards ? 1 : 0, transition.Fade);
            return true;
        }
        return false;
    }

    private bool IsReady(AnimatorTransition transition)
    {
        if (transition.After >= 0 && (graph!.States[state].Backwards ? 1 - time : time) < transition.After)
            return false;

        foreach (var condition in transition.Conditions)
            if (values[condition.Parameter] != condition.Value)
                return false;
        return true;
    }

    private void Enter(int next, float from, float seconds)
    {
        stage.KeepPose();
        var last = graph!.States[state];
        (state, time, fade, fadeLength, isFirstStep) = (next, from, seconds, seconds, true);
        if (!isRunning)
            return;

        Tell(last.Behaviours, static (behaviour, animator) => behaviour.OnStateExit(animator));
        Tell(graph.States[next].Behaviours, static (behaviour, animator) => behaviour.OnStateEnter(animator));
    }

    private void Advance(AnimationClip clip, float seconds, bool isSilent)
    {
        var from = time;
        time += seconds / clip.Length;
        if (!clip.Loops)
            time = Math.Clamp(time, 0, 1);
        if (!isSilent && seconds != 0)
            stage.Pass(clip, from, time, clip.Loops, isFirstStep);
        isFirstStep &= seconds == 0;
        stage.Show(clip, time, clip.Loops, fade > 0 ? fade / fadeLength : 0);
    }
}
