namespace VornEngine;

/// <summary>The limits within which a <see cref="RangedFloat"/> of a content file should lie.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float min, float max) : Attribute
{
    public float Min { get; set; } = min;
    public float Max { get; set; } = max;
}

/// <summary>The limits within which a <see cref="RangedInt"/> of a content file should lie.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeIntAttribute(int pMin, int pMax) : Attribute
{
    public int Min { get; } = pMin;
    public int Max { get; } = pMax;
}

/// <summary>Marks a field that only code sets.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute
{
}

/// <summary>Names the type of the objects that a path leads to.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CObjectPathAttribute(Type pType) : Attribute
{
    public Type Type = pType;
}
