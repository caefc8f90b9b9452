using Engine;

namespace VornEngine;

/// <summary>Tells whoever builds a scene how large an object is.</summary>
public sealed class CVertexInfo : Component
{
    [Authored] public int vertsCount;
}
