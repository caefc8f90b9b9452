using Engine;
using VornEngine;

namespace Client;

/// <summary>Makes copies that have their services before their first hook runs.</summary>
public sealed class CQrObjectInstatiator(Container container) : IObjectInstatiator
{
    public T Instantiate<T>(T template, Transform? parent) where T : Component => container.Instantiate(template, parent);
}
