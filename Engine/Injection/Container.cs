namespace Engine;

/// <summary>
/// Gives objects what they need: it calls their methods named <c>Ctor</c>, base class first, with the objects that serve the
/// parameters' types. What it does not know it asks of the outer container. Main thread only.
/// </summary>
public sealed class Container
{
    /// <summary>Objects that were queued and not injected yet, with the container that will do it.</summary>
    private static readonly Dictionary<object, Container> Queued = new(ReferenceEqualityComparer.Instance);

    private readonly string name;
    private readonly Scene? scene;
    private readonly List<Binding> bindings = [];
    private readonly Dictionary<(Type, object?), Binding?> byContract = [];
    private readonly Dictionary<Type, int> orders = [];
    private readonly List<object> queue = [];
    private bool isIndexed;

    internal Container(string name, Container? outer = null, Scene? scene = null, Transform? home = null)
    {
        this.name = name;
        this.scene = scene;
        Outer = outer;
        Home = home;
        Roles = new RoleList(this);
    }

    /// <summary>The installers run only to check that everything can be served.</summary>
    public bool IsValidating { get; internal init; }

    internal Container? Outer { get; set; }

    /// <summary>Where objects go that the container makes for itself; none for the scene.</summary>
    internal Transform? Home { get; set; }

    internal RoleList Roles { get; }

    internal IReadOnlyList<Binding> Bindings => bindings;

    /// <summary>Bindings of a test, which hide the game's own in every context.</summary>
    internal static Container? Hiding { get; set; }

    public Binding Bind<T>() => Bind(typeof(T));

    public Binding Bind(params Type[] contracts)
    {
        var binding = new Binding(this, contracts);
        bindings.Add(binding);
        ForgetIndex();
        return binding;
    }

    public T Resolve<T>(object? id = null) => (T)Resolve(typeof(T), id);

    public object Resolve(Type type, object? id = null) => TryResolve(type, id) ?? throw Fault($"nothing binds {Describe(type, id)}");

    public bool TryResolve<T>(out T found, object? id = null)
    {
        var resolved = TryResolve(typeof(T), id);
        found = resolved == null ? default! : (T)resolved;
        return resolved != null;
    }

    /// <summary>Constructs an object and injects it. The caller keeps it.</summary>
    public T Make<T>(params object[] args)
    {
        var made = Construct(typeof(T), ref args);
        Inject(made, args);
        return (T)made;
    }

    /// <summary>A copy, injected with all below it and awake. The arguments are for the component that is asked for.</summary>
    public T Instantiate<T>(T template, Transform? parent, params object[] args) where T : EngineObject
    {
        var copy = Objects.CopyDormant(template);
        InjectAndWake(copy, parent, args);
        return copy;
    }

    /// <summary>A further component, injected before its first hook.</summary>
    public T Add<T>(SceneObject o, params object[] args) where T : Component
    {
        var component = o.Build(typeof(T));
        Inject(component, args);
        Life.Added(component);
        return (T)component;
    }

    /// <summary>Calls the injection methods of one object, also when they have been called before.</summary>
    public void Inject(object o, params object[] args)
    {
        if (o is ObjectContext { HasRun: false } inner)
        {
            inner.OuterContainer = this;
            inner.Run();
            return;
        }
        if (o is Component component)
            (component.WaitsFor, component.IsInjected) = (null, true);
        Queued.Remove(o);

        var plan = InjectionPlan.Of(o.GetType());
        if (plan.Methods.Count == 0)
            return;

        using var step = EnterPath(o.GetType());
        var unused = args.ToList();
        foreach (var method in plan.Methods)
            method.Call(o, Serve(method.Parameters, unused));
    }

    /// <summary>Injects an object while the context starts, before anybody gets it.</summary>
    public void QueueForInject(object o)
    {
        if (Queued.TryAdd(o, this))
            queue.Add(o);
    }

    /// <summary>The order of all objects of a type in their life roles; lower ones come first.</summary>
    public void SetOrder(Type type, int order) => orders[type] = order;

    /// <summary>What the bindings and the objects of the context need and nobody binds.</summary>
    public IReadOnlyList<string> Validate()
    {
        var check = new InjectionCheck(this);
        check.CheckBindings();
        return check.Faults;
    }

    internal static void InjectIfWaiting(object o)
    {
        if (o is Component { WaitsFor: { } container })
            container.Inject(o);
        else if (Queued.TryGetValue(o, out var queuedBy))
            queuedBy.Inject(o);
    }

    internal static void Restart()
    {
        InjectionPath.Clear();
        Queued.Clear();
        Hiding = null;
    }

    /// <summary>Lets the installers of an object bind what they know. One that fails does not keep the others from it.</summary>
    internal void Install(SceneObject o, Action<Exception> tell)
    {
        var installers = new List<Installer>();
        o.GetAll(installers);
        foreach (var installer in installers)
        {
            installer.Container = this;
            try
            {
                if (!IsValidating)
                    Inject(installer);
                installer.InstallBindings();
            }
            catch (Exception fault)
            {
                tell(fault);
            }
        }
    }

    /// <summary>Makes what is not lazy, then injects what is queued and the objects of the context.</summary>
    internal void Start(IReadOnlyList<SceneObject> tree)
    {
        var components = new List<Component>();
        foreach (var o in tree)
            MarkWaiting(o, components);
        foreach (var binding in bindings.ToList())
            if (!binding.IsLazy && !IsHidden(binding))
                Try(() => binding.Get(binding.Contracts.FirstOrDefault(binding.Concrete)));
        for (var i = 0; i < queue.Count; i++)
        {
            var queued = queue[i];
            Try(() => InjectIfWaiting(queued));
        }
        InjectWaiting(components);
        Roles.Start();
    }

    internal void InjectAndWake(EngineObject copy, Transform? parent, object[] args)
    {
        var o = copy as SceneObject ?? ((Component)copy).Object;
        if (parent != null)
            o.Transform.SetParent(parent, keepWorld: false);
        else
            o.Transform.EnterScene(scene ?? Scenes.Active);

        var components = new List<Component>();
        MarkWaiting(o, components);
        if (copy is Component { WaitsFor: not null } main)
            Try(() => Inject(main, args));
        InjectWaiting(components);
        Objects.Wake(o);
    }

    internal object Construct(Type type, ref object[] args)
    {
        if (type.IsAbstract)
            throw Fault($"{type.Name} cannot be made, because it is abstract");

        using var step = EnterPath(type);
        var unused = args.ToList();
        var constructor = InjectionPlan.Of(type).Constructor;
        var made = constructor.Call(Serve(constructor.Parameters, unused));
        args = [.. unused];
        return made;
    }

    internal void Enlist(Binding binding)
    {
        foreach (var role in binding.Roles)
            foreach (var o in binding.WithRole(role))
                Roles.Add(role, o, binding.OrderValue ?? OrderOf(o.GetType()), bindings.IndexOf(binding));
    }

    internal void ForgetIndex() => isIndexed = false;

    internal InjectionException Fault(string text) => new($"{name}: {text}{InjectionPath.Tell(withLast: true)}");

    /// <param name="isBeingMade">The one who needs it is the last of the path, so that the path need not name it again.</param>
    internal InjectionException NotBound(Type needing, InjectedParameter parameter, bool isBeingMade = false) =>
        new($"{name}: {needing.Name} needs {Describe(parameter.Type, parameter.Id)} {parameter.Name}, which nothing binds{InjectionPath.Tell(withLast: !isBeingMade)}");

    internal Binding? FindBinding(Type type, object? id)
    {
        if (Hiding is { } hiding && hiding != this && hiding.FindOwn(type, id) is { } hidden)
            return hidden;

        for (var at = this; at != null; at = at.Outer)
            if (at.FindOwn(type, id) is { } found)
                return found;
        return null;
    }

    private InjectionPath.Step EnterPath(Type type) =>
        InjectionPath.IsEndless ? throw Fault($"{type.Name} is needed to make itself") : InjectionPath.Enter(type);

    private Binding? FindOwn(Type type, object? id)
    {
        if (!isIndexed)
            BuildIndex();
        if (!byContract.TryGetValue((type, id), out var found))
            return null;

        return found ?? throw Fault($"{Describe(type, id)} is bound more than once");
    }

    /// <summary>A type that is bound twice is only a mistake once somebody asks for it: many classes share some interface.</summary>
    private void BuildIndex()
    {
        isIndexed = true;
        byContract.Clear();
        foreach (var binding in bindings)
            foreach (var contract in binding.Contracts)
                if (!byContract.TryAdd((contract, binding.IdValue), binding))
                    byContract[(contract, binding.IdValue)] = null;
    }

    private object? TryResolve(Type type, object? id) =>
        type == typeof(Container) ? this : FindBinding(type, id)?.Get(type);

    private bool IsHidden(Binding binding) =>
        Hiding is { } hiding && hiding != this && binding.Contracts.Any() && binding.Contracts.All(contract => hiding.FindOwn(contract, binding.IdValue) != null);

    private object?[] Serve(InjectedParameter[] parameters, List<object> unused)
    {
        var values = new object?[parameters.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = Serve(parameters[i], unused);
        return values;
    }

    private object? Serve(InjectedParameter parameter, List<object> unused)
    {
        var index = unused.FindIndex(parameter.Type.IsInstanceOfType);
        if (index >= 0)
        {
            var argument = unused[index];
            unused.RemoveAt(index);
            return argument;
        }
        if (TryResolve(parameter.Type, parameter.Id) is { } resolved)
            return resolved;
        return parameter.IsOptional ? parameter.Default : throw NotBound(InjectionPath.Last, parameter, isBeingMade: true);
    }

    /// <summary>Notes the components that this container has to inject. A context below takes care of its own objects.</summary>
    private void MarkWaiting(SceneObject o, List<Component> components)
    {
        if (o.Get<ObjectContext>() is { HasRun: false } inner)
        {
            inner.OuterContainer = this;
            components.Add(inner);
            return;
        }

        foreach (var component in o.Components)
        {
            if (component.IsInjected || component.WaitsFor != null)
                continue;

            component.WaitsFor = this;
            components.Add(component);
        }
        for (var i = 0; i < o.Transform.ChildCount; i++)
            MarkWaiting(o.Transform.Child(i).Object, components);
    }

    private void InjectWaiting(List<Component> components)
    {
        foreach (var component in components)
        {
            if (component is ObjectContext { HasRun: false } inner)
                inner.Run();
            else if (component.WaitsFor == this)
                Try(() => Inject(component));
        }
    }

    /// <summary>A mistake in one object does not keep the others from starting.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault);
        }
    }

    private int OrderOf(Type type) => orders.TryGetValue(type, out var order) ? order : 0;

    private static string Describe(Type type, object? id) => id == null ? type.Name : $"{type.Name} '{id}'";
}
