using Engine;
using VornEngine;

namespace Client;

/// <summary>The player's settings and account. What was changed is saved when the player leaves, in whatever way.</summary>
public sealed class COptionsMenu : CMenu
{
    [Authored] private CSettingsMenu settingsMenu = null!;
    [Authored] private COptionsPlayerDataViewer optionsPlayerDataViewer = null!;
    [Authored] private COptionsSaveProgressViewer profile = null!;
    [Authored] private Toggle settingsTab = null!;
    [Authored] private Toggle profileTab = null!;

    public void ShowProfile() => (settingsTab.IsOn, profileTab.IsOn) = (false, true);

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        settingsMenu.InitButtons();
        return base.Init(manager);
    }

    protected override void MenuOpenStart()
    {
        optionsPlayerDataViewer.Refresh();
        profile.Refresh();
        base.MenuOpenStart();
    }

    protected override void MenuCloseStart()
    {
        settingsMenu.Apply();
        base.MenuCloseStart();
    }

    /// <summary>The next opening begins with the settings again.</summary>
    protected override void MenuCloseEnd()
    {
        base.MenuCloseEnd();
        (settingsTab.IsOn, profileTab.IsOn) = (true, false);
    }

    protected override void OnQuit()
    {
        if (IsActive)
            settingsMenu.Apply();
    }
}
