/*
 * Shows a currency's icon and amount, and opens its info menu on a click. The reward arrives
 * either through Ctor or later through Show, and both ways end in RefreshValue. Until then
 * CurrencyReward is null, and the methods that need it do nothing.
 */
using Engine;

namespace Client;

/// <summary>An amount of a currency.</summary>
public class CCurrencyRewardView : CRewardView
{
    private CPersistentMenuManager persistentMenuManager = null!;

    [Authored] private Material grayscaleMaterial = null!;
    [Authored] private Image itemImage = null!;
    [Authored] private Image? itemFrame;

    /// <summary>Holds the amount; without it the label itself is moved.</summary>
    [Authored] private RectTransform? countItemsTransform;

    [Authored] private Label countText = null!;
    [Authored] private Button? button;
    [Authored] private bool canShowInfoMenu = true;

    /// <summary>Null until the card has been given one.</summary>
    public CCurrencyReward CurrencyReward { get; private set; } = null!;

    /// <summary>For cards that lie in a menu from the start. The factory's own know their reward already.</summary>
    public void Show(CCurrencyReward reward, ELocation location)
    {
        // Replaces an earlier reward, so one card can be used again for another currency.
        CurrencyReward = reward;
        reward.SetIcon(itemImage, location);
        // Set back at every Show, so a caller that wants static scale must ask for it afterwards.
        countText.StaticScale = false;
        RefreshValue(reward.Currency.Value);
    }

    /// <param name="useAnimation">Counts up from nothing.</param>
    public void RefreshValue(int value, bool useAnimation = false, float duration = 0)
    {
        // A count still running would otherwise write its own numbers over the new value.
        Tweens.KillAll(countText);
        // The duration matters only here. Counting starts at 0 and not at the amount shown before,
        // so going from 50 to 80 counts through all 80.
        if (useAnimation)
            countText.SetAnimatedIntValue(0, value, duration);
        else
            countText.Text = CFormatter.GetNumberShort(value);
    }

    public void SetColorText(Color color) => countText.Color = color;

    public void SetEnableCountText(bool state) => countText.Enabled = state;

    public void SetOffsetCountItemsYPosition(float y)
    {
        // Only the height changes; the horizontal place is kept.
        var moved = countItemsTransform ?? countText.Rectangle;
        moved.AnchoredPosition = moved.AnchoredPosition with { Y = y };
    }

    public void ShowInfoMenu()
    {
        if (canShowInfoMenu && CurrencyReward != null)
            persistentMenuManager.ShowCurrencyInfoMenu(CurrencyReward.Currency.Id);
    }

    public override void SetEnableTextStaticScale(bool state) => countText.StaticScale = state;

    public override Transform GetRewardVfxStartPosition() => itemImage.Transform;

    public override void SetEnableShowInfoMenu(bool state)
    {
        // The flag also holds for calls from code, while the raycast targets decide whether icon
        // and frame take input.
        canShowInfoMenu = state;
        itemImage.RaycastTarget = state;
        if (itemFrame != null)
            itemFrame.RaycastTarget = state;
    }

    public override void SwitchToGrayscale(bool isGrey)
    {
        itemImage.Material = isGrey ? grayscaleMaterial : null;
        if (itemFrame != null)
            itemFrame.Material = isGrey ? grayscaleMaterial : null;
    }

    private void Ctor(CPersistentMenuManager persistentMenuManager, IReward? reward = null, ELocation location = ELocation.None)
    {
        this.persistentMenuManager = persistentMenuManager;
        // Connected even without a reward, because ShowInfoMenu looks it up at the click and so
        // also works for a card filled later by Show.
        if (button != null)
            Listen(button.Click, ShowInfoMenu);
        // A null reward is no mistake, since Show may still follow. One of another type is logged
        // and the card stays unfilled.
        if (reward is CCurrencyReward currencyReward)
            Show(currencyReward, location);
        else if (reward != null)
            LogWrongReward(nameof(CCurrencyReward));
    }
}

/// <summary>Says also how much of it the player has.</summary>
public sealed class CCurrencyRewardWithCurrentValueView : CCurrencyRewardView
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    [Authored] private Label currentValueText = null!;

    /// <summary>
    /// Show does not call this, so a card that gets its reward later needs a call of its own
    /// afterwards.
    /// </summary>
    public override void RefreshCurrentValue()
    {
        if (CurrencyReward != null)
            currentValueText.Text = YouHave(translation, player.PlayerCurrencies.GetValueCurrencyById(CurrencyReward.Currency.Id));
    }

    private void Ctor(CQrTranslation translation, CPlayer player)
    {
        (this.translation, this.player) = (translation, player);
        // Writes the text at once if the Ctor of the base class has already stored a reward;
        // otherwise the label keeps what it had.
        RefreshCurrentValue();
    }
}

/// <summary>As the hero pass shows it.</summary>
public sealed class CHeroPassCurrencySimpleReward : CCurrencyRewardView;
