/*
 * Adds glow without changing the picture that passes through. Apply draws the bright parts into a
 * smaller texture, has the nested blur spread them, and leaves the intensity and the blurred
 * texture in composeData, from which the composer feeds its shader. The blurred texture therefore
 * stays taken until OnAfterRenderCompleted. The nested blur is set up, cleaned and destroyed along
 * with this effect.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Lets bright light shine over its surroundings.</summary>
public class CPostProcessBloom : CPostProcessBase
{
    private const string SoftKneeKeyword = "_USE_SOFT_KNEE";
    private const int MostRows = 720;

    private static readonly int Filter = Shader.Id("_Filter"), Intensity = Shader.Id("_BloomIntensity"), Glow = Shader.Id("_BloomTex");

    [Authored] private CPostProcessBlur blur = null!;
    [Authored] private SSoftKnee softKnee;
    [Authored] private float bloomIntensity = 1;

    /// <summary>What is left of the picture's size before the blur begins. What the blur would drop at once need not be drawn first.</summary>
    [Authored] private float extractDownsample = 1;

    private readonly SComposeData[] composeData = new SComposeData[2];
    private Material? material;

    public override string ComposeKeyword => "_BLOOM_ENABLED";
    public override SComposeData[] ComposeData => composeData;

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        blur.Init(stack);
        // Init can run again after OnDisable, which resets only the initialized flag; a material
        // that is still there is kept.
        material ??= MakeMaterial("Hidden/VornEngine/BloomExtract");
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        if (material?.CanDraw() != true)
            return null;

        CGraphics.TrySetActiveShaderKeyword(material, SoftKneeKeyword, softKnee.useSoftKnee);
        if (softKnee.useSoftKnee)
            material.SetVector(Filter, softKnee.ToFilter());

        // A 1920x1080 input with extractDownsample 0.5 gives min(1080, 720) * 0.5 = 360 rows and
        // 360 / 1080 * 1920 = 640 columns.
        var height = MathF.Min(input.Height, MostRows) * extractDownsample;
        var extract = RenderTexture.Take((int)(height / input.Height * input.Width), (int)height, format: CRenderTexture.DefaultFormat);
        CGraphics.Blit(input, extract, material, 0, clearTarget: false);
        // The blur's return value is null by design; its result is read from BlurredTexture below.
        blur.Apply(extract);
        extract.Release();
        composeData[0] = new SComposeData(Intensity, CMath.GammaToLinearSpace(bloomIntensity));
        composeData[1] = new SComposeData(Glow, blur.BlurredTexture);
        return null;
    }

    public override void OnAfterRenderCompleted()
    {
        blur.OnAfterRenderCompleted();
        // Drops the reference to the texture that the blur has just released; the composer skips
        // empty entries.
        Array.Clear(composeData);
    }

    public override void DoCleanup()
    {
        blur.DoCleanup();
        Array.Clear(composeData);
    }

    protected override void DoDestroy()
    {
        blur.Destroy();
        Objects.Destroy(material);
        material = null;
    }

    /// <summary>Only light above the threshold shines, with a soft passage below it.</summary>
    private struct SSoftKnee
    {
        [Authored] public bool useSoftKnee;
        [Authored] public float threshold;

        /// <summary>How far the passage reaches down, as a part of the threshold.</summary>
        [Authored] public float softThreshold;

        public readonly Vector4 ToFilter()
        {
            // Threshold 1 and softThreshold 0.5 give a knee of 0.5 and the filter (1, 0.5, 1,
            // about 0.5). The tiny addend prevents a division by zero when the knee is 0.
            var knee = threshold * softThreshold;
            return new Vector4(threshold, threshold - knee, 2 * knee, 0.25f / (knee + 0.00001f));
        }
    }
}
