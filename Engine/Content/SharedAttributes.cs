using System.Numerics;

namespace Engine;

/// <summary>The attributes that every element in upper case has, whatever its component is.</summary>
internal static class SharedAttributes
{
    private static readonly Dictionary<string, Action<SceneObject, string, ContentElement>> Setters = new(StringComparer.Ordinal)
    {
        ["active"] = (o, text, at) => o.ActiveSelf = Parse<bool>("active", text, at) ?? true,
        ["tag"] = (o, text, _) => o.Tag = text,
        ["layer"] = (o, text, at) => o.Layer = Parse<int>("layer", text, at) ?? 0,
        ["anchor"] = SetAnchor,
        ["pivot"] = (o, text, at) => Rectangle(o).Pivot = Place(text) ?? Parse<Vector2>("pivot", text, at) ?? new Vector2(0.5f),
        ["at"] = (o, text, at) => Rectangle(o).AnchoredPosition = Parse<Vector2>("at", text, at) ?? default,
        ["size"] = (o, text, at) => Rectangle(o).SizeDelta = ContentValue.Numbers(text, 1) is { } side ? new Vector2(side[0]) : Parse<Vector2>("size", text, at) ?? default,
        ["fill"] = SetFill,
        ["pos"] = (o, text, at) => o.Transform.LocalPosition = Parse<Vector3>("pos", text, at) ?? default,
        ["rot"] = (o, text, at) => o.Transform.LocalRotation = Parse<Quaternion>("rot", text, at) ?? Quaternion.Identity,
        ["scale"] = (o, text, at) => o.Transform.LocalScale = ContentValue.Numbers(text, 1) is { } all ? new Vector3(all[0]) : Parse<Vector3>("scale", text, at) ?? Vector3.One,
    };

    public static bool Knows(string name) => Setters.ContainsKey(name);

    public static void Set(SceneObject o, string name, string text, ContentElement at) => Setters[name](o, text, at);

    private static RectTransform Rectangle(SceneObject o) => (RectTransform)o.Build(typeof(RectTransform));

    private static T? Parse<T>(string name, string text, ContentElement at) where T : struct
    {
        var value = ContentValue.Parse(typeof(T), text, out var expected);
        if (value == null)
            at.Fault($"{name}=\"{text}\" is not {expected}");
        return (T?)value;
    }

    /// <summary>Anchors and pivot go together: a thing at the top right is placed by its upper right corner.</summary>
    private static void SetAnchor(SceneObject o, string text, ContentElement at)
    {
        var rectangle = Rectangle(o);
        if (Place(text) is { } place)
            rectangle.AnchorMin = rectangle.AnchorMax = rectangle.Pivot = place;
        else if (ContentValue.Numbers(text, 4) is { } n)
            (rectangle.AnchorMin, rectangle.AnchorMax) = (new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
        else
            at.Fault($"anchor=\"{text}\" is not a place such as 'top right'");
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
