using Engine;

namespace VornEngine;

/// <summary>Makes the edges of the picture look out of focus. The blur before it in the stack gives the soft picture.</summary>
public sealed class CPostProcessFakeDoF : CPostProcessBase
{
    private static readonly int Mask = Shader.Id("_DoFMask"), Blur = Shader.Id("_DoFBlur");

    /// <summary>White where the picture is soft.</summary>
    [Authored] private Texture dofMask = null!;

    /// <summary>How far the mask has white from the lower and the upper edge on.</summary>
    [Authored] private float reach = 0.5f;

    private readonly SComposeData[] composeData = new SComposeData[2];

    public override string ComposeKeyword => "_DOF_ENABLED";
    public override SComposeData[] ComposeData => composeData;
    public override float ComposeReach => reach;

    public override RenderTexture? Apply(RenderTexture input)
    {
        composeData[0] = new SComposeData(Mask, dofMask);
        composeData[1] = new SComposeData(Blur, PostProcessController!.GetPostProcessModule<CPostProcessBlurForDoF>()?.BlurredTexture);
        return null;
    }
}
