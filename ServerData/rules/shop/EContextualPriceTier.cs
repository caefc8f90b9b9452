namespace ServerData;

/// <summary>How much of the usual price, in percent, a player is asked to pay. The numbers do not follow the names.</summary>
public enum EContextualPriceTier
{
    _100 = 0,
    _25 = 1,
    _50 = 2,
    _75 = 3,
    _125 = 4,
    _150 = 5,
    _200 = 6,
}
