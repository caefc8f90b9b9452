/*
 * Sells the premium rewards of one pass through two shop offers, a plain one and one with extras,
 * and hands out what was bought. SetPassId has to come before anything else, since it picks the
 * pass and has ShowOffer create the rewards that the rest of the class reads. A successful
 * purchase comes back from the buy button to Complete, which claims the stored reward and closes
 * the menu. Meanwhile OnUpdate watches whether the pass can still be bought.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Sells the premium rewards of a pass, alone or with extras.</summary>
public sealed class CPurchasePremiumHeroPassMenu : CMenu
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private IReward.Factory rewardFactory = null!;
    private IPrice.Factory priceFactory = null!;
    private CMainMenuManager menuManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private EPassRewardId passRewardId;
    private CPassRewards passRewards = null!;
    /// <summary>
    /// Made by ShowOffer and claimed by Complete. They must stay the same objects in between,
    /// because the positions for the flying effects are set on the rewards while the offer is
    /// shown.
    /// </summary>
    private IReward premium = null!;
    private CPassPremiumReward extraPremium = null!;

    [Authored] private Label headerText = null!;
    [Authored] private Label countRewardsText = null!;

    /// <summary>Only the hero pass has quests.</summary>
    [Authored] private Label moreQuestsText = null!;

    [Authored] private Label countExtraRewardsText = null!;
    [Authored] private CPremiumRewardsStrip premiumRewards = null!;
    [Authored] private CPremiumHeroPassRewardItem[] extraPremiumRewards = [];
    [Authored] private CBuyButton buyPremiumButton = null!;
    [Authored] private CBuyButton buyExtraPremiumButton = null!;

    // How much more the rewards are worth than they cost.
    [Authored] private Label premiumValueText = null!;
    [Authored] private Label extraPremiumValueText = null!;
    [Authored] private SceneObject premiumValue = null!;
    [Authored] private SceneObject extraPremiumValue = null!;

    [Authored] private Button closeButton = null!;
    [Authored] private Button backgroundCloseButton = null!;

    /// <summary>
    /// The first extra that pays pass points, or null if the offer has none; the number of extra
    /// tiers is then 0. Otherwise 550 points at 100 per slot count as 5 tiers, and the rest is
    /// dropped.
    /// </summary>
    private CCurrencyReward? ExtraPoints =>
        extraPremium.ExtraRewards.OfType<CCurrencyReward>().FirstOrDefault(reward => reward.Currency.Id is ECurrencyId.HeroPassPoint or ECurrencyId.LeaguePassPoint);

    public void SetPassId(EPassRewardId passRewardId)
    {
        this.passRewardId = passRewardId;
        passRewards = passRewardId == EPassRewardId.HeroPass ? player.BattlePass.HeroPassRewards : player.LeaguePassRewards;
        ShowOffer();
    }

    public void CloseMenu() => QueuCloseThisMenu();

    /// <summary>How many tiers the extra points fill.</summary>
    public int GetCountExtraRewardsToClaim() => ExtraPoints is { } points ? points.Currency.Value / passRewards.CountPointsPerSlot : 0;

    /// <summary>A league or season can end while the player looks or the store still asks, and takes its pass with it.</summary>
    protected override void OnUpdate()
    {
        // Only a fully opened menu is closed from here; while it is still opening or already
        // closing nothing is done.
        if (MenuState != EMenuState.Opened || passRewards.CanBePurchased)
            return;

        // The purchase prompt belongs to the persistent menus, so closing this menu would not take
        // it along. It goes first, before the offer behind it disappears.
        persistentMenuManager.CloseMenu(EMenuId.TestPurchase);
        CloseMenu();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        // The strip measures its row to find the way to go, so it starts moving only when the menu
        // has finished opening.
        premiumRewards.Move();
    }

    protected override void MenuCloseStart()
    {
        premiumRewards.Stop();
        passRewards.RefreshAutoOpenPackMenuTime();
        base.MenuCloseStart();
    }

    private void ShowOffer()
    {
        var isHeroPass = passRewardId == EPassRewardId.HeroPass;
        var (offer, extraOffer) = isHeroPass
            ? (EShopOfferId.HeroPass_Premium, EShopOfferId.HeroPass_ExtraPremium)
            : (EShopOfferId.LeaguePass_Premium, EShopOfferId.LeaguePass_ExtraPremium);
        premium = SetupOffer(offer, buyPremiumButton, premiumValue, premiumValueText, CompletePurchasePremiumPass);
        // The extra offer must be configured with a CPassPremiumReward; any other kind of reward
        // makes this cast throw.
        extraPremium = (CPassPremiumReward)SetupOffer(extraOffer, buyExtraPremiumButton, extraPremiumValue, extraPremiumValueText, CompletePurchaseExtraPremiumHeroPass);

        // The number of the offer is part of the text key, so renumbering EShopOfferId would also
        // change which text is looked up.
        headerText.Text = translation.GetText($"ShopOffer.{(int)offer}.Name");
        countRewardsText.Text = translation.GetText("HeroPassMenu.CountPremiumRewards", passRewards.Count);
        moreQuestsText.Object.SetActive(isHeroPass);
        moreQuestsText.Text = translation.GetText("HeroPassMenu.MoreQuests", CGameValuesConfig.BattlePassConfig.HeroPassQuests.CountPremiumRewards);
        countExtraRewardsText.Text = translation.GetText(
            isHeroPass ? "HeroPassMenu.ExtraPremium.CountRewards" : "General.LeaguePass.CountUnlockRewards", GetCountExtraRewardsToClaim());
        // Points can fly to the hero pass menu only while it is active underneath. Otherwise the
        // reward keeps the goal it has.
        if (isHeroPass && menuManager.IsMenuActive((int)EMenuId.HeroPassMenu))
            ExtraPoints?.SetVfxEndPosition(menuManager.GetMenu<CHeroPassMenu>(EMenuId.HeroPassMenu)!.PointsGoal);
        premiumRewards.Show(passRewards);
        // Three extras in five places fill the first three and hide the other two. Extras beyond
        // the number of places are not shown, yet they remain part of the reward that is claimed.
        for (var i = 0; i < extraPremiumRewards.Length; i++)
        {
            extraPremiumRewards[i].Object.SetActive(i < extraPremium.ExtraRewards.Length);
            if (i < extraPremium.ExtraRewards.Length)
                extraPremiumRewards[i].Setup(extraPremium.ExtraRewards[i]);
        }
    }

    /// <summary>
    /// Prepares the button and value label of one offer and returns its reward for the caller to
    /// keep. Nothing is bought here; onBought runs after a successful purchase.
    /// </summary>
    private IReward SetupOffer(EShopOfferId id, CBuyButton button, SceneObject value, Label valueText, Action onBought)
    {
        // The offer has to exist in the configuration, since its price and reward are read without
        // a check.
        var offer = CGameValuesConfig.ShopOffers.GetShopOfferConfig(id)!;
        var price = priceFactory.Create(offer.Price);
        button.SetBuyText("");
        button.SetPrice(price, passRewardId == EPassRewardId.HeroPass ? CAnalytics.ECurrencyChangedSource.HeroPassRewards : CAnalytics.ECurrencyChangedSource.LeaguePassRewards);
        button.SetGrayscaleButton(price.CanBeBought());
        button.SetSuccessfulBuyAction(onBought);

        // Without the store nobody knows what things cost.
        value.SetActive(price.CanBeBought());
        if (price is CRealMoneyPrice money && price.CanBeBought())
            valueText.Text = money.GetFakePriceValueText();
        return rewardFactory.Create(offer.Reward);
    }

    private void CompletePurchasePremiumPass() => Complete(premium);

    private void CompletePurchaseExtraPremiumHeroPass() => Complete(extraPremium);

    /// <summary>The store has been paid, and the server knows.</summary>
    private void Complete(IReward reward)
    {
        reward.Claim(player, CAnalytics.ECurrencyChangedSource.HeroPassRewards, null);
        // The markers are refreshed after the claim so that they take the new rewards into
        // account. The hero pass menu may not exist, and then there is nothing to refresh.
        if (passRewardId == EPassRewardId.HeroPass)
            menuManager.GetMenu<CHeroPassMenu>(EMenuId.HeroPassMenu)?.RefreshMarkers();
        CloseMenu();
    }

    private void Ctor(
        CPlayer player, CQrTranslation translation, IReward.Factory rewardFactory, IPrice.Factory priceFactory, CMainMenuManager menuManager,
        CPersistentMenuManager persistentMenuManager)
    {
        this.player = player;
        this.translation = translation;
        this.rewardFactory = rewardFactory;
        this.priceFactory = priceFactory;
        this.menuManager = menuManager;
        this.persistentMenuManager = persistentMenuManager;
        Listen(closeButton.Click, CloseMenu);
        Listen(backgroundCloseButton.Click, CloseMenu);
    }
}
