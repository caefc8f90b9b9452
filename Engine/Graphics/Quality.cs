namespace Engine;

public enum ShadowQuality
{
    None,
    Simple,
    Soft,
}

/// <summary>What a player may trade for speed.</summary>
/// <param name="Scale">Height of the drawn picture compared with the window's.</param>
/// <param name="StillScenery">Draws the scenery only when the camera has moved; leaves no longer sway.</param>
/// <param name="Outlines">Figures have an ink line around them, which draws them a second time.</param>
public sealed record Quality(float Scale, ShadowQuality Shadows, bool Bloom, bool SmoothEdges, bool DepthOfField, bool StillScenery, bool Outlines)
{
    private static int applied = -1;

    static Quality() => VornEngine.StaticState.OnRestart(() => applied = -1);

    /// <summary>From the plainest, as <see cref="App.QualityLevel"/> counts them.</summary>
    public static readonly IReadOnlyList<Quality> Levels =
    [
        new(0.6f, ShadowQuality.Simple, Bloom: true, SmoothEdges: true, DepthOfField: false, StillScenery: true, Outlines: false),
        new(0.8f, ShadowQuality.Simple, Bloom: true, SmoothEdges: true, DepthOfField: false, StillScenery: true, Outlines: true),
        new(1, ShadowQuality.Soft, Bloom: true, SmoothEdges: true, DepthOfField: true, StillScenery: false, Outlines: true),
    ];

    public static Quality Current => Levels[Math.Clamp(App.QualityLevel, 0, Levels.Count - 1)];

    /// <summary>Switches the keywords of all shaders to the current level.</summary>
    internal static void Apply()
    {
        if (applied == App.QualityLevel)
            return;

        applied = App.QualityLevel;
        var now = Current;
        Shader.SetKeyword("NO_SHADOWS", now.Shadows == ShadowQuality.None);
        Shader.SetKeyword("SOFT_SHADOWS", now.Shadows == ShadowQuality.Soft);
        Shader.SetKeyword("OUTLINES", now.Outlines);
    }
}
