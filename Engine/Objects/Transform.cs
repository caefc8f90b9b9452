using System.Numerics;

namespace Engine;

/// <summary>
/// Place, turn and size of an object, and its place among the others. Values with "Local" are relative to the parent.
/// The order of children is the order in which canvases draw them.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld;
    private bool isOutdated = true;

    public Transform? Parent { get; private set; }

    /// <summary>The topmost transform above this one, or itself.</summary>
    public Transform Root
    {
        get
        {
            var root = this;
            while (root.Parent != null)
                root = root.Parent;
            return root;
        }
    }

    public int ChildCount => children.Count;

    /// <summary>What stands in its place now: a rectangle may have replaced it, and with its object it is gone.</summary>
    internal Transform? Current => Object.IsEnding ? null : Object.Transform;

    /// <summary>How many transforms lie above it.</summary>
    internal int Depth
    {
        get
        {
            var depth = 0;
            for (var at = Parent; at != null; at = at.Parent)
                depth++;
            return depth;
        }
    }

    /// <summary>The place among the parent's children, or among the scene's roots.</summary>
    public int SiblingIndex
    {
        get => Parent != null ? Parent.children.IndexOf(this) : Object.Scene.IndexOf(Object);
        set
        {
            if (Parent == null)
            {
                Object.Scene.Reorder(Object, value);
                OrderChanges++;
                Canvases.MarkChanged();
                return;
            }

            var siblings = Parent.children;
            var index = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[index] == this)
                return;

            siblings.Remove(this);
            siblings.Insert(index, this);
            Parent.NoteChild(this);
        }
    }

    /// <summary>
    /// Changes whenever the world matrix or the rectangle may have changed since somebody last read it. Whoever keeps
    /// results for later compares it and then reads the matrix again.
    /// </summary>
    public int Version { get; private set; }

    /// <summary>Changes when children come, go or change their order.</summary>
    public int ChildrenVersion { get; private set; }

    /// <summary>Grows with every change of that kind anywhere.</summary>
    internal static int OrderChanges { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;

            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;

            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;

            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>Degrees from 0 to 360: about z, then x, then y.</summary>
    public Vector3 Euler
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.Euler(value);
    }

    public Vector3 LocalEuler
    {
        get => Rotations.ToEuler(localRotation);
        set => LocalRotation = Rotations.Euler(value);
    }

    /// <summary>The size in the world; skewed parents make it an approximation.</summary>
    public Vector3 LossyScale => ScaleIn(LocalToWorld, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (isOutdated)
                Place();
            return localToWorld;
        }
    }

    public Transform Child(int index) => children[index];

    /// <summary>A child by name, or one further down by its path: <c>body/head</c>.</summary>
    public Transform? Find(string nameOrPath)
    {
        var found = this;
        foreach (var part in nameOrPath.AsSpan().Split('/'))
        {
            found = found.ChildNamed(nameOrPath.AsSpan(part));
            if (found == null)
                return null;
        }
        return found;
    }

    /// <summary>
    /// Hangs the object below another one, or makes it a root: below none, or one that was destroyed. It stays where it is in
    /// the world unless <paramref name="keepWorld"/> is false.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        parent = parent?.Current;
        if (parent == Parent)
            return;

        for (var above = parent; above != null; above = above.Parent)
            if (above == this)
                throw new ArgumentException($"'{Name}' cannot hang below itself");

        Move(parent, parent?.Object.Scene ?? Object.Scene, keepWorld);
    }

    /// <summary>Makes the object a root of this scene.</summary>
    internal void EnterScene(Scene scene)
    {
        if (Parent != null || Object.Scene != scene)
            Move(null, scene, keepWorld: Parent != null);
    }

    public void SetFirst() => SiblingIndex = 0;

    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>Moves along its own axes.</summary>
    public void Translate(Vector3 local) => Position += Vector3.Transform(local, Rotation);

    public void Rotate(Vector3 euler, bool world = false)
    {
        // What turns for hours would otherwise grow or shrink by rounding errors, by some percent in a day.
        var turn = Rotations.Euler(euler);
        if (world)
            Rotation = Quaternion.Normalize(turn * Rotation);
        else
            LocalRotation = Quaternion.Normalize(LocalRotation * turn);
    }

    public void LookAt(Vector3 point) => Rotation = Rotations.Look(point - Position);

    public Vector3 TransformPoint(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 point) =>
        Matrix4x4.Invert(LocalToWorld, out var toLocal) ? Vector3.Transform(point, toLocal) : Vector3.Zero;

    internal void Attach(Transform? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            Object.Scene.Add(Object);
            return;
        }

        Object.SetScene(parent.Object.Scene);
        parent.children.Add(this);
        parent.NoteChild(this);
    }

    internal void Detach()
    {
        if (Parent == null)
        {
            Object.Scene.Remove(Object);
            return;
        }

        Parent.children.Remove(this);
        Parent.NoteChild(this);
        Parent = null;
    }

    /// <summary>Whatever is below an outdated transform is outdated as well, so the walk can stop there.</summary>
    internal void MarkMoved()
    {
        if (isOutdated)
            return;

        isOutdated = true;
        Version++;
        foreach (var child in children)
            child.MarkMoved();
    }

    /// <summary>Takes over the values relative to the parent.</summary>
    internal virtual void TakePlace(Transform from)
    {
        localPosition = from.localPosition;
        localRotation = from.localRotation;
        localScale = from.localScale;
        MarkMoved();
    }

    /// <summary>Takes over place, children and neighbours of the transform that it replaces on its object.</summary>
    internal void Replace(Transform old)
    {
        Parent = old.Parent;
        TakePlace(old);
        if (Parent != null)
            Parent.children[Parent.children.IndexOf(old)] = this;
        foreach (var child in old.children)
        {
            child.Parent = this;
            children.Add(child);
            child.MarkMoved();
        }
        old.children.Clear();
        old.Parent = null;
    }

    /// <summary>Brings everything up to date that depends on the parent.</summary>
    private protected virtual void Place()
    {
        var parent = Parent?.LocalToWorld;
        localToWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        localToWorld.Translation = LocalPosition;
        if (parent is { } above)
            localToWorld *= above;
        isOutdated = false;
    }

    private static Vector3 ScaleIn(in Matrix4x4 matrix, Quaternion rotation)
    {
        var turnBack = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(rotation));
        var unturned = matrix * turnBack;
        return new Vector3(unturned.M11, unturned.M22, unturned.M33);
    }

    /// <summary>Hooks run only when the object has fully arrived, because they may move it again.</summary>
    private void Move(Transform? parent, Scene scene, bool keepWorld)
    {
        if (IsDestroyed || Object.IsEnding)
            return;

        var world = LocalToWorld;
        var rotation = Rotation;
        Detach();
        Object.SetScene(scene);
        Attach(parent);
        if (this is RectTransform)
            LayoutPass.MarkMoved();
        if (keepWorld)
            Restore(world, rotation);
        MarkMoved();
        Life.PlaceChanged(Object);
    }

    private void Restore(in Matrix4x4 world, Quaternion rotation)
    {
        var local = world;
        if (Parent != null && Matrix4x4.Invert(Parent.LocalToWorld, out var toParent))
            local = world * toParent;

        Rotation = rotation;
        LocalScale = ScaleIn(local, LocalRotation);
        LocalPosition = local.Translation;
    }

    /// <summary>Below zero when the first one comes before the other in the tree. Objects of different scenes have no order.</summary>
    internal static int CompareOrder(Transform first, Transform second)
    {
        int depth = first.Depth, otherDepth = second.Depth;
        Transform a = first, b = second;
        for (var i = depth; i > otherDepth; i--)
            a = a.Parent!;
        for (var i = otherDepth; i > depth; i--)
            b = b.Parent!;
        if (a == b)
            return depth.CompareTo(otherDepth);

        while (a.Parent != b.Parent)
            (a, b) = (a.Parent!, b.Parent!);
        return a.Parent == null && a.Object.Scene != b.Object.Scene ? 0 : a.SiblingIndex.CompareTo(b.SiblingIndex);
    }

    /// <summary>A child has come, gone or changed its place.</summary>
    private void NoteChild(Transform child)
    {
        ChildrenVersion++;
        OrderChanges++;
        if (this is RectTransform || child.HoldsRectangle())
            Canvases.MarkChanged();
        (this as RectTransform)?.MarkLayout();
    }

    private bool HoldsRectangle()
    {
        if (this is RectTransform)
            return true;

        foreach (var child in children)
            if (child.HoldsRectangle())
                return true;
        return false;
    }

    private Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }
}
