using Engine;
using ServerData;

namespace Client;

/// <summary>Steps of lessons are done with a click on this object, be it a button or a tab.</summary>
public sealed class CQrTutorialButton : Component, IPointerClick
{
    [Authored] private ETutorialTaskId[] tasks = [];

    private CQrTutorial tutorial = null!;

    /// <summary>Also of a tab that is open already.</summary>
    public Signal Click { get; } = new();

    /// <summary>A button tells of its click even if it has vanished by it.</summary>
    private Component Target => Object.Get<Button>() ?? (Component)this;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Click.Raise();
    }

    protected override void OnEnable() => Array.ForEach(tasks, task => tutorial.AddTarget(task, Target));

    protected override void OnDisable() => Array.ForEach(tasks, task => tutorial.RemoveTarget(task, Target));

    private void Ctor(CQrTutorial tutorial) => this.tutorial = tutorial;
}
