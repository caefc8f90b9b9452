/*
 * Finds by reflection which constructor and methods of a class are for injection, and keeps the
 * result for each type. Of returns the kept plan or builds it; the methods are collected at once,
 * the constructor only when first asked for, so a class without one fails no earlier than that.
 * InjectedMethod and InjectedConstructor pair the parameters, from which a caller works out the
 * values, with an invoker that takes these values in the same order.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the container has to call on objects of one class, found out once.</summary>
internal sealed class InjectionPlan
{
    /// <summary>
    /// DeclaredOnly matters because the plan walks the base classes itself; inherited methods would
    /// otherwise be found again at every level.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const string UsualName = "Ctor";

    private static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = new();

    private readonly Type type;

    private InjectionPlan(Type type)
    {
        this.type = type;
        // Each step to a base class inserts at the front, so for B derived from A the list is A's
        // methods, then B's. The metadata token gives the methods of one class a fixed order,
        // which reflection does not promise.
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            Methods.InsertRange(0, at.GetMethods(Declared).Where(IsForInjection).OrderBy(method => method.MetadataToken).Select(method => new InjectedMethod(method)));
    }

    /// <summary>Those of base classes first.</summary>
    public List<InjectedMethod> Methods { get; } = [];

    /// <summary>The marked constructor, else the one that takes most.</summary>
    public InjectedConstructor Constructor => field ??= new InjectedConstructor(
        type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .OrderByDescending(constructor => constructor.IsDefined(typeof(InjectAttribute)))
            .ThenByDescending(constructor => constructor.GetParameters().Length)
            .FirstOrDefault() ?? throw new InjectionException($"{type.Name} has no constructor"));

    public static InjectionPlan Of(Type type) => Plans.GetOrAdd(type, static type => new InjectionPlan(type));

    /// <summary>An override is called through the method that it replaces, if that one is for injection too.</summary>
    private static bool IsForInjection(MethodInfo method) =>
        IsMarked(method) && (method.GetBaseDefinition() is var replaced && replaced == method || !IsMarked(replaced));

    /// <summary>
    /// The attribute is not looked for on overridden methods. An override without it is left out,
    /// and calling the marked base method still reaches it, because the call is virtual.
    /// </summary>
    private static bool IsMarked(MethodInfo method) => method.Name == UsualName || method.IsDefined(typeof(InjectAttribute), inherit: false);
}

internal sealed class InjectedMethod(MethodInfo method)
{
    private readonly MethodInvoker invoker = MethodInvoker.Create(method);

    public InjectedParameter[] Parameters { get; } = InjectedParameter.Of(method);

    /// <summary>
    /// The values must match Parameters in number and order.
    /// </summary>
    public void Call(object target, object?[] values) => invoker.Invoke(target, values.AsSpan());
}

internal sealed class InjectedConstructor(ConstructorInfo constructor)
{
    private readonly ConstructorInvoker invoker = ConstructorInvoker.Create(constructor);

    public InjectedParameter[] Parameters { get; } = InjectedParameter.Of(constructor);

    public object Call(object?[] values) => invoker.Invoke(values.AsSpan());
}

/// <summary>
/// Default is null both for a default of null and for none at all; IsOptional tells the two apart.
/// Id is null without the attribute.
/// </summary>
internal sealed record InjectedParameter(Type Type, string Name, object? Id, bool IsOptional, object? Default)
{
    public static InjectedParameter[] Of(MethodBase method) => [..
        from parameter in method.GetParameters()
        let id = parameter.GetCustomAttribute<IdAttribute>()?.Id
        select new InjectedParameter(parameter.ParameterType, parameter.Name!, id, parameter.HasDefaultValue, parameter.HasDefaultValue ? parameter.DefaultValue : null)];
}
