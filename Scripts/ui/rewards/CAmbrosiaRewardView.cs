/*
 * Shows an ambrosia reward on a card, with its rank, amount and frame. Ctor takes the reward only
 * if it is a currency that counts as ambrosia; otherwise AmbrosiaReward stays null, which the info
 * menu and the derived views check. The derived views have a Ctor of their own that reads
 * AmbrosiaReward, so the one of the base class must have run before.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Ambrosia, which raises the rank of heroes. Its card shows for which rank it is.</summary>
public class CAmbrosiaRewardView : CRewardView
{
    private CPersistentMenuManager persistentMenuManager = null!;
    private int rank;

    [Authored] private CAmbrosiaCard ambrosiaCard = null!;
    [Authored] private Material grayscaleMaterial = null!;
    [Authored] private Image? frameReward;
    [Authored] private Image cardBgImage = null!;
    [Authored] private Button button = null!;
    [Authored] private bool canShowInfoMenu = true;

    /// <summary>Null if the card was given something else.</summary>
    public CCurrencyReward AmbrosiaReward { get; private set; } = null!;

    public void SetEnableCountText(bool state) => ambrosiaCard.SetEnableCountText(state);

    public void TryShowInfoMenu()
    {
        if (canShowInfoMenu && AmbrosiaReward != null)
            persistentMenuManager.ShowAmbrosiaCurrencyInfoMenu(AmbrosiaReward.Currency.Id, rank);
    }

    public override void SetEnableTextStaticScale(bool state) => ambrosiaCard.SetEnableStaticTextScale(state);

    public override Transform GetRewardVfxStartPosition() => ambrosiaCard.Transform;

    public override void SetEnableShowInfoMenu(bool state)
    {
        // The flag stops TryShowInfoMenu however it is called, while the raycast target decides
        // whether the picture takes input.
        canShowInfoMenu = state;
        cardBgImage.RaycastTarget = state;
    }

    public override void SwitchToGrayscale(bool isGrey)
    {
        ambrosiaCard.SwitchToGrayscale(isGrey);
        if (frameReward != null)
            frameReward.Material = isGrey ? grayscaleMaterial : null;
    }

    private void Ctor(
        CPersistentMenuManager persistentMenuManager, CCurrencyConfigManager currencyConfigManager, CRarityConfigManager rarityConfigManager, CPlayer player,
        IReward? reward = null)
    {
        this.persistentMenuManager = persistentMenuManager;
        // Connected before the reward is checked, which does no harm: without a reward the click
        // does nothing.
        Listen(button.Click, TryShowInfoMenu);
        // The test also fills rank, which the card, the frame and the info menu use later.
        if (reward is not CCurrencyReward ambrosia || !ambrosia.IsAmbrosiaCurrency(out rank))
        {
            // No reward at all is allowed and passes silently; only one of another kind is logged.
            if (reward != null)
                LogWrongReward("ambrosia");
            return;
        }

        AmbrosiaReward = ambrosia;
        ambrosiaCard.ShowCard(rank, currencyConfigManager, player);
        ambrosiaCard.SetCountValue(CFormatter.GetNumberShort(ambrosia.Currency.Value));
        // The rank serves directly as the rarity's number, so rank 3 takes the background of the
        // rarity with value 3. Without a config the frame gets no sprite.
        if (frameReward != null)
            frameReward.Sprite = rarityConfigManager.GetConfig((EHeroRarity)rank)?.IconBg;
    }
}

/// <summary>Has a second place for the amount.</summary>
public sealed class CAmbrosiaRewardMultipleView : CAmbrosiaRewardView
{
    [Authored] private Label? countText;

    /// <summary>
    /// Repeats the card's amount in the same short form, and leaves the label alone if there is no
    /// reward.
    /// </summary>
    private void Ctor()
    {
        if (countText != null && AmbrosiaReward != null)
            countText.Text = CFormatter.GetNumberShort(AmbrosiaReward.Currency.Value);
    }
}

/// <inheritdoc cref="CCurrencyRewardWithCurrentValueView"/>
public sealed class CAmbrosiaRewardWithCurrentValueView : CAmbrosiaRewardView
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;

    [Authored] private Label currentValueText = null!;

    /// <summary>
    /// Reads the player's amount at the time of the call, so it has to be called again after the
    /// amount changes.
    /// </summary>
    public override void RefreshCurrentValue()
    {
        if (AmbrosiaReward != null)
            currentValueText.Text = YouHave(translation, player.PlayerCurrencies.GetValueCurrencyById(AmbrosiaReward.Currency.Id));
    }

    private void Ctor(CQrTranslation translation, CPlayer player)
    {
        (this.translation, this.player) = (translation, player);
        RefreshCurrentValue();
    }
}
