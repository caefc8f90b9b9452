/*
 * Shows what is left of a currency and, on a click, opens the menu for getting more of it. The
 * abstract card wires the button; its subclasses name the currency, count what the cells hold and
 * can turn IsAddAction off.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Tells where to get more of something that helps heroes grow.</summary>
public abstract class CHeroCurrencyBuyCard : CBasicHeroCurrencyCard
{
    private CMainMenuManager menuManager = null!;

    [Authored] private Button button = null!;

    /// <summary>Whether the player can also pay for it right there.</summary>
    protected virtual bool IsAddAction => true;

    private void Ctor(CMainMenuManager menuManager)
    {
        this.menuManager = menuManager;
        // CurrencyId and IsAddAction are read at the click, so the ambrosia card asks for the rank
        // of the hero chosen by then.
        Listen(button.Click, () => this.menuManager.OpenNotEnoughCurrencyMenu(new SCurrency(CurrencyId, -1), EMenuId.HeroesMenu, IsAddAction));
    }
}

public sealed class CXpPotionBuyCard : CHeroCurrencyBuyCard
{
    public override ECurrencyId CurrencyId => ECurrencyId.HeroXpPotion;

    protected override int GetUsedCount() => HeroesCollection.UsedXpPotionsCount;
}

public sealed class CXpNectarBuyCard : CHeroCurrencyBuyCard
{
    public override ECurrencyId CurrencyId => ECurrencyId.HeroXpNectar;

    protected override int GetUsedCount() => HeroesCollection.UsedXpNectarCount;
}

public sealed class CAmbrosiaBuyCard : CHeroCurrencyBuyCard
{
    public override ECurrencyId CurrencyId => CHeroesConfig.GetAmbrosia(UpgradeHeroTable.CurrentHeroRank);

    protected override bool IsAddAction => false;

    protected override int GetUsedCount() => HeroesCollection.UsedAmbrosiaCount;
}
