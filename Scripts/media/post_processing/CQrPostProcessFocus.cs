/*
 * Blurs the picture away from a fixed place in the scene. Apply makes a blurred copy and passes
 * it, the depths and the camera's distances on as compose data, to be mixed in under the compose
 * keyword. The blur is a nested effect, so set-up, the end of a render and cleanup are handed on
 * to it.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Keeps one place of the scene sharp and softens what is far before or behind it, from some quality on.</summary>
public sealed class CQrPostProcessFocus : CPostProcessBase, ISetSettings
{
    /// <summary>What is sharp, as a part of the distance.</summary>
    private const float SharpRange = 0.45f;

    private static readonly int Blur = Shader.Id("_FocusBlur"), Depth = Shader.Id("_FocusDepth");
    private static readonly int Distance = Shader.Id("_FocusDistance"), Range = Shader.Id("_FocusRange"), Near = Shader.Id("_FocusNear"), Far = Shader.Id("_FocusFar");

    [Authored] private EQuality minQuality;
    [Authored] private CPostProcessBlur blur = null!;
    [Authored] private Vector3 place;

    private readonly SComposeData[] composeData = new SComposeData[6];
    private CSettings? settings;

    public override string ComposeKeyword => "_FOCUS_ENABLED";
    public override SComposeData[] ComposeData => composeData;
    /// <summary>
    /// Until settings have been handed over, quality does not hold the effect back.
    /// </summary>
    public override bool IsEnabled => base.IsEnabled && (settings == null || settings.CurrentQuality >= minQuality);

    public void SetSettings(CSettings settings) => this.settings = settings;

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        blur.Init(stack);
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        var camera = Camera.Rendering!;
        var distance = Vector3.Distance(camera.Transform.Position, place);
        blur.Apply(input);
        composeData[0] = new SComposeData(Blur, blur.BlurredTexture);
        composeData[1] = new SComposeData(Depth, input.Depth);
        composeData[2] = new SComposeData(Distance, distance);
        // The range grows with the distance: a place 10 units away gives 10 * 0.45 = 4.5.
        composeData[3] = new SComposeData(Range, distance * SharpRange);
        composeData[4] = new SComposeData(Near, camera.Near);
        composeData[5] = new SComposeData(Far, camera.Far);
        // No picture of its own comes out, the result travels in composeData.
        return null;
    }

    public override void OnAfterRenderCompleted()
    {
        blur.OnAfterRenderCompleted();
        // The array outlives the render, so clearing it lets go of that render's textures.
        Array.Clear(composeData);
    }

    public override void DoCleanup() => blur.DoCleanup();
}
