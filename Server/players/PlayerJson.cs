using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Server;

/// <summary>Turns players into text and back. Keys that an older server did not know yet keep the value of a new player.</summary>
internal static class PlayerJson
{
    private static readonly JsonSerializerSettings Settings = new() { ContractResolver = new StateResolver() };

    public static string Write(Player player) => JsonConvert.SerializeObject(player, Settings);

    public static Player Read(string text)
    {
        var player = new Player();
        JsonConvert.PopulateObject(text, player, Settings);
        player.HeroPass.AddNewTiers();
        player.LeaguePass.AddNewTiers();
        player.Mission.GoOn();
        return player;
    }

    public static bool IsJson(string text)
    {
        try
        {
            JObject.Parse(text);
            return true;
        }
        catch (JsonReaderException)
        {
            return false;
        }
    }

    /// <summary>Of the server's own classes it takes what can be set, the parts of a player, and collections.</summary>
    private sealed class StateResolver : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            var isFixed = member is PropertyInfo { SetMethod: null };
            property.Writable |= !isFixed;
            property.Ignored |= isFixed && member.DeclaringType!.Assembly == typeof(PlayerJson).Assembly
                && !typeof(PlayerPart).IsAssignableFrom(property.PropertyType) && !IsCollection(property.PropertyType!);
            return property;
        }

        private static bool IsCollection(Type type) =>
            type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(List<>)
                || type.GetGenericTypeDefinition() == typeof(Dictionary<,>) || type.GetGenericTypeDefinition() == typeof(HashSet<>));
    }
}
