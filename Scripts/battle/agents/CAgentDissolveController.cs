using System.Collections;
using Engine;

namespace Client;

/// <summary>Lets a fighter vanish and appear again, for jumps that nobody shall see.</summary>
public sealed class CAgentDissolveController
{
    /// <summary>Seconds of game time for each half.</summary>
    private const float Duration = 0.3f;

    private CGameAgent owner = null!;
    private CTimeController? timeController;
    private CCharacterModel? model;
    private Routine? dissolve;

    private bool IsRunning => dissolve is { IsDone: false };

    private void Ctor(CGameAgent owner) => this.owner = owner;

    public void Setup(CTimeController timeController, CCharacterModel model)
    {
        this.timeController = timeController;
        this.model = model;
        timeController.OnTimescaleChange.AddListener(OnTimeScaleChange);
    }

    public void Reset()
    {
        owner.Stop(dissolve);
        timeController?.OnTimescaleChange.RemoveListener(OnTimeScaleChange);
        (timeController, model, dissolve) = (null, null, null);
    }

    /// <summary>A fighter that is vanishing already jumps at once.</summary>
    /// <param name="onDissolve">Called while it is gone.</param>
    public void DissolveUndissolve(Action onDissolve)
    {
        if (IsRunning)
            onDissolve();
        else
            dissolve = owner.Run(Dissolve(onDissolve));
    }

    private IEnumerator Dissolve(Action onDissolve)
    {
        var startTime = Time.SceneNow;
        FitToSpeed();
        model!.Dissolve(true);
        while (Time.SceneNow < startTime + Duration / timeController!.TimeScale)
            yield return null;

        model.Dissolve(false);
        onDissolve();

        startTime = Time.SceneNow;
        model.Undissolve(true);
        while (Time.SceneNow < startTime + Duration / timeController.TimeScale)
            yield return null;

        model.Undissolve(false);
    }

    private void OnTimeScaleChange()
    {
        if (IsRunning)
            FitToSpeed();
    }

    /// <summary>Else a fast game would not show the end of it.</summary>
    private void FitToSpeed() => model!.SetDissolveDuration(Duration / timeController!.TimeScale);
}
