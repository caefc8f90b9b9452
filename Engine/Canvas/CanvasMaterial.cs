using System.Numerics;

namespace Engine;

/// <summary>
/// A look for pictures and texts of canvases, as content files describe it. What it says goes into the vertices, so it
/// costs no draw call.
/// </summary>
public sealed class CanvasMaterial : Material
{
    public CanvasMaterial() : base(Shader.Find("Canvas") ?? throw new InvalidOperationException("the shader 'Canvas' is not there"))
    {
    }

    /// <summary>How far a picture is drained to grey, from 0 to 1.</summary>
    [Authored]
    public float Grey
    {
        get => GetFloat(Shader.Id("grey"));
        set => SetFloat(Shader.Id("grey"), value);
    }

    /// <summary>0 covers what lies behind a picture, 1 adds light to it.</summary>
    [Authored]
    public float Glow
    {
        get => GetFloat(Shader.Id("glow"));
        set => SetFloat(Shader.Id("glow"), value);
    }

    /// <summary>The width of the outline around letters, in units.</summary>
    [Authored]
    public float Outline
    {
        get => GetFloat(Shader.Id("outline"));
        set => SetFloat(Shader.Id("outline"), value);
    }

    [Authored]
    public Color OutlineColor
    {
        get => GetColor(Shader.Id("outlineColor"));
        set => SetColor(Shader.Id("outlineColor"), value);
    }

    /// <summary>By how much the shadow of letters is shifted.</summary>
    [Authored]
    public Vector2 Shadow
    {
        get => new(GetVector(Shader.Id("shadow")).X, GetVector(Shader.Id("shadow")).Y);
        set => SetVector(Shader.Id("shadow"), new Vector4(value, 0, 0));
    }

    [Authored]
    public float ShadowBlur
    {
        get => GetFloat(Shader.Id("shadowBlur"));
        set => SetFloat(Shader.Id("shadowBlur"), value);
    }

    [Authored]
    public Color ShadowColor
    {
        get => GetColor(Shader.Id("shadowColor"));
        set => SetColor(Shader.Id("shadowColor"), value);
    }

    /// <summary>What the colour of letters is multiplied with at their foot.</summary>
    [Authored]
    public Color Foot
    {
        get => GetColor(Shader.Id("foot"));
        set => SetColor(Shader.Id("foot"), value);
    }
}
