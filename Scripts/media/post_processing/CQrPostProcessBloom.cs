using Engine;
using VornEngine;

namespace Client;

/// <summary>Bloom from some quality on.</summary>
public sealed class CQrPostProcessBloom : CPostProcessBloom, ISetSettings
{
    [Authored] private EQuality minQuality;

    private CSettings? settings;

    public override bool IsEnabled => base.IsEnabled && (settings == null || settings.CurrentQuality >= minQuality);

    public void SetSettings(CSettings settings) => this.settings = settings;
}

/// <summary>Colour grading from some quality on. It happens while the picture is put together, which saves a pass over all of it.</summary>
public sealed class CQrPostProcessColorGrading : CPostProcessColorGradeSimple, ISetSettings
{
    [Authored] private EQuality minQuality;

    private CSettings? playersSettings;

    public override bool IsEnabled => base.IsEnabled && (playersSettings == null || playersSettings.CurrentQuality >= minQuality);

    public void SetSettings(CSettings settings) => playersSettings = settings;

    public override RenderTexture? Apply(RenderTexture input)
    {
        Shader.Globals.Set(ColorMatrix, settings.ToMatrix());
        return null;
    }
}
