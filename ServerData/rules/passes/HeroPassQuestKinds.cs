/*
 * Gives each kind of quest the target it is about, and an id made of the kind and that target.
 * CHeroPassSectionQuests finds a quest by comparing this text exactly, and CHeroPassQuestsConfig
 * takes the first match over its sections. Enum values go in by member name, so renaming a member,
 * or changing the order of the parts, changes ids that are already stored. The count, the rewards
 * and isFree are not part of the id: two quests that differ only in these would share one, and the
 * later could not be found.
 */
using System.Globalization;

namespace ServerData;

// The kinds of hero-pass quests that need to say which action counts. Their ids are written to messages and stored data.

public sealed class CBuyOfferInTraderMenuHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EHeroId heroOfferId, ECurrencyId currencyOfferId)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EHeroId HeroOfferId { get; } = heroOfferId;
    public ECurrencyId CurrencyOfferId { get; } = currencyOfferId;

    /// <summary>
    /// A None target stays in the text, as in BuyOfferInTrader.None.None, so the id has three parts
    /// whatever the quest asks for.
    /// </summary>
    public override string GetId() => $"{Id}.{HeroOfferId}.{CurrencyOfferId}";
}

public sealed class CPlayStageHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EGameMode gameMode)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EGameMode GameMode { get; } = gameMode;

    /// <summary>
    /// The mode keeps apart the campaign and arena quests, which share a kind and a section.
    /// </summary>
    public override string GetId() => $"{Id}.{GameMode}";
}

public sealed class CGetHeroRarityHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EHeroRarity rarity)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EHeroRarity Rarity { get; } = rarity;

    public override string GetId() => $"{Id}.{Rarity}";
}

public sealed class CGetCountStarsInGameModeHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, int countStars, EGameMode gameMode)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public int CountStars { get; } = countStars;
    public EGameMode GameMode { get; } = gameMode;

    /// <summary>
    /// Both parts are needed: the same mode may be asked for with another number of stars. One star
    /// in the campaign ends in Campaign.1.
    /// </summary>
    public override string GetId() => $"{Id}.{GameMode}.{CountStars}";
}

/// <summary>
/// Takes affinity, rarity and role, while the calls in CHeroPassQuestsConfig name the role first.
/// The three are different enums, so a mix-up does not compile.
/// </summary>
public sealed class CLevelUpHeroHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EAffinity affinity, EHeroRarity rarity, EHeroRole role)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity Rarity { get; } = rarity;
    public EHeroRole Role { get; } = role;

    /// <summary>
    /// The unused targets keep their place as None. With the kind LevelUpHero, the quest for tanks
    /// is LevelUpHero.None.None.Tank and the one for fire LevelUpHero.Fire.None.None.
    /// </summary>
    public override string GetId() => $"{Id}.{Affinity}.{Rarity}.{Role}";
}

public sealed class CRankUpHeroHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EAffinity affinity, EHeroRarity rarity, EHeroRole role)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity Rarity { get; } = rarity;
    public EHeroRole Role { get; } = role;

    /// <summary>
    /// Has the same shape as the id for levelling up, so only the kind in front tells the two
    /// apart.
    /// </summary>
    public override string GetId() => $"{Id}.{Affinity}.{Rarity}.{Role}";
}

/// <summary>The win must be worth at least this many times the usual.</summary>
public sealed class CWinPvpBattleInArenaWithLeastStreak(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, float winStreak)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public float WinStreak { get; } = winStreak;

    /// <summary>
    /// The invariant culture keeps the id the same on every machine: 1.5 would otherwise become 1,5
    /// under some locales and no longer match. A whole number has no decimals, so 3 is written as
    /// 3.
    /// </summary>
    public override string GetId() => string.Create(CultureInfo.InvariantCulture, $"{Id}.{WinStreak}");
}

public sealed class CUnlockPassRewardHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EPassRewardId passRewardId)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EPassRewardId PassRewardId { get; } = passRewardId;

    public override string GetId() => $"{Id}.{PassRewardId}";
}

public sealed class CBuyShopOfferHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EShopOfferId offerId)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EShopOfferId OfferId { get; } = offerId;

    public override string GetId() => $"{Id}.{OfferId}";
}

public sealed class CLevelUpItemHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EItemType itemType)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EItemType ItemType { get; } = itemType;

    /// <summary>
    /// One id for each item type, which lets the loops in CHeroPassQuestsConfig add a quest per
    /// type without a clash.
    /// </summary>
    public override string GetId() => $"{Id}.{ItemType}";
}

public sealed class CRankUpItemHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EItemType itemType)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EItemType ItemType { get; } = itemType;

    /// <summary>
    /// Differs from the id for levelling up the same item type only by the kind.
    /// </summary>
    public override string GetId() => $"{Id}.{ItemType}";
}

public sealed class CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig(
    EHeroPassQuestId id, int count, IReward[] rewards, bool isFree, EAffinity affinityId)
    : CBaseHeroPassQuestConfig(id, count, rewards, isFree)
{
    public EAffinity AffinityId { get; } = affinityId;

    public override string GetId() => $"{Id}.{AffinityId}";
}
