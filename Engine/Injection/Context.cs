namespace Engine;

/// <summary>A component with a container: the installers beside it say what it binds, and all objects around it are injected.</summary>
public abstract class Context : Component
{
    public Container Container { get; private set; } = null!;

    internal bool HasRun => Container != null;

    /// <summary>Runs the installers, makes what they bind and injects the objects of the context.</summary>
    public abstract void Run();

    /// <summary>Ends what the container has made, in reverse order.</summary>
    internal void End()
    {
        if (!HasRun)
            return;

        Container.Roles.Dispose();
        if (Container.Hiding is { } hiding && hiding.Outer == Container)
            hiding.Roles.Dispose();
    }

    private protected void Run(Container? outer, Transform? home, IReadOnlyList<SceneObject> tree)
    {
        if (HasRun)
            return;

        Container = new Container(Name, outer, Object.Scene, home);
        var hiding = outer == null ? Container.Hiding : null;
        if (hiding != null)
            (hiding.Outer, hiding.Home) = (Container, home);

        Container.Install(Object, fault => EngineLog.Write(fault, this));
        Start(Container, tree);
        if (hiding != null)
            Start(hiding, []);
    }

    private void Start(Container container, IReadOnlyList<SceneObject> tree)
    {
        var kernel = (ContextKernel)Object.Build(typeof(ContextKernel));
        kernel.Services = container;
        Life.Added(kernel);
        container.Start(tree);
    }
}
