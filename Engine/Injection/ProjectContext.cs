namespace Engine;

/// <summary>Binds what lives for the whole run. It runs right before the first scene's context does.</summary>
public sealed class ProjectContext : Context
{
    /// <summary>None before an object with it exists.</summary>
    public static ProjectContext? Current { get; private set; }

    /// <summary>Begins the whole run's services. They outlive all scenes.</summary>
    public static ProjectContext Start(ProjectContext template)
    {
        var context = Objects.Copy(template);
        Objects.KeepAcrossScenes(context.Object);
        context.Run();
        return context;
    }

    public override void Run() => Run(outer: null, Transform, [Object]);

    protected internal override void OnCreate() => Current = this;

    protected internal override void OnDestroy()
    {
        if (Current == this)
            Current = null;
    }

    internal static void Restart() => Current = null;
}
