/*
 * Shows one item of a hero and lets the player upgrade it. SetItem chooses the item, and Refresh
 * redraws everything from it and from currentUpgradeSettings, which stay the same when another
 * item is chosen. The upgrade button leads to Upgrade, which either redraws and shows the gain in
 * power or explains the refusal. Leave runs when the tab closes or another item is chosen: it
 * sends the collected upgrades and sets the item to null, after which most calls from outside do
 * nothing until the next SetItem.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The chosen piece of equipment: what it gives, and what the next step costs and brings.</summary>
public sealed class CHeroItemDetailUi : Component
{
    private CQrTranslation translation = null!;
    private CMainMenuManager menuManager = null!;
    private CPlayer player = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CServerHits serverHits = null!;
    private CTooltipManager tooltipManager = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private IPrice.Factory priceFactory = null!;
    private CAudioController audioController = null!;

    private CItem? item;
    private CHero? hero;
    /// <summary>
    /// Belongs to the panel and not to the item, so a choice made for the weapon holds for the next
    /// piece too.
    /// </summary>
    private CItem.SUpgradeSettings currentUpgradeSettings = new(EItemUpgradeType.OneLevel);
    private Tween? upgradeSettingsButtonPulseTween;

    [Authored] private CHeroPowerIncrementTooltip heroPowerTooltip = null!;
    [Authored] private CTabContent tabContent = null!;
    [Authored] private CHeroItemUpgradeSettingsUi upgradeSettingsUi = null!;
    [Authored] private Image itemIcon = null!;
    [Authored] private Sprite[] itemTypeIcons = [];
    [Authored] private Label itemName = null!;
    [Authored] private Label itemLevel = null!;
    [Authored] private CRankControllerUi rank = null!;
    [Authored] private Label itemValueTypeText = null!;
    [Authored] private Label itemCurrentValue = null!;

    /// <summary>Says that the next level needs a higher rank.</summary>
    [Authored] private Label itemRankUpText = null!;

    [Authored] private Button upgradeSettingsButton = null!;
    [Authored] private float upgradeSettingsButtonPulseScale = 1.1f;
    [Authored] private float upgradeSettingsButtonPulseDuration = 0.5f;
    [Authored] private Button upgradeButton = null!;
    [Authored] private Label upgradeButtonPriceText = null!;
    [Authored] private Label upgradeButtonUpgradeText = null!;
    [Authored] private Image lockIcon = null!;

    /// <summary>The weapon while nothing is shown.</summary>
    public EItemType CurrentSelectedItem => item?.GetItemType() ?? EItemType.Weapon;

    /// <summary>
    /// The item stands at the last level of MaxLevel; unless it is also IsMaxUpgraded, a rank-up
    /// comes next. Needs an item.
    /// </summary>
    private bool IsAtCap => item!.Level >= item.MaxLevel;

    public void Init()
    {
        upgradeSettingsUi.Init();
        // The lambda reads the settings at the click, so the window marks the latest choice and
        // not the one from Init.
        upgradeSettingsButton.Click.Add(() => upgradeSettingsUi.Open(currentUpgradeSettings, ChangeSettings));
        upgradeButton.Click.Add(Upgrade);
        Listen(tabContent.OnClose, Leave);
    }

    public void SetItem(CHero hero, EItemType itemType)
    {
        // Choosing the shown item again only redraws it. Collected upgrades stay unsent, and the
        // currency fields aren't added a second time.
        if (item == null || this.hero != hero || CurrentSelectedItem != itemType)
        {
            // Has to run before the fields change, because it takes away the ingot field of the
            // old item, which it finds through CurrentSelectedItem.
            Leave();
            this.hero = hero;
            // The weapon has index 0, and the other types follow in the order of the enum.
            item = hero.Equipment.Items[itemType - EItemType.Weapon];
            ShowCurrencies(true);
        }
        Refresh();
    }

    /// <summary>What upgrades cost stands in the currency bar, but not while another screen covers this one.</summary>
    public void ShowCurrencies(bool state)
    {
        if (item == null)
            return;

        Action<ECurrencyId> show = state ? currencyFieldsManager.AddDynamicCurrencyField : id => currencyFieldsManager.RemoveDynamicCurrencyField(id);
        show(ECurrencyId.Ore);
        // The ingot depends on the type of item, so the same item must still be set when the field
        // is removed.
        show(CItem.GetIngotType(CurrentSelectedItem));
    }

    /// <returns>False when the choice of upgrades was not open.</returns>
    public bool TryCloseUpgradeSettings()
    {
        // Read first, since Close makes IsOpen false.
        var wasOpen = upgradeSettingsUi.IsOpen;
        upgradeSettingsUi.Close();
        return wasOpen;
    }

    /// <summary>
    /// Refresh calls this, and so does CHeroItemsManagerUi when only the button has to be redrawn,
    /// perhaps with no item chosen.
    /// </summary>
    public void SetupUpgradeButton()
    {
        if (item == null)
            return;

        upgradeButton.Object.SetActive(!item.IsMaxUpgraded);
        if (item.IsMaxUpgraded)
            return;

        // An empty price means that the chosen upgrade has nothing left to buy, and the button
        // then says so in place of a price.
        var text = string.Join(' ', item.GetUpgradePrice(currentUpgradeSettings).FullPrice.Select(GetPriceText));
        upgradeButtonPriceText.Text = text.Length > 0 ? text : translation.GetText("Upgrade.ItemAlreadyUpgraded");
        // This colour reaches only the parts that GetPriceText leaves without a tag. With enough
        // ore but too few ingots, the ore stays white and the ingots take the warning colour.
        upgradeButtonPriceText.Color = text.Length == 0 || item.CanBeUpgraded(currentUpgradeSettings) ? Color.White : CCurrencyConfig.InsufficientAmountTextColor;
        upgradeButtonUpgradeText.Text = IsAtCap && currentUpgradeSettings.UpgradeType == EItemUpgradeType.OneLevel
            ? translation.GetText("RankUp")
            : translation.GetItemUpgradeOptionText(currentUpgradeSettings);
    }

    /// <summary>
    /// The pulse loops without end, so it has to be stopped when its button goes.
    /// </summary>
    protected override void OnDestroy() => upgradeSettingsButtonPulseTween?.Kill();

    private void Ctor(
        CQrTranslation translation, CMainMenuManager menuManager, CPlayer player, CCurrencyFieldsManager currencyFieldsManager, CServerHits serverHits,
        CTooltipManager tooltipManager, CPlayTimeCounter playTimeCounter, IPrice.Factory priceFactory, CAudioController audioController)
    {
        this.translation = translation;
        this.menuManager = menuManager;
        this.player = player;
        this.currencyFieldsManager = currencyFieldsManager;
        this.serverHits = serverHits;
        this.tooltipManager = tooltipManager;
        this.playTimeCounter = playTimeCounter;
        this.priceFactory = priceFactory;
        this.audioController = audioController;
    }

    private void ChangeSettings(CItem.SUpgradeSettings settings)
    {
        currentUpgradeSettings = settings;
        Refresh();
    }

    /// <summary>Only what the player lacks takes the colour of a price that is too high.</summary>
    private string GetPriceText(SCurrency currency)
    {
        var price = priceFactory.Create(new ServerData.CCurrencyPrice(currency));
        var text = price.GetPriceText(CCurrencyConfig.ESize.M);
        return price.CanBeBought() ? $"<color=#ffffff>{text}</color>" : text;
    }

    /// <summary>Upgrades in quick succession travel together. They set out when the player turns to something else.</summary>
    private void Leave()
    {
        // Closing the tab after the item was already left sends nothing twice.
        if (item == null)
            return;

        serverHits.TryExecuteMultiHit();
        ShowCurrencies(false);
        upgradeSettingsUi.Close();
        // Comes last, as ShowCurrencies returns at once without an item and would leave its fields
        // in the bar.
        item = null;
    }

    private void Refresh()
    {
        if (item == null)
            return;

        lockIcon.Enabled = !hero!.CanBeUsed;
        itemIcon.Sprite = itemTypeIcons[CurrentSelectedItem - EItemType.Weapon];
        itemName.Text = translation.GetItemName(CurrentSelectedItem);
        itemLevel.Text = string.Create(CultureInfo.InvariantCulture, $"{translation.GetText("Level")} {item.Level}/{item.MaxLevel}");
        rank.SetRank(item.Rank);
        itemValueTypeText.Text = translation.GetShortAttributeName(item.Attribute.Id);
        SetupUpgradeButton();
        PulseSettingsButton();
        SetupLevelIncrementText();

        // The blinking may come from the item or setting shown before, so it stops first and
        // starts again only where a rank-up is next.
        rank.StopBlinkRank();
        if (IsAtCap && !item.IsMaxUpgraded && currentUpgradeSettings.UpgradeType is EItemUpgradeType.OneLevel or EItemUpgradeType.ToRankUp)
            rank.StartBlinkRank(item.Rank);
    }

    /// <summary>The chosen level has been reached, so the player needs another choice.</summary>
    private void PulseSettingsButton()
    {
        upgradeSettingsButtonPulseTween?.Kill();
        // A stopped pulse can leave the button at any size between 1 and the pulse scale, so the
        // size is set back before a new pulse starts.
        upgradeSettingsButton.Transform.LocalScale = Vector3.One;
        // A ToLevel of 0 stands for no fixed level and gives no pulse. With ToLevel 20 the button
        // pulses from level 20 on.
        if (currentUpgradeSettings.ToLevel > 0 && item!.Level >= currentUpgradeSettings.ToLevel)
            upgradeSettingsButtonPulseTween = Tweens.Scale(upgradeSettingsButton.Transform, new Vector3(upgradeSettingsButtonPulseScale), upgradeSettingsButtonPulseDuration)
                .Loops(-1, Loop.Yoyo);
    }

    private void SetupLevelIncrementText()
    {
        // Critical values are kept as fractions and shown in percent with one decimal: 0.125 reads
        // 12.5%. Others are shown as whole numbers.
        var isShare = item!.Attribute.Id is EAttributeId.CritChance or EAttributeId.CritDamage;
        var current = Round(item.Attribute.Value);
        // For a critical value that goes from 0.1234 to 0.1267, this gives 12.7 - 12.3 = 0.4,
        // whereas the rounded difference would be 0.3 and not add up on screen.
        var gain = Round(item.GetAttribute(GetTargetLevel()).Value) - current;
        itemCurrentValue.Text = Format(current) + (IsAtCap ? "" : $" <color=#8fe06a>+ {Format(gain)}</color>");
        itemRankUpText.Text = translation.GetText("ItemRankUpForLevelUp");
        itemRankUpText.Enabled = IsAtCap && !item.IsMaxUpgraded;

        // Before the subtraction, so that the sum is what the player reads after the upgrade.
        float Round(float value) => isShare ? CMath.Round(value * 100, 1) : CMath.Round(value, 0);

        string Format(float value) => isShare ? $"{CFormatter.GetNumber(value, "n1")}%" : CFormatter.GetNumberShort(value);
    }

    /// <summary>
    /// The level whose value is previewed; it never lies below the current one for a specific
    /// level. ToLevel 20 on an item of level 25 gives 25 and so a gain of 0. ToMax falls through to
    /// a single level when its calculated level isn't higher than the current one, and a single
    /// level stops at MaxLevel.
    /// </summary>
    private int GetTargetLevel() => currentUpgradeSettings.UpgradeType switch
    {
        EItemUpgradeType.ToRankUp => item!.MaxLevel,
        EItemUpgradeType.ToSpecificLevel => Math.Max(currentUpgradeSettings.ToLevel, item!.Level),
        EItemUpgradeType.ToMax when item!.CalculatedToMaxLevel > item.Level => item.CalculatedToMaxLevel,
        _ => Math.Min(item!.Level + 1, item.MaxLevel),
    };

    private void Upgrade()
    {
        if (item == null || hero == null)
            return;

        // Such a hero can be looked at, with the lock shown, but a click on upgrade only brings a
        // tooltip.
        if (!hero.CanBeUsed)
        {
            tooltipManager.GameModesTooltips.HeroWillJoinLater();
            return;
        }

        // Kept from before the upgrade, which changes the item itself; otherwise a rank-up
        // couldn't be noticed below.
        var oldRank = item.Rank;
        if (!item.TryUpgrade(currentUpgradeSettings, upgradeButton.Transform, playTimeCounter.GetTotalPlayTimeSeconds()))
        {
            ExplainRefusal();
            return;
        }

        audioController.PlayClip(EAudioClipId.Ui_UpgradeWeapon);
        // Read before RefreshStats, so that the tooltip shows what the refresh adds.
        var power = hero.Power;
        hero.RefreshStats();
        Refresh();
        // Follows Refresh, which has already set the new rank and stopped the blinking.
        if (item.Rank > oldRank)
            rank.PulseRank(oldRank);
        heroPowerTooltip.Show(hero.Power - power);
    }

    private void ExplainRefusal()
    {
        var price = item!.GetUpgradePrice(currentUpgradeSettings).FullPrice;
        if (price.Length == 0)
        {
            tooltipManager.UpgradeTooltips.ItemAlreadyUpgraded(currentUpgradeSettings.ToLevel);
            return;
        }

        // Only the first currency that falls short is reported, as a negative amount: 30 owned
        // against a price of 50 gives -20. If none falls short, Find returns a default value, and
        // the check for None keeps the menu closed.
        var missing = Array.Find(price, currency => player.PlayerCurrencies.GetValueCurrencyById(currency.Id) < currency.Value);
        if (missing.Id != ECurrencyId.None)
            menuManager.OpenNotEnoughCurrencyMenu(
                new SCurrency(missing.Id, player.PlayerCurrencies.GetValueCurrencyById(missing.Id) - missing.Value), EMenuId.HeroesMenu, false);
    }
}
