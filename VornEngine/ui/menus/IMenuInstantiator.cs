using Engine;

namespace VornEngine;

/// <summary>Makes menus from their templates. The game's own one also injects them.</summary>
public interface IMenuInstantiator
{
    CMenuBase Instantiate(CMenuBase template, Transform parent);
}

public sealed class CBaseMenuInstantiator : IMenuInstantiator
{
    public CMenuBase Instantiate(CMenuBase template, Transform parent) => Objects.Copy(template, parent);
}
