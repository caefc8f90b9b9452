using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls the methods that clip events name. Each method is looked up once per type of component.</summary>
internal static class ClipCalls
{
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, int>?> Known = new();

    /// <summary>Every component of the object that has the method gets the call; an exception ends only that call.</summary>
    public static void Raise(SceneObject o, in ClipEvent moment)
    {
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (Find(component.GetType(), moment.Method) is not { } call)
                continue;

            try
            {
                call(component, moment.Argument ?? 0);
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault, component);
            }
        }
    }

    /// <summary>Null when the type has no such method. It may be private and takes a whole number or nothing.</summary>
    public static Action<Component, int>? Find(Type type, string method) => Known.GetOrAdd((type, method), static key => Bind(key.Item1, key.Item2));

    /// <summary>One sentence for each call of the clip that no component of the object takes.</summary>
    public static IEnumerable<string> FindMissing(SceneObject o, AnimationClip clip) =>
        from moment in clip.Events
        where !o.Components.Exists(component => Find(component.GetType(), moment.Method) != null)
        select $"the clip '{clip.Name}' calls '{moment.Method}', which no component here has";

    private static Action<Component, int>? Bind(Type type, string name)
    {
        const BindingFlags here = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
            if (at.GetMethods(here).FirstOrDefault(method => method.Name == name && IsCallable(method)) is { } found)
                return MakeCall(at, found);
        return null;
    }

    private static bool IsCallable(MethodInfo method) =>
        method.GetParameters() is var parameters && (parameters.Length == 0 || (parameters.Length == 1 && parameters[0].ParameterType == typeof(int)));

    private static Action<Component, int> MakeCall(Type owner, MethodInfo method) => (Action<Component, int>)typeof(ClipCalls)
        .GetMethod(method.GetParameters().Length == 0 ? nameof(Plain) : nameof(Numbered), BindingFlags.Static | BindingFlags.NonPublic)!
        .MakeGenericMethod(owner).Invoke(null, [method])!;

    private static Action<Component, int> Plain<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T>>();
        return (component, _) => call((T)component);
    }

    private static Action<Component, int> Numbered<T>(MethodInfo method) where T : Component
    {
        var call = method.CreateDelegate<Action<T, int>>();
        return (component, number) => call((T)component, number);
    }
}
