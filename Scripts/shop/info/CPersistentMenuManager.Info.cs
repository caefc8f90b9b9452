/*
 * Opens the information window for different subjects. Each method wraps its subject in an action
 * that OpenInfo runs on the menu, and ShowRewardInfo picks the method by the kind of reward.
 */
using ServerData;

namespace Client;

public sealed partial class CPersistentMenuManager
{
    public void ShowCurrencyInfoMenu(ECurrencyId currencyId) => OpenInfo(menu => menu.ShowCurrencyInfo(currencyId));

    public void ShowNoAdsCurrencyInfoMenu() => OpenInfo(menu => menu.ShowNoAdsCurrencyInfo());

    public void ShowMysteryOfferInfoMenu() => OpenInfo(menu => menu.ShowMysteryOfferInfo());

    public void ShowAmbrosiaCurrencyInfoMenu(ECurrencyId currencyId, int rank) => OpenInfo(menu => menu.ShowAmbrosiaInfo(currencyId, rank));

    /// <summary>Tells what a reward is good for, if there is anything to tell.</summary>
    public void ShowRewardInfo(IReward reward)
    {
        switch (reward)
        {
            // The guarded case has to stand before the plain one, as an ambrosia reward is a
            // currency reward too. A reward that matches no case opens nothing.
            case CCurrencyReward currency when currency.IsAmbrosiaCurrency(out var rank): ShowAmbrosiaCurrencyInfoMenu(currency.Currency.Id, rank); break;
            case CCurrencyReward currency: ShowCurrencyInfoMenu(currency.Currency.Id); break;
            case CNoAdsReward: ShowNoAdsCurrencyInfoMenu(); break;
        }
    }

    private void OpenInfo(Action<CCurrencyInfoMenu> setUp) => OpenMenu<CCurrencyInfoMenu>(EMenuId.CurrencyInfoMenu, menu => setUp(menu!), closeCurrent: true);
}
