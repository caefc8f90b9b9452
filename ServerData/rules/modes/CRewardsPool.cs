using VornEngine;

namespace ServerData;

/// <summary>Rewards of which every fight gives one.</summary>
public sealed class CRewardsPool
{
    /// <summary>
    /// These come in ones, so a lost fight cannot pay a part of them. It lowers their chance instead of their amount.
    /// </summary>
    public static readonly IReadOnlySet<ECurrencyId> DeadEnemiesCoefModifiesProbabilityCurrencyIds = new HashSet<ECurrencyId>
    {
        ECurrencyId.ScrollCommon,
        ECurrencyId.ScrollUncommon,
        ECurrencyId.ScrollRare,
        ECurrencyId.ScrollEpic,
        ECurrencyId.HeroXpNectar,
        ECurrencyId.Ambrosia3Rank,
        ECurrencyId.Ambrosia4Rank,
        ECurrencyId.Ambrosia5Rank,
    };

    private readonly List<CReward> rewards = [];

    public int Count => rewards.Count;

    /// <param name="reward">A currency reward of <see cref="ECurrencyId.None"/> stands for getting nothing.</param>
    /// <param name="weightedProbabilityValueConfig">The weight of the reward, by the total index of the stage.</param>
    public CRewardsPool AddReward(IReward reward, CValueConfig weightedProbabilityValueConfig)
    {
        rewards.Add(new CReward(reward, weightedProbabilityValueConfig));
        return this;
    }

    /// <summary>
    /// Takes exactly one number from the shared generator, whatever the pool holds, so that client and server stay together.
    /// </summary>
    /// <param name="deadEnemiesCoef">The part of the enemies that fell; 1 after a victory.</param>
    public IReward GetRandomReward(int stageTotalIndex, float deadEnemiesCoef)
    {
        var drawn = CWeightedProbability.GetRandomItem(
            rewards, null, item => item!.Reward.ToString()!, item => item!.GetWeightedProbability(stageTotalIndex, deadEnemiesCoef));
        var reward = drawn?.Reward ?? new CCurrencyReward(new SCurrency(ECurrencyId.None, 0));

        if (reward is CValueConfigCurrencyReward byLevel)
            reward = byLevel.GetCurrencyRewardByValueConfig(stageTotalIndex);

        return reward is CCurrencyReward { Currency: var currency } && deadEnemiesCoef < 1 && !IsWholeOrNothing(currency.Id)
            ? new CCurrencyReward(new SCurrency(currency.Id, (int)(currency.Value * deadEnemiesCoef)))
            : reward;
    }

    private static bool IsWholeOrNothing(ECurrencyId id) => DeadEnemiesCoefModifiesProbabilityCurrencyIds.Contains(id);

    private sealed class CReward(IReward reward, CValueConfig weightedProbabilityValueConfig)
    {
        public IReward Reward => reward;

        public int GetWeightedProbability(int stageTotalIndex, float deadEnemiesCoef)
        {
            var weight = weightedProbabilityValueConfig.LevelValue(stageTotalIndex);
            if (reward is CCurrencyReward { Currency.Id: var id } && IsWholeOrNothing(id))
                weight *= deadEnemiesCoef;
            return (int)weight;
        }
    }
}
