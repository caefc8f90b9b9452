/*
 * Holds the config and level of one skill, shows its icon and reports a left click to the listener
 * given to Init. It hands over itself, so the listener can read SkillConfig and SkillLevel, which
 * SetSkill has to fill beforehand.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A skill of the shown hero. A click explains it.</summary>
public sealed class CSkillButtonUi : Component, IPointerClick
{
    private readonly CEvent<CSkillButtonUi> onClicked = new();
    private CAudioController audioController = null!;

    [Authored] private CanvasGroup canvasGroup = null!;
    [Authored] private Image skillIcon = null!;

    /// <summary>Lies behind the skill that is explained.</summary>
    [Authored] private Image chosenMark = null!;

    public CSkillConfig SkillConfig { get; private set; } = null!;
    public int SkillLevel { get; private set; }

    public CSkillButtonUi Init(Action<CSkillButtonUi> listener)
    {
        onClicked.AddListener(listener);
        return this;
    }

    public void SetSkill(CSkillConfig config, int level)
    {
        (SkillConfig, SkillLevel) = (config, level);
        skillIcon.Sprite = config.Icon;
    }

    /// <summary>An inactive one keeps its place.</summary>
    public void SetActive(bool isActive)
    {
        canvasGroup.SetEnableCanvas(isActive);
        // The mark goes in both cases, so a button that is filled anew for another hero does not
        // start out as the chosen one.
        SetSelected(false);
    }

    public void SetSelected(bool isSelected) => chosenMark.Enabled = isSelected;

    public void OnPointerClick(PointerEvent e)
    {
        // Other mouse buttons neither choose the skill nor make the sound.
        if (e.Button != PointerButton.Left)
            return;

        onClicked.Invoke(this);
        audioController.PlayClickButton();
    }

    private void Ctor(CAudioController audioController) => this.audioController = audioController;
}
