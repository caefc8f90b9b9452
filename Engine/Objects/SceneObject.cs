namespace Engine;

/// <summary>A thing in a scene: a transform and further components. A new one is alive at once.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = new(4);

    public SceneObject(string name = "", Transform? parent = null)
        : this(parent?.Current is RectTransform ? new RectTransform() : new Transform(), name)
    {
        parent = parent?.Current;
        Scene = parent?.Object.Scene ?? Scenes.Active;
        Transform.Attach(parent);
        Life.PlaceChanged(this);
    }

    /// <summary>An object without a place in the world, to be woken later.</summary>
    internal SceneObject(Transform transform, string name)
    {
        Name = name;
        Transform = transform;
        transform.Object = this;
        transform.Class = ComponentKind.Of(transform.GetType());
        components.Add(transform);
    }

    public Transform Transform { get; private set; }

    /// <summary>Templates lie in no scene; theirs is <see cref="Scene.None"/>.</summary>
    public Scene Scene { get; internal set; } = Scene.None;

    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    public bool ActiveSelf { get; internal set; } = true;

    /// <summary>Active, like all above it.</summary>
    public bool ActiveInHierarchy
    {
        get
        {
            if (IsLive || IsEnding)
                return IsLive;

            for (var at = Transform; at != null; at = at.Parent)
                if (!at.Object.ActiveSelf)
                    return false;
            return true;
        }
    }

    /// <summary>Not woken yet, or on its way out: nothing in it or below it comes to life.</summary>
    internal bool IsDormant { get; set; }

    /// <summary>It is being destroyed, or was: it stays where it is, and nothing can hang below it any more.</summary>
    internal bool IsEnding { get; set; }

    /// <summary>Active and woken: its enabled components get their hooks.</summary>
    internal bool IsLive { get; set; }

    internal List<Component> Components => components;

    /// <summary>The component that stands for the object in a content file; none for a bare transform.</summary>
    internal Component? Main { get; set; }

    /// <summary>The part of a template that takes in what is written into its element; none for the template itself.</summary>
    internal string? PartForChildren { get; set; }

    public void SetActive(bool on)
    {
        if (ActiveSelf == on)
            return;

        ActiveSelf = on;
        Life.PlaceChanged(this);
    }

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = Build(type);
        Life.Added(component);
        return component;
    }

    /// <summary>The first component of this type; interfaces and base classes count.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    /// <summary>Clears the list, then fills it.</summary>
    public void GetAll<T>(List<T> into) where T : class
    {
        into.Clear();
        Collect(into);
    }

    /// <summary>Looks here first, then in the children, depth first.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return null;

        if (Get<T>() is { } own)
            return own;

        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i).Object.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Looks here first, then upwards.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if (at.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    public T[] GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        CollectInChildren(all, inactive);
        return [.. all];
    }

    /// <summary>Clears the list, then fills it.</summary>
    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class
    {
        into.Clear();
        CollectInChildren(into, inactive);
    }

    internal Component? FindInChildren(Type type)
    {
        if (Get(type) is { } own)
            return own;

        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.Child(i).Object.FindInChildren(type) is { } found)
                return found;
        return null;
    }

    internal void CollectInChildren<T>(List<T> into, bool inactive) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return;

        Collect(into);
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Object.CollectInChildren(into, inactive);
    }

    internal void SetScene(Scene scene)
    {
        if (Scene == scene)
            return;

        Scene = scene;
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Object.SetScene(scene);
    }

    /// <summary>Makes a component without running its hooks.</summary>
    internal Component Build(Type type)
    {
        if (type == typeof(RectTransform))
            return BecomeRectangle();

        if (!typeof(Component).IsAssignableFrom(type) || type.IsAbstract || typeof(Transform).IsAssignableFrom(type))
            throw new ArgumentException($"{type.Name} cannot be added to '{Name}'");

        var kind = ComponentKind.Of(type);
        foreach (var needed in kind.Needs)
            if (Get(needed) == null)
                Add(needed);

        var component = (Component)kind.Authored.Make();
        Take(component, kind);
        return component;
    }

    internal void Take(Component component, ComponentKind kind)
    {
        component.Object = this;
        component.Class = kind;
        component.IsDestroyed = IsDestroyed;
        components.Add(component);
    }

    /// <summary>Below a canvas every object has a rectangle; whoever needs one asks for it here.</summary>
    private Transform BecomeRectangle()
    {
        if (Transform is RectTransform)
            return Transform;

        var old = Transform;
        var rectangle = new RectTransform { Object = this, Class = ComponentKind.Of(typeof(RectTransform)) };
        rectangle.Replace(old);
        components[0] = rectangle;
        Transform = rectangle;
        Life.Replaced(old, rectangle);
        return rectangle;
    }

    private void Collect<T>(List<T> into) where T : class
    {
        foreach (var component in components)
            if (component is T found)
                into.Add(found);
    }
}
