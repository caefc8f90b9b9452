using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>A track of a clip together with the component that it moves.</summary>
internal sealed class PropertyBinding
{
    private static readonly ConcurrentDictionary<(Type, string), Action<Component, Vector4>?> Setters = new();

    private readonly PropertyTrack track;
    private readonly Component component;
    private readonly Action<Component, Vector4> set;
    private readonly bool isStepped;

    private PropertyBinding(PropertyTrack track, Component component, Action<Component, Vector4> set)
    {
        this.track = track;
        this.component = component;
        this.set = set;
        isStepped = component.GetType().GetProperty(track.Property[(track.Property.IndexOf('.', StringComparison.Ordinal) + 1)..])!.PropertyType is var type && (type == typeof(int) || type == typeof(bool));
    }

    /// <summary>Leaves out what the object does not have, with a line in the log for each.</summary>
    public static PropertyBinding[] Bind(SceneObject o, AnimationClip clip)
    {
        var bindings = new List<PropertyBinding>();
        foreach (var track in clip.Properties)
        {
            if (Bind(o, track) is { } binding)
                bindings.Add(binding);
            else
                EngineLog.Write(LogType.Warning, $"the clip {clip.Name} moves {track.Property} of '{track.Path}', which is not there", o);
        }
        return [.. bindings];
    }

    public void Apply(float time) => set(component, track.At(time, isStepped));

    private static PropertyBinding? Bind(SceneObject o, PropertyTrack track)
    {
        var dot = track.Property.IndexOf('.', StringComparison.Ordinal);
        if (dot < 0 || (track.Path.Length == 0 ? o.Transform : o.Transform.Find(track.Path)) is not { } target)
            return null;

        var (type, property) = (track.Property[..dot], track.Property[(dot + 1)..]);
        foreach (var component in target.Object.Components)
            for (var at = component.GetType(); at != null; at = at.BaseType)
                if (at.Name == type)
                    return Setters.GetOrAdd((component.GetType(), property), static key => FindSetter(key.Item1, key.Item2)) is { } set ? new PropertyBinding(track, component, set) : null;
        return null;
    }

    private static Action<Component, Vector4>? FindSetter(Type type, string name) =>
        type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public)?.SetMethod is not { } method
            ? null
            : method.GetParameters()[0].ParameterType switch
            {
                var value when value == typeof(float) => Make(method, v => v.X),
                var value when value == typeof(int) => Make(method, v => (int)v.X),
                var value when value == typeof(bool) => Make(method, v => v.X > 0.5f),
                var value when value == typeof(Vector2) => Make(method, v => new Vector2(v.X, v.Y)),
                var value when value == typeof(Vector3) => Make(method, v => new Vector3(v.X, v.Y, v.Z)),
                var value when value == typeof(Color) => Make(method, Color.FromVector),
                _ => null,
            };

    private static Action<Component, Vector4> Make<T>(MethodInfo method, Func<Vector4, T> convert) =>
        (Action<Component, Vector4>)typeof(PropertyBinding).GetMethod(nameof(MakeFor), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(method.DeclaringType!, typeof(T)).Invoke(null, [method, convert])!;

    private static Action<Component, Vector4> MakeFor<TOwner, T>(MethodInfo method, Func<Vector4, T> convert) where TOwner : Component
    {
        var set = method.CreateDelegate<Action<TOwner, T>>();
        return (component, value) => set((TOwner)component, convert(value));
    }
}
