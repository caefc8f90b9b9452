using Engine;
using ServerData;

namespace Client;

/// <summary>An attribute with its value, as a content file holds it.</summary>
public sealed class CAttributeConfig
{
    [Authored] private EAttributeId attributeId;
    [Authored] private float value;

    public EAttributeId AttributeId => attributeId;
    public float Value => value;

    public CAttribute CreateAttribute() => new(attributeId, value);
}
