namespace ServerData;

/// <summary>A buff that changes an attribute while it lasts, by the power with which it was applied.</summary>
public sealed class CAttributeBuffConfig(EBuffId id, bool isNegative, bool tickOnStart, bool stackable, EAttributeId attribute)
    : CBuffConfig(id, isNegative, tickOnStart, stackable)
{
    public EAttributeId Attribute { get; } = attribute;
}
