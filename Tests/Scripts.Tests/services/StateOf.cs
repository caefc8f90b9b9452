/*
 * Flattens a player into a map from field path to text, in ordinal order. Player starts with an
 * empty path, and Add calls itself for fields and items, lengthening the path on the way down. One
 * map and one set of visited objects serve the whole walk.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Client;
using Engine;

namespace Scripts.Tests;

/// <summary>Writes down everything that an object and its parts remember.</summary>
internal static class StateOf
{
    public static SortedDictionary<string, string> Player(CPlayer player)
    {
        var state = new SortedDictionary<string, string>(StringComparer.Ordinal);
        Add(player, "", state, new HashSet<object>(ReferenceEqualityComparer.Instance));
        return state;
    }

    private static void Add(object? value, string path, SortedDictionary<string, string> state, HashSet<object> known)
    {
        if (value is null or string or DateTime || value.GetType().IsPrimitive || value.GetType().IsEnum)
        {
            state[path] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "null";
            return;
        }
        // The set compares by reference, so cycles end here and an object reached twice is written
        // only under its first path.
        if (value is Delegate or Component or Asset or CAnalytics || !known.Add(value))
            return;

        if (value is IEnumerable items)
        {
            var count = 0;
            foreach (var item in items)
                Add(item, $"{path}[{count++}]", state, known);
            // Skipped items are counted too: a list of two at .A gives .A.Count = 2 even if
            // neither leaves an entry.
            state[$"{path}.Count"] = $"{count}";
            return;
        }

        var type = value.GetType();
        if (!IsPartOfPlayer(type))
            return;
        // Reflection hides a base class's private fields from the derived type, so each level is
        // read by itself.
        for (var level = type; level != typeof(object); level = level!.BaseType)
            foreach (var field in level!.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                Add(field.GetValue(value), $"{path}.{field.Name.Replace("k__BackingField", "")}", state, known);
    }

    /// <summary>
    /// Key-value pairs come from the runtime's assembly and need their own rule, or dictionary
    /// entries would be lost.
    /// </summary>
    private static bool IsPartOfPlayer(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>)
        || type.Assembly == typeof(CPlayer).Assembly && !type.Name.EndsWith("Config") && !type.Name.EndsWith("Factory")
        && !typeof(IDisposable).IsAssignableFrom(type);
}
