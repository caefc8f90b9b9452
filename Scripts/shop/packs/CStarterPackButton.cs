using Engine;
using ServerData;

namespace Client;

/// <summary>Leads to a starter pack, and counts down how long it is on offer.</summary>
public sealed class CStarterPackButton : Component
{
    private CMainMenuManager mainMenuManager = null!;
    private CPlayer player = null!;

    [Authored] private Button button = null!;
    [Authored] private CTimeDisplay displayTime = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>None while the button is hidden.</summary>
    public EPlayerPackId PackIdToShow { get; private set; }

    public void Refresh(EPlayerPackId packId)
    {
        var pack = player.ShopPacksManager.GetStarterPackData(packId);
        PackIdToShow = pack?.IsActive == true ? packId : EPlayerPackId.None;
        Object.SetActive(PackIdToShow != EPlayerPackId.None);
        if (PackIdToShow != EPlayerPackId.None)
            displayTime.SetTime(pack!.FinishPackTimeInSeconds);
    }

    public void OpenStarterPack() => mainMenuManager.OpenShopPackMenu(PackIdToShow);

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
