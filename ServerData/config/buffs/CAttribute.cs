namespace ServerData;

/// <summary>A change to one stat of a fighter: an amount for the flat stats, a fraction (0.1 is ten per cent) for the others.</summary>
public sealed class CAttribute(EAttributeId id, float value = 1)
{
    public EAttributeId Id { get; } = id;
    public float Value { get; } = value;
}
