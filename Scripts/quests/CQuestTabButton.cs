using Engine;

namespace Client;

/// <summary>Leads to a tab of the quests menu. While it is locked, it says which level opens it.</summary>
public sealed class CQuestTabButton : Component
{
    [Authored] private Toggle toggle = null!;

    /// <summary>Lies over the tab and takes its clicks.</summary>
    [Authored] private Button? lockButton;

    [Authored] public CImportantMenuMarker Marker { get; private set; } = null!;
    [Authored] public CQuestsMenu.ETaskTabId TaskTabId { get; private set; }

    public void Init(Action<CQuestsMenu.ETaskTabId> onChosen, Action onLocked)
    {
        Listen(toggle.Changed, isOn =>
        {
            if (isOn)
                onChosen(TaskTabId);
        });
        if (lockButton != null)
            Listen(lockButton.Click, onLocked);
    }

    public void Select() => toggle.IsOn = true;

    public void SetAvailableButton(bool isAvailable)
    {
        toggle.Interactable = isAvailable;
        lockButton?.Object.SetActive(!isAvailable);
    }
}
