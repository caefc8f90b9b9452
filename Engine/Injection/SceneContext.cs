namespace Engine;

/// <summary>
/// Binds the services of a scene and injects all its objects. The outer container is the project's, for an additive scene
/// that of the primary scene, whose services its objects ask for.
/// </summary>
public sealed class SceneContext : Context
{
    /// <summary>Off: somebody calls <see cref="Run()"/> once everything is there that the installers need.</summary>
    [Authored] public bool AutoRun { get; private set; } = true;

    public override void Run()
    {
        ProjectContext.Current?.Run();
        var scene = Object.Scene;
        scene.Context = this;
        var primary = Scenes.Loaded.Count > 0 && Scenes.Loaded[0] != scene ? Scenes.Loaded[0].Context : null;
        Run(primary is { HasRun: true } ? primary.Container : ProjectContext.Current?.Container, home: null, [.. scene.Roots]);
    }
}
