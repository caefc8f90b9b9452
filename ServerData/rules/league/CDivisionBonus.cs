namespace ServerData;

/// <summary>What a division adds to the limits of currencies.</summary>
public sealed class CDivisionBonus(int maxEnergyBonus, int multiBattlesBonus, int maxArenaEnergyBonus)
{
    public int MaxEnergyBonus { get; } = maxEnergyBonus;
    public int MultiBattlesBonus { get; } = multiBattlesBonus;
    public int MaxArenaEnergyBonus { get; } = maxArenaEnergyBonus;
}
