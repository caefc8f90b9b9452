namespace ServerData;

/// <summary>What a player gets for reaching a level.</summary>
public sealed class CPlayerLevelUpRewardConfig(int level, SCurrency[] currencies)
{
    public int Level { get; } = level;
    public SCurrency[] Currencies { get; } = currencies;
}
