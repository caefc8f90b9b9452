using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// All that changes a fighter's numbers at the moment: buffs, auras, its place. The other controllers listen and count it
/// in. Whoever adds an attribute removes that same object again.
/// </summary>
public sealed class CAttributeController
{
    /// <summary>What is left of a stat whatever lowers it: without speed no turn would ever come.</summary>
    private const float LowestCoef = 0.05f;

    public readonly CEvent<CAttribute> OnAttributeAdded = new(true, 0);
    public readonly CEvent<CAttribute> OnAttributeRemoved = new(true, 0);

    private readonly List<CAttribute> attributes = [];

    /// <summary>The factor that percentages add up to.</summary>
    public static float Limit(float coef) => Math.Max(coef, LowestCoef);

    public void Setup(CHero hero)
    {
        attributes.Clear();
        foreach (var attribute in hero.Attributes)
            AddAttribute(attribute);
    }

    public void AddAttribute(CAttribute attribute)
    {
        attributes.Add(attribute);
        OnAttributeAdded.Invoke(attribute);
    }

    public void RemoveAttribute(CAttribute attribute)
    {
        var place = attributes.FindIndex(other => ReferenceEquals(other, attribute));
        if (place < 0)
            return;

        attributes.RemoveAt(place);
        OnAttributeRemoved.Invoke(attribute);
    }

    public void Reset()
    {
        while (attributes.Count > 0)
            RemoveAttribute(attributes[0]);
    }
}
