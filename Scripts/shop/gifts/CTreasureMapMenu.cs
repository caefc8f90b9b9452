using Engine;

namespace Client;

/// <summary>Eleven gifts a day in their order: the first is free, each of the others costs a video.</summary>
public sealed class CTreasureMapMenu : COfferChainMenu
{
    [Authored] private CTreasureMapRewardCard[] rewards = [];

    public override CPlayerOfferChain Chain => Player.TreasureMap;
    protected override CBaseOfferCard[] Cards => rewards;

    public override string GetTimeText(string time) => Translation.GetText("TreasureMap.NextIn", time);

    protected override void MenuCloseStart()
    {
        MainMenuManager.GetMenu<CShopMenu>(EMenuId.ShopMenu)?.RefreshCurrentTabContent();
        base.MenuCloseStart();
    }
}
