/*
 * Turns a level into a fixed currency reward; the cast to int drops the fraction, so 12.9 gives
 * 12.
 */
namespace ServerData;

public sealed class CValueConfigCurrencyReward(ECurrencyId currencyId, CValueConfig valueConfig) : IReward
{
    public CCurrencyReward GetCurrencyRewardByValueConfig(int level) =>
        new(new SCurrency(currencyId, (int)valueConfig.LevelValue(level)));
}
