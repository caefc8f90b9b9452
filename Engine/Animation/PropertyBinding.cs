/*
 * Turns the property tracks of a clip into calls on live components. Bind resolves each track
 * once, by reflection, to a component and a typed setter; Apply then only samples the track and
 * hands the value over, which keeps the repeated work small. Setters sit in a static cache shared
 * by all bindings. Values travel as four floats and become the property's own type just before
 * they are set.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>A track of a clip together with the component that it moves.</summary>
internal sealed class PropertyBinding
{
    /// <summary>
    /// A null is kept too, so a property that is missing or of an unsupported type is not searched
    /// for again on that component type.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), Setter?> Setters = new();

    private readonly PropertyTrack track;
    private readonly Component component;
    private readonly Setter setter;

    private PropertyBinding(PropertyTrack track, Component component, Setter setter)
    {
        this.track = track;
        this.component = component;
        this.setter = setter;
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

    /// <summary>
    /// Time counts in the unit of the track's Times, not from 0 to 1; ClipStage multiplies by the
    /// clip's length first.
    /// </summary>
    public void Apply(float time) => setter.Set(component, track.At(time, setter.IsStepped));

    private static PropertyBinding? Bind(SceneObject o, PropertyTrack track)
    {
        // "CanvasGroup.Alpha" parts into "CanvasGroup" and "Alpha"; without a dot the index is -1
        // and the track is left out.
        var dot = track.Property.IndexOf('.', StringComparison.Ordinal);
        if (dot < 0 || (track.Path.Length == 0 ? o.Transform : o.Transform.Find(track.Path)) is not { } target)
            return null;

        var (type, property) = (track.Property[..dot], track.Property[(dot + 1)..]);
        // The first component that bears the name decides: if it has no usable setter, later ones
        // are not tried.
        return target.Object.Components.Find(component => IsNamed(component.GetType(), type)) is { } component
            && Setters.GetOrAdd((component.GetType(), property), static key => FindSetter(key.Item1, key.Item2)) is { } setter
                ? new PropertyBinding(track, component, setter)
                : null;
    }

    /// <summary>By its own name or that of a class that it is derived from.</summary>
    private static bool IsNamed(Type? type, string name) => type != null && (type.Name == name || IsNamed(type.BaseType, name));

    /// <summary>
    /// Numbers and switches come from X alone: 2.9 becomes the int 2, and a bool is true only above
    /// 0.5.
    /// </summary>
    private static Setter? FindSetter(Type type, string name) =>
        type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public)?.SetMethod is not { } method
            ? null
            : method.GetParameters()[0].ParameterType switch
            {
                var value when value == typeof(float) => new Setter(Make(method, v => v.X)),
                var value when value == typeof(int) => new Setter(Make(method, v => (int)v.X), IsStepped: true),
                var value when value == typeof(bool) => new Setter(Make(method, v => v.X > 0.5f), IsStepped: true),
                var value when value == typeof(Vector2) => new Setter(Make(method, v => new Vector2(v.X, v.Y))),
                var value when value == typeof(Vector3) => new Setter(Make(method, v => new Vector3(v.X, v.Y, v.Z))),
                var value when value == typeof(Color) => new Setter(Make(method, Color.FromVector)),
                _ => null,
            };

    /// <summary>
    /// The owner's type is known only at run time, so MakeFor has to be closed over it by
    /// reflection, once for each cached setter.
    /// </summary>
    private static Action<Component, Vector4> Make<T>(MethodInfo method, Func<Vector4, T> convert) =>
        (Action<Component, Vector4>)typeof(PropertyBinding).GetMethod(nameof(MakeFor), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(method.DeclaringType!, typeof(T)).Invoke(null, [method, convert])!;

    private static Action<Component, Vector4> MakeFor<TOwner, T>(MethodInfo method, Func<Vector4, T> convert) where TOwner : Component
    {
        // The delegate is not tied to an instance but takes it as first argument, so one serves
        // many components.
        var set = method.CreateDelegate<Action<TOwner, T>>();
        return (component, value) => set((TOwner)component, convert(value));
    }

    /// <param name="IsStepped">There is nothing between two values, such as on and off.</param>
    private sealed record Setter(Action<Component, Vector4> Set, bool IsStepped = false);
}
