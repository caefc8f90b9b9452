using Engine;

namespace VornEngine;

/// <summary>Looks up each colour in a table: slices of equal blue side by side, red to the right, green upwards.</summary>
public sealed class CPostProcessColorGradeLUT : CPostProcessBase
{
    private static readonly int Lut = Shader.Id("_LUT");

    [Authored] private Texture lutTexture = null!;

    private Material? material;
    private RenderTexture? tempRenderTexture;

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        material ??= MakeMaterial("Hidden/VornEngine/LUTColorGrading");
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        material?.SetTexture(Lut, lutTexture);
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
