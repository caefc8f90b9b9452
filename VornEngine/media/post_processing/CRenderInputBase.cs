using Engine;

namespace VornEngine;

/// <summary>Decides into what kind of texture a camera draws before the effects.</summary>
public abstract class CRenderInputBase : Asset
{
    public abstract SRenderImageConfig GetConfig();

    /// <summary>Hand it back after the picture.</summary>
    public RenderTexture GetRenderInput()
    {
        var config = GetConfig();
        // Without a graphics card each sample costs as much as a pixel.
        var samples = GraphicsDevice.Current.IsSoftware ? 1 : config.aaSteps;
        var texture = RenderTexture.Take(config.width, config.height, config.depth, samples, CRenderTexture.DefaultFormat);
        texture.Filter = config.filterMode;
        return texture;
    }
}

/// <param name="aaSteps">At how many points of a pixel the card looks for edges.</param>
/// <param name="depth">Bits of the depths.</param>
public struct SRenderImageConfig(int width, int height, int depth, int aaSteps, string name = "Input")
{
    [Authored] public int aaSteps = aaSteps;
    [Authored] public int width = width;
    [Authored] public int height = height;
    [Authored] public int depth = depth;
    [Authored] public Filter filterMode = Filter.Linear;
    [Authored] public string name = name;
}

/// <summary>A small picture, for whatever needs no details.</summary>
public sealed class CRenderInput : CRenderInputBase
{
    private const int PartOfScreen = 5;

    public override SRenderImageConfig GetConfig() => new(Screen.Width / PartOfScreen, Screen.Height / PartOfScreen, depth: 16, aaSteps: 4);
}
