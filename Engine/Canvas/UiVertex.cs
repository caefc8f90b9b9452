using System.Numerics;

namespace Engine;

/// <summary>
/// A corner of a graphic's mesh, in the space of its rectangle. The first two numbers of <see cref="Uv0"/> are texture
/// coordinates, and those of <see cref="Uv1"/> are free for the shader of the graphic's material.
/// </summary>
public struct UiVertex
{
    public Vector3 Position;
    public Color32 Color;
    public Vector4 Uv0;
    public Vector4 Uv1;
}
