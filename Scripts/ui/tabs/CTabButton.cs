/*
 * Swaps the button's sprite as its tab opens or closes, and blocks clicks while the tab is locked.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Opens a tab and looks different while that is open.</summary>
public class CTabButton : CButton
{
    /// <summary>
    /// Leaves a button without a condition of its own unlocked.
    /// </summary>
    private static readonly Func<bool> always = () => true;

    private CImage? specialImage;

    [Authored] private Sprite? openedSprite;
    [Authored] private Sprite? closedSprite;

    public Sprite? OpenedSprite => openedSprite;
    public Sprite? ClosedSprite => closedSprite;
    public Func<bool> UnlockCondition { get; set; } = always;
    public virtual bool IsUnlocked => UnlockCondition();

    public virtual void SetOpened(bool opened)
    {
        Object.Get<Image>()!.Sprite = opened ? openedSprite : closedSprite;
        if (!IsUnlocked)
            specialImage?.SwitchImage(0);
        // The condition is read only during SetOpened, so a later unlock shows at the next call.
        Interactable = IsUnlocked;
    }

    protected override void OnCreate() => specialImage = Object.Get<CImage>();
}
