using System.Numerics;
using Engine;

namespace VornEngine;

public enum EPostProcessFlareType
{
    Additive = 0,
    AlphaBlended = 1,
}

/// <summary>Which reflections a flare has.</summary>
public sealed class CPostProcessFlareSetup : Asset
{
    [Authored] private float globalScale = 1;

    /// <summary>How much elements grow while the sun crosses the edge of the picture.</summary>
    [Authored] private float edgeScaleMultiplier = 1;

    [Authored] private float fadeUpdateSpeed = 5;
    [Authored] private Color globalTint = Color.White;

    /// <summary>What hides the sun.</summary>
    [Authored] private LayerMask collisionMask;

    [Authored] private SElement[] elements = [];

    public float GlobalScale => globalScale;
    public float EdgeScaleMultiplier => edgeScaleMultiplier;
    public float FadeUpdateSpeed => fadeUpdateSpeed;
    public Color GlobalTint => globalTint;
    public LayerMask CollisionMask => collisionMask;

    public SElement[] GetElements(EPostProcessFlareType type) => Array.FindAll(elements, element => element.Type == type);

    public struct SElement
    {
        [Authored] public Vector3 Offset;
        [Authored] public Vector2 Scale;
        [Authored] public Color Tint;

        /// <summary>Degrees.</summary>
        [Authored] public float Rotation;

        /// <summary>It turns about the middle of the picture together with the sun.</summary>
        [Authored] public bool SphericalRotation;

        /// <summary>The part of the way from the sun to the lens, in percent.</summary>
        [Authored] public float Distance;

        [Authored] public EPostProcessFlareType Type;

        /// <summary>The sprite in the atlas.</summary>
        [Authored] public int Index;
    }
}

/// <summary>The pictures of reflections.</summary>
public sealed class CPostProcessFlareAtlas : Asset
{
    [Authored] private Texture texture = null!;
    [Authored] private SElement[] elements = [];

    public Texture Texture => texture;

    /// <summary>An empty area, with a line in the log, when there is no such sprite.</summary>
    public Rect GetCoordinates(int index)
    {
        foreach (var element in elements)
            if (element.Index == index)
                return element.Coordinates;

        EngineLog.Write(LogType.Error, $"Flare Error - Unknown atlas sprite with index {index}", this);
        return default;
    }

    public struct SElement
    {
        /// <summary>From 0 to 1 across the texture.</summary>
        [Authored] public Rect Coordinates;

        [Authored] public int Index;
    }
}
