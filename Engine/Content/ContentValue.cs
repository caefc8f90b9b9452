using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Turns the text of an attribute into a value that stands for itself: a number, a colour, a vector.</summary>
internal static class ContentValue
{
    private static readonly ConcurrentDictionary<Type, Func<string, object?>?> ParsableParsers = new();

    private static readonly Dictionary<Type, (string Expected, Func<string, object?> Parse)> Parsers = new()
    {
        [typeof(string)] = ("a text", text => text),
        [typeof(bool)] = ("true or false", text => text switch { "true" => true, "false" => false, _ => null }),
        [typeof(char)] = ("one character", text => text.Length == 1 ? text[0] : null),
        [typeof(float)] = ("a number", text => Number(text)),
        [typeof(double)] = ("a number", text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : null),
        [typeof(Vector2)] = ("2 numbers", text => Numbers(text, 2) is { } n ? new Vector2(n[0], n[1]) : null),
        [typeof(Vector3)] = ("3 numbers", text => Numbers(text, 3) is { } n ? new Vector3(n[0], n[1], n[2]) : null),
        [typeof(Vector4)] = ("4 numbers", text => Numbers(text, 4) is { } n ? new Vector4(n[0], n[1], n[2], n[3]) : null),
        [typeof(Quaternion)] = ("3 angles", text => Numbers(text, 3) is { } n ? Rotations.Euler(new Vector3(n[0], n[1], n[2])) : null),
        [typeof(Rect)] = ("4 numbers", text => Numbers(text, 4) is { } n ? new Rect(n[0], n[1], n[2], n[3]) : null),
        [typeof(Padding)] = ("1 or 4 numbers", text => Sides(text)),
        [typeof(Color)] = ("a colour such as #FFCC00 or one of the theme", text => Theme.FindColor(text)),
        [typeof(Color32)] = ("a colour such as #FFCC00 or one of the theme", text => Theme.FindColor(text) is { } color ? (Color32)color : null),
    };

    /// <summary>Null when the text is no such value.</summary>
    public static object? Parse(Type type, string text) =>
        Parsers.TryGetValue(type, out var parser) ? parser.Parse(text) : type.IsEnum ? ParseEnum(type, text) : ParsableParser(type)?.Invoke(text);

    /// <summary>What a text for this type should be, for faults.</summary>
    public static string Expected(Type type) =>
        Parsers.TryGetValue(type, out var parser) ? parser.Expected
        : type.IsEnum ? $"one of {type.Name}: {string.Join(", ", Enum.GetNames(type))}"
        : type.IsPrimitive ? "a whole number"
        : $"a {type.Name}";

    /// <summary>Whether such values are written as text. Others are written as nested elements.</summary>
    public static bool IsText(Type type) => Parsers.ContainsKey(type) || type.IsEnum || ParsableParser(type) != null;

    /// <summary>A list of such values needs commas, because each has blanks itself.</summary>
    public static bool HasBlanks(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Quaternion) || type == typeof(Rect) || type == typeof(Padding);

    /// <summary>One number for all sides, or left, right, top and bottom.</summary>
    public static Padding? Sides(string text) => Numbers(text, 1) is { } all
        ? new Padding(all[0], all[0], all[0], all[0])
        : Numbers(text, 4) is { } n ? new Padding(n[0], n[1], n[2], n[3]) : null;

    public static float[]? Numbers(string text, int count)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length != count)
            return null;

        var numbers = new float[count];
        for (var i = 0; i < count; i++)
        {
            if (Number(parts[i]) is not { } number)
                return null;
            numbers[i] = number;
        }
        return numbers;
    }

    /// <summary>Null for what would spread through every later result: infinite ones and "NaN".</summary>
    public static float? Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    /// <summary>Names only: a number would hide which value is meant. Flags are separated by blanks.</summary>
    private static object? ParseEnum(Type type, string text)
    {
        var names = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0 || (names.Length > 1 && !type.IsDefined(typeof(FlagsAttribute))))
            return null;

        return names.All(name => !char.IsAsciiDigit(name[0]) && name[0] != '-') && Enum.TryParse(type, string.Join(',', names), ignoreCase: true, out var value) ? value : null;
    }

    /// <summary>Any type can tell by its own <see cref="IParsable{T}"/> how it is written.</summary>
    private static Func<string, object?>? ParsableParser(Type type) => ParsableParsers.GetOrAdd(type, static type =>
    {
        if (!type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IParsable<>) && face.GetGenericArguments()[0] == type))
            return null;

        return typeof(ContentValue).GetMethod(nameof(ParseParsable), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type).CreateDelegate<Func<string, object?>>();
    });

    private static object? ParseParsable<T>(string text) where T : IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : null;
}
