/*
 * Builds an object graph of a given type by reflection, so that a round trip can be tested without
 * writing out each message. Create picks a value by type and calls itself for elements,
 * constructor parameters and properties, while one counter runs through the whole graph to keep
 * values apart. Booleans are always true and enum values can repeat. A type must not contain
 * itself, or the recursion would not end.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ServerData.Tests;

/// <summary>Makes messages and records in which every member, down to the last one, has a value of its own.</summary>
internal sealed class Filled
{
    private int count;

    public static T New<T>() => (T)new Filled().Create(typeof(T));

    public object Create(Type type)
    {
        // Must come first: a nullable type is generic too and would otherwise be taken for a list
        // below.
        type = Nullable.GetUnderlyingType(type) ?? type;
        count++;
        if (type == typeof(string))
            return "text " + count;
        if (type == typeof(bool))
            return true;
        if (type == typeof(DateTime))
            return new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddSeconds(count);
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(count % Enum.GetValues(type).Length)!;
        // The conversion is checked, so a byte member reached when the counter is above 255
        // throws.
        if (type.IsPrimitive)
            return Convert.ChangeType(count, type, null);
        if (type.IsArray)
            return Fill(Array.CreateInstance(type.GetElementType()!, 2), type.GetElementType()!);
        // Expects a constructor that takes a sequence of the first type argument, as List has.
        if (type.IsGenericType)
            return Activator.CreateInstance(type, Fill(Array.CreateInstance(type.GenericTypeArguments[0], 2), type.GenericTypeArguments[0]))!;
        // Enums, primitives and DateTime are value types too and have to be handled before this.
        if (type.IsValueType)
            return Activator.CreateInstance(type, [.. type.GetConstructors()[0].GetParameters().Select(parameter => Create(parameter.ParameterType))])!;

        // No constructor or initializer runs, so members without a setter keep their default.
        var record = RuntimeHelpers.GetUninitializedObject(type);
        // Each base type is visited by itself because reflection does not show a base class's
        // private setter through the derived type.
        for (var level = type; level != null; level = level.BaseType)
            foreach (var property in level.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
                if (property.SetMethod != null)
                    property.SetValue(record, Create(property.PropertyType));
        return record;
    }

    private Array Fill(Array array, Type elementType)
    {
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Create(elementType), i);
        return array;
    }
}
