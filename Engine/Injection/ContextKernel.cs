namespace Engine;

/// <summary>Lets the services of the context on its object tick. Disabling it pauses them.</summary>
public sealed class ContextKernel : Component
{
    private static readonly List<Container> ToInitialize = [];
    private static readonly LiveList<ContextKernel> Running = new();

    internal Container Services { get; set; } = null!;

    protected internal override void OnEnable() => Running.Add(this);

    protected internal override void OnDisable() => Running.Remove(this);

    internal static void InitializeLater(Container container)
    {
        if (!ToInitialize.Contains(container))
            ToInitialize.Add(container);
    }

    /// <summary>In <see cref="Phase.Start"/>, before anything starts. Inner contexts have started before their outer ones, and keep that order.</summary>
    internal static void Initialize()
    {
        while (ToInitialize.Count > 0)
        {
            var next = ToInitialize[0];
            ToInitialize.RemoveAt(0);
            next.Roles.Initialize();
        }
    }

    /// <summary>In <see cref="Phase.Update"/>, after all updates.</summary>
    internal static void TickAll() => Running.ForEach(static kernel => kernel.Services.Roles.Tick());

    /// <summary>In <see cref="Phase.Late"/>, after all late updates.</summary>
    internal static void LateTickAll() => Running.ForEach(static kernel => kernel.Services.Roles.LateTick());

    internal static void Restart()
    {
        ToInitialize.Clear();
        Running.Clear();
    }
}
