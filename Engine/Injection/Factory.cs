namespace Engine;

/// <summary>What all factories have in common.</summary>
public abstract class FactoryBase
{
    protected Container Container { get; private set; } = null!;

    internal abstract Type MadeType { get; }
    internal abstract Type[] ArgumentTypes { get; }
    internal abstract Type MakerType { get; }

    /// <summary>A derived class creates its objects in its own way.</summary>
    internal bool MakesAlone => GetType().GetMethod("Create", ArgumentTypes)!.DeclaringType is { IsGenericType: false };

    /// <summary>The content test calls it. A factory that makes its objects in its own way checks here what it needs.</summary>
    public virtual void Validate()
    {
    }

    [Inject]
    private void TakeContainer(Container container) => Container = container;
}

/// <summary>
/// Creates objects from arguments that only the caller knows; everything else comes from the container. Derive a class for
/// each kind and bind it. A bound maker does the making instead, if there is one.
/// </summary>
public abstract class Factory<T> : FactoryBase
{
    internal sealed override Type MadeType => typeof(T);
    internal sealed override Type[] ArgumentTypes => [];
    internal sealed override Type MakerType => typeof(IMaker<T>);

    public virtual T Create() => Container.TryResolve<IMaker<T>>(out var maker) ? maker.Make() : Container.Make<T>();
}

/// <inheritdoc cref="Factory{T}"/>
public abstract class Factory<TArg, T> : FactoryBase
{
    internal sealed override Type MadeType => typeof(T);
    internal sealed override Type[] ArgumentTypes => [typeof(TArg)];
    internal sealed override Type MakerType => typeof(IMaker<TArg, T>);

    public virtual T Create(TArg argument) => Container.TryResolve<IMaker<TArg, T>>(out var maker) ? maker.Make(argument) : Container.Make<T>(argument!);
}

/// <inheritdoc cref="Factory{T}"/>
public abstract class Factory<TArg1, TArg2, T> : FactoryBase
{
    internal sealed override Type MadeType => typeof(T);
    internal sealed override Type[] ArgumentTypes => [typeof(TArg1), typeof(TArg2)];
    internal sealed override Type MakerType => typeof(IMaker<TArg1, TArg2, T>);

    public virtual T Create(TArg1 first, TArg2 second) =>
        Container.TryResolve<IMaker<TArg1, TArg2, T>>(out var maker) ? maker.Make(first, second) : Container.Make<T>(first!, second!);
}

/// <inheritdoc cref="Factory{T}"/>
public abstract class Factory<TArg1, TArg2, TArg3, T> : FactoryBase
{
    internal sealed override Type MadeType => typeof(T);
    internal sealed override Type[] ArgumentTypes => [typeof(TArg1), typeof(TArg2), typeof(TArg3)];
    internal sealed override Type MakerType => typeof(IMaker<TArg1, TArg2, TArg3, T>);

    public virtual T Create(TArg1 first, TArg2 second, TArg3 third) =>
        Container.TryResolve<IMaker<TArg1, TArg2, TArg3, T>>(out var maker) ? maker.Make(first, second, third) : Container.Make<T>(first!, second!, third!);
}
