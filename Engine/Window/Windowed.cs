namespace Engine;

/// <summary>Starts the game for a test in a real window.</summary>
public static class Windowed
{
    /// <inheritdoc cref="Headless.Start"/>
    public static GameRun Start(int width, int height, string scene = "", Action<Container>? bindings = null, ContentSource? content = null) =>
        new(new WindowHost("Test", width, height), scene, bindings, content);
}
