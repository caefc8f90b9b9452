using System.Linq.Expressions;

namespace VornEngine;

/// <summary>Makes objects of types that are only known while the program runs, as fast as <c>new</c> from the second one on.</summary>
public static class CClassFactory
{
    private static readonly Dictionary<Type, Func<object>> builders = [];

    /// <summary>None, with an error in the log, for a type without a public constructor that takes nothing.</summary>
    public static object? GetInstance(Type type)
    {
        if (builders.TryGetValue(type, out var builder))
            return builder();

        if (type.GetConstructor(Type.EmptyTypes) is not { } constructor)
        {
            CDebug.LogError($"Typ {type.FullName} nema parameter-less contructor");
            return null;
        }

        builder = Expression.Lambda<Func<object>>(Expression.New(constructor), $"{type.FullName}_Ctor", []).Compile();
        builders.Add(type, builder);
        return builder();
    }

    public static T? GetInstance<T>() where T : class => (T?)GetInstance(typeof(T));
}
