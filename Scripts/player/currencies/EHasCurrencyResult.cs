namespace Client;

/// <summary>What keeps the player from paying.</summary>
public enum EHasCurrencyResult
{
    None = 0,
    HasEnough = 1,
    MissingEnergy = 2,
    MissingArenaBattleMedal = 3,
    MissingOther = 4,
}
