/*
 * Builds a second tree of scene objects first and fills in the authored values afterwards. Build
 * makes each object with its transform, components and children, and Note writes the new
 * counterpart into CopiedTo of the original. Only then does Copy run the authored copying for each
 * component, which looks at CopiedTo to lead references inside the template to the new tree.
 * Assets take the shorter way through Clone, which makes one object and enters it at once.
 */
namespace Engine;

/// <summary>Copies everything that content files can set.</summary>
internal static class Copier
{
    /// <summary>
    /// A setter that copies something during a copy takes another list, so the outer loop over its
    /// own pairs is not disturbed.
    /// </summary>
    private static readonly Stack<List<Pair>> SpareLists = [];

    /// <summary>An original, its copy, and what the original pointed to before, in case a setter copies something while we do.</summary>
    private readonly record struct Pair(EngineObject From, EngineObject To, EngineObject? Before);

    /// <summary>A dormant copy of the whole object; the result is the copy of what was asked for.</summary>
    public static EngineObject Copy(EngineObject template)
    {
        if (!template.Exists())
            throw new ArgumentException($"'{template.Name}' was destroyed and cannot be copied");
        if (template is Asset asset)
            return Clone(asset);

        var root = template as SceneObject ?? ((Component)template).Object;
        var pairs = SpareLists.TryPop(out var spare) ? spare : [];
        try
        {
            var copy = Build(root, null, pairs);
            copy.IsDormant = true;
            // A second pass, because a component may refer to one that Build makes later. Scene
            // objects are skipped, as Build has already set their values.
            foreach (var pair in pairs)
                if (pair.From is Component { Class: var kind } component)
                    kind.Authored.Copy(component, pair.To);
            return template.CopiedTo!;
        }
        finally
        {
            // Also after an exception, or later copies would lead references into this tree. Going
            // backwards undoes the notes in the reverse of the order in which they were made.
            for (var i = pairs.Count - 1; i >= 0; i--)
                pairs[i].From.CopiedTo = pairs[i].Before;
            pairs.Clear();
            SpareLists.Push(pairs);
        }
    }

    public static Asset Clone(Asset template)
    {
        var type = AuthoredType.Of(template.GetType());
        var copy = (Asset)type.Make();
        copy.Name = template.Name;
        type.Copy(template, copy);
        // Last, because OnEnable may read any authored field.
        copy.Enter();
        return copy;
    }

    private static SceneObject Build(SceneObject from, Transform? parent, List<Pair> pairs)
    {
        var transform = from.Transform is RectTransform ? new RectTransform() : new Transform();
        var copy = new SceneObject(transform, from.Name) { ActiveSelf = from.ActiveSelf, Tag = from.Tag, Layer = from.Layer, PartForChildren = from.PartForChildren };
        transform.Attach(parent);
        transform.TakePlace(from.Transform);
        Note(from, copy, pairs);
        Note(from.Transform, transform, pairs);

        // Starts at 1 because the transform is already made and noted above.
        for (var i = 1; i < from.Components.Count; i++)
        {
            var component = from.Components[i];
            var made = (Component)component.Class.Authored.Make();
            copy.Take(made, component.Class);
            Note(component, made, pairs);
            if (component == from.Main)
                copy.Main = made;
        }
        for (var i = 0; i < from.Transform.ChildCount; i++)
            Build(from.Transform.Child(i).Object, transform, pairs);
        return copy;
    }

    private static void Note(EngineObject from, EngineObject to, List<Pair> pairs)
    {
        pairs.Add(new Pair(from, to, from.CopiedTo));
        from.CopiedTo = to;
    }
}
