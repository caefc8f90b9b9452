using System.Collections;

namespace Engine;

/// <summary>
/// What the copying code calls for values that it cannot simply assign. References into the template lead into the copy,
/// lists and authored values are copied as well, everything else is shared.
/// </summary>
internal static class CopyScope
{
    public static T? Reference<T>(T? original) where T : class =>
        original is EngineObject { CopiedTo: { } copy } ? (T)(object)copy : original;

    public static T? Value<T>(T? original)
    {
        if (original == null)
            return original;

        // A value may be of a derived class, with more members than the field's type has.
        var type = AuthoredType.Of(original.GetType());
        var copy = type.Type.IsValueType ? original : type.Make();
        type.Copy(original, copy);
        return (T)copy;
    }

    public static T[]? Array<T>(T[]? original)
    {
        if (original == null || original.Length == 0)
            return original;

        var copy = new T[original.Length];
        for (var i = 0; i < copy.Length; i++)
            copy[i] = Element(original[i]);
        return copy;
    }

    public static List<T>? List<T>(List<T>? original)
    {
        if (original == null)
            return null;

        var copy = new List<T>(original.Count);
        foreach (var element in original)
            copy.Add(Element(element));
        return copy;
    }

    /// <summary>For members that keep their object and only change its content.</summary>
    public static void Refill(object? from, object? to)
    {
        switch (from, to)
        {
            case (SignalBase signal, SignalBase copy):
                signal.CopyWires(copy);
                break;
            case (IList list, IList copy):
                copy.Clear();
                foreach (var element in list)
                    copy.Add(Element(element));
                break;
            case (not null, not null):
                AuthoredType.Of(from.GetType()).Copy(from, to);
                break;
        }
    }

    private static T Element<T>(T element) => element switch
    {
        null or string or Asset => element,
        EngineObject o => o.CopiedTo is { } copy ? (T)(object)copy : element,
        _ when typeof(T).IsPrimitive || typeof(T).IsEnum || AuthoredType.Of(element.GetType()).Members.Count == 0 => element,
        _ => Value(element)!,
    };
}
