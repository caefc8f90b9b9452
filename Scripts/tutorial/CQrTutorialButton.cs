using Engine;
using ServerData;

namespace Client;

/// <summary>Steps of lessons are done with this button.</summary>
[Needs(typeof(Button))]
public sealed class CQrTutorialButton : Component
{
    [Authored] private ETutorialTaskId[] tasks = [];

    private CQrTutorial tutorial = null!;

    protected override void OnEnable()
    {
        var button = Object.Get<Button>()!;
        foreach (var task in tasks)
            tutorial.AddDynamicTargetButton(task, button);
    }

    protected override void OnDisable()
    {
        var button = Object.Get<Button>()!;
        foreach (var task in tasks)
            tutorial.RemoveDynamicTargetButton(task, button);
    }

    private void Ctor(CQrTutorial tutorial) => this.tutorial = tutorial;
}
