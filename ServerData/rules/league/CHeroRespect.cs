namespace ServerData;

/// <summary>Holds the list of what respect points improve.</summary>
public static class CHeroRespect
{
    public enum EAttribute
    {
        Hp = 0,
        Attack = 1,
        Defense = 2,
        Speed = 3,
        Accuracy = 4,
        Resistance = 5,
        CritRate = 6,
        CritDamage = 7,
        AffinityBonus = 8,
    }
}
