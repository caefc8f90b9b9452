namespace Engine;

/// <summary>What a player may trade for speed while a scene is drawn.</summary>
/// <param name="MovingShadows">The sun throws shadows of figures, and not only of scenery. Flashes light the ground.</param>
/// <param name="MovingLeaves">Leaves sway.</param>
/// <param name="Outlines">Figures have an ink line around them, which draws them a second time.</param>
public sealed record Quality(bool SoftShadows, bool MovingShadows, bool MovingLeaves, bool Outlines)
{
    /// <summary>Without a graphics card the processor's cores share the work. Fewer of them draw figures with outlines too slowly.</summary>
    private const int ProcessorsForOutlines = 4;

    private static int applied = -1;

    static Quality() => VornEngine.StaticState.OnRestart(() => applied = -1);

    /// <summary>From the plainest, as <see cref="App.QualityLevel"/> counts them. The last one differs only in its number of pixels, which is up to the game.</summary>
    public static readonly IReadOnlyList<Quality> Levels =
    [
        new(SoftShadows: false, MovingShadows: false, MovingLeaves: false, Outlines: false),
        new(SoftShadows: false, MovingShadows: true, MovingLeaves: false, Outlines: true),
        new(SoftShadows: true, MovingShadows: true, MovingLeaves: true, Outlines: true),
        new(SoftShadows: true, MovingShadows: true, MovingLeaves: true, Outlines: true),
    ];

    public static Quality Current => Levels[Math.Clamp(App.QualityLevel, 0, Levels.Count - 1)];

    /// <summary>The level to begin with on this machine, until the player chooses another.</summary>
    public static int FirstLevel => !GraphicsDevice.Current.IsSoftware ? Levels.Count - 1 : Environment.ProcessorCount >= ProcessorsForOutlines ? 1 : 0;

    /// <summary>
    /// Scenery is drawn only when the camera has moved, and copied otherwise. A graphics card that can draw swaying leaves
    /// is quicker without; the processor saves a third of a frame. Flashes do not light what is kept, which nobody notices.
    /// </summary>
    internal bool KeepsScenery => !MovingLeaves || GraphicsDevice.Current.IsSoftware;

    /// <summary>Switches the keywords of all shaders to the current level.</summary>
    internal static void Apply()
    {
        if (applied == App.QualityLevel)
            return;

        applied = App.QualityLevel;
        SceneRenderer.StillVersion++;
        var now = Current;
        Shader.SetKeyword("SOFT_SHADOWS", now.SoftShadows);
        Shader.SetKeyword("OUTLINES", now.Outlines);
    }
}
