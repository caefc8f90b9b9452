using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Leads to a starter pack, and counts down how long it is on offer.</summary>
public sealed class CStarterPackButton : Component
{
    /// <summary>Long enough to see where the pack has gone.</summary>
    private const float PulseSeconds = 10;

    private CMainMenuManager mainMenuManager = null!;
    private CPlayer player = null!;
    private Routine? pulse;

    [Authored] private Button button = null!;
    [Authored] private CTimeDisplay displayTime = null!;
    [Authored] private CTweener tweener = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>None while the button is hidden.</summary>
    public EPlayerPackId PackIdToShow { get; private set; }

    private CShopPackMenu PackMenu => mainMenuManager.GetMenu<CShopPackMenu>(EMenuId.ShopPackMenu)!;

    public void Refresh(EPlayerPackId packId)
    {
        var pack = player.ShopPacksManager.GetStarterPackData(packId);
        PackIdToShow = pack?.IsActive == true ? packId : EPlayerPackId.None;
        Object.SetActive(PackIdToShow != EPlayerPackId.None);
        if (PackIdToShow != EPlayerPackId.None)
            displayTime.SetTime(pack!.FinishPackTimeInSeconds);
    }

    public void OpenStarterPack() => mainMenuManager.OpenShopPackMenu(PackIdToShow);

    protected override void OnStart() => Listen(PackMenu.OnMenuClosed, CheckPurchasingStarterPack);

    /// <summary>The countdown does not tell of an end that the computer has slept over.</summary>
    protected override void OnUpdate()
    {
        if (displayTime.RemainingTime == 0)
            Hide();
    }

    /// <summary>The pack's window has closed. Without a purchase the pack can still be had here.</summary>
    private void CheckPurchasingStarterPack(bool isSuccess)
    {
        if (PackMenu.CurrentStateId != PackIdToShow)
            return;

        Stop(pulse);
        tweener.Stop();
        if (isSuccess)
            return;

        tweener.Tween();
        pulse = this.Timer(tweener.Stop, PulseSeconds);
    }

    /// <summary>The pack itself may count as on offer for another moment: it goes by a clock that is up to a second behind.</summary>
    private void Hide()
    {
        PackIdToShow = EPlayerPackId.None;
        Object.SetActive(false);
    }

    private void Ctor(CMainMenuManager mainMenuManager, CPlayer player)
    {
        (this.mainMenuManager, this.player) = (mainMenuManager, player);
        displayTime.Init(onReachedZero: Hide);
        Listen(button.Click, OpenStarterPack);
    }
}
