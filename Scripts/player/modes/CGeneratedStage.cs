/*
 * Base for stages whose values come in through the constructor instead of from a stage config.
 * Victories leave only the completed flag here, without stars or time, and the rewards are created
 * once, together with the stage.
 */
using ServerData;

namespace Client;

/// <summary>A stage that is put together while the game runs.</summary>
public abstract class CGeneratedStage(
    int index, bool isBossStage, EFightLayout fightLayout, SCurrency[] entryCosts, ServerData.IReward[] completeRewards,
    IReward.Factory rewardFactory, IRound[] rounds, CAnalytics? analytics, CPlayer player)
    : CStage(rewardFactory, rounds, analytics, player)
{
    public override int Index { get; } = index;
    public override bool IsBossStage { get; } = isBossStage;
    public override EFightLayout FightLayout { get; } = fightLayout;
    /// <summary>
    /// Follows from the layout alone, so the two cannot disagree.
    /// </summary>
    public override int UnitsCount { get; } = CStageConfig.LayoutToUnitCount(fightLayout);
    public override IReadOnlyList<SCurrency> EntryCosts { get; } = entryCosts;
    public IReward[] CompleteRewards { get; } = Array.ConvertAll(completeRewards, rewardFactory.Create);

    public virtual void Complete() => IsCompleted = true;

    /// <summary>
    /// A new list each time, so a caller may add or remove entries without changing
    /// CompleteRewards; the reward objects themselves are shared.
    /// </summary>
    public List<IReward> GetRewards() => [.. CompleteRewards];

    public override void SendAvailableProgressRewardToAnalytics()
    {
    }
}
