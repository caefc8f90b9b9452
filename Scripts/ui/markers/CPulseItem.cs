/*
 * Starts and stops a tween on a button by a condition. Init brings the condition and the manager,
 * OnEnable marks the object as ready; they may come in either order, and the second of them
 * registers. Registering calls SetPause, which calls Refresh, so the first pulse needs no further
 * call.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A button that pulses while its condition holds. Its owner refreshes it when that may have changed.</summary>
public sealed class CPulseItem : Component
{
    private CPulseItemsManager? manager;
    private Func<bool>? pulseCondition;
    private bool isPause;
    private bool isEnabled;

    /// <summary>By default the one on the same object.</summary>
    [Authored] private CTweener? pulseTweener;

    public bool IsActive => Tweener is { IsTweening: true };

    private CTweener? Tweener => pulseTweener ??= Object.Get<CTweener>();

    public void Init(Func<bool> pulseCondition, CPulseItemsManager manager)
    {
        this.pulseCondition = pulseCondition;
        this.manager = manager;
        if (manager == null)
            CDebug.LogError("Nepodarilo zaregistrovat se v seznamu pulsujicich prvku, item nema referenci na manager", ELogCategory.Osk);
        else if (isEnabled)
            manager.Register(this);
    }

    public void Refresh()
    {
        // Stopping first makes a pulse that goes on start afresh, and while paused the condition
        // is not even asked.
        Tweener?.Stop();
        if (!isPause && pulseCondition?.Invoke() == true)
            Tweener?.Tween();
    }

    public void SetPause(bool isPause)
    {
        this.isPause = isPause;
        Refresh();
    }

    public void UnRegister() => manager?.UnRegister(this);

    protected override void OnEnable()
    {
        // Enabling again must not register twice, which the manager reports as an error.
        if (isEnabled)
            return;

        isEnabled = true;
        manager?.Register(this);
    }

    protected override void OnDestroy() => UnRegister();
}
