using Engine;

namespace VornEngine;

/// <summary>A part of a menu that appears and goes with an animation.</summary>
public interface IAnimatedElement
{
    /// <summary>Its animation runs.</summary>
    bool IsActive { get; }

    EAnimatedElementState State { get; }

    /// <param name="host">Runs the steps.</param>
    /// <param name="startPoint">From 0 to 1; none starts where it fits best.</param>
    void Show(Component host, string name, float? startPoint = null);

    /// <inheritdoc cref="Show"/>
    void Hide(Component host, string name);

    void Stop();
}
