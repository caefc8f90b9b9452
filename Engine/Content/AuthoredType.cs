using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The members of a class that content files set, those of its base classes first.</summary>
internal sealed class AuthoredType
{
    private static readonly ConcurrentDictionary<Type, AuthoredType> Types = new();

    private readonly Dictionary<string, AuthoredMember> byName = new(StringComparer.Ordinal);
    private readonly Lazy<Action<object, object>> copy;

    private AuthoredType(Type type)
    {
        Type = type;
        var members = new List<AuthoredMember>();
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            members.InsertRange(0, Declared(at));
        Members = members;
        foreach (var member in members)
            byName[WithSmallStart(member.Name)] = member;

        copy = new Lazy<Action<object, object>>(() => CopierBuilder.Copy(this));
        // Templates are copied soon after they were read, and the code for it takes some time to write.
        if (type.IsSubclassOf(typeof(Component)))
            Task.Run(() => copy.Value);
    }

    public Type Type { get; }
    public IReadOnlyList<AuthoredMember> Members { get; }

    /// <summary>Fills the second object with the members of the first.</summary>
    public Action<object, object> Copy => copy.Value;

    public static AuthoredType Of(Type type) => Types.GetOrAdd(type, static type => new AuthoredType(type));

    /// <summary>Calls the constructor without parameters, a private one too.</summary>
    public object Make() => Activator.CreateInstance(Type, nonPublic: true)!;

    /// <summary>The first letter may be written either way. Of two members with one name the derived class's is found.</summary>
    public AuthoredMember? Find(string name) => byName.GetValueOrDefault(WithSmallStart(name));

    private static IEnumerable<AuthoredMember> Declared(Type type)
    {
        const BindingFlags here = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var member in type.GetMembers(here).Where(member => member.IsDefined(typeof(AuthoredAttribute), inherit: false)).OrderBy(member => member.MetadataToken))
            yield return new AuthoredMember(member);
    }

    private static string WithSmallStart(string name) => char.IsLower(name[0]) ? name : char.ToLowerInvariant(name[0]) + name[1..];
}
