namespace ServerData;

/// <summary>How much of a currency the player has.</summary>
public sealed class CPlayerCurrencyTransportData(ECurrencyId id, int value)
{
    public ECurrencyId CurrencyId { get; private set; } = id;
    public int Value { get; private set; } = value;
}
