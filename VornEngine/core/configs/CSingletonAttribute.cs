namespace VornEngine;

/// <summary>How a <see cref="CSingleton{T}"/> comes into the scene when none is there.</summary>
/// <param name="pName">The template among the resources; empty for a new object.</param>
/// <param name="pPersistant">Whether its object survives scene loads.</param>
/// <param name="pBundleId">The bundle of the template, if it lies in one.</param>
/// <param name="pBundledName">The template's name in that bundle; empty for none.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CSingletonAttribute(string pName, bool pPersistant, int pBundleId = 0, string pBundledName = "") : Attribute
{
    public readonly string name = pName;
    public readonly int bundleId = pBundleId;
    public readonly string bundledName = pBundledName;
    public readonly bool persistant = pPersistant;
}
