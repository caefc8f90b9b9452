namespace Engine;

/// <summary>The objects of one container that have a role in the frame, in their order.</summary>
internal sealed class RoleList(Container container)
{
    private readonly List<Entry> initializables = [];
    private readonly List<Entry> tickables = [];
    private readonly List<Entry> lateTickables = [];
    private readonly List<Entry> disposables = [];
    private bool hasStarted, isInitialized;

    private readonly record struct Entry(object Object, int Order, int Index);

    public void Add(Type role, object o, int order, int index)
    {
        var entry = new Entry(o, order, index);
        var list = role == typeof(IInitializable) ? initializables : role == typeof(ITickable) ? tickables : role == typeof(ILateTickable) ? lateTickables : disposables;
        var at = list.FindIndex(other => (other.Order, other.Index).CompareTo((order, index)) > 0);
        list.Insert(at < 0 ? list.Count : at, entry);
        if (hasStarted && role == typeof(IInitializable))
            ContextKernel.InitializeLater(container);
    }

    public void Start()
    {
        hasStarted = true;
        ContextKernel.InitializeLater(container);
    }

    public void Initialize()
    {
        while (initializables.Count > 0)
        {
            var next = initializables[0].Object;
            initializables.RemoveAt(0);
            Call<IInitializable>(next, static service => service.Initialize());
        }
        isInitialized = true;
    }

    /// <summary>Services do not tick before they are initialised.</summary>
    public void Tick()
    {
        for (var i = 0; isInitialized && i < tickables.Count; i++)
            Call<ITickable>(tickables[i].Object, static service => service.Tick());
    }

    public void LateTick()
    {
        for (var i = 0; isInitialized && i < lateTickables.Count; i++)
            Call<ILateTickable>(lateTickables[i].Object, static service => service.LateTick());
    }

    public void Dispose()
    {
        for (var i = disposables.Count - 1; i >= 0; i--)
            Call<IDisposable>(disposables[i].Object, static service => service.Dispose());
        foreach (var list in (ReadOnlySpan<List<Entry>>)[initializables, tickables, lateTickables, disposables])
            list.Clear();
    }

    private static void Call<T>(object service, Action<T> call)
    {
        try
        {
            call((T)service);
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, service as EngineObject);
        }
    }
}
