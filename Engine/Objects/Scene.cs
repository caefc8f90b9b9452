/*
 * Holds a scene's root objects in order; adding, removing or reordering changes only this list and
 * leaves the object's own Scene as it was.
 */
namespace Engine;

public sealed class Scene
{
    private readonly List<SceneObject> roots = [];

    internal Scene(string name) => Name = name;

    /// <summary>Where templates and copies belong that nobody has woken.</summary>
    public static Scene None { get; } = new("") { IsOpen = false };

    public string Name { get; }

    /// <summary>Its active objects live.</summary>
    internal bool IsOpen { get; set; } = true;

    internal SceneContext? Context { get; set; }

    public IReadOnlyList<SceneObject> Roots => roots;

    internal void Add(SceneObject root)
    {
        // None lists nothing, so its Roots stay empty and it keeps no template alive.
        if (this != None)
            roots.Add(root);
    }

    internal void Remove(SceneObject root) => roots.Remove(root);

    internal int IndexOf(SceneObject root) => roots.IndexOf(root);

    internal void Reorder(SceneObject root, int index)
    {
        // The index counts after the removal: in A, B, C, moving A to 1 gives B, A, C. An object
        // that is no root here is not inserted.
        if (roots.Remove(root))
            roots.Insert(Math.Clamp(index, 0, roots.Count), root);
    }
}
