using Engine;
using ServerData;

namespace Client;

/// <summary>Steps of lessons are done with a click on this object, be it a button or a tab.</summary>
public sealed class CQrTutorialButton : Component, IPointerClick
{
    [Authored] private ETutorialTaskId[] tasks = [];

    private CQrTutorial tutorial = null!;

    /// <summary>After all that the click itself has brought about.</summary>
    public Signal Click { get; } = new();

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Click.Raise();
    }

    protected override void OnEnable() => Array.ForEach(tasks, task => tutorial.AddTarget(task, this));

    protected override void OnDisable() => Array.ForEach(tasks, task => tutorial.RemoveTarget(task, this));

    private void Ctor(CQrTutorial tutorial) => this.tutorial = tutorial;
}
