/*
 * Turns the element tree of one content file into scene objects in two passes. Build walks the
 * tree depth first, makes or copies an object for each element that stands for one, registers its
 * name and appends a Part. SetValues then goes through the parts, applies styles, attributes and
 * nested values, and checks required members at the end. ReadTemplate and ReadScene each run both
 * passes over the same lists, so an instance serves a single read. A faulty element is reported
 * and reading goes on.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Builds the objects of one content file. All objects stand before the first value is set, so that elements can refer to
/// each other in any order.
/// </summary>
internal sealed class ObjectReader
{
    private const string With = "with.";

    private readonly ContentElement root;
    private readonly ObjectNames names = new();
    private readonly ValueReader values;
    /// <summary>
    /// Outer elements come before those within them. What an outer element sets on an inner one by
    /// a dotted name is therefore applied before the inner element's own styles and attributes.
    /// </summary>
    private readonly List<Part> parts = [];

    /// <summary>Objects whose element says how large they are.</summary>
    private readonly HashSet<SceneObject> sized = [];

    /// <summary>Components that an element stands for, here or in a template.</summary>
    private readonly HashSet<Component> named = [];

    public ObjectReader(ContentElement root)
    {
        this.root = root;
        // It shares the names that Build fills, so references can be resolved once SetValues runs.
        values = new ValueReader(names);
        Content.ReadThemes();
    }

    /// <summary>An element and what it describes: an object with its main component, or a further component.</summary>
    /// <param name="IsCopy">The component is a template's, whose own file was checked already.</param>
    private readonly record struct Part(ContentElement Element, SceneObject Object, Component? Component, bool IsMain, bool IsCopy);

    /// <param name="announce">Gets the object before its values are set, so that templates can refer to each other.</param>
    public void ReadTemplate(string name, Action<SceneObject> announce)
    {
        if (Build(root, null, name) is not { } o)
            return;

        o.IsDormant = true;
        announce(o);
        SetValues();
    }

    public void ReadScene(List<SceneObject> into)
    {
        // A wrong root name is only reported; the children are still read as objects of the scene.
        if (root.Kind != "scene")
            root.Fault("a scene file begins with <scene>");

        foreach (var element in root.Children)
        {
            if (Build(element, null, element.Kind) is not { } o)
                continue;

            o.IsDormant = true;
            into.Add(o);
        }
        // Runs once after all roots are built, because an element may refer to an object under a
        // later root.
        SetValues();
    }

    /// <summary>
    /// Makes the object for an element and, recursively, for its children. An unknown kind still
    /// gets a plain object, so faults further down are found in the same run.
    /// </summary>
    private SceneObject? Build(ContentElement element, Transform? parent, string name)
    {
        var type = element.Kind is nameof(Transform) or nameof(RectTransform) ? null : ContentTypes.Find(element.Kind, typeof(Component), element);
        var isTemplate = TemplateLibrary.Has(element.Kind);
        if (type != null && isTemplate)
            element.Fault($"'{element.Kind}' is a component and a template");
        if (type == null && !isTemplate && element.Kind is not (nameof(Transform) or nameof(RectTransform)))
            element.Fault($"unknown component '{element.Kind}'");

        // Where a component and a template share the name, the component is taken.
        var o = type == null && isTemplate ? CopyTemplate(element) : null;
        var isCopy = o != null;
        o ??= new SceneObject(parent is RectTransform || element.Kind == nameof(RectTransform) ? new RectTransform() : new Transform(), name);
        if (element.Has("name"))
            names.Add(o.Name = element.Text("name"), o);
        if (parent != null)
            o.Transform.SetParent(parent, keepWorld: false);
        if (type != null)
            o.Main = o.Build(type);

        // Indentation is not reported, because the parser drops white space between elements
        // unless told to keep it.
        if (element.Xml.Nodes().OfType<XText>().FirstOrDefault() is { } text)
            element.Fault($"nobody reads the text '{text.Value.Trim()}'");
        parts.Add(new Part(element, o, o.Main, IsMain: true, isCopy));
        // With a copy, all its components count as taken, so a "with." child adds a further
        // component instead of changing the template's. Otherwise those that the main component
        // brought along stay free to be claimed.
        named.UnionWith(isCopy ? o.Components : [o.Main ?? o.Transform]);
        // Looked up before the children are built, so a child of the same name cannot be mistaken
        // for the template's part.
        var home = isCopy ? HomeOfChildren(o, element) : o.Transform;
        foreach (var child in element.Children)
        {
            // A child is a further component, an object of its own, or a nested value, which is
            // left for FillNested.
            if (child.Kind.StartsWith(With, StringComparison.Ordinal))
                AddComponent(child, o);
            else if (!ValueReader.IsValue(child))
                Build(child, home, child.Kind);
        }
        return o;
    }

    /// <summary>A template with a frame around its content says where that content goes.</summary>
    private static Transform HomeOfChildren(SceneObject copy, ContentElement element)
    {
        if (copy.PartForChildren is not { } name)
            return copy.Transform;

        if (FindPart(copy.Transform, name) is { } part)
            return part.Transform;

        element.Fault($"its template has no part '{name}' for children");
        return copy.Transform;
    }

    /// <summary>
    /// Null makes Build fall back to a plain object.
    /// </summary>
    private static SceneObject? CopyTemplate(ContentElement element)
    {
        if (TemplateLibrary.IsUnfinished(element.Kind))
        {
            element.Fault($"'{element.Kind}' cannot stand here, because it needs this template itself");
            return null;
        }
        if (TemplateLibrary.Find(element.Kind) is not { } template)
            return null;

        var copy = Objects.CopyDormant(template);
        // Only the root of a file is to be dormant; the callers of Build set that flag afterwards,
        // even if the root is itself a copy.
        copy.IsDormant = false;
        return copy;
    }

    private void AddComponent(ContentElement element, SceneObject o)
    {
        var name = element.Kind[With.Length..];
        if (ContentTypes.Find(name, typeof(Component), element) is not { } type)
        {
            element.Fault($"unknown component '{name}'");
            return;
        }

        // Every object has a transform, and another component of this file may have brought this one along already.
        var component = typeof(Transform).IsAssignableFrom(type) ? o.Transform : o.Components.Find(there => there.GetType() == type && !named.Contains(there)) ?? o.Build(type);
        // A second "with." element of the same type now builds another component instead of
        // setting this one again.
        named.Add(component);
        parts.Add(new Part(element, o, component, IsMain: component is Transform, IsCopy: false));
    }

    private void SetValues()
    {
        // From general to specific: styles of the class, styles named by the element in their
        // written order, then its own attributes, so that the later ones have the last word.
        foreach (var part in parts)
        {
            if (part is { Component: not null, IsCopy: false })
                SetStyleOf(part.Component.GetType(), part);
            foreach (var name in part.Element.Words("style"))
            {
                if (Theme.FindStyle(name) is { } style)
                    SetAttributes(style, part);
                else
                    part.Element.Fault($"the theme has no style '{name}'");
            }
            SetAttributes(part.Element, part);
            if (part.Component != null)
                values.FillNested(part.Component, part.Element, part.Object);
            // Has to follow the attributes and styles, since either may give a size and so put the
            // object among the sized ones.
            if (part is { IsMain: true, IsCopy: false } && !sized.Contains(part.Object))
                SharedAttributes.TakeSizeFromContent(part.Object);
        }
        // A separate loop, because a component can also get its values through another element of
        // the same object.
        foreach (var part in parts)
            if (part is { Component: not null, IsCopy: false })
                ValueReader.CheckRequired(part.Component, part.Element);
    }

    /// <summary>A style that is named like a component goes for all of its kind, those of derived classes included.</summary>
    private void SetStyleOf(Type type, Part part)
    {
        // Base classes go first, so the style of a derived class is applied over theirs. For B
        // derived from A, itself derived from Component, the order is Component, A, B.
        if (type.BaseType != null && type != typeof(Component))
            SetStyleOf(type.BaseType, part);
        if (Theme.FindStyle(type.Name) is { } style)
            SetAttributes(style, part);
    }

    private void SetAttributes(ContentElement element, Part part)
    {
        // Build has used "name" and SetValues reads "style" from the element itself, so a style
        // named within a style is not followed.
        foreach (var attribute in element.Xml.Attributes())
            if (attribute.Name.LocalName is not ("name" or "style"))
                SetAttribute(attribute.Name.LocalName, attribute, element, part);
    }

    private void SetAttribute(string name, XAttribute attribute, ContentElement element, Part part)
    {
        var at = element.At(attribute);
        // "Icon.color" sets "color" on the part "Icon". The rest of the name may have dots again:
        // "Row.Icon.color" looks for "Row" first and then for "Icon" within it.
        if (name.IndexOf('.') is > 0 and var dot)
        {
            if (FindPart(part.Object.Transform, name[..dot]) is { } inner)
                SetAttribute(name[(dot + 1)..], attribute, element, new Part(element, inner, inner.Main, IsMain: true, IsCopy: true));
            else
                at.Fault($"there is no part '{name[..dot]}'");
            return;
        }

        var member = part.Component == null ? null : AuthoredType.Of(part.Component.GetType()).Find(name);
        var isShared = part.IsMain && SharedAttributes.Knows(name);
        // When a member and a shared attribute have the same name, the text decides: the member
        // gets it if it fits, otherwise the shared attribute does.
        if (member != null && (!isShared || ValueReader.Fits(member, attribute.Value)))
        {
            values.SetText(part.Component!, member, attribute, element, part.Object);
        }
        else if (isShared)
        {
            SharedAttributes.Set(part.Object, name, attribute.Value, at);
            if (name is "size" or "fill")
                sized.Add(part.Object);
        }
        else if (part.IsMain && FindOther(part, name) is var (other, otherMember))
        {
            values.SetText(other, otherMember, attribute, element, part.Object);
        }
        else
        {
            at.Fault($"{part.Component?.GetType().Name ?? element.Kind} has no '{name}'");
        }
    }

    /// <summary>What the main component lacks may belong to another one of the object: a button's look is that of its image.</summary>
    private static (Component Component, AuthoredMember Member)? FindOther(Part part, string name)
    {
        // The first component in the object's order that has the member gets the value; further
        // ones are not reported as ambiguous.
        foreach (var component in part.Object.Components)
            if (component != part.Component && AuthoredType.Of(component.GetType()).Find(name) is { } member)
                return (component, member);
        return null;
    }

    /// <summary>
    /// Searches depth first and leaves out the starting object itself. With children A and Icon,
    /// where A has an Icon of its own, the one within A is found first.
    /// </summary>
    private static SceneObject? FindPart(Transform within, string name)
    {
        for (var i = 0; i < within.ChildCount; i++)
        {
            var child = within.Child(i);
            if (child.Name == name)
                return child.Object;
            if (FindPart(child, name) is { } found)
                return found;
        }
        return null;
    }
}
