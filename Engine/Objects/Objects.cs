namespace Engine;

/// <summary>Copies, destroys and finds objects.</summary>
public static class Objects
{
    /// <summary>
    /// Copies an object, or the object of a component, with all below it. The copy is awake on return. References inside
    /// the template point into the copy, references to the outside stay.
    /// </summary>
    public static T Copy<T>(T template, Transform? parent = null) where T : EngineObject
    {
        var copy = CopyDormant(template);
        if (ObjectOf(copy) is { } o)
            Wake(o, parent);
        return copy;
    }

    /// <summary>A copy in which no hook runs before <see cref="Wake"/>.</summary>
    public static T CopyDormant<T>(T template) where T : EngineObject => (T)Copier.Copy(template);

    public static void Wake(SceneObject o, Transform? parent = null)
    {
        if (!o.IsDormant || o.IsEnding)
            return;

        if (parent != null)
            o.Transform.SetParent(parent, keepWorld: false);
        if (o.Transform.Parent == null && o.Scene == Scene.None)
            o.Transform.EnterScene(Scenes.Active);
        o.IsDormant = false;
        Life.PlaceChanged(o);
    }

    /// <summary>Takes effect in <see cref="Phase.Removal"/>; until then the object exists. None and destroyed ones are fine.</summary>
    public static void Destroy(EngineObject? o)
    {
        if (o.Exists())
            Life.Destroy(o);
    }

    public static void KeepAcrossScenes(SceneObject root) => root.Transform.EnterScene(Scenes.Kept);

    public static T[] FindAll<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots)
                root.CollectInChildren(all, inactive);
        return [.. all];
    }

    /// <summary>The first active object with this tag.</summary>
    public static SceneObject? FindWithTag(string tag) =>
        FindAll<Transform>().Select(transform => transform.Object).FirstOrDefault(o => o.Tag == tag);

    private static SceneObject? ObjectOf(EngineObject o) => o as SceneObject ?? (o as Component)?.Object;
}
