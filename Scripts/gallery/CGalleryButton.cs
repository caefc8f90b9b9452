/*
 * Serves several kinds of button with one component: the authored fields say which menu it opens,
 * whether the current one closes and which sound it plays. Each action passes the click on to a
 * manager that came through Ctor, or moves the button itself.
 */
using Engine;

namespace Client;

/// <summary>What the buttons of the gallery do.</summary>
public sealed class CGalleryButton : Component
{
    private CQrMenuManager menuManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CAudioController audioController = null!;
    private bool isAutoplay;

    [Authored] private int opens;
    [Authored] private bool closeCurrent;
    [Authored] private EAudioClipId sound;

    private void OpenMenu() => menuManager.OpenMenu<CGalleryMenu>(opens, closeCurrent: closeCurrent);

    private void CloseMenu() => menuManager.CloseCurrentMenu();

    private void ShowHint() => tooltipManager.GameModesTooltips.MustCompletePreviousStage();

    /// <summary>
    /// The flag belongs to this button alone and begins as false, so the first click shows the hint
    /// for true.
    /// </summary>
    private void ShowSwitch()
    {
        isAutoplay = !isAutoplay;
        tooltipManager.GeneralTooltips.Autoplay(isAutoplay);
    }

    private void PlaySound() => audioController.PlayClip(sound);

    private void Jump() => Transform.DoSmallPunchScaleXY();

    private void Ctor(CQrMenuManager menuManager, CTooltipManager tooltipManager, CAudioController audioController)
    {
        this.menuManager = menuManager;
        this.tooltipManager = tooltipManager;
        this.audioController = audioController;
    }
}
