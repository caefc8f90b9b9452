using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Eleven summons a day, in their order. Each leads to the hero that it brings.</summary>
public sealed class CGrandRitualMenu : COfferChainMenu
{
    [Authored] private CGrandRitualOfferCard[] offerCards = [];

    public override CPlayerOfferChain Chain => Player.GrandRitual;
    protected override CBaseOfferCard[] Cards => offerCards;

    /// <summary>Opens the scroll that has just been paid for.</summary>
    public void SummonHero(ECurrencyId currencyId, int rewardIndex)
    {
        var scroll = Player.GrandRitual.GetScrollByCurrency(currencyId);
        if (scroll == EScrollRarity.None)
        {
            CDebug.LogError($"Neocekavana hodnota: {currencyId}, nejde pretypovat na scroll rarity!", ELogCategory.None);
            return;
        }
        MainMenuManager.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)!.SummonHeroByGrandRitual(scroll, rewardIndex);
        CloseMenu();
    }

    public override string GetTimeText(string time) => Translation.GetText("General.TimeRemaining", time);
}
