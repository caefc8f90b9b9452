using System.Reflection;

namespace Engine;

/// <summary>Finds the classes that content files name: components and assets of every assembly that uses the engine.</summary>
internal static class ContentTypes
{
    private static readonly HashSet<Assembly> Known = [];
    private static volatile bool areThereNew = true;
    private static ILookup<string, Type> byName = Enumerable.Empty<Type>().ToLookup(type => type.Name);

    static ContentTypes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) => areThereNew = true;

    /// <summary>By simple name, or with the namespace where two classes share the name.</summary>
    /// <param name="mayBeAbstract">Nobody wants to make one, only to tell which kind is meant.</param>
    public static Type? Find(string name, Type baseClass, ContentElement at, bool mayBeAbstract = false)
    {
        var simpleName = name[(name.LastIndexOf('.') + 1)..];
        if (areThereNew && !byName.Contains(simpleName))
            LookAgain();

        var found = byName[simpleName].Where(type =>
            baseClass.IsAssignableFrom(type) && (mayBeAbstract || !type.IsAbstract) && (type.Name == name || type.FullName == name)).ToList();
        if (found.Count > 1)
            at.Fault($"'{name}' can be {string.Join(" or ", found.Select(type => type.FullName))}");
        return found.FirstOrDefault();
    }

    /// <summary>Assemblies are loaded when their code first runs, which may be later than their first content.</summary>
    private static void LookAgain()
    {
        areThereNew = false;
        var queue = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies().Where(UsesEngine));
        var before = Known.Count;
        while (queue.TryDequeue(out var assembly))
        {
            if (!Known.Add(assembly))
                continue;

            foreach (var used in assembly.GetReferencedAssemblies().Where(used => !IsPlatform(used)).Select(Assembly.Load).Where(UsesEngine))
                queue.Enqueue(used);
        }

        if (Known.Count > before)
            byName = Known.SelectMany(assembly => assembly.GetTypes()).Where(type => typeof(EngineObject).IsAssignableFrom(type)).ToLookup(type => type.Name);
    }

    private static bool UsesEngine(Assembly assembly) =>
        assembly == typeof(Component).Assembly || assembly.GetReferencedAssemblies().Any(used => used.Name == typeof(Component).Assembly.GetName().Name);

    private static bool IsPlatform(AssemblyName assembly) =>
        assembly.Name is not { } name || name.StartsWith("System", StringComparison.Ordinal) || name.StartsWith("Microsoft", StringComparison.Ordinal) || name == "netstandard";
}
