/*
 * Hands the level to the given formula and returns its result unchanged.
 */
namespace ServerData;

public sealed class CFormulaValueConfig(Func<int, float> formula, float randomCoef, float rangeCoef) : CValueConfig(randomCoef, rangeCoef)
{
    public override float LevelValue(int level) => formula(level);
}
