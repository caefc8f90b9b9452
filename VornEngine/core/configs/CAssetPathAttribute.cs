namespace VornEngine;

/// <summary>The folder of a settings asset inside the resources.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CAssetPathAttribute(string pPath) : Attribute
{
    public string Path { get; } = pPath;
}
