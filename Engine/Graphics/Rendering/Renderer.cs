using VornEngine;

namespace Engine;

/// <summary>A component that is seen. Each picture asks it what it has to show.</summary>
public abstract class Renderer : Component
{
    internal static readonly List<Renderer> Live = [];

    static Renderer() => StaticState.OnRestart(Live.Clear);

    /// <summary>Throws a shadow where the sun shines.</summary>
    [Authored]
    public bool CastsShadow { get; set; } = true;

    /// <summary>Adds the meshes to draw. For a shadow, <see cref="DrawList.ForShadow"/> is set.</summary>
    protected internal abstract void Collect(DrawList list);

    protected internal override void OnEnable() => Live.Add(this);

    protected internal override void OnDisable() => Live.Remove(this);
}
