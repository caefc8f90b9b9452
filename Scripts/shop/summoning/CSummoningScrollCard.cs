/*
 * Stands for one scroll rarity in the menu: it loads the scroll's config, makes its prices and
 * writes the count and the guarantee text. Choosing it, by a click or through the menu's
 * ShowScrollTab, ends in RefreshDataScroll, which makes it the current scroll. The menu must call
 * Init before it reads the config or a price.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>A kind of scroll: how many the player has, and when it brings its rarest hero for certain.</summary>
public sealed class CSummoningScrollCard : Component
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CSummoningMenu summoningMenu = null!;
    private IPrice.Factory priceFactory = null!;
    private Container container = null!;

    [Authored] private Toggle button = null!;
    [Authored] private Label countScrollsText = null!;
    [Authored] private Label guaranteedText = null!;
    [Authored] private EScrollRarity scrollRarity;

    public EScrollRarity Id => scrollRarity;
    public CScrollConfig ScrollConfig { get; private set; } = null!;
    public CCurrencyPrice SummonPrice { get; private set; } = null!;
    public CMultipliedCurrencyPrice MultiSummonPrice { get; private set; } = null!;

    /// <summary>Some scrolls can also be opened for a video.</summary>
    public bool IsEnableVideoReward => ScrollConfig.DailyRewardedVideoPlacement != ERewardedVideoPlacement.None;

    public void Init(CSummoningMenu summoningMenu)
    {
        this.summoningMenu = summoningMenu;
        ScrollConfig = CGameValuesConfig.Scrolls.GetConfig(scrollRarity);
        // Made once; the price for many is built upon this one, so it has to come first.
        SummonPrice = (CCurrencyPrice)priceFactory.Create(ScrollConfig.SummonPrice);
        MultiSummonPrice = container.Make<CMultipliedCurrencyPrice>(SummonPrice, CScrollsConfig.MultiSummonCount);
        Listen(button.Click, EnableScroll);
        // Comes last, as it reads ScrollConfig.
        RefreshCountScrolls();
    }

    /// <summary>Chooses this kind of scroll.</summary>
    public void EnableScroll()
    {
        // Set here as well as by the player's click, so that a tab chosen from code is also
        // marked.
        button.IsOn = true;
        summoningMenu.RefreshDataScroll(this);
    }

    public void RefreshCountScrolls()
    {
        countScrollsText.Text = CFormatter.GetNumberShort(player.PlayerCurrencies.GetValueCurrencyById(ScrollConfig.GetScrollCurrencyId));
        // A summon changes both the scroll count and the way to the guarantee, so they are renewed
        // together.
        TryShowPityGachaInfo();
    }

    public void TryShowPityGachaInfo()
    {
        var rarest = ScrollConfig.GetMinProbabilityHeroRarity();
        // With a guarantee at 50, a scroll other than Epic shows nothing at 20 summons, as 20 is
        // below 25; at 30 it shows 20 left.
        guaranteedText.Text = CSummoningGuaranteedRarityManager.CanShowInfo(player, ScrollConfig)
            ? translation.GetText("SummoningScrolls.GuaranteedNextScroll", CSummoningGuaranteedRarityManager.CountLeft(player, ScrollConfig, rarest), translation.GetRarityName(rarest, false))
            : "";
    }

    private void Ctor(CPlayer player, CQrTranslation translation, IPrice.Factory priceFactory, Container container)
    {
        this.player = player;
        this.translation = translation;
        this.priceFactory = priceFactory;
        this.container = container;
    }
}
