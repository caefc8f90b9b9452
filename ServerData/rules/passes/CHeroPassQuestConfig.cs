namespace ServerData;

/// <summary>A quest of the hero pass that pays in currencies only. No table holds one.</summary>
public sealed class CHeroPassQuestConfig(EHeroPassQuestId id, int count, bool isFree, CCurrencyReward[] rewards)
    : CTaskConfig<EHeroPassQuestId>(id, count, rewards)
{
    public bool IsFree { get; } = isFree;
    public int WeightedProbability { get; private set; }

    public void SetGeneratedWeightProbability(int weight) => WeightedProbability = weight;
}
