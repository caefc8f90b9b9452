using System.Globalization;

namespace ServerData;

// The kinds of hero-pass quests that need to say which action counts. Their ids are written to messages and stored data.

public sealed class CBuyOfferInTraderMenuHeroPassQuestConfig(
    int count, IReward[] rewards, bool isFree, EHeroId heroOfferId, ECurrencyId currencyOfferId)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.BuyOfferInTrader, count, rewards, isFree)
{
    public EHeroId HeroOfferId { get; } = heroOfferId;
    public ECurrencyId CurrencyOfferId { get; } = currencyOfferId;

    public override string GetId() => $"{Id}.{HeroOfferId}.{CurrencyOfferId}";
}

public sealed class CPlayStageHeroPassQuestConfig(int count, IReward[] rewards, bool isFree, EGameMode gameMode)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.PlayStage, count, rewards, isFree)
{
    public EGameMode GameMode { get; } = gameMode;

    public override string GetId() => $"{Id}.{GameMode}";
}

public sealed class CGetHeroRarityHeroPassQuestConfig(int count, IReward[] rewards, bool isFree, EHeroRarity rarity)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.GetHeroRarity, count, rewards, isFree)
{
    public EHeroRarity Rarity { get; } = rarity;

    public override string GetId() => $"{Id}.{Rarity}";
}

public sealed class CGetCountStarsInGameModeHeroPassQuestConfig(
    IReward[] rewards, bool isFree, int countStars, EGameMode gameMode)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.GetCountStarsInGameMode, countStars, rewards, isFree)
{
    public int CountStars { get; } = countStars;
    public EGameMode GameMode { get; } = gameMode;

    public override string GetId() => $"{Id}.{GameMode}.{CountStars}";
}

public sealed class CLevelUpHeroHeroPassQuestConfig(
    int count, IReward[] rewards, bool isFree, EAffinity affinity, EHeroRarity rarity, EHeroRole role)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.LevelUpHero, count, rewards, isFree)
{
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity Rarity { get; } = rarity;
    public EHeroRole Role { get; } = role;

    public override string GetId() => $"{Id}.{Affinity}.{Rarity}.{Role}";
}

public sealed class CRankUpHeroHeroPassQuestConfig(
    int count, IReward[] rewards, bool isFree, EAffinity affinity, EHeroRarity rarity, EHeroRole role)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.RankUpHero, count, rewards, isFree)
{
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity Rarity { get; } = rarity;
    public EHeroRole Role { get; } = role;

    public override string GetId() => $"{Id}.{Affinity}.{Rarity}.{Role}";
}

/// <summary>The win must be worth at least this many times the usual.</summary>
public sealed class CWinPvpBattleInArenaWithLeastStreak(int count, IReward[] rewards, bool isFree, float winStreak)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.WinPvpBattleInArenaWithLeastStreak, count, rewards, isFree)
{
    public float WinStreak { get; } = winStreak;

    public override string GetId() => string.Create(CultureInfo.InvariantCulture, $"{Id}.{WinStreak}");
}

public sealed class CUnlockPassRewardHeroPassQuestConfig(
    int count, IReward[] rewards, bool isFree, EPassRewardId passRewardId)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.UnlockPassReward, count, rewards, isFree)
{
    public EPassRewardId PassRewardId { get; } = passRewardId;

    public override string GetId() => $"{Id}.{PassRewardId}";
}

public sealed class CBuyShopOfferHeroPassQuestConfig(int count, IReward[] rewards, bool isFree, EShopOfferId offerId)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.BuyShopOffer, count, rewards, isFree)
{
    public EShopOfferId OfferId { get; } = offerId;

    public override string GetId() => $"{Id}.{OfferId}";
}

public sealed class CLevelUpItemHeroPassQuestConfig(int count, IReward[] rewards, bool isFree, EItemType itemType)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.LevelUpItem, count, rewards, isFree)
{
    public EItemType ItemType { get; } = itemType;

    public override string GetId() => $"{Id}.{ItemType}";
}

public sealed class CRankUpItemHeroPassQuestConfig(int count, IReward[] rewards, bool isFree, EItemType itemType)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.RankUpItem, count, rewards, isFree)
{
    public EItemType ItemType { get; } = itemType;

    public override string GetId() => $"{Id}.{ItemType}";
}

public sealed class CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig(
    int count, IReward[] rewards, bool isFree, EAffinity affinityId)
    : CBaseHeroPassQuestConfig(EHeroPassQuestId.IncreaseBonusInRespectMenu, count, rewards, isFree)
{
    public EAffinity AffinityId { get; } = affinityId;

    public override string GetId() => $"{Id}.{AffinityId}";
}
