using VornEngine;

namespace ServerData;

/// <summary>
/// A quest of the hero pass. Kinds that need to say which action counts are classes of their own; a filter of none lets every
/// action count.
/// </summary>
public class CBaseHeroPassQuestConfig(EHeroPassQuestId id, int count, IReward[] rewards, bool isFree)
    : CTaskConfig<EHeroPassQuestId>(id, count, rewards), CWeightedProbability.IItem
{
    public virtual string Name => "";

    public virtual int WeightedProbability { get; private set; }

    /// <summary>False for a quest that counts only with a premium pass.</summary>
    public bool IsFree { get; } = isFree;

    public int UnlockPlayerLevel { get; private set; }

    /// <summary>Players gather it already before the hero pass opens for them.</summary>
    public bool CountsBeforeHeroPass => Id is EHeroPassQuestId.PlayStage or EHeroPassQuestId.BuyOfferInTrader or EHeroPassQuestId.LevelUpItem
        or EHeroPassQuestId.WinPvpBattleInArenaWithLeastStreak or EHeroPassQuestId.IncreaseBonusInRespectMenu;

    /// <summary>The name of this very quest, by which the server speaks of it.</summary>
    public virtual string GetId() => Id.ToString();

    public void SetGeneratedWeightProbability(int weight) => WeightedProbability = weight;

    public void SetUnlockPlayerLevel(int level) => UnlockPlayerLevel = level;
}
