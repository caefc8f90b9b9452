using VornEngine;

namespace ServerData;

/// <summary>The luck of one hero rarity in one scroll.</summary>
public sealed class CQrUniformRandomDistribution : CUniformRandomDistribution
{
    public CQrUniformRandomDistribution()
    {
    }

    public CQrUniformRandomDistribution(IDictionary<int, float> accumulatedChances, int checksCount)
        : base(accumulatedChances, checksCount)
    {
    }

    /// <summary>
    /// How many checks in a row it takes until the chance that one of them succeeds has reached the expected one. The rules
    /// need the very same count everywhere, so the steps stay in single precision.
    /// </summary>
    /// <param name="rollChance">The chance of a single check, in percent.</param>
    public static int GetCheckCountForAccumulatedChance(float expectedAccumulatedChance, int rollChance)
    {
        var accepted = 1 - expectedAccumulatedChance;
        if (accepted >= 1)
            return 0;

        // A fresh distribution starts with the same chance that every failure adds.
        var increment = new CUniformRandomDistribution().GetAccumulatedChance(rollChance / 100.0);
        var chance = 0f;
        var allFailed = 1f;
        var count = 0;
        do
        {
            chance += increment;
            allFailed *= 1 - chance;
            count++;
        }
        while (allFailed > accepted);
        return count;
    }
}
