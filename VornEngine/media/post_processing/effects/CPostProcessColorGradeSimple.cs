using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Changes brightness, contrast and colours of the whole picture.</summary>
public class CPostProcessColorGradeSimple : CPostProcessBase
{
    protected static readonly int ColorMatrix = Shader.Id("_ColorMatrix");

    [Authored] protected CSimpyColorGradeSettings settings = new();

    private Material? material;
    private RenderTexture? tempRenderTexture;

    public override string ComposeKeyword => "_SIMPLE_COLOR_GRADE";

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        material = MakeMaterial("Hidden/VornGames/ColorCorrectionSimple");
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        material?.SetMatrix(ColorMatrix, settings.ToMatrix());
        // Nothing is left to grade when the picture is put together.
        Shader.Globals.Set(ColorMatrix, Matrix4x4.Identity);
        return tempRenderTexture = Repaint(input, material);
    }

    public override void OnAfterRenderCompleted()
    {
        tempRenderTexture?.Release();
        tempRenderTexture = null;
    }

    protected override void DoDestroy()
    {
        Objects.Destroy(material);
        material = null;
    }
}

public sealed class CSimpyColorGradeSettings
{
    [Authored] public float brightness = 1;
    [Authored] public float saturation = 1;
    [Authored] public float contrast = 1;
    [Authored] public float ROffset;
    [Authored] public float GOffset;
    [Authored] public float BOffset;

    /// <summary>
    /// Shifts the channels, then changes saturation, contrast about the middle, and brightness. It is meant for colours as
    /// rows, as all matrices here: what stands in its last row is added.
    /// </summary>
    public Matrix4x4 ToMatrix()
    {
        var grey = new Vector3(0.3086f, 0.6094f, 0.0820f) * (1 - saturation);
        var saturate = new Matrix4x4(
            grey.X + saturation, grey.X, grey.X, 0,
            grey.Y, grey.Y + saturation, grey.Y, 0,
            grey.Z, grey.Z, grey.Z + saturation, 0,
            0, 0, 0, 1);
        return Matrix4x4.CreateTranslation(ROffset, GOffset, BOffset) * saturate
            * Matrix4x4.CreateTranslation(new Vector3(-0.5f)) * Matrix4x4.CreateScale(contrast) * Matrix4x4.CreateTranslation(new Vector3(0.5f))
            * Matrix4x4.CreateTranslation(new Vector3(brightness - 1));
    }
}
