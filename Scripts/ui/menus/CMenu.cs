using Engine;
using VornEngine;

namespace Client;

/// <summary>A screen of the game.</summary>
public abstract class CMenu : CMenuBase
{
    [Authored] private EMenuId id;

    /// <summary>It covers the whole view, so nothing behind it needs to be drawn.</summary>
    [Authored] private bool isOpaque;

    /// <summary>The picture fades out and in again when it opens and closes.</summary>
    [Authored] private bool useBlend;

    /// <summary>A window over which the currencies stay bright, because it gives or takes some.</summary>
    [Authored] private bool showsWallet;

    /// <summary>Names it in the header, which lies over screens of full size.</summary>
    [Authored] private string? nameKey;

    public EMenuId Id => id;
    public bool IsOpaque => isOpaque;
    public bool UseBlend => useBlend;
    public bool ShowsWallet => showsWallet;
    public string? NameKey => nameKey;

    /// <summary>The player leaves by the way back, and is not led to another screen.</summary>
    public bool IsGoingBack { get; private set; }

    /// <summary>The way back leads to where the player was just now, also when somebody has asked for other screens.</summary>
    public virtual bool ReturnsFirst => false;

    public override int GetMenuId() => (int)id;

    public void SetEnableBlend(bool state) => useBlend = state;

    public override void Escape(Action<CMenuBase>? onComplete = null)
    {
        IsGoingBack = true;
        base.Escape(onComplete);
    }

    /// <summary>Opens the screen to which the way back leads. Without one it leads out of all screens.</summary>
    public virtual void GoBack()
    {
    }

    protected override void MenuOpenStart()
    {
        IsGoingBack = false;
        base.MenuOpenStart();
    }
}
