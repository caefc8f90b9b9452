using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>Sets authored members from attributes and nested elements.</summary>
internal sealed class ValueReader(ObjectNames names)
{
    /// <summary>Sets everything that the element says.</summary>
    public void Fill(object owner, ContentElement element, SceneObject? self = null)
    {
        SetAttributes(owner, element, self);
        FillNested(owner, element, self);
    }

    /// <summary>Sets what the attributes say, but for <paramref name="ignored"/>, which has another meaning.</summary>
    public void SetAttributes(object owner, ContentElement element, SceneObject? self = null, string? ignored = null)
    {
        var type = AuthoredType.Of(owner.GetType());
        foreach (var attribute in element.Xml.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (type.Find(name) is { } member)
                SetText(owner, member, attribute, element, self);
            else if (name != ignored)
                element.At(attribute).Fault($"{owner.GetType().Name} has no '{name}'");
        }
    }

    /// <summary>Sets what nested elements in lower case say; those of the kind <paramref name="ignored"/> have another meaning.</summary>
    public void FillNested(object owner, ContentElement element, SceneObject? self, string? ignored = null)
    {
        var type = AuthoredType.Of(owner.GetType());
        var filled = new HashSet<string>();
        foreach (var child in element.Children.Where(child => IsValue(child) && child.Kind != ignored))
        {
            if (type.Find(child.Kind) is not { } member)
                child.Fault($"{owner.GetType().Name} has no '{child.Kind}'");
            else if (ElementType(member.Type) is not { } elementType)
                SetNested(owner, member, child, self);
            else if (filled.Add(member.Name))
                SetList(owner, member, elementType, [.. element.All(child.Kind).Select(item => ReadNested(elementType, item, null, self))]);
        }
    }

    /// <summary>Sets a member from an attribute and notes a fault when the text does not fit or the owner refuses it.</summary>
    public void SetText(object owner, AuthoredMember member, XAttribute attribute, ContentElement element, SceneObject? self)
    {
        var at = new Place(attribute.Name.LocalName, element.At(attribute), self);
        try
        {
            SetText(owner, member, attribute.Value, at);
        }
        catch (TargetInvocationException refusal) when (refusal.InnerException is { } reason)
        {
            at.Element.Fault($"{at.Name}=\"{attribute.Value}\": {reason.Message}");
        }
    }

    /// <summary>Whether a text can be a value of this member, where an attribute has two possible meanings.</summary>
    public static bool Fits(AuthoredMember member, string text) =>
        !ContentValue.IsText(member.Type) || ContentValue.Parse(member.Type, text) != null;

    /// <summary>Notes members that are not nullable and have no value, and what the owner itself finds wrong.</summary>
    public static void CheckRequired(object owner, ContentElement element)
    {
        foreach (var member in AuthoredType.Of(owner.GetType()).Members)
            if (!member.Type.IsValueType && member.Get(owner) == null && member.IsRequired)
                element.Fault($"{owner.GetType().Name}.{member.Name} is not set");

        if (owner is IContentCheck check)
            foreach (var fault in check.FindFaults())
                element.Fault(fault);
    }

    public static bool IsValue(ContentElement element) => char.IsLower(element.Kind[0]) && !element.Kind.Contains('.');

    private void SetText(object owner, AuthoredMember member, string text, Place at)
    {
        if (typeof(SignalBase).IsAssignableFrom(member.Type))
            Wire((SignalBase)member.Get(owner)!, text, at);
        else if (ElementType(member.Type) is { } elementType)
            SetList(owner, member, elementType, ReadList(elementType, text, at));
        else if (Read(member.Type, text, at) is { } value)
            member.Set(owner, value);
    }

    private static Type? ElementType(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    private static void SetList(object owner, AuthoredMember member, Type elementType, List<object?> values)
    {
        IList list = member.Type.IsArray ? Array.CreateInstance(elementType, values.Count) : member.CanSet ? (IList)Activator.CreateInstance(member.Type)! : (IList)member.Get(owner)!;
        if (!member.Type.IsArray)
            list.Clear();
        for (var i = 0; i < values.Count; i++)
            if (member.Type.IsArray)
                list[i] = values[i];
            else
                list.Add(values[i]);
        if (member.CanSet)
            member.Set(owner, list);
    }

    private void SetNested(object owner, AuthoredMember member, ContentElement element, SceneObject? self)
    {
        var value = ReadNested(member.Type, element, member.Get(owner), self);
        if (value != null && member.CanSet)
            member.Set(owner, value);
    }

    /// <summary>A value written as an element: its text, or its attributes. What is there already keeps the members that the element leaves out.</summary>
    private object? ReadNested(Type type, ContentElement element, object? existing, SceneObject? self)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ContentValue.IsText(type) || typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface)
            return Read(type, element.Xml.Value, new Place(element.Kind, element, self));

        if (type.IsAbstract || AuthoredType.Of(type).Members.Count == 0)
        {
            element.Fault($"{type.Name} cannot be written as an element");
            return null;
        }

        var value = existing ?? (type.IsValueType ? Activator.CreateInstance(type)! : AuthoredType.Of(type).Make());
        Fill(value, element, self);
        CheckRequired(value, element);
        return value;
    }

    private List<object?> ReadList(Type type, string text, Place at)
    {
        var parts = text.Split(ContentValue.HasBlanks(type) || text.Contains(',') ? ',' : ' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

        // The name of a list of configs stands for all of them.
        if (typeof(Asset).IsAssignableFrom(type) && parts is [var name] && Content.FindConfigs(name) is { } configs)
            return [.. configs];

        return [.. parts.Select(part => Read(type, part, at)).Where(value => value != null)];
    }

    /// <summary>Null after a fault, and where the text is empty and the type allows for none.</summary>
    private object? Read(Type type, string text, Place at)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ContentValue.IsText(type))
        {
            var value = ContentValue.Parse(type, text);
            if (value == null)
                at.Element.Fault($"{at.Name}=\"{text}\" is not {ContentValue.Expected(type)}");
            return value;
        }
        if (!typeof(EngineObject).IsAssignableFrom(type) && !type.IsInterface)
        {
            at.Element.Fault($"{at.Name} cannot be written as an attribute, but as an element");
            return null;
        }
        if (text.Length == 0)
            return null;

        return text[0] == '@' ? ReadReference(type, text[1..], at) : ReadByName(type, text, at);
    }

    private EngineObject? ReadReference(Type type, string name, Place at)
    {
        if (names.Find(name, at.Self, at.Element) is not { } o)
            return null;

        var found = TemplateLibrary.PartOf(o, type);
        if (found == null)
            at.Element.Fault($"{at.Name}: '@{name}' has no {type.Name}");
        return found;
    }

    private static object? ReadByName(Type type, string name, Place at)
    {
        var found = Content.Find(type, name);
        if (found == null)
            at.Element.Fault($"{at.Name}=\"{name}\": there is no such {type.Name}");
        return found;
    }

    /// <summary>Connects methods written as <c>@name.method</c>.</summary>
    private void Wire(SignalBase signal, string text, Place at)
    {
        foreach (var call in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var dot = call.LastIndexOf('.');
            if (call[0] != '@' || dot < 0)
            {
                at.Element.Fault($"{at.Name}=\"{call}\" is not a method such as @self.Open");
                continue;
            }
            if (names.Find(call[1..dot], at.Self, at.Element) is not { } o)
                continue;

            if (!TryWire(signal, o, call[(dot + 1)..]))
                at.Element.Fault($"{at.Name}: '{call[..dot]}' has no method '{call[(dot + 1)..]}' that fits");
        }
    }

    private static bool TryWire(SignalBase signal, SceneObject o, string name)
    {
        foreach (var component in o.Components)
        {
            for (var type = component.GetType(); type != null; type = type.BaseType)
            {
                const BindingFlags here = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
                var method = Array.Find(
                    type.GetMethods(here),
                    method => string.Equals(method.Name, name, StringComparison.OrdinalIgnoreCase) && method.ReturnType == typeof(void) && signal.Fits(method));
                if (method == null)
                    continue;

                signal.Wire(component, method);
                return true;
            }
        }
        return false;
    }

    /// <summary>What is being set, for faults, and the object around it.</summary>
    private readonly record struct Place(string Name, ContentElement Element, SceneObject? Self);
}
