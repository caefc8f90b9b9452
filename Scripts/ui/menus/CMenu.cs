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

    public EMenuId Id => id;
    public bool IsOpaque => isOpaque;
    public bool UseBlend => useBlend;
    public bool ShowsWallet => showsWallet;

    public override int GetMenuId() => (int)id;

    public void SetEnableBlend(bool state) => useBlend = state;
}
