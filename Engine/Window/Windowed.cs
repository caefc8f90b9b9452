namespace Engine;

/// <summary>Starts the game for a test in a real window.</summary>
public static class Windowed
{
    /// <inheritdoc cref="Headless.Start"/>
    /// <param name="readsDevices">Whether the system's own mouse counts too. It may move at any moment, and a test's click is lost.</param>
    public static GameRun Start(int width, int height, string scene = "", Action<Container>? bindings = null, ContentSource? content = null, bool readsDevices = false) =>
        new(new WindowHost("Test", width, height) { ReadsDevices = readsDevices }, scene, bindings, content);
}
