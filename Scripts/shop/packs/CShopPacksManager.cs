using ServerData;
using static ServerData.EPlayerPackId;
using static ServerData.EShopOfferId;

namespace Client;

/// <summary>Which packs the player can buy for money now, and until when. Each connection makes a new one.</summary>
public sealed class CShopPacksManager
{
    /// <summary>A pack that the player has just seen does not open by itself for so many seconds.</summary>
    public const int AutoOpenMenuDelay = 300;

    /// <summary>The first ones come first when there are more than the player may see at once.</summary>
    private readonly CStarterPack[] starterPacks;

    private readonly CPlayer player;
    private readonly CQrPurchasing purchasing;
    private long purchasedWeeklyPackTimeInSeconds;
    private long purchasedMonthlyPackTimeInSeconds;

    public CShopPacksManager(CPlayer player, CQrFirebase firebase, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    {
        this.player = player;
        this.purchasing = purchasing;
        WeeklyPackReward = RewardOf(SpecialShop_WeeklyPack);
        PromotionalWeeklyPackReward = RewardOf(SpecialShop_PromotionalWeeklyPack);
        MonthlyPackReward = RewardOf(SpecialShop_MonthlyPack);

        var settings = firebase.RemoteConfig;
        starterPacks =
        [
            new CStarterPack(
                StarterPackStandard1, settings.StarterPackStandard1VariantIndex, CPlayerLevelConfig.UnlockPurchaseStarterPackStandard1PlayerLevel, player, this, purchasing, rewardFactory),
            new CStarterPack(
                StarterPackStandard2, settings.StarterPackStandard2VariantIndex, CPlayerLevelConfig.UnlockPurchaseStarterPackStandard2PlayerLevel, player, this, purchasing, rewardFactory),
            new CStarterPackAdvanced(
                StarterPackAdvanced1, settings.StarterPackAdvanced1VariantIndex, settings.UnlockStarterPackAdvanced1PlayerLevel, player, this, purchasing, rewardFactory),
            new CStarterPackAdvanced(
                StarterPackAdvanced2, settings.StarterPackAdvanced2VariantIndex, settings.UnlockStarterPackAdvanced2PlayerLevel, player, this, purchasing, rewardFactory),
        ];

        IReward RewardOf(EShopOfferId offer) => rewardFactory.Create(CGameValuesConfig.ShopOffers.ShopOffers[offer].Reward);
    }

    public IReward WeeklyPackReward { get; }
    public IReward PromotionalWeeklyPackReward { get; }
    public IReward MonthlyPackReward { get; }

    // Before these times, in unix seconds, the packs do not open by themselves.
    public long WeeklyPackPopupAvailableTime { get; private set; }
    public long PromotionalWeeklyPackPopupAvailableTime { get; private set; }
    public long MonthlyPackPopupAvailableTime { get; private set; }

    public void SetupTransportData(CShopPacksTransportData data)
    {
        purchasedWeeklyPackTimeInSeconds = data.PurchasedWeeklyPackTimeInSeconds;
        purchasedMonthlyPackTimeInSeconds = data.PurchasedMonthlyPackTimeInSeconds;
        foreach (var pack in data.StarterPacks)
            GetStarterPackData(pack.Id)?.SetUnlockTime(pack.UnlockTimeInSeconds);
    }

    /// <summary>For the server, which does not know the levels that are set from afar.</summary>
    public CStarterPackLevelTransportData[] GetStarterPackLevels() =>
        Array.ConvertAll(starterPacks, pack => new CStarterPackLevelTransportData(pack.Id, pack.UnlockLevel));

    /// <summary>Always as many as the player may see at once; none in the places that are left.</summary>
    public EPlayerPackId[] GetActiveStarterPacks()
    {
        var active = new EPlayerPackId[CShopPacksConfig.MaxCountActiveStarterPacks];
        var count = 0;
        foreach (var pack in starterPacks)
            if (count < active.Length && player.LevelProgress.Level >= pack.UnlockLevel && pack.IsEnoughTimeForPurchasing() && !player.PlayerPurchases.IsPurchasedStarterPack(pack.Id))
                active[count++] = pack.Id;
        return active;
    }

    /// <summary>None for a pack of another kind.</summary>
    public CStarterPack? GetStarterPackData(EPlayerPackId id) => Array.Find(starterPacks, pack => pack.Id == id);

    public bool CanPurchasePromotionalWeeklyPack() => !player.PlayerPurchases.IsPromotionalWeeklyPackPurchased && purchasing.IsInitialized;

    public bool CanPurchaseWeeklyPack() => !CanPurchasePromotionalWeeklyPack() && purchasing.IsInitialized && GetRemainingTimeToPurchaseWeeklyPack() < 0;

    public bool CanPurchaseMonthlyPack() => purchasing.IsInitialized && GetRemainingTimeToPurchaseMonthlyPack() < 0;

    /// <summary>In seconds; negative once it can be bought again.</summary>
    public long GetRemainingTimeToPurchaseWeeklyPack() => purchasedWeeklyPackTimeInSeconds + CShopPacksConfig.WeeklyPackIntervalPurchasing - CTime.UnixTimestamp();

    /// <inheritdoc cref="GetRemainingTimeToPurchaseWeeklyPack"/>
    public long GetRemainingTimeToPurchaseMonthlyPack() => purchasedMonthlyPackTimeInSeconds + CShopPacksConfig.MonthlyPackIntervalPurchasing - CTime.UnixTimestamp();

    public void RefreshPurchaseWeeklyPackTime() => purchasedWeeklyPackTimeInSeconds = CTime.UnixTimestamp();

    public void RefreshPurchaseMonthlyPackTime() => purchasedMonthlyPackTimeInSeconds = CTime.UnixTimestamp();

    public void RefreshAutoOpenStarterPack(EPlayerPackId id) => GetStarterPackData(id)?.RefreshAutoOpenMenuTime();

    public void RefreshAutoOpenWeeklyPackMenuTime() => WeeklyPackPopupAvailableTime = CTime.UnixTimestamp() + AutoOpenMenuDelay;

    public void RefreshAutoOpenPromotionalWeeklyPackMenuTime() => PromotionalWeeklyPackPopupAvailableTime = CTime.UnixTimestamp() + AutoOpenMenuDelay;

    public void RefreshAutoOpenMonthlyPackMenuTime() => MonthlyPackPopupAvailableTime = CTime.UnixTimestamp() + AutoOpenMenuDelay;
}
