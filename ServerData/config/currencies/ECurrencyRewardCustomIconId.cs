namespace ServerData;

/// <summary>Pictures that a currency reward can show in place of its currency's own icon.</summary>
public enum ECurrencyRewardCustomIconId
{
    None = 0,
    PileOfCrystals = 1,
    PouchOfCrystals = 2,
    ChestOfCrystals = 3,
    WagonOfCrystals = 4,
    HoardOfCrystals = 5,
}
