using Engine;

namespace VornEngine;

/// <summary>Puts the finished picture together: what the effects have prepared, and the look of the place.</summary>
public abstract class CPostProcessComposer : Asset
{
    private const int OpaquePass = 0, ClearPass = 1;

    /// <summary>A picture that is hardly smaller than where it goes to grows while it is put together. Below this, a pass of its own is cheaper.</summary>
    private const float WorthEnlarging = 0.85f;

    private static readonly int Source = Shader.Id("source");

    private readonly HashSet<string> activatedKeywords = [];
    private Material? material, copy;

    /// <summary>The effect that changes only the lower and the upper edge, if there is one.</summary>
    private (string? Keyword, float Reach) atEdges;

    public bool IsInitialized { get; private set; }

    protected Material? Material => material;

    public virtual void Init()
    {
        material ??= Shader.Find("Hidden/VornGames/Compose") is { } shader ? new Material(shader) : null;
        copy ??= Shader.Find("Copy") is { } copying ? new Material(copying) : null;
        IsInitialized = true;
    }

    /// <summary>Where the result goes to; none is where the camera draws.</summary>
    public abstract RenderTexture? GetTargetRt();

    public RenderTexture? Compose(RenderTexture input, CPostProcessBase[] effects)
    {
        if (material == null || copy == null)
            return null;

        SetUp(material, effects);
        var target = GetTargetRt();
        Finish(input, target ?? Camera.Rendering?.Target);
        return target;
    }

    public virtual void DoDestroy()
    {
        Objects.Destroy(material);
        material = null;
        activatedKeywords.Clear();
        IsInitialized = false;
    }

    protected override void OnDisable() => IsInitialized = false;

    private void SetUp(Material material, CPostProcessBase[] effects)
    {
        foreach (var keyword in activatedKeywords)
            material.SetKeyword(keyword, false);
        activatedKeywords.Clear();
        atEdges = default;
        foreach (var effect in effects)
        {
            if (effect.ComposeKeyword is not { Length: > 0 } keyword)
                continue;

            CGraphics.TrySetActiveShaderKeyword(material, keyword, effect.IsEnabled);
            if (!effect.IsEnabled)
                continue;

            activatedKeywords.Add(keyword);
            if (effect.ComposeReach < 0.5f)
                atEdges = (keyword, effect.ComposeReach);
            foreach (var data in effect.ComposeData ?? [])
                Set(material, data);
        }
    }

    private static void Set(Material material, in SComposeData data)
    {
        if ((data.renderTexture ?? data.texture2D) is { } texture)
            material.SetTexture(data.propertyHash, texture);
        else if (data.floatVal is { } number)
            material.SetFloat(data.propertyHash, number);
    }

    /// <summary>A much smaller picture is finished at its own size and only then enlarged: that costs less and looks the same.</summary>
    private void Finish(RenderTexture input, RenderTexture? target)
    {
        var pass = Camera.Rendering is { Background.A: > 0 } or null ? OpaquePass : ClearPass;
        if (pass == ClearPass && target != null)
            CGraphics.Clear(target, Color.Clear);
        if (input.Height >= (target?.Height ?? GraphicsDevice.Current.ScreenHeight) * WorthEnlarging)
        {
            Paint(input, target, pass);
            return;
        }

        var finished = RenderTexture.Take(input.Width, input.Height);
        if (pass == ClearPass)
            CGraphics.Clear(finished, Color.Clear);
        Paint(input, finished, pass);
        copy!.SetTexture(Source, finished);
        CGraphics.Blit(finished, target, copy, pass, clearTarget: false);
        finished.Release();
    }

    /// <summary>A graphics card that refuses the shader with all effects gets it without them.</summary>
    private void Paint(RenderTexture input, RenderTexture? target, int pass)
    {
        if (!material!.CanDraw(pass))
        {
            foreach (var keyword in activatedKeywords)
                material.SetKeyword(keyword, false);
            atEdges = default;
        }
        CGraphics.SetActiveRenderTextureAndClear(target, clearTarget: false, clearDepth: true);
        if (!material.CanDraw(pass))
        {
            copy!.SetTexture(Source, input);
            CGraphics.DrawFullscreenQuad(input, copy, pass);
        }
        else if (atEdges.Keyword != null)
            PaintEdgesApart(input, target, pass);
        else
            CGraphics.DrawFullscreenQuad(input, material, pass);
    }

    /// <summary>Without a graphics card, a tenth of the time goes into looking up what changes nothing in the middle.</summary>
    private void PaintEdgesApart(RenderTexture input, RenderTexture? target, int pass)
    {
        var (keyword, reach) = atEdges;
        CGraphics.DrawRows(input, target, material!, pass, 0, reach);
        CGraphics.DrawRows(input, target, material!, pass, 1 - reach, 1);
        material!.SetKeyword(keyword!, false);
        CGraphics.DrawRows(input, target, material, pass, reach, 1 - reach);
        material.SetKeyword(keyword!, true);
    }
}

/// <summary>Brings the picture to where the camera draws, which mostly is the screen.</summary>
public sealed class CPostProcessComposerToBackbuffer : CPostProcessComposer
{
    public override RenderTexture? GetTargetRt() => null;
}

/// <summary>Keeps the picture in a texture until the next one is there.</summary>
public sealed class CPostProcessComposerToRenderTexture : CPostProcessComposer
{
    [Authored] private SRenderImageConfig descriptor = new(1280, 720, depth: 0, aaSteps: 1);

    private RenderTexture? renderTexture;

    public void SetTargetTextureDescriptor(SRenderImageConfig descriptor) => this.descriptor = descriptor;

    public override void Init()
    {
        base.Init();
        Material?.SetKeyword("_IS_SCENE_CAMERA", true);
    }

    public override RenderTexture GetTargetRt()
    {
        renderTexture?.Release();
        return renderTexture = RenderTexture.Take(descriptor.width, descriptor.height, descriptor.depth, descriptor.aaSteps, CRenderTexture.DefaultFormat);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        renderTexture?.Release();
        renderTexture = null;
    }
}
