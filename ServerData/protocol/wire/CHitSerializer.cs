using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace ServerData;

/// <summary>
/// Turns messages and their records into JSON and back. Keys are the names of the members, enumerations are numbers, and
/// what the reader finds takes the place of what was there.
/// </summary>
public static class CHitSerializer
{
    private static readonly JsonSerializer Serializer = JsonSerializer.Create(new JsonSerializerSettings
    {
        ContractResolver = new CContractResolver(),
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    });

    /// <summary>
    /// Makes the contracts of everything that a connection brings. That takes a tenth of a second, which the first
    /// connection would wait for; call it from a worker while the game loads.
    /// </summary>
    public static void Prepare()
    {
        var known = new HashSet<Type>();
        Visit(typeof(CConnectHitResponse));
        Populate("""{"Player":{"Heroes":{"Heroes":[{"Id":1,"Xp":1,"Equipment":{}}]},"Name":"","IsNewPlayer":true}}""", new CConnectHitResponse());

        void Visit(Type type)
        {
            if (!known.Add(type))
                return;

            switch (Serializer.ContractResolver.ResolveContract(type))
            {
                case JsonObjectContract contract:
                    foreach (var property in contract.Properties)
                        Visit(property.PropertyType!);
                    break;
                case JsonArrayContract contract:
                    Visit(contract.CollectionItemType!);
                    break;
            }
        }
    }

    public static string Serialize(object message)
    {
        using var writer = new StringWriter(CultureInfo.InvariantCulture);
        Serializer.Serialize(writer, message);
        return writer.ToString();
    }

    /// <summary>Members that the JSON lacks stay as they are.</summary>
    public static void Populate(string json, object message)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        Serializer.Populate(reader, message);
    }

    public static T? Deserialize<T>(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        return Serializer.Deserialize<T>(reader);
    }

    /// <summary>Looks at each class only once. The records need neither attributes nor empty constructors.</summary>
    private sealed class CContractResolver : DefaultContractResolver
    {
        protected override JsonObjectContract CreateObjectContract(Type objectType)
        {
            var contract = base.CreateObjectContract(objectType);
            if (objectType.IsValueType)
                return contract;

            contract.OverrideCreator = null;
            contract.DefaultCreator = () => RuntimeHelpers.GetUninitializedObject(objectType);
            return contract;
        }

        protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
            member is PropertyInfo { DeclaringType.IsValueType: false } property
                ? (IValueProvider)Activator.CreateInstance(
                    typeof(CPropertyAccess<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!
                : base.CreateMemberValueProvider(member);

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            property.Writable |= member is PropertyInfo { SetMethod: not null };
            return property;
        }
    }

    /// <summary>
    /// Reads and writes a property through its own methods. The library's way compiles new code for every property, which made
    /// the first connection a third slower.
    /// </summary>
    private sealed class CPropertyAccess<TOwner, TValue>(PropertyInfo property) : IValueProvider where TOwner : class
    {
        private readonly Func<TOwner, TValue> get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        private readonly Action<TOwner, TValue>? set = property.SetMethod?.CreateDelegate<Action<TOwner, TValue>>();

        public object? GetValue(object target) => get((TOwner)target);
        public void SetValue(object target, object? value) => set!((TOwner)target, (TValue)value!);
    }
}
