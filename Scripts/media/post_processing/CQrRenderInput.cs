using Engine;
using VornEngine;

namespace Client;

/// <summary>Scenes are drawn as large as the player's quality says.</summary>
public sealed class CQrRenderInput : CRenderInputBase
{
    [Authored] private int antiAliasingSteps = 4;

    /// <summary>Bits of the depths.</summary>
    [Authored] private int colorDepth = 16;

    private CSettings? settings;

    /// <summary>A camera that draws into a picture of its own fills that one.</summary>
    public (int Width, int Height) ScreenSize => Camera.Rendering?.Target is { } picture
        ? (picture.Width, picture.Height)
        : settings?.RawScreenSize ?? (Screen.Width, Screen.Height);

    /// <summary>The first ones stay: there is one set of settings for the whole run.</summary>
    public void SetSettings(CSettings settings) => this.settings ??= settings;

    public override SRenderImageConfig GetConfig()
    {
        var (width, height) = ScreenSize;
        return new SRenderImageConfig(width, height, colorDepth, antiAliasingSteps);
    }
}
