using ServerData;

namespace Client;

/// <summary>One fight: rounds of enemies, what it costs, and how the player has done.</summary>
public abstract class CStage(IReward.Factory rewardFactory, IRound[] rounds, CAnalytics? analytics, CPlayer player)
{
    /// <summary>A boss weighs as much as ten enemies when a lost fight pays for those that fell.</summary>
    public const int BossExtraEnemies = 9;

    public IRound[] Rounds { get; } = rounds;
    public int RoundsCount => Rounds.Length;
    public int TotalCountEnemies { get; protected set; } = CountEnemies(rounds);
    public bool IsCompleted { get; protected set; }

    /// <summary>From 0 to 3.</summary>
    public int StarsCount { get; protected set; }

    /// <summary>The stars before the last fight.</summary>
    public int previousStarsCount { get; protected set; }

    public abstract IReadOnlyList<SCurrency> EntryCosts { get; }
    public abstract EFightLayout FightLayout { get; }
    public abstract bool IsBossStage { get; }

    /// <summary>Cells on each side.</summary>
    public abstract int UnitsCount { get; }

    /// <summary>From 0, in its dungeon.</summary>
    public abstract int Index { get; }

    public abstract ESceneId SceneId { get; }

    /// <summary>Null for stages that nobody asks about.</summary>
    protected CAnalytics? Analytics { get; } = analytics;

    protected CPlayer Player { get; } = player;
    protected IReward.Factory RewardFactory { get; } = rewardFactory;

    public int GetCountEnemies() => CountEnemies(Rounds) + (IsBossStage ? BossExtraEnemies : 0);

    /// <summary>The part of all enemies that has fallen. Nobody has where nobody stood.</summary>
    public decimal GetDeadRatio(int deadEnemies) => TotalCountEnemies == 0 ? 0 : (decimal)deadEnemies / TotalCountEnemies;

    public abstract void SendAvailableProgressRewardToAnalytics();

    private static int CountEnemies(IRound[] rounds) => rounds.Sum(round => round.Enemies.Count(enemy => enemy != null));
}
