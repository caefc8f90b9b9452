using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// The speed at which fights run: the step that the player has chosen, and the pause. The engine's own clock is left alone,
/// so menus and tooltips keep their pace.
/// </summary>
public sealed class CTimeController
{
    /// <summary>Makes the slowest step a little faster than life.</summary>
    public const float TimeScaleCoef = 1.3f;

    private const float DevelopStep = 0.1f;

    private static readonly float[] GameTimeScales = [1, 2, 3];
    private static readonly float[] DevelopTimeScales = [1, 2, 3, 5, 0];

    /// <summary>The step or the pause has changed.</summary>
    public readonly CEvent OnTimescaleChange = new(true, 0);

    private bool paused;
    private float timeScale;

    public CTimeController(CInputActions inputActions)
    {
        var keys = inputActions.Debug;
        keys.SetSpeed0.Performed.Add(_ => SetTimescale(0));
        keys.SetSpeed1.Performed.Add(_ => SetTimescale(1));
        keys.SetSpeed2.Performed.Add(_ => SetTimescale(2));
        keys.SetSpeed5.Performed.Add(_ => SetTimescale(5));
        keys.SetSpeed10.Performed.Add(_ => SetTimescale(10));
        keys.IncreaseSpeed.Performed.Add(_ => SetTimescale(timeScale + DevelopStep));
        keys.DecreaseSpeed.Performed.Add(_ => SetTimescale(MathF.Max(0, timeScale - DevelopStep)));
    }

    public int TimeScaleIndex { get; set; }

    public bool Paused => paused;

    /// <summary>The chosen step, whether the game is paused or not.</summary>
    public float OriginalTimeScale => timeScale;

    /// <summary>
    /// The factor for all times of a fight; 0 while it is paused. Setting it chooses the step quietly: nobody is told, and the
    /// factor above still comes on top.
    /// </summary>
    public float TimeScale
    {
        get => paused ? 0 : timeScale * TimeScaleCoef;
        set => timeScale = value;
    }

    /// <summary>Seconds of game time since the last frame; 0 while it is paused.</summary>
    public float DeltaTime => Time.Delta * TimeScale;

    public float[] TimeScales => App.IsDevelopment || CPlatform.IsEditor ? DevelopTimeScales : GameTimeScales;

    /// <summary>A number outside of the table chooses the first step.</summary>
    public void SetTimeScaleIndex(int index)
    {
        TimeScaleIndex = index >= 0 && index < TimeScales.Length ? index : 0;
        SetTimescale(TimeScales[TimeScaleIndex]);
    }

    public void SetNextTimescaleIndex() => SetTimeScaleIndex(TimeScaleIndex + 1);

    public void SetTimescale(float timeScale)
    {
        this.timeScale = timeScale;
        OnTimescaleChange.Invoke();
    }

    public void SetPaused(bool paused)
    {
        if (this.paused == paused)
            return;

        this.paused = paused;
        OnTimescaleChange.Invoke();
    }

    /// <summary>For the main menu, whose models and effects follow this clock too. The player's choice for fights stays.</summary>
    public void SetInitialMenuTimescale()
    {
        SetPaused(false);
        timeScale = TimeScales[0];
    }
}
