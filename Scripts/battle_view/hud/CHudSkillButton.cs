/*
 * Shows one skill with its cooldown and sorts presses into choosing and explaining. SetSkill fills
 * the button and stores whether the skill can be used; that stored answer, not a fresh one, steers
 * later clicks. A press starts a timer that OnUpdate advances; at 0.2 seconds the description
 * panel shared by the row opens, and release closes it. OnClick reads the same timer to tell a
 * hold from a short click, and passes a choice to clickCallback, which leaves the selection to the
 * row.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>A skill of a fighter. A click chooses it, a longer press explains it, and its veil opens as it gets ready.</summary>
public sealed class CHudSkillButton : CButton
{
    /// <summary>Seconds after which a press asks what the skill does.</summary>
    private const float ShowDescriptionThreshold = 0.2f;

    /// <summary>Two clicks within these seconds of real time explain a skill that cannot be used now.</summary>
    private const float DoubleClickTime = 1;

    private const float SkillIconSize = 120;
    private const float SkillIconPressedSize = 100;

    [Authored] private Sprite usableSprite = null!;
    [Authored] private Sprite passiveSprite = null!;
    [Authored] private Image frame = null!;
    [Authored] private Image skillImage = null!;
    [Authored] private SceneObject[] pressedImages = [];
    [Authored] private Image cooldownImage = null!;
    [Authored] private Label cooldownText = null!;
    [Authored] private SceneObject passiveAnimationObject = null!;

    private Action<CHudSkillButton>? clickCallback;
    private CHudSkillDescription? skillDescription;
    private bool isPressed;
    private float pressTime;
    private bool canBeSelected;
    private ECanUseSkillResult canBeUsed;
    private float lastClickTime = float.NegativeInfinity;

    public CSkill? CurrentSkill { get; private set; }
    public bool IsSelected { get; private set; }

    private bool WasHeld => pressTime >= ShowDescriptionThreshold;
    private bool IsDescribed => skillDescription?.CurrentButton == this;

    public void Init(Action<CHudSkillButton> clickCallback, CHudSkillDescription skillDescription)
    {
        // A repeated Init replaces the callback but does not add OnClick again, which would handle
        // one click twice.
        if (this.clickCallback == null)
            Click.Add(OnClick);
        (this.clickCallback, this.skillDescription) = (clickCallback, skillDescription);
        SetSkill(null, true);
    }

    /// <param name="skill">None hides the button.</param>
    public void SetSkill(CSkill? skill, bool canBeSelected)
    {
        CurrentSkill = skill;
        Object.SetActive(skill != null);
        // Comes before the null check, so that a button losing its skill also closes the panel
        // that explains it.
        SetSelected(false);
        if (skill == null)
            return;

        var isPassive = skill is CPassiveSkill;
        this.canBeSelected = canBeSelected && !isPassive;
        canBeUsed = skill.CanBeUsed();
        skillImage.Sprite = skill.BaseSkillConfig.Icon;
        frame.Sprite = isPassive ? passiveSprite : usableSprite;
        passiveAnimationObject.SetActive(isPassive);

        var isCoolingDown = skill.Cooldown > 0;
        cooldownText.Text = isCoolingDown ? CNumbers.Get(skill.Cooldown) : "";
        // A cooldown of 2 out of 4 veils half the icon. The divisor is at least 1, so a configured
        // cooldown of 0 cannot divide by zero. A negative cooldown, or a skill that is not passive
        // and cannot be used now, gets the full veil without a number.
        cooldownImage.FillAmount = isCoolingDown ? (float)skill.Cooldown / Math.Max(skill.BaseSkillConfig.ServerDataConfig.Cooldown, 1)
            : skill.Cooldown < 0 || (!isPassive && canBeUsed != ECanUseSkillResult.CanUse) ? 1
            : 0;
    }

    public void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        foreach (var image in pressedImages)
            image.SetActive(isSelected);
        frame.Object.SetActive(!isSelected);
        ((RectTransform)skillImage.Transform).SizeDelta = new Vector2(isSelected ? SkillIconPressedSize : SkillIconSize);
        if (!isSelected && IsDescribed)
            skillDescription!.SetActive(false);
    }

    /// <summary>A second time hides it again.</summary>
    public void ShowDescription() => skillDescription?.SetSkill(this);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button == PointerButton.Left)
            (isPressed, pressTime) = (true, 0);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (isPressed && WasHeld)
            skillDescription?.SetActive(false);
        isPressed = false;
    }

    protected override void OnUpdate()
    {
        if (!isPressed)
            return;

        pressTime += Time.Delta;
        // ShowDescription toggles, so without the second test the next frame would close the panel
        // again.
        if (WasHeld && !IsDescribed)
            ShowDescription();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // A button hidden in the middle of a press would otherwise go on counting once it is shown
        // again.
        isPressed = false;
    }

    private void OnClick()
    {
        if (WasHeld)
        {
            // Whoever has read what it does may want to use it, but needs no reason why he cannot.
            if (canBeSelected && canBeUsed == ECanUseSkillResult.CanUse)
                clickCallback!(this);
            return;
        }

        // For a skill that cannot be used, clicks at 10.0 and 10.6 seconds lie 0.6 apart: the
        // first goes to the callback, the second explains.
        if (IsSelected || IsDescribed || !canBeSelected || Time.UnscaledNow - lastClickTime < DoubleClickTime)
            ShowDescription();
        // True if this click has just opened the panel. If it closed the panel instead, it goes on
        // and counts as a choice.
        if (IsDescribed)
            return;

        // The player has read enough of another one.
        skillDescription!.SetActive(false);
        clickCallback!(this);
        if (canBeUsed != ECanUseSkillResult.CanUse)
            lastClickTime = Time.UnscaledNow;
    }
}
