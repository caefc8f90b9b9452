/*
 * Builds a chain of ever smaller textures, then draws each back into the next larger one until the
 * first size is reached. Apply returns null, and callers read BlurredTexture instead, which holds
 * until the next Apply or a cleanup. Textures in progress belong to cachedTextures and the
 * finished one to BlurredTexture, so that each is released once. Subclasses change how a step is
 * drawn by overriding Blit.
 */
using Engine;

namespace VornEngine;

/// <summary>Blurs a picture by halving it several times and growing it again. The picture itself stays as it is.</summary>
public class CPostProcessBlur : CPostProcessBase, IContentCheck
{
    private const int MostRows = 720;
    private const int Shrink = 0, Grow = 1;

    private static readonly int PixelOffset = Shader.Id("_PixelOffset");

    [Authored] private int downsampleIterations = 4;
    [Authored] private float initialDownsample = 1;
    [Authored] private float pixelOffset = 1;
    [Authored] private bool bloomAlphaChannel;

    private readonly RenderTexture?[] cachedTextures = new RenderTexture?[16];
    private Material? material;

    /// <summary>The result, until the picture is finished.</summary>
    public RenderTexture? BlurredTexture { get; private set; }

    public override void Init(CPostProcessStack stack)
    {
        base.Init(stack);
        material = MakeMaterial(bloomAlphaChannel ? "Hidden/VornEngine/BlurKawaseWithAlpha" : "Hidden/VornEngine/BlurKawase");
    }

    public override RenderTexture? Apply(RenderTexture input)
    {
        // Gives back an earlier result that was not cleaned up, and leaves BlurredTexture null if
        // the shader cannot draw.
        ReleaseTextures();
        if (material?.CanDraw(Shrink) != true || !material.CanDraw(Grow))
            return null;

        material.SetFloat(PixelOffset, pixelOffset);
        // Never more rows than the input has. For 1920x1080 and initialDownsample 1 this gives 720
        // rows and 1280 columns; four iterations then take 1280x720, 640x360, 320x180 and 160x90.
        var rows = MathF.Min(initialDownsample * MathF.Min(input.Height, MostRows), input.Height);
        int width = (int)(rows / input.Height * input.Width), height = (int)rows;
        var result = input;
        for (var k = 0; k < downsampleIterations; k++)
        {
            var smaller = cachedTextures[k] = RenderTexture.Take(width, height, format: CRenderTexture.DefaultFormat);
            Blit(result, smaller, material, Shrink, clearTarget: false);
            result = smaller;
            (width, height) = (width / 2, height / 2);
        }
        // With four iterations slot 3 is drawn into 2, 2 into 1 and 1 into 0. With one iteration
        // the loop is skipped and the only texture is the result.
        for (var k = downsampleIterations - 2; k >= 0; k--)
        {
            var larger = cachedTextures[k]!;
            Blit(result, larger, material, Grow, clearTarget: false);
            result.Release();
            // An emptied slot keeps ReleaseTextures from releasing this texture a second time.
            cachedTextures[k + 1] = null;
            result = larger;
        }
        // Ownership passes from the slot to BlurredTexture.
        cachedTextures[0] = null;
        BlurredTexture = result;
        return null;
    }

    public override void OnAfterRenderCompleted() => ReleaseTextures();

    public override void DoCleanup() => ReleaseTextures();

    public IEnumerable<string> FindFaults()
    {
        // Each iteration needs a slot. With none, the caller's input would become BlurredTexture
        // and be released here as well.
        if (downsampleIterations < 1 || downsampleIterations > cachedTextures.Length)
            yield return $"a blur has 1 to {cachedTextures.Length} iterations";
    }

    protected virtual void Blit(RenderTexture source, RenderTexture destination, Material mat, int materialPass, bool clearTarget) =>
        CGraphics.Blit(source, destination, mat, materialPass, clearTarget);

    protected override void DoDestroy()
    {
        Objects.Destroy(material);
        material = null;
    }

    private void ReleaseTextures()
    {
        for (var i = 0; i < cachedTextures.Length; i++)
        {
            cachedTextures[i]?.Release();
            cachedTextures[i] = null;
        }
        BlurredTexture?.Release();
        BlurredTexture = null;
    }
}
