using System.Numerics;

namespace Engine;

/// <summary>The attributes that every element in upper case has, whatever its component is.</summary>
public static class SharedAttributes
{
    private const string Wide = "wide", Tall = "tall";

    private static readonly Dictionary<string, Action<SceneObject, string, ContentElement>> Setters = new(StringComparer.Ordinal)
    {
        ["active"] = (o, text, at) => o.ActiveSelf = Parse<bool>("active", text, at) ?? true,
        ["tag"] = (o, text, _) => o.Tag = text,
        ["layer"] = SetLayer,
        ["children"] = (o, text, _) => o.PartForChildren = text,
        ["anchor"] = SetAnchor,
        ["pivot"] = (o, text, at) => Rectangle(o).Pivot = Place(text) ?? Parse<Vector2>("pivot", text, at) ?? new Vector2(0.5f),
        ["at"] = (o, text, at) => Rectangle(o).AnchoredPosition = Parse<Vector2>("at", text, at) ?? default,
        ["size"] = SetSize,
        ["fill"] = SetFill,
        ["pos"] = (o, text, at) => o.Transform.LocalPosition = Parse<Vector3>("pos", text, at) ?? default,
        ["rot"] = (o, text, at) => o.Transform.LocalRotation = Parse<Quaternion>("rot", text, at) ?? Quaternion.Identity,
        ["scale"] = (o, text, at) => o.Transform.LocalScale = ContentValue.Numbers(text, 1) is { } all ? new Vector3(all[0]) : Parse<Vector3>("scale", text, at) ?? Vector3.One,
    };

    /// <summary>Those that no component has a member for, so that their values can be judged without knowing any component.</summary>
    private static readonly string[] Unmistakable = ["anchor", "pivot", "at", "pos", "rot"];

    /// <summary>Reports wrong values in a file, also where nobody knows the components that it names.</summary>
    public static void Check(ContentElement root)
    {
        var o = new SceneObject(new RectTransform(), "");
        foreach (var element in root.Xml.DescendantsAndSelf())
            foreach (var attribute in element.Attributes())
                if (char.IsUpper(element.Name.LocalName[0]) && attribute.Name.LocalName.Split('.')[^1] is var name && Unmistakable.Contains(name))
                    Set(o, name, attribute.Value, root.At(attribute));
    }

    internal static bool Knows(string name) => Setters.ContainsKey(name);

    internal static void Set(SceneObject o, string name, string text, ContentElement at) => Setters[name](o, text, at);

    /// <summary>For objects of which no file says how large they are: as large as their text, sprite or children. What grows with its parent does not.</summary>
    internal static void TakeSizeFromContent(SceneObject o)
    {
        if (o.Transform is not RectTransform rectangle || !o.Components.Exists(component => component is IMeasured) || o.Get<AspectFitter>() != null)
            return;

        bool ownWidth = rectangle.AnchorMin.X == rectangle.AnchorMax.X, ownHeight = rectangle.AnchorMin.Y == rectangle.AnchorMax.Y;
        if (ownWidth || ownHeight)
            FitContent(o, ownWidth, ownHeight);
    }

    private static RectTransform Rectangle(SceneObject o) => (RectTransform)o.Build(typeof(RectTransform));

    private static T? Parse<T>(string name, string text, ContentElement at) where T : struct
    {
        var value = ContentValue.Parse(typeof(T), text);
        if (value == null)
            at.Fault($"{name}=\"{text}\" is not {ContentValue.Expected(typeof(T))}");
        return (T?)value;
    }

    /// <summary>By its name or its number.</summary>
    private static void SetLayer(SceneObject o, string text, ContentElement at)
    {
        var named = Layers.Find(text);
        o.Layer = named >= 0 ? named : Parse<int>("layer", text, at) ?? 0;
        if (o.Layer is >= 0 and < Layers.Most)
            return;

        at.Fault($"layer=\"{text}\" is not below {Layers.Most}");
        o.Layer = 0;
    }

    /// <summary>
    /// Anchors and pivot go together: a thing at the top right is placed by its upper right corner. One that is wide or tall
    /// grows with its parent in that direction; its size there is what it has beyond the parent's.
    /// </summary>
    private static void SetAnchor(SceneObject o, string text, ContentElement at)
    {
        var rectangle = Rectangle(o);
        if (Place(text.Replace(Wide, "").Replace(Tall, "")) is { } place)
        {
            rectangle.Pivot = place;
            rectangle.AnchorMin = new Vector2(text.Contains(Wide) ? 0 : place.X, text.Contains(Tall) ? 0 : place.Y);
            rectangle.AnchorMax = new Vector2(text.Contains(Wide) ? 1 : place.X, text.Contains(Tall) ? 1 : place.Y);
        }
        else if (ContentValue.Numbers(text, 4) is { } n)
            (rectangle.AnchorMin, rectangle.AnchorMax) = (new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
        else
            at.Fault($"anchor=\"{text}\" is not a place such as 'top right'");
    }

    /// <summary>One number for a square, or width and height; "auto" leaves one of them to the content.</summary>
    private static void SetSize(SceneObject o, string text, ContentElement at)
    {
        const string auto = "auto";
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var sides = words.Length == 1 ? [words[0], words[0]] : words;
        var size = Vector2.Zero;
        if (sides.Length != 2 || (sides[0] != auto && !TryParse(sides[0], out size.X)) || (sides[1] != auto && !TryParse(sides[1], out size.Y)))
        {
            at.Fault($"size=\"{text}\" is not 1 or 2 numbers");
            return;
        }

        Rectangle(o).SizeDelta = size;
        if (sides.Contains(auto) || o.Get<ContentSizeFitter>() != null)
            FitContent(o, sides[0] == auto, sides[1] == auto);
    }

    private static bool TryParse(string word, out float number)
    {
        number = ContentValue.Numbers(word, 1)?[0] ?? float.NaN;
        return !float.IsNaN(number);
    }

    private static void FitContent(SceneObject o, bool width, bool height)
    {
        var fitter = o.Get<ContentSizeFitter>() ?? (ContentSizeFitter)o.Build(typeof(ContentSizeFitter));
        fitter.Horizontal = width ? Fit.Preferred : Fit.None;
        fitter.Vertical = height ? Fit.Preferred : Fit.None;
    }

    /// <summary>The margins to the parent.</summary>
    private static void SetFill(SceneObject o, string text, ContentElement at)
    {
        if (ContentValue.Sides(text) is not { } margins)
        {
            at.Fault($"fill=\"{text}\" is not 1 or 4 numbers");
            return;
        }

        var rectangle = Rectangle(o);
        (rectangle.AnchorMin, rectangle.AnchorMax) = (Vector2.Zero, Vector2.One);
        rectangle.OffsetMin = new Vector2(margins.Left, margins.Bottom);
        rectangle.OffsetMax = new Vector2(-margins.Right, -margins.Top);
    }

    /// <summary>Up to two words, in any order; a missing one means the middle.</summary>
    private static Vector2? Place(string text)
    {
        var place = new Vector2(0.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left":
                    place.X = 0;
                    break;
                case "right":
                    place.X = 1;
                    break;
                case "bottom":
                    place.Y = 0;
                    break;
                case "top":
                    place.Y = 1;
                    break;
                case "center":
                    break;
                default:
                    return null;
            }
        }
        return place;
    }
}
