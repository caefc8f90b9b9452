using Engine;
using ServerData;

namespace Client;

/// <summary>Steps of lessons are done with a click on this object of the scene.</summary>
public sealed class CQrTutorialTargetable : Component
{
    [Authored] private ETutorialTaskId[] tasks = [];

    private CQrTutorial tutorial = null!;
    private ITargetable? targetable;

    private void Ctor(CInputController inputController, CQrTutorial tutorial)
    {
        this.tutorial = tutorial;
        targetable = Object.Get<ITargetable>();
        if (targetable == null)
            return;

        Listen(inputController.OnBeforeTargetClicked, OnTutorialTargetableClicked);
        foreach (var task in tasks)
            tutorial.AddTargetable(task, targetable);
    }

    /// <summary>Only the step that runs takes notice.</summary>
    private void OnTutorialTargetableClicked(ITargetable clicked)
    {
        if (clicked == targetable)
            Array.ForEach(tasks, tutorial.SetTaskDone);
    }
}
