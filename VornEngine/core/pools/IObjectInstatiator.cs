using Engine;

namespace VornEngine;

/// <summary>Makes the copies of templates for pools. The game's own one also injects them.</summary>
public interface IObjectInstatiator
{
    T Instantiate<T>(T template, Transform? parent) where T : Component;
}

public sealed class CBaseObjectInstantiator : IObjectInstatiator
{
    public T Instantiate<T>(T template, Transform? parent) where T : Component => Objects.Copy(template, parent);
}
