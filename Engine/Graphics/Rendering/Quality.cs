namespace Engine;

public enum ShadowQuality
{
    None,
    Simple,
    Soft,
}

/// <summary>What a player may trade for speed.</summary>
/// <param name="Rows">The scene is drawn with at most so many rows of pixels and then enlarged, however large the window is.</param>
/// <param name="Samples">At how many points of a pixel a graphics card looks for edges. The processor always looks at one.</param>
/// <param name="StillScenery">Draws the scenery only when the camera has moved; leaves no longer sway.</param>
/// <param name="Outlines">Figures have an ink line around them, which draws them a second time.</param>
public sealed record Quality(int Rows, int Samples, ShadowQuality Shadows, bool Bloom, bool SmoothEdges, bool DepthOfField, bool StillScenery, bool Outlines)
{
    /// <summary>A picture that is only a little smaller than the window would be blurred and save next to nothing.</summary>
    private const float WorthShrinking = 0.85f;

    /// <summary>Without a graphics card the processor's cores share the work. Fewer of them draw figures with outlines too slowly.</summary>
    private const int ProcessorsForOutlines = 4;

    private static int applied = -1;

    static Quality() => VornEngine.StaticState.OnRestart(() => applied = -1);

    /// <summary>From the plainest, as <see cref="App.QualityLevel"/> counts them.</summary>
    public static readonly IReadOnlyList<Quality> Levels =
    [
        new(576, 1, ShadowQuality.Simple, Bloom: true, SmoothEdges: true, DepthOfField: false, StillScenery: true, Outlines: false),
        new(720, 4, ShadowQuality.Simple, Bloom: true, SmoothEdges: true, DepthOfField: false, StillScenery: true, Outlines: true),
        new(1440, 4, ShadowQuality.Soft, Bloom: true, SmoothEdges: true, DepthOfField: true, StillScenery: false, Outlines: true),
    ];

    public static Quality Current => Levels[Math.Clamp(App.QualityLevel, 0, Levels.Count - 1)];

    /// <summary>The level to begin with on this machine, until the player chooses another.</summary>
    public static int FirstLevel => !GraphicsDevice.Current.IsSoftware ? Levels.Count - 1 : Environment.ProcessorCount >= ProcessorsForOutlines ? 1 : 0;

    /// <summary>How large a picture of so many rows is drawn, compared with what is shown.</summary>
    public float ScaleOf(int rows) => Rows < rows * WorthShrinking ? Rows / (float)rows : 1;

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
