using System.Numerics;
using Engine;

namespace Client;

/// <summary>A tab at the side of a menu. It grows while it is open, and can be locked.</summary>
public class CSideMenuTabButton : CTabButton
{
    private Vector2 defaultSize;
    private RectTransform rectTransform = null!;

    /// <summary>How much wider the open one is.</summary>
    [Authored] private float selectedSizeOffset;

    [Authored] private bool isUnlocked;
    [Authored] private Image? lockImage;
    [Authored] private bool useLockImage;

    public override bool IsUnlocked => isUnlocked;

    public override void SetOpened(bool opened)
    {
        base.SetOpened(opened);
        rectTransform.SizeDelta = defaultSize + new Vector2(opened ? selectedSizeOffset : 0, 0);
    }

    public void SetUnlockStatus(bool isUnlock)
    {
        isUnlocked = isUnlock;
        SetInteractable(isUnlock);
        ShowLock();
    }

    /// <summary>Together with the button all its pictures are switched on, the lock too.</summary>
    protected override void OnSetEnabled(bool pValue) => ShowLock();

    protected override void OnCreate()
    {
        rectTransform = (RectTransform)Transform;
        defaultSize = rectTransform.SizeDelta;
    }

    private void ShowLock()
    {
        if (useLockImage && lockImage != null)
            lockImage.Enabled = Enabled && !isUnlocked;
    }
}
