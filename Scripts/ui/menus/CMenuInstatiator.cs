using Engine;
using VornEngine;

namespace Client;

/// <summary>Makes menus that have their services before their manager sets them up.</summary>
public sealed class CMenuInstatiator(Container diContainer) : IMenuInstantiator
{
    public CMenuBase Instantiate(CMenuBase template, Transform parent) => diContainer.Instantiate(template, parent);
}
