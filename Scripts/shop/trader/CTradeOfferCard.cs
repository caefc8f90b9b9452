/*
 * Shows one offer of the trader and sells it, for its price or, when it is a mystery, for a video.
 * Init binds the card to an offer and its index, builds the reward view and sets curtain, price
 * and buttons. Both ways to pay end in Buy, which lets the deals carry out the purchase, lifts the
 * curtain if there was one and refreshes card and menu. Whether the offer is a mystery or already
 * bought is not kept here but asked of the deals by Index, so the refresh methods can be called
 * again whenever something changes.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;
using static Client.CAnalytics;

namespace Client;

/// <summary>One of the trader's offers. The surprise lies behind a curtain until a video opens it.</summary>
public sealed class CTradeOfferCard : Component
{
    private const float RevealSeconds = 0.2f;
    private const float SmallScale = 0.2f;

    private CPlayer player = null!;
    private CTraderDeals deals = null!;
    private CQrTranslation translation = null!;
    private IPrice.Factory priceFactory = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private CRarityConfigManager rarityConfigManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;

    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>Of a card that is sold.</summary>
    [Authored] private float disableAlphaCard = 0.45f;

    /// <summary>Takes the colour of rare goods.</summary>
    [Authored] private Image frame = null!;

    [Authored] private Sprite usualFrame = null!;
    [Authored] private Label productName = null!;
    [Authored] private Transform rewardRoot = null!;
    [Authored] private CanvasGroup rewardCanvasGroup = null!;
    [Authored] private CanvasGroup mysteryCanvasGroup = null!;
    [Authored] private Button mysteryButton = null!;
    [Authored] private CBuyButton buyButton = null!;
    [Authored] private CRewardedVideoButton rewardedVideoButton = null!;
    [Authored] private CTweener buyButtonTweener = null!;
    [Authored] private SceneObject lockContentRoot = null!;
    [Authored] private Label lockContentText = null!;
    [Authored] private SceneObject claimedText = null!;

    private CTraderMenu traderMenu = null!;
    /// <summary>
    /// Null until the first ShowReward; a later Init replaces it.
    /// </summary>
    private CRewardView? view;
    private IPrice? price;

    /// <summary>
    /// The key under which the deals and the player's trader offers know this card.
    /// </summary>
    public int Index { get; private set; }
    public CTraderOfferConfig Offer { get; private set; } = null!;

    private bool IsMystery => deals.IsMystery(Index);
    private bool IsBought => deals.IsBought(Index);

    public void Init(CTraderOfferConfig offer, int index, CTraderMenu traderMenu)
    {
        (Offer, Index, this.traderMenu) = (offer, index, traderMenu);
        // CanReveal is the check before the video, Buy what follows it, so a mystery goes through
        // the same purchase as a priced offer.
        rewardedVideoButton.Init(ERewardedVideoPlacement.TraderMysteryOffer, onSuccess: Buy, canStart: CanReveal);
        price = priceFactory.Create(offer.Price);
        ShowReward();
        productName.Text = IsMystery ? translation.GetText("TraderMenu.MysteryOffer") : GetName(offer.Reward);
        // A mystery that was bought earlier starts without its curtain and without the animation
        // of Reveal.
        SetCovered(IsMystery && !IsBought);
        RefreshPrice();
        RefreshAvailableStatus();
        TryBuyButtonPulse();
    }

    public void RefreshAvailableStatus()
    {
        // A locked offer shows the level it needs and no button. An open one shows the buy button
        // or the video button, never both, because they ask for opposite values of IsMystery; once
        // it is bought, both are gone and the card is dimmed.
        var isAvailable = player.TraderOffers.IsAvailableOffer(Index);
        lockContentRoot.SetActive(!isAvailable);
        if (!isAvailable)
            lockContentText.Text = translation.GetText("Lvl", CGameValuesConfig.TraderOffersConfig.GetLevelForOfferIndex(Index));
        canvasGroup.Alpha = IsBought ? disableAlphaCard : 1;
        claimedText.SetActive(IsBought);
        buyButton.Object.SetActive(isAvailable && !IsMystery && !IsBought);
        rewardedVideoButton.Object.SetActive(isAvailable && IsMystery && !IsBought);
    }

    /// <summary>The player has more or less than before.</summary>
    public void RefreshPrice()
    {
        // The null checks here let the menu refresh a card that has not had its Init.
        view?.RefreshCurrentValue();
        if (price != null)
            buyButton.SetPrice(price, ECurrencyChangedSource.Trader);
    }

    /// <summary>Points at what the current mission asks for.</summary>
    public void TryBuyButtonPulse()
    {
        // Stopped first, so a card that the mission no longer asks for does not go on pulsing.
        StopPulse();
        // No pulse before Init, for a sold card, for a mystery, whose content it would give away,
        // or without an unfinished mission.
        if (Offer == null || IsBought || IsMystery || player.ProgressionQuests.CurrentProgressionQuest is not { IsComplete: false } mission)
            return;

        // Mission and reward must be of the same kind: a currency mission needs the same currency
        // id, a hero mission leaves the choice to its HeroId. Any other pair is not wanted.
        var isWanted = (mission.Config, Offer.Reward) switch
        {
            (CBuyCurrencyTraderOfferXTimesProgressionQuestConfig wanted, ServerData.CCurrencyReward reward) => wanted.CurrencyId == reward.Currency.Id,
            (CBuyHeroTraderOfferXTimesProgressionQuestConfig wanted, ServerData.CHeroReward reward) => wanted.HeroId.Takes(reward.Hero),
            _ => false,
        };
        if (isWanted)
            buyButtonTweener.Tween();
    }

    public void StopPulse() => buyButtonTweener.Stop();

    private void Buy()
    {
        // Read before the purchase, so the answer cannot be touched by what the purchase changes
        // in the deals.
        var wasCovered = IsMystery;
        deals.Buy(Index, Offer, rewardRoot, traderMenu.Refresh);
        if (wasCovered)
            Reveal();
        RefreshAvailableStatus();
        traderMenu.Refresh();
    }

    private void ShowReward()
    {
        // Init may run again on the same card, and the old view would stay under rewardRoot beside
        // the new one.
        if (view != null)
            Objects.Destroy(view.Object);
        // Taken from the deals and not from the offer's own reward, so that a mystery gets what
        // really lies behind its curtain.
        var reward = deals.GetReward(Index, Offer);
        view = rewardViewFactory.Create(reward, rewardRoot, CRewardView.ELocation.Trader);
        // A covered mystery gets the Epic frame whatever it holds, so the frame does not betray
        // it. Otherwise GetRarity decides: a hero gives its own rarity, ScrollCommon gives None,
        // and the scroll id one above it gives Common + 1.
        var rarity = IsMystery && !IsBought ? EHeroRarity.Epic : GetRarity(reward);
        frame.Sprite = rarity == EHeroRarity.None ? usualFrame : rarityConfigManager.GetConfig(rarity)!.IconBg;
    }

    private void SetCovered(bool isCovered)
    {
        // A Reveal that is still running would go on changing the alpha and scale set below.
        Tweens.KillAll(mysteryCanvasGroup);
        Tweens.KillAll(rewardCanvasGroup);
        (mysteryCanvasGroup.Alpha, mysteryCanvasGroup.BlocksRaycasts) = (isCovered ? 1 : 0, isCovered);
        (rewardCanvasGroup.Alpha, rewardCanvasGroup.Interactable) = (isCovered ? 0 : 1, !isCovered);
        // Reveal leaves the curtain at 0.2 of its size, so it must be full again before it can
        // cover another offer.
        mysteryCanvasGroup.Transform.LocalScale = rewardCanvasGroup.Transform.LocalScale = Vector3.One;
    }

    /// <summary>The curtain shrinks away, and what was behind it springs up.</summary>
    private void Reveal()
    {
        (mysteryCanvasGroup.BlocksRaycasts, rewardCanvasGroup.Interactable, rewardCanvasGroup.Alpha) = (false, true, 0);
        // The reward waits unseen at a fifth of its size while the curtain, which lets clicks
        // through from now on, goes away.
        rewardCanvasGroup.Transform.LocalScale = new Vector3(SmallScale);
        Tweens.Fade(mysteryCanvasGroup, 0, RevealSeconds);
        // The reward starts only when the curtain has gone, so the two never overlap; together
        // they take 0.2 + 0.2 = 0.4 seconds.
        Tweens.Scale(mysteryCanvasGroup.Transform, new Vector3(SmallScale), RevealSeconds).Ease(Ease.OutBack).OnComplete(() =>
        {
            Tweens.Fade(rewardCanvasGroup, 1, RevealSeconds);
            Tweens.Scale(rewardCanvasGroup.Transform, Vector3.One, RevealSeconds).Ease(Ease.OutBack);
        });
    }

    /// <summary>None for what is not rare.</summary>
    private static EHeroRarity GetRarity(IReward reward) => reward switch
    {
        CHeroReward hero => hero.HeroTemplate.Rarity.Id,
        CCurrencyReward currency when currency.IsAmbrosiaCurrency(out var rank) => (EHeroRarity)rank,
        CCurrencyReward { Currency.Id: > ECurrencyId.ScrollCommon and <= ECurrencyId.ScrollEpic and var scroll } => EHeroRarity.Common + (scroll - ECurrencyId.ScrollCommon),
        _ => EHeroRarity.None,
    };

    /// <summary>
    /// Reads the reward of the config, hence the written-out ServerData; the plain names, as in
    /// GetRarity, mean the client's own types. What is neither currency nor hero gets the text for
    /// no ads.
    /// </summary>
    private string GetName(ServerData.IReward reward) => reward switch
    {
        ServerData.CCurrencyReward currency => translation.GetCurrencyName(currency.Currency.Id),
        ServerData.CHeroReward hero => translation.GetHeroFullName(hero.Hero),
        _ => translation.GetText("General.NoAds"),
    };

    /// <summary>
    /// Only a hero needs a slot, so other rewards pass with a full roster. One free slot is enough.
    /// </summary>
    private bool HasRoom() => deals.GetReward(Index, Offer) is not CHeroReward || player.Heroes.HeroesList.Count < CHeroesConfig.MaxPlayerHeroesSlots;

    /// <summary>The surprise can be a hero, too.</summary>
    private bool CanReveal()
    {
        // Refused without a tooltip, as the lack of room is not the reason.
        if (IsBought)
            return false;

        var hasRoom = HasRoom();
        // The video button takes one check and no separate tooltip, unlike the buy button, so the
        // player is told here.
        if (!hasRoom)
            tooltipManager.GeneralTooltips.MaxHeroesCountReached();
        return hasRoom;
    }

    private void Ctor(
        CPlayer player, CTraderDeals deals, CQrTranslation translation, IPrice.Factory priceFactory, CRewardView.Factory rewardViewFactory,
        CRarityConfigManager rarityConfigManager, CTooltipManager tooltipManager, CPersistentMenuManager persistentMenuManager)
    {
        this.player = player;
        this.deals = deals;
        this.translation = translation;
        this.priceFactory = priceFactory;
        this.rewardViewFactory = rewardViewFactory;
        this.rarityConfigManager = rarityConfigManager;
        this.tooltipManager = tooltipManager;
        this.persistentMenuManager = persistentMenuManager;
        // Set just once: HasRoom and Buy read Index and Offer when they are called, so they follow
        // whatever offer Init binds later.
        buyButton.SetBuyCondition(HasRoom, this.tooltipManager.GeneralTooltips.MaxHeroesCountReached);
        buyButton.SetSuccessfulBuyAction(Buy);
        Listen(mysteryButton.Click, this.persistentMenuManager.ShowMysteryOfferInfoMenu);
    }
}
