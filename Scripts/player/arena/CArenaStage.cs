/*
 * Ties a generated stage to the arena: completing it runs the base completion, then records the
 * victory, which marks the opponent as won and raises the win streak.
 */
using Quellrun.Server;
using ServerData;

namespace Client;

/// <summary>The fight against one opponent.</summary>
public sealed class CArenaStage(
    int index, bool isBossStage, bool isBotEnemy, EFightLayout fightLayout, SCurrency[] entryCosts, ServerData.IReward[] completeRewards,
    IReward.Factory rewardFactory, IRound[] rounds, CAnalytics analytics, CPlayer player)
    : CGeneratedStage(index, isBossStage, fightLayout, entryCosts, completeRewards, rewardFactory, rounds, analytics, player)
{
    /// <summary>The server has made the opponent up.</summary>
    public bool IsBotEnemy { get; } = isBotEnemy;

    public override ESceneId SceneId => CArenaConfig.ArenaMap;

    public override void Complete()
    {
        base.Complete();
        // Index is matched against each opponent's own Index, not the place in the sorted list.
        // WinStage throws if Enemies is null or lacks it.
        Player.GameModes.Arena.WinStage(Index);
    }
}

public sealed class CArenaRound(CHeroTransportData?[] enemies) : CGeneratedRound(enemies)
{
    public override EBossSetup BossSetup => EBossSetup.None;
    public override bool IsBossRound => false;
}
