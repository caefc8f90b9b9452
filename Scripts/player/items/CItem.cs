using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One piece of a hero's equipment. Its rank limits its level, and its level decides its one stat.</summary>
public sealed partial class CItem
{
    private readonly CItemConfig config;
    private readonly CPlayer player;
    private readonly CServerHits serverHits;
    private readonly CHero hero;
    private readonly CAnalytics analytics;
    private int calculatedToMaxRank;

    public CItem(CItemTransportData data, CItemConfig config, CPlayer player, CHero hero, CServerHits serverHits, CAnalytics analytics)
    {
        this.config = config;
        this.player = player;
        this.serverHits = serverHits;
        this.hero = hero;
        this.analytics = analytics;
        Rank = data.Rank;
        Level = data.Level;
    }

    /// <summary>How far the wallet reached when the price of <see cref="EItemUpgradeType.ToMax"/> was last asked for.</summary>
    public int CalculatedToMaxLevel { get; set; }

    public int Rank { get; set; }
    public int Level { get; set; }
    public int MaxLevel => Rank * CItemsConfig.LevelsPerRank;
    public bool IsMaxUpgraded => IsTop(Rank, Level);

    /// <summary>What the item gives.</summary>
    public CAttribute Attribute => GetAttribute(Level);

    /// <inheritdoc cref="CItemsConfig.GetIngot"/>
    public static ECurrencyId GetIngotType(EItemType itemType) => CItemsConfig.GetIngot(itemType);

    public CAttribute GetAttribute(int itemLevel) => config.GetPrimaryStat(itemLevel);

    public EItemType GetItemType() => config.ItemType;

    /// <summary>Empty once there is nothing left to buy.</summary>
    public CUpgradePrice GetUpgradePrice(SUpgradeSettings settings)
    {
        var price = new CUpgradePrice();
        if (IsMaxUpgraded)
            return price;

        if (settings.UpgradeType == EItemUpgradeType.ToMax)
        {
            AddWhatThePlayerCanPay(price);
            return price;
        }

        if (GetTarget(settings) is not (var newRank, var newLevel))
        {
            CDebug.LogError($"Pro UpgredeType {settings.UpgradeType} neni definovany case!", ELogCategory.Ventry);
            return price;
        }

        for (var level = Level; level < newLevel; level++)
            price.AddLevelUpPrice(level);
        for (var rank = Rank; rank < newRank; rank++)
            price.AddRankUpPrice(rank, GetItemType());
        return price;
    }

    public bool CanBeUpgraded(SUpgradeSettings settings)
    {
        if (IsMaxUpgraded || (settings.UpgradeType == EItemUpgradeType.ToSpecificLevel && Level >= settings.ToLevel))
            return false;

        return player.PlayerCurrencies.HasEnoughCurrencies(GetUpgradePrice(settings).FullPrice);
    }

    /// <summary>Pays and improves the item at once, then tells the server. The caller refreshes the hero's stats.</summary>
    /// <param name="startTransform">Where the money flies from.</param>
    public bool TryUpgrade(SUpgradeSettings settings, Transform? startTransform, long todayPlayTime)
    {
        // What the player gets is settled before the payment: whoever hears of that may ask for a new price.
        var price = GetUpgradePrice(settings);
        if (!CanBeUpgraded(settings))
            return false;

        if (GetTarget(settings) is not (var newRank, var newLevel))
        {
            CDebug.LogError($"Neznamy UpgradeType \"{settings.UpgradeType}\" - neni pro nej definovan case!", ELogCategory.Ventry);
            return false;
        }

        if (!player.PlayerCurrencies.TryToSpendCurrencies(CAnalytics.ECurrencyChangedSource.ItemLevelUp, startTransform, null, price.LevelUpPrice)
            || !player.PlayerCurrencies.TryToSpendCurrencies(CAnalytics.ECurrencyChangedSource.ItemRankUp, startTransform, null, price.RankUpPrice))
            return false;

        var (ranks, levels) = (newRank - Rank, newLevel - Level);
        (Rank, Level) = (newRank, newLevel);
        CountForQuests(ranks, levels);
        var record = new CUpgradeItemHitRecord(hero.Uid, hero.Id, GetItemType(), settings.UpgradeType, Rank, ranks, Level, levels);
        serverHits.Hit<CUpgradeItemHitRequest, CUpgradeItemHitResponse>(new CUpgradeItemHitRequest(record, todayPlayTime)).SuccessCallback(OnUpgraded).Go();
        return true;
    }

    private static bool IsTop(int rank, int level) => rank >= CItemsConfig.MaxRank && level >= rank * CItemsConfig.LevelsPerRank;

    private void AddNextStep(CUpgradePrice price, int rank, int level)
    {
        if (level < rank * CItemsConfig.LevelsPerRank)
            price.AddLevelUpPrice(level);
        else
            price.AddRankUpPrice(rank, GetItemType());
    }

    private void AddWhatThePlayerCanPay(CUpgradePrice price)
    {
        var (rank, level) = (Rank, Level);
        while (!IsTop(rank, level))
        {
            var step = new CUpgradePrice();
            AddNextStep(step, rank, level);
            if (!player.PlayerCurrencies.HasEnoughCurrencies([.. price.FullPrice, .. step.FullPrice]))
                break;

            AddNextStep(price, rank, level);
            if (level < rank * CItemsConfig.LevelsPerRank)
                level++;
            else
                rank++;
        }
        CalculatedToMaxLevel = level;
        calculatedToMaxRank = rank;

        // So that the screen can tell what is missing.
        if (price.FullPrice.Length == 0)
            AddNextStep(price, rank, level);
    }

    /// <returns>The rank and the level after the upgrade; none for an unknown kind.</returns>
    private (int Rank, int Level)? GetTarget(SUpgradeSettings settings) => settings.UpgradeType switch
    {
        EItemUpgradeType.OneLevel or EItemUpgradeType.ToRankUp when Level >= MaxLevel => (Rank + 1, Level),
        EItemUpgradeType.OneLevel => (Rank, Level + 1),
        EItemUpgradeType.ToRankUp => (Rank, MaxLevel),
        EItemUpgradeType.ToSpecificLevel => GetTarget(Math.Max(Math.Min(settings.ToLevel, CItemsConfig.MaxItemLevel), Level)),
        EItemUpgradeType.ToMax => (calculatedToMaxRank, CalculatedToMaxLevel),
        _ => null,
    };

    /// <summary>A level comes with the rank that it needs.</summary>
    private (int Rank, int Level) GetTarget(int level) => (Math.Max((level - 1) / CItemsConfig.LevelsPerRank + 1, Rank), level);

    private void CountForQuests(int ranks, int levels)
    {
        if (levels > 0)
            player.Count(CDeeds.ItemLeveledUp(GetItemType(), levels));
        if (ranks > 0)
            player.Count(CDeeds.ItemRankedUp(GetItemType(), Rank, ranks));
    }

    /// <summary>One answer may tell of several items: quick upgrades travel together.</summary>
    private void OnUpgraded(CUpgradeItemHitResponse response)
    {
        player.ReportMission(response.CanSendCompleteProgressionQuestToAnalytics);

        foreach (var upgrade in response.Upgrades)
        {
            if (player.Heroes.HeroesList.Find(owned => owned.Uid == upgrade.HeroUid) is not { } upgraded)
                continue;

            if (upgrade.LevelDiff != 0)
                analytics.ItemLevelUp(upgrade.HeroId, upgraded.Rarity.Id, upgrade.ItemType, upgrade.NewLevel, upgrade.LevelDiff, upgrade.UpgradeType);
            if (upgrade.RankDiff != 0)
                analytics.ItemRankUp(upgrade.HeroId, upgraded.Rarity.Id, upgrade.ItemType, upgrade.NewRank, upgrade.RankDiff, upgrade.UpgradeType);
        }
    }

    /// <summary>How far the player wants to go.</summary>
    /// <param name="toLevel">For <see cref="EItemUpgradeType.ToSpecificLevel"/> only.</param>
    public readonly struct SUpgradeSettings(EItemUpgradeType upgradeType, int toLevel = 0)
    {
        public EItemUpgradeType UpgradeType { get; } = upgradeType;
        public int ToLevel { get; } = toLevel;
    }
}
