namespace Engine;

/// <summary>Binds the services of the context on the same object.</summary>
public abstract class Installer : Component
{
    /// <summary>Set before <see cref="InstallBindings"/>.</summary>
    protected internal Container Container { get; internal set; } = null!;

    public abstract void InstallBindings();
}
