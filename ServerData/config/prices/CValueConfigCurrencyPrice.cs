namespace ServerData;

/// <summary>A price that depends on a level, such as that of the next upgrade.</summary>
public sealed class CValueConfigCurrencyPrice(ECurrencyId currencyId, CValueConfig valueConfig) : IPrice
{
    public CCurrencyPrice GetCurrencyPriceByValueConfig(int level) =>
        new(new SCurrency(currencyId, (int)valueConfig.LevelValue(level)));
}
