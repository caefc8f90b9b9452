/*
 * Lets the player raise respect bonuses, and shows the selected one with its next level and price.
 * SetupTab fills the rows and selects the first bonus; clicks in the rows then lead to
 * SetSelectedRespectBonus. The upgrade button and the auto-spend button both end in ShowPurchase,
 * which reads the levels again. ResetTab stops the pulse and removes the currency field when the
 * page is disabled or the menu has closed.
 */
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The page of the league on which respect is spent: on one bonus after the other, or on all at once.</summary>
public sealed class CRespectMenu : Component, IMenuPartOpenStart, IMenuPartCloseStart, IMenuPartCloseEnd
{
    private CRespectBuyer respectBuyer = null!;
    private CQrTranslation translation = null!;
    private CTooltipManager tooltipManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CAffinityConfigManager affinityConfigManager = null!;
    private IPrice.Factory priceFactory = null!;
    /// <summary>
    /// The bonus selected at the moment; it is the previous one only while another is being
    /// selected. The purchase methods use it without a check, so a selection has to come first.
    /// </summary>
    private CRespectValue? prevSelectedRespectBonus;
    private Tween? autoSpendButtonTween;

    [Authored] private CRespectAffinityRow[] affinityRows = [];
    [Authored] private Image selectedAffinity = null!;
    [Authored] private Label selectedName = null!;
    [Authored] private Label selectedBonus = null!;
    [Authored] private Label nextBonus = null!;
    [Authored] private SceneObject nextBonusRoot = null!;
    [Authored] private CBuyButton upgradeButton = null!;
    [Authored] private Button autoSpendButton = null!;
    [Authored] private float autoSpendPulseScale = 1.1f;

    /// <summary>In seconds, for one direction.</summary>
    [Authored] private float autoSpendPulsePeriod = 0.5f;

    public void OnMenuOpenStart()
    {
        // If another tab is open, this page is not active, and OnEnable does the setup when the
        // player turns to it.
        if (Object.ActiveInHierarchy)
            SetupTab();
    }

    /// <summary>Rewards of the pass fly to the tab of this page.</summary>
    public void OnMenuCloseStart() => currencyFieldsManager.StopParticlesEmitter(EParticleModule.RespectPoint, ECurrencyId.None);

    public void OnMenuCloseEnd() => ResetTab();

    /// <summary>Nothing happens for what nobody can buy.</summary>
    public void SetSelectedRespectBonus(CRespectValue newlySelectedRespectBonus)
    {
        if (!newlySelectedRespectBonus.IsForSale)
            return;

        // Deselecting comes first, so that a click on the bonus already selected leaves it
        // selected.
        prevSelectedRespectBonus?.SetSelected(false);
        prevSelectedRespectBonus = newlySelectedRespectBonus;
        newlySelectedRespectBonus.SetSelected(true);
        ShowSelected(newlySelectedRespectBonus);
    }

    protected override void OnEnable() => SetupTab();

    protected override void OnDisable() => ResetTab();

    private void SetupTab()
    {
        currencyFieldsManager.AddDynamicCurrencyField(ECurrencyId.RespectPoint);
        upgradeButton.SetBuyText(translation.GetText("Upgrade"));
        RefreshValues();
        // Comes after RefreshValues, because the values get their level, affinity and attribute
        // there, and the selection shows them.
        SetSelectedRespectBonus(affinityRows[0].RespectValues[0]);
    }

    private void ResetTab()
    {
        KillAutoSpendButtonTween();
        currencyFieldsManager.RemoveDynamicCurrencyField(ECurrencyId.RespectPoint);
    }

    private void RefreshValues()
    {
        // Row and affinity are matched by position, so there must not be more rows than
        // affinities.
        for (var i = 0; i < affinityRows.Length; i++)
            affinityRows[i].Setup(CRespectBuyer.Affinities[i]);

        // RefreshValues runs after each purchase. Without this, a second pulse would start on top
        // of the first, from whatever size the button had just then.
        KillAutoSpendButtonTween();
        // The button pulses for as long as the buyer reports something missing: -1 repeats without
        // end, and Yoyo goes back and forth. With the default values it grows to 1.1 in half a
        // second and shrinks back in another.
        if (respectBuyer.IsAnyMissing())
            autoSpendButtonTween = Tweens.Scale(autoSpendButton.Transform, new Vector3(autoSpendPulseScale), autoSpendPulsePeriod).Loops(-1, Loop.Yoyo);
    }

    private void ShowSelected(CRespectValue bonus)
    {
        // At the highest level there is no next bonus, so the text for level + 1 is not asked for
        // and the price is hidden.
        var isHighest = bonus.Level == CGameValuesConfig.LeagueMaxRespectBonusLevel;
        selectedAffinity.Sprite = affinityConfigManager.GetConfig(bonus.Affinity)!.Icon;
        selectedName.Text = translation.GetText("League.Respect.Selected", translation.GetHeroAffinityName(bonus.Affinity), translation.GetRespectName(bonus.Attribute));
        selectedBonus.Text = bonus.GetBonusText(bonus.Level);
        nextBonusRoot.SetActive(!isHighest);
        nextBonus.Text = isHighest ? "" : bonus.GetBonusText(bonus.Level + 1);
        // The price depends on the current level, so it has to be set again after an upgrade and
        // not just when another bonus is selected.
        upgradeButton.SetPrice(priceFactory.Create(CRespectBuyer.GetPrice(bonus.Level)), CAnalytics.ECurrencyChangedSource.LeagueRespectPoints);
        upgradeButton.SetPriceTextVisible(!isHighest);
    }

    private void UpgradeSelectedBonus()
    {
        respectBuyer.Upgrade(prevSelectedRespectBonus!.Affinity, prevSelectedRespectBonus.Attribute);
        ShowPurchase();
    }

    private void AutoSpend()
    {
        respectBuyer.SpendAll(autoSpendButton.Transform);
        ShowPurchase();
        tooltipManager.LeagueTooltips.AutoSpendDone();
    }

    private void ShowPurchase()
    {
        // The rows come first: they give the selected value its new level, which ShowSelected then
        // reads from the same object.
        RefreshValues();
        ShowSelected(prevSelectedRespectBonus!);
    }

    private void KillAutoSpendButtonTween()
    {
        autoSpendButtonTween?.Kill();
        autoSpendButtonTween = null;
        // A killed tween leaves the button at the size it had reached, so the scale is put back by
        // hand.
        autoSpendButton.Transform.LocalScale = Vector3.One;
    }

    private void Ctor(
        CRespectBuyer respectBuyer, CQrTranslation translation, CTooltipManager tooltipManager, CCurrencyFieldsManager currencyFieldsManager,
        CAffinityConfigManager affinityConfigManager, IPrice.Factory priceFactory)
    {
        this.respectBuyer = respectBuyer;
        this.translation = translation;
        this.tooltipManager = tooltipManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.affinityConfigManager = affinityConfigManager;
        this.priceFactory = priceFactory;
        foreach (var row in affinityRows)
            Listen(row.OnRespectBonusClicked, SetSelectedRespectBonus);
        Listen(autoSpendButton.Click, AutoSpend);
        upgradeButton.SetSuccessfulBuyAction(UpgradeSelectedBonus);
        // The condition is a function, so it judges the bonus selected at the time it is asked.
        // The tooltip is for the case that the highest level has been reached.
        upgradeButton.SetBuyCondition(
            () => prevSelectedRespectBonus!.Level < CGameValuesConfig.LeagueMaxRespectBonusLevel, tooltipManager.LeagueTooltips.ReachedMaxLvl);
    }
}
