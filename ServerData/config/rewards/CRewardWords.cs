namespace ServerData;

/// <summary>The words in which the tables speak of rewards.</summary>
internal static class CRewardWords
{
    public static CCurrencyReward Currency(ECurrencyId id, int amount) => new(new SCurrency(id, amount));
}
