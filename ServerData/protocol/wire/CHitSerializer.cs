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

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            property.Writable |= member is PropertyInfo { SetMethod: not null };
            return property;
        }
    }
}
