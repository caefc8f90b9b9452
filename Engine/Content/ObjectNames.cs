/*
 * Keeps every object added under a name instead of only the first, so that a lookup can tell an
 * unknown name from an ambiguous one.
 */
namespace Engine;

/// <summary>The objects of one content file by the names that <c>@name</c> refers to.</summary>
internal sealed class ObjectNames
{
    private const string Self = "self";

    private readonly Dictionary<string, List<SceneObject>> byName = new(StringComparer.Ordinal);

    public void Add(string name, SceneObject o)
    {
        if (!byName.TryGetValue(name, out var objects))
            byName.Add(name, objects = []);
        objects.Add(o);
    }

    public SceneObject? Find(string name, SceneObject? self, ContentElement at)
    {
        if (name == Self && self != null)
            return self;

        var objects = byName.GetValueOrDefault(name);
        if (objects is not { Count: 1 })
            at.Fault(objects == null ? $"nothing here is named '{name}'" : $"'@{name}' can be one of {objects.Count} elements");
        // An ambiguous name still gives the object added first, after the fault; an unknown one
        // gives null.
        return objects?[0];
    }
}
