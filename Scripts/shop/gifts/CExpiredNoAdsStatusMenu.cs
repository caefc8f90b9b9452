/*
 * Opens with a dimmed background and a growing table, then gives two ways out: closing, or going
 * on to the shop. Both pass through TryLeave, which succeeds while isMenuOpened is set and clears
 * it, so a second click during the closing animation does nothing. The flag is raised when the
 * table's opening tween completes, which also starts the pulse of the keep button.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Tells once that the time without adverts is over, and leads to the shop for more of it.</summary>
public sealed class CExpiredNoAdsStatusMenu : CMenu
{
    private const int ShopTab = 2;
    private const float Dimness = 0.6f;
    private const float FadeSeconds = 0.15f;
    private const float TableSeconds = 0.3f;

    private CPlayer player = null!;
    private CMainMenuManager menuManager = null!;

    /// <summary>The buttons are deaf while the table comes and goes.</summary>
    private bool isMenuOpened;

    [Authored] private Button keepStatusButton = null!;
    [Authored] private Button backgroundCloseButton = null!;
    [Authored] private CBackgroundFader backgroundFader = null!;
    [Authored] private RectTransform tableRoot = null!;
    [Authored] private CanvasGroup tableCanvasGroup = null!;
    [Authored] private CTweener pulseKeepButtonTweener = null!;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        Listen(keepStatusButton.Click, GotoKeepStatus);
        Listen(backgroundCloseButton.Click, CloseMenuWithAnimation);
        backgroundFader.Init();
        return base.Init(manager);
    }

    public void CloseMenuWithAnimation()
    {
        if (!TryLeave())
            return;

        backgroundFader.Hide(FadeSeconds);
        Tweens.Fade(tableCanvasGroup, 0, TableSeconds).Ease(Ease.InCubic);
        // CloseMenu hangs on this tween because the table needs 0.3 seconds and the background
        // 0.15; closing at the end of the background would cut the table off halfway.
        Tweens.Scale(tableRoot, Vector3.Zero, TableSeconds).Ease(Ease.InBack).OnComplete(CloseMenu);
    }

    public void GotoKeepStatus()
    {
        if (!TryLeave())
            return;

        // This way closes at once, without tweens, so that the shop does not open over a table
        // that is still shrinking.
        CloseMenu();
        menuManager.OpenShopMenu(null, ShopTab, ECurrencyId.None);
    }

    public void CloseMenu() => menuManager.CloseMenu(EMenuId.ExpiredNoAdsStatusMenu);

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // GotoKeepStatus leaves the table at full size, so the starting values have to be set anew
        // at each opening.
        tableCanvasGroup.Alpha = 0;
        tableRoot.LocalScale = Vector3.Zero;
        backgroundFader.Show(Dimness, FadeSeconds);
        Tweens.Fade(tableCanvasGroup, 1, TableSeconds).Ease(Ease.OutCubic);
        Tweens.Scale(tableRoot, Vector3.One, TableSeconds).Ease(Ease.OutBack).OnComplete(() =>
        {
            isMenuOpened = true;
            pulseKeepButtonTweener.Tween();
        });
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // Cleared at the end of the opening, so an opening that does not get this far leaves the
        // automatic showing as it was.
        player.NoAdsManager.UnsetAvailableAutoShowExpiredMenu();
    }

    private bool TryLeave()
    {
        if (!isMenuOpened)
            return false;

        isMenuOpened = false;
        pulseKeepButtonTweener.Stop();
        return true;
    }

    private void Ctor(CPlayer player, CMainMenuManager menuManager) => (this.player, this.menuManager) = (player, menuManager);
}
