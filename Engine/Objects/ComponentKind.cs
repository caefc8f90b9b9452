using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine has to know about a class of components, found out once.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Kinds = new();

    private ComponentKind(Type type)
    {
        HasFixedUpdate = Overrides(type, nameof(Component.OnFixedUpdate));
        HasUpdate = Overrides(type, nameof(Component.OnUpdate));
        HasLateUpdate = Overrides(type, nameof(Component.OnLateUpdate));
        HasStart = HasFixedUpdate || HasUpdate || HasLateUpdate || Overrides(type, nameof(Component.OnStart));
        HearsApp = Overrides(type, nameof(Component.OnFocus), typeof(bool)) || Overrides(type, nameof(Component.OnPause), typeof(bool)) || Overrides(type, nameof(Component.OnQuit));
        Authored = AuthoredType.Of(type);
        Needs = [.. type.GetCustomAttributes<NeedsAttribute>(inherit: true).SelectMany(needs => needs.Components)];
    }

    public bool HasFixedUpdate { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }

    /// <summary>Has anything to do in the start phase, be it only to join the updates.</summary>
    public bool HasStart { get; }

    /// <summary>Wants to know about focus, pause or the end of the program.</summary>
    public bool HearsApp { get; }

    public AuthoredType Authored { get; }
    public Type[] Needs { get; }

    public static ComponentKind Of(Type type) => Kinds.GetOrAdd(type, static type => new ComponentKind(type));

    private static bool Overrides(Type type, string hook, params Type[] parameters) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, parameters)!.DeclaringType != typeof(Component);
}
