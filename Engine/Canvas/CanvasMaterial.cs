using System.Numerics;

namespace Engine;

/// <summary>
/// A look for pictures and texts of canvases, as content files describe it. What it says goes into the vertices, so it
/// costs no draw call.
/// </summary>
public sealed class CanvasMaterial : Material
{
    internal static readonly int GreyId = Shader.Id("grey"), GlowId = Shader.Id("glow");
    internal static readonly int OutlineId = Shader.Id("outline"), OutlineColorId = Shader.Id("outlineColor");
    internal static readonly int ShadowId = Shader.Id("shadow"), ShadowBlurId = Shader.Id("shadowBlur"), ShadowColorId = Shader.Id("shadowColor");
    internal static readonly int FootId = Shader.Id("foot");

    public CanvasMaterial() : base(Shader.Find("Canvas") ?? throw new InvalidOperationException("the shader 'Canvas' is not there"))
    {
    }

    /// <summary>How far a picture is drained to grey, from 0 to 1.</summary>
    [Authored]
    public float Grey
    {
        get => GetFloat(GreyId);
        set => SetFloat(GreyId, value);
    }

    /// <summary>0 covers what lies behind a picture, 1 adds light to it.</summary>
    [Authored]
    public float Glow
    {
        get => GetFloat(GlowId);
        set => SetFloat(GlowId, value);
    }

    /// <summary>The width of the outline around letters, in units.</summary>
    [Authored]
    public float Outline
    {
        get => GetFloat(OutlineId);
        set => SetFloat(OutlineId, value);
    }

    [Authored]
    public Color OutlineColor
    {
        get => GetColor(OutlineColorId);
        set => SetColor(OutlineColorId, value);
    }

    /// <summary>By how much the shadow of letters is shifted.</summary>
    [Authored]
    public Vector2 Shadow
    {
        get => new(GetVector(ShadowId).X, GetVector(ShadowId).Y);
        set => SetVector(ShadowId, new Vector4(value, 0, 0));
    }

    [Authored]
    public float ShadowBlur
    {
        get => GetFloat(ShadowBlurId);
        set => SetFloat(ShadowBlurId, value);
    }

    [Authored]
    public Color ShadowColor
    {
        get => GetColor(ShadowColorId);
        set => SetColor(ShadowColorId, value);
    }

    /// <summary>What the colour of letters is multiplied with at their foot.</summary>
    [Authored]
    public Color Foot
    {
        get => GetColor(FootId);
        set => SetColor(FootId, value);
    }
}
