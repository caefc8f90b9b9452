namespace Engine;

/// <summary>Starts the game for a test, without a window.</summary>
public static class Headless
{
    /// <summary>
    /// Returns when the scene is switched in and has run one whole frame. Without a name it is empty. The bindings hide the
    /// game's own.
    /// </summary>
    public static GameRun Start(string scene = "", Action<Container>? bindings = null, ContentSource? content = null, int width = 1280, int height = 720) =>
        new(new HeadlessHost(width, height), scene, bindings, content);
}
