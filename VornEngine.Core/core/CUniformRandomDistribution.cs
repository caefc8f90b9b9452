namespace VornEngine;

/// <summary>
/// Luck without long dry spells: the chance starts low, grows with every failure and falls back after a success, so that
/// the average is the chance that was asked for. Chances that are the same in whole percents share their progress.
/// </summary>
public class CUniformRandomDistribution
{
    // By how much a chance of so many percent grows with each failure. Client and server need exactly these numbers.
    private static readonly float[] chanceTable =
    [
        0f, 0.0001611328f, 0.0006103492f, 0.001390287f, 0.002450562f, 0.003812454f, 0.00544064f, 0.007358261f, 0.009589888f, 0.01202478f,
        0.01469073f, 0.01783203f, 0.02094635f, 0.02451059f, 0.02819672f, 0.03222107f, 0.03644421f, 0.04079834f, 0.04570862f, 0.05053855f,
        0.05546875f, 0.0610963f, 0.06668884f, 0.07258219f, 0.07850874f, 0.08446875f, 0.09119834f, 0.09778266f, 0.1045927f, 0.111832f,
        0.1189695f, 0.1262213f, 0.1338988f, 0.1418493f, 0.1500781f, 0.1580311f, 0.1662726f, 0.1752441f, 0.1833201f, 0.1924883f,
        0.2017426f, 0.2110553f, 0.220342f, 0.2302755f, 0.2397724f, 0.2494584f, 0.2596484f, 0.27014f, 0.280897f, 0.29093f,
        0.3019776f, 0.3127797f, 0.322937f, 0.3341516f, 0.3480469f, 0.360863f, 0.3735327f, 0.3854644f, 0.3983658f, 0.4104217f,
        0.4230034f, 0.4348656f, 0.4462058f, 0.4577338f, 0.4695821f, 0.4809301f, 0.4931479f, 0.5079261f, 0.5298079f, 0.5507703f,
        0.5715531f, 0.5903955f, 0.611093f, 0.6303659f, 0.649352f, 0.6665279f, 0.6846761f, 0.7016721f, 0.7180756f, 0.7338443f,
        0.7496008f, 0.7645162f, 0.7801579f, 0.7954523f, 0.8106738f, 0.8250977f, 0.8370593f, 0.8508409f, 0.8628125f, 0.8759527f,
        0.8885157f, 0.9015872f, 0.9131664f, 0.9247211f, 0.9358692f, 0.9473711f, 0.9582562f, 0.9691508f, 0.9795209f, 0.9899905f,
        1f,
    ];

    private readonly Dictionary<int, float> accumulatedChances;

    public CUniformRandomDistribution() => accumulatedChances = [];

    /// <summary>Goes on where a distribution stood when it was saved.</summary>
    public CUniformRandomDistribution(IDictionary<int, float> accumulatedChances, int checksCount)
    {
        this.accumulatedChances = new Dictionary<int, float>(accumulatedChances);
        ChecksCount = checksCount;
    }

    /// <summary>Checks since the last reset.</summary>
    public int ChecksCount { get; set; }

    /// <summary>Succeeds at the latest with the check that brings <see cref="ChecksCount"/> to <paramref name="overrideMaxChecksCount"/>.</summary>
    public bool Check(double chance, int overrideMaxChecksCount = int.MaxValue, bool resetChecksCount = true, CSeededRandom? customRandom = null)
    {
        ChecksCount++;
        var index = GetIndex(chance);
        TryCreateAccumulatedIndex(index);

        // A check that succeeds by its count draws as well, so that both sides stay at the same place of their sequence.
        var drawn = customRandom?.NextDouble() ?? CThreadSafeRandom.NextDouble();
        if (drawn < accumulatedChances[index] || ChecksCount >= overrideMaxChecksCount)
        {
            ResetChance(index, resetChecksCount);
            return true;
        }

        accumulatedChances[index] += chanceTable[index];
        return false;
    }

    /// <summary>Counts a failure without drawing.</summary>
    public void SimulateCheck(double chance)
    {
        ChecksCount++;
        var index = GetIndex(chance);
        TryCreateAccumulatedIndex(index);
        accumulatedChances[index] += chanceTable[index];
    }

    /// <summary>A check whose failure changes nothing.</summary>
    public bool RawCheck(double chance, bool resetChecksCount = true)
    {
        var index = GetIndex(chance);
        TryCreateAccumulatedIndex(index);
        if (CThreadSafeRandom.NextDouble() >= accumulatedChances[index])
            return false;

        ResetChance(index, resetChecksCount);
        return true;
    }

    public float GetAccumulatedChance(double chance)
    {
        var index = GetIndex(chance);
        TryCreateAccumulatedIndex(index);
        return accumulatedChances[index];
    }

    /// <summary>How many checks a chance needs on average.</summary>
    public int GetMaxChecksCount(double chance) => CMath.RoundToInt(1 / chance);

    public void ResetChecksCount() => ChecksCount = 0;

    public Dictionary<int, float> CloneCurrentAccumulatedChances() => new(accumulatedChances);

    private void ResetChance(int index, bool resetChecksCount)
    {
        if (resetChecksCount)
            ResetChecksCount();
        accumulatedChances[index] = chanceTable[index];
    }

    private void TryCreateAccumulatedIndex(int index) => accumulatedChances.TryAdd(index, chanceTable[index]);

    private static int GetIndex(double chance) => CMath.RoundToInt(CMath.Clamp01(chance) * 100);
}
