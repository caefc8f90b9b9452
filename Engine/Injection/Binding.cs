namespace Engine;

/// <summary>
/// Says which object serves which types. There is one object per binding; it is made when the context starts. Without a
/// word on how, the container makes one of the first type.
/// </summary>
public sealed class Binding
{
    private static readonly Type[] AllRoles = [typeof(IInitializable), typeof(ITickable), typeof(ILateTickable), typeof(IDisposable)];

    private readonly Container container;
    private readonly List<Type> contracts;
    private object[] arguments = [];
    private Type? concrete;
    private Component? template;
    private Func<Container, object>? make;
    private object? given, made;
    private Step step;
    private bool isAll, isEnlisted;

    internal Binding(Container container, Type[] contracts)
    {
        this.container = container;
        this.contracts = [.. contracts];
    }

    private enum Step
    {
        None,
        Constructing,
        /// <summary>The object exists, but its own collaborators are missing.</summary>
        Waiting,
        Injecting,
        /// <summary>An injection method threw, so nobody gets the object.</summary>
        Failed,
        Done,
    }

    internal object? IdValue { get; private set; }
    internal bool IsLazy { get; private set; }
    internal int? OrderValue { get; private set; }

    /// <summary>The types by which it can be asked for.</summary>
    internal IEnumerable<Type> Contracts => AllContracts.Where(type => !AllRoles.Contains(type));

    internal IEnumerable<Type> Roles => AllContracts.Where(AllRoles.Contains);

    internal Type Concrete => concrete ?? template?.GetType() ?? made?.GetType() ?? contracts[0];

    internal Component? Template => template;
    internal object? GivenObject => given;

    internal IReadOnlyList<object> Arguments => arguments;
    internal bool IsMadeByFunction => make != null;

    private IEnumerable<Type> AllContracts => isAll ? contracts.Append(Concrete).Concat(Concrete.GetInterfaces()).Distinct() : contracts;

    public Binding As<T>()
    {
        contracts.Add(typeof(T));
        return Changed();
    }

    /// <summary>Itself and all its interfaces.</summary>
    public Binding AsAll()
    {
        isAll = true;
        return Changed();
    }

    /// <summary>Sets it apart from other bindings of the same type.</summary>
    public Binding Id(object id)
    {
        IdValue = id;
        return Changed();
    }

    /// <summary>Made when somebody first needs it.</summary>
    public Binding Lazy()
    {
        IsLazy = true;
        return this;
    }

    /// <summary>Lower ones are initialised and ticked first, and disposed last.</summary>
    public Binding Order(int order)
    {
        OrderValue = order;
        return this;
    }

    /// <summary>An object that exists. It is injected only if it is queued or lies in the context's tree.</summary>
    public Binding Given(object o)
    {
        given = made = o;
        step = Step.Done;
        return Changed();
    }

    public Binding New<T>(params object[] args) => From(typeof(T), args);

    /// <summary>A component on an object of its own.</summary>
    public Binding NewComponent<T>(params object[] args) where T : Component => From(typeof(T), args);

    /// <summary>One copy serves all contracts, each by the component that has it.</summary>
    public Binding FromTemplate(Component template)
    {
        this.template = template;
        return Changed();
    }

    /// <summary>What the function returns is handed out as it is.</summary>
    public Binding From(Func<Container, object> make)
    {
        this.make = make;
        return Changed();
    }

    /// <summary>The object that serves a contract, ready to use unless it is being injected right now.</summary>
    internal object Get(Type contract)
    {
        if (step == Step.Constructing)
            throw container.Fault($"{Concrete.Name} is needed while it is being constructed");
        if (step == Step.Failed)
            throw container.Fault($"{Concrete.Name} is needed, but its injection failed");

        if (step == Step.None)
            Construct();
        if (step == Step.Waiting)
            Inject();

        var serving = made is Component component && template != null ? PartFor(component, contract) : made!;
        Container.InjectIfWaiting(serving);
        if (step == Step.Done && !isEnlisted)
        {
            if (FindMisfit() is { } misfit)
                throw container.Fault(misfit);

            isEnlisted = true;
            container.Enlist(this);
        }
        return serving;
    }

    /// <summary>The objects with this role. For a copied template they are those components that serve the other contracts.</summary>
    internal IEnumerable<object> WithRole(Type role)
    {
        if (template == null)
            return [made!];

        return Contracts.Select(contract => (object)PartFor((Component)made!, contract)).Distinct().Where(role.IsInstanceOfType);
    }

    /// <summary>Tells when the object is not what it is bound as.</summary>
    internal string? FindMisfit()
    {
        if (template != null)
            return Contracts.FirstOrDefault(contract => FindPart(template, contract) == null) is { } missing ? $"the template '{template.Name}' has no {missing.Name}" : null;

        var type = made?.GetType() ?? Concrete;
        return AllContracts.FirstOrDefault(contract => !contract.IsAssignableFrom(type)) is { } misfit ? $"{type.Name} is bound as {misfit.Name}, which it is not" : null;
    }

    private Binding From(Type type, object[] args)
    {
        concrete = type;
        arguments = args;
        return Changed();
    }

    private Binding Changed()
    {
        container.ForgetIndex();
        return this;
    }

    private void Construct()
    {
        step = Step.Constructing;
        try
        {
            made = template != null ? Objects.CopyDormant(template)
                : make != null ? make(container)
                : typeof(Component).IsAssignableFrom(Concrete) ? NewObject(Concrete)
                : container.Construct(Concrete, ref arguments);
        }
        catch
        {
            step = Step.None;
            throw;
        }
        step = make == null ? Step.Waiting : Step.Done;
    }

    private void Inject()
    {
        step = Step.Injecting;
        try
        {
            if (made is Component component)
                container.InjectAndWake(component, container.Home, arguments);
            else
                container.Inject(made!, arguments);
            step = Step.Done;
        }
        finally
        {
            if (step == Step.Injecting)
                step = Step.Failed;
        }
    }

    private static Component NewObject(Type type) =>
        new SceneObject(new Transform(), type.Name) { IsDormant = true }.Build(type);

    private static Component PartFor(Component copy, Type contract) => FindPart(copy, contract)!;

    private static Component? FindPart(Component copy, Type contract) => contract.IsInstanceOfType(copy) ? copy : copy.Object.FindInChildren(contract);
}
