using ServerData;
using static Client.CAnalytics;
using static ServerData.EPlayerPackId;
using static ServerData.EShopOfferId;

namespace Client;

/// <summary>Which packs the player can buy for money now, and until when. Each connection makes a new one.</summary>
public sealed class CShopPacksManager
{
    private readonly CPlayer player;
    private readonly CRepeatedPack weeklyPack, monthlyPack;

    /// <summary>The first ones come first when there are more than the player may see at once.</summary>
    private readonly CStarterPack[] starterPacks;

    private readonly CShopPack[] packs;

    public CShopPacksManager(CPlayer player, CQrFirebase firebase, CQrPurchasing purchasing, IReward.Factory rewardFactory)
    {
        this.player = player;
        var promotion = new CPromotionalPack(player, purchasing, rewardFactory);
        weeklyPack = new CRepeatedPack(
            WeeklyPack, SpecialShop_WeeklyPack, ECurrencyChangedSource.WeeklyPack, CShopPacksConfig.WeeklyPackIntervalPurchasing, promotion, purchasing, rewardFactory);
        monthlyPack = new CRepeatedPack(
            MonthlyPack, SpecialShop_MonthlyPack, ECurrencyChangedSource.MonthlyPack, CShopPacksConfig.MonthlyPackIntervalPurchasing, null, purchasing, rewardFactory);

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
        packs = [promotion, weeklyPack, monthlyPack, .. starterPacks];
    }

    public void SetupTransportData(CShopPacksTransportData data)
    {
        weeklyPack.PurchasedTimeInSeconds = data.PurchasedWeeklyPackTimeInSeconds;
        monthlyPack.PurchasedTimeInSeconds = data.PurchasedMonthlyPackTimeInSeconds;
        foreach (var pack in data.StarterPacks)
            GetStarterPackData(pack.Id)?.SetUnlockTime(pack.UnlockTimeInSeconds);
    }

    public CShopPack GetPack(EPlayerPackId id) => Array.Find(packs, pack => pack.Id == id)!;

    /// <summary>None for an offer that is no pack.</summary>
    public CShopPack? FindPack(EShopOfferId offer)
    {
        foreach (var pack in packs)
            if (pack.OfferId == offer)
                return pack;
        return null;
    }

    /// <summary>A pack of the week or the month rests now.</summary>
    public void NotePurchase(EShopOfferId offer)
    {
        if (FindPack(offer) is CRepeatedPack pack)
            pack.PurchasedTimeInSeconds = CTime.UnixTimestamp();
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

    public void RefreshAutoOpenStarterPack(EPlayerPackId id) => GetStarterPackData(id)?.RefreshAutoOpenMenuTime();
}
