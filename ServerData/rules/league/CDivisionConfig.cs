namespace ServerData;

public sealed class CDivisionConfig(EDivisionId id, CDivisionBonus divisionBonus, CLeagueSetting leagueSetting)
{
    /// <summary>The position among all divisions, counted from the lowest.</summary>
    public int DivisionIndex { get; internal set; }

    public EDivisionId Id { get; } = id;
    public CDivisionBonus DivisionBonus { get; } = divisionBonus;
    public CLeagueSetting LeagueSetting { get; } = leagueSetting;
}
