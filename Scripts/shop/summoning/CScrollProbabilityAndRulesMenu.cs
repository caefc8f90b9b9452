/*
 * Shows the hero chances of four scrolls on cards and writes the rules of summoning with numbers
 * from the game's configuration. Init fills the cards, while the rule texts are written at each
 * opening. Initialize notes the scroll that the player came from, and GoBack reopens the summoning
 * menu at it.
 */
using Engine;
using ServerData;
using VornEngine;
using static ServerData.EHeroRarity;

namespace Client;

/// <summary>Tells every chance of every scroll, and the rules of summoning. It leads back to where the player came from.</summary>
public sealed class CScrollProbabilityAndRulesMenu : CMenu
{
    private CCurrencyConfigManager currencyConfigManager = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CQrTranslation translation = null!;

    /// <summary>The scroll to return to.</summary>
    private EScrollRarity lastSeenScroll;

    [Authored] private CScrollProbabilitiesItemCard commonCard = null!;
    [Authored] private CScrollProbabilitiesItemCard uncommonCard = null!;
    [Authored] private CScrollProbabilitiesItemCard rareCard = null!;
    [Authored] private CScrollProbabilitiesItemCard epicCard = null!;

    [Authored] private Label guaranteeRule = null!;
    [Authored] private Label limitRule = null!;
    [Authored] private Label ritualRule = null!;
    [Authored] private Label firstEpicRule = null!;

    public override bool ReturnsFirst => true;

    /// <summary>
    /// Must come before GoBack, which would otherwise use the scroll of an earlier visit or the
    /// default value.
    /// </summary>
    public void Initialize(EScrollRarity lastSeenScroll) => this.lastSeenScroll = lastSeenScroll;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        SetScrollData(EScrollRarity.Common, commonCard);
        SetScrollData(EScrollRarity.Uncommon, uncommonCard);
        SetScrollData(EScrollRarity.Rare, rareCard);
        SetScrollData(EScrollRarity.Epic, epicCard);
        return base.Init(manager);
    }

    public void SetScrollData(EScrollRarity scrollRarity, CScrollProbabilitiesItemCard card)
    {
        var scroll = CGameValuesConfig.Scrolls.GetConfig(scrollRarity);
        // The chances must stay in the order of the card's parameters: all are plain integers, so
        // a swap would compile and show wrong numbers.
        card.Init(currencyConfigManager.GetConfig(scroll.GetScrollCurrencyId)!.Icon, Chance(Common), Chance(Uncommon), Chance(Rare), Chance(Epic), Chance(Legendary));

        // Takes the first entry of that rarity. A scroll with entries only for Common and Uncommon
        // gives 0 for Rare, which the card shows as dashes. The weight is shown as a percentage
        // unchanged, so the weights of a scroll have to add up to 100.
        int Chance(EHeroRarity rarity) => scroll.HeroRarities.FirstOrDefault(entry => entry.HeroRarity == rarity)?.WeightedProbability ?? 0;
    }

    public override void GoBack()
    {
        // The way back is no new beginning, so the picture does not fade.
        mainMenuManager.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu)!.SetEnableBlend(false);
        // Opens nothing for a value outside Common to Epic, so the noted scroll has to be a real
        // one.
        mainMenuManager.OpenSummoningMenu(lastSeenScroll);
    }

    protected override void MenuOpenStart()
    {
        // Written before the base starts the opening, so the texts are in place when the menu
        // appears.
        WriteRules();
        base.MenuOpenStart();
    }

    private void WriteRules()
    {
        // The guarantees for Uncommon and Rare are read from the common scroll, the one for
        // Legendary from the epic scroll. Their order as arguments has to match the placeholders
        // of the translated text.
        var (common, epic) = (CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Common), CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Epic));
        guaranteeRule.Text = translation.GetText(
            "ScrollProbability.Rules.Guarantee", common.GetGuaranteedRarityHero(Uncommon), common.GetGuaranteedRarityHero(Rare), epic.GetGuaranteedRarityHero(Legendary));
        limitRule.Text = translation.GetText("ScrollProbability.Rules.Limit", CHeroesConfig.MaxPlayerHeroesSlots);
        ritualRule.Text = translation.GetText("ScrollProbability.Rules.Ritual", CGameValuesConfig.GrandRitualConfig.CountOffers);
        // The number is the length of the configured hero list, so a longer list changes the text
        // without a change here.
        firstEpicRule.Text = translation.GetText("ScrollProbability.Rules.FirstEpic", CGameValuesConfig.Heroes.FirstSummonHeroIds[EScrollRarity.Epic].Length);
    }

    private void Ctor(CCurrencyConfigManager currencyConfigManager, CMainMenuManager mainMenuManager, CQrTranslation translation) =>
        (this.currencyConfigManager, this.mainMenuManager, this.translation) = (currencyConfigManager, mainMenuManager, translation);
}
