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
            var next = (IInitializable)initializables[0].Object;
            initializables.RemoveAt(0);
            try
            {
                next.Initialize();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, next as EngineObject);
            }
        }
        isInitialized = true;
    }

    /// <summary>Services do not tick before they are initialised.</summary>
    public void Tick()
    {
        if (!isInitialized)
            return;

        for (var i = 0; i < tickables.Count; i++)
        {
            try
            {
                ((ITickable)tickables[i].Object).Tick();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, tickables[i].Object as EngineObject);
            }
        }
    }

    public void LateTick()
    {
        if (!isInitialized)
            return;

        for (var i = 0; i < lateTickables.Count; i++)
        {
            try
            {
                ((ILateTickable)lateTickables[i].Object).LateTick();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, lateTickables[i].Object as EngineObject);
            }
        }
    }

    public void Dispose()
    {
        for (var i = disposables.Count - 1; i >= 0; i--)
        {
            try
            {
                ((IDisposable)disposables[i].Object).Dispose();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, disposables[i].Object as EngineObject);
            }
        }
        disposables.Clear();
        initializables.Clear();
        tickables.Clear();
        lateTickables.Clear();
    }
}
