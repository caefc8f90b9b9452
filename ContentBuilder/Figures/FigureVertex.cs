using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace ContentBuilder;

/// <summary>A vertex as the graphics card reads it: 32 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FigureVertex
{
    /// <summary>How the shader <c>Figure</c> finds its inputs.</summary>
    public static readonly VertexLayout Layout = new(32,
        new VertexPart(0, 3, VertexPartType.Float, false, 0),
        new VertexPart(2, 4, VertexPartType.SignedByte, true, 12),
        new VertexPart(1, 4, VertexPartType.UnsignedByte, true, 16),
        new VertexPart(5, 4, VertexPartType.UnsignedByte, true, 20),
        new VertexPart(4, 2, VertexPartType.UnsignedShort, true, 24),
        new VertexPart(6, 2, VertexPartType.UnsignedByte, false, 28));

    public Vector3 Position;

    /// <summary>Normal in X, Y and Z as signed bytes.</summary>
    public Color32 Normal;

    /// <summary>Red, green, blue; the last byte is how open the spot is to the sky.</summary>
    public Color32 Color;

    /// <summary>Gloss, metal, glow; the last byte is the share of the first bone.</summary>
    public Color32 Surface;

    /// <summary>Place in the face picture in 1/65535; 0, 0 is clear.</summary>
    public ushort FaceU, FaceV;

    public byte FirstBone, SecondBone;

    /// <summary>The vertex belongs to something in a hand. The shader does not read it.</summary>
    public bool IsHeld;

    private readonly byte padding;

    /// <summary>From -1 to 1 each.</summary>
    public static Color32 PackSigned(Vector3 v) => new(PackSigned(v.X), PackSigned(v.Y), PackSigned(v.Z), 0);

    /// <summary>From 0 to 1 each.</summary>
    public static Color32 Pack(Vector3 v, float w) => new Color(v.X, v.Y, v.Z, w);

    private static byte PackSigned(float part) => (byte)(sbyte)MathF.Round(Math.Clamp(part, -1, 1) * sbyte.MaxValue);
}
