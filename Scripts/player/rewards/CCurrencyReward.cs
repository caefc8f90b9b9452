/*
 * Adds an amount of currency to the player, plays the sound of that currency and supplies the
 * picture for it. The amount starts as the one in the server's reward but can be replaced, and
 * claiming reads the replaceable one. The flight positions are optional state: set them before
 * Claim, which passes them on and leaves them in place for later claims.
 */
using Engine;
using ServerData;

namespace Client;

public class CCurrencyReward : IReward, ISetVfxPosition
{
    private readonly CCurrencyConfigManager currencyConfigManager;
    private readonly CCurrencyRewardCustomIconConfigManager currencyRewardCustomIconConfigManager;
    private readonly CAudioController audioController;

    public CCurrencyReward(
        ServerData.CCurrencyReward serverReward, CCurrencyConfigManager currencyConfigManager,
        CCurrencyRewardCustomIconConfigManager currencyRewardCustomIconConfigManager, CAudioController audioController)
    {
        ServerReward = serverReward;
        this.currencyConfigManager = currencyConfigManager;
        this.currencyRewardCustomIconConfigManager = currencyRewardCustomIconConfigManager;
        this.audioController = audioController;
        // Settable because a derived reward recalculates it, as CRespectCurrencyReward does by
        // division. Read this for the amount, since ServerReward keeps the first one.
        Currency = serverReward.Currency;
    }

    public ServerData.CCurrencyReward ServerReward { get; }
    public SCurrency Currency { get; set; }
    public ECurrencyRewardCustomIconId CustomRewardIcon => ServerReward.CustomIcon;

    // Where the next claim flies from and to.
    public Transform? vfxStartPosition { get; private set; }
    public Transform? vfxEndPosition { get; private set; }

    public void SetVfxStartPosition(Transform? transform) => vfxStartPosition = transform;

    public void SetVfxEndPosition(Transform? transform) => vfxEndPosition = transform;

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        player.PlayerCurrencies.AddCurrency(Currency, vfxStartPosition, vfxEndPosition, claimLocation);
        // The pattern fails both for a currency without a config and for one whose clip is None,
        // so neither plays a sound.
        if (currencyConfigManager.GetConfig(Currency.Id) is { ClaimSfx: not EAudioClipId.None } config)
            audioController.PlayClip(config.ClaimSfx);
        onComplete?.Invoke();
    }

    /// <summary>Shows what the player gets. Some pictures have another size on each screen.</summary>
    public void SetIcon(Image image, CRewardView.ELocation location)
    {
        if (CustomRewardIcon == ECurrencyRewardCustomIconId.None)
        {
            // A currency without a config clears the picture, where the previous one would
            // otherwise stay on a reused image.
            image.Sprite = currencyConfigManager.GetConfig(Currency.Id)?.Icon;
            return;
        }

        var custom = currencyRewardCustomIconConfigManager.GetConfig(CustomRewardIcon)!;
        image.Sprite = custom.Icon;
        // IsCustomSized is tested first because GetIconSize logs an error when it finds no entry.
        // Without a size the image keeps its present one.
        if (custom.IsCustomSized && custom.GetIconSize(location) is { } size)
            ((RectTransform)image.Transform).SizeDelta = size;
    }

    /// <param name="rank">That of the heroes whose place this ambrosia takes.</param>
    public bool IsAmbrosiaCurrency(out int rank)
    {
        // Ambrosia3Rank gives 3 and true; a currency that is no ambrosia gives 0 and false.
        rank = Currency.Id switch
        {
            ECurrencyId.Ambrosia2Rank => 2,
            ECurrencyId.Ambrosia3Rank => 3,
            ECurrencyId.Ambrosia4Rank => 4,
            ECurrencyId.Ambrosia5Rank => 5,
            _ => 0,
        };
        return rank > 0;
    }
}
