namespace ServerData;

public class CBuffConfig(EBuffId id, bool isNegative, bool tickOnStart, bool stackable)
{
    public EBuffId Id { get; } = id;

    /// <summary>A negative buff can be resisted, and cleansing debuffs removes it.</summary>
    public bool IsNegative { get; } = isNegative;

    /// <summary>Counts down and acts at the start of its owner's turn, otherwise at the end.</summary>
    public bool TickOnStart { get; } = tickOnStart;

    /// <summary>Several can stand on one fighter; otherwise the stronger one stays.</summary>
    public bool Stackable { get; } = stackable;
}
