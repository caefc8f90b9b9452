using Engine;

namespace VornEngine;

/// <summary>A menu that its manager makes from a template.</summary>
public sealed class CMenuReference
{
    [Authored] public CMenuBase Menu = null!;

    /// <summary>Where the copy goes; without it, where the manager puts all of them.</summary>
    [Authored] public Transform? OverrideParent;
}
