/*
 * Keeps a container's services sorted by role and calls them in the start, update, late and end
 * phases. Add files an object under one role; those that tick wait among the newcomers until
 * Initialize has run the initializables and moves them over. Once Start was called, each Add
 * queues the container with ContextKernel again, so that late objects get their Initialize too.
 * Faults of a service are logged in Call and do not keep the others from their turn.
 */
namespace Engine;

/// <summary>The objects of one container that have a role in the frame, in their order.</summary>
internal sealed class RoleList(Container container)
{
    private readonly List<Entry> initializables = [];
    private readonly List<Entry> tickables = [];
    private readonly List<Entry> lateTickables = [];
    private readonly List<Entry> disposables = [];

    /// <summary>They tick once they are initialised.</summary>
    private readonly List<(List<Entry> Later, Entry Entry)> newcomers = [];

    private bool hasStarted;

    /// <summary>
    /// Order decides first, Index among entries of equal order.
    /// </summary>
    private readonly record struct Entry(object Object, int Order, int Index);

    public void Add(Type role, object o, int order, int index)
    {
        var entry = new Entry(o, order, index);
        if (role == typeof(IInitializable))
            Insert(initializables, entry);
        else if (role == typeof(IDisposable))
            Insert(disposables, entry);
        else
            newcomers.Add((role == typeof(ITickable) ? tickables : lateTickables, entry));
        // Before Start nothing is queued, since Start queues the container with all that was added
        // until then.
        if (hasStarted)
            ContextKernel.InitializeLater(container);
    }

    public void Start()
    {
        hasStarted = true;
        ContextKernel.InitializeLater(container);
    }

    public void Initialize()
    {
        // A service may cause others to be made while it initialises. Looking at the front anew
        // each time lets them join this same pass, and removing before the call keeps one that
        // throws from being called again.
        while (initializables.Count > 0)
        {
            var next = initializables[0].Object;
            initializables.RemoveAt(0);
            Call<IInitializable>(next, static service => service.Initialize());
        }
        foreach (var (later, entry) in newcomers)
            Insert(later, entry);
        newcomers.Clear();
    }

    public void Tick()
    {
        // Objects made during a tick go to the newcomers, so the list does not grow here. It can
        // be cleared by Dispose, and the index loop then simply ends where an enumerator would
        // throw.
        for (var i = 0; i < tickables.Count; i++)
            Call<ITickable>(tickables[i].Object, static service => service.Tick());
    }

    public void LateTick()
    {
        for (var i = 0; i < lateTickables.Count; i++)
            Call<ILateTickable>(lateTickables[i].Object, static service => service.LateTick());
    }

    /// <summary>One that is made only now, because another one needs it for its end, has its turn as well.</summary>
    public void Dispose()
    {
        while (disposables.Count > 0)
        {
            // Taking from the end gives the reverse of the sorted order.
            var last = disposables[^1].Object;
            disposables.RemoveAt(disposables.Count - 1);
            Call<IDisposable>(last, static service => service.Dispose());
        }
        initializables.Clear();
        newcomers.Clear();
        tickables.Clear();
        lateTickables.Clear();
    }

    private static void Insert(List<Entry> list, Entry entry)
    {
        // Finds the first entry that sorts after the new one. With (0, 1), (0, 3) and (5, 0) in
        // the list, (0, 2) goes to position 1; equal entries stay in order of arrival.
        var at = list.FindIndex(other => (other.Order, other.Index).CompareTo((entry.Order, entry.Index)) > 0);
        list.Insert(at < 0 ? list.Count : at, entry);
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
