using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using static ServerData.CGameValuesConfig;

namespace ServerData.Tests;

/// <summary>
/// Players own heroes by their ids, seeded draws pick them by their places, and fights are balanced for what they can do. KnownFighters.txt
/// keeps all that, with a checksum of the figures, so that none of it changes by mistake. New heroes and skills need no line there until
/// players have them.
/// </summary>
public class KnownFightersTests
{
    [Fact]
    public void Heroes_and_skills_stay_what_players_know()
    {
        var heroes = Heroes.AllHeroes.Select(hero => $"hero {hero.Id:D} {hero.Id}, places {PlaceOf(hero)}: {ChecksumOf(hero)}");
        var skills = Enum.GetValues<ESkillId>().Except([ESkillId.None]).Select(id => $"skill {id:D} {id}: {ChecksumOf(Skills.GetSkillConfig(id)!)}");

        var known = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "config/KnownFighters.txt"));
        var now = heroes.Concat(skills).ToList();
        Assert.True(!known.Except(now).Any(), $"""
            These have changed:
            {string.Join('\n', known.Except(now))}

            If that is wanted, KnownFighters.txt gets in their place:
            {string.Join('\n', now.Except(known))}
            """);
    }

    /// <summary>Among all that can be summoned, and among those of the same rarity; -1 for bosses.</summary>
    private static string PlaceOf(CHeroConfig hero) =>
        $"{Heroes.GetAllSummonableHeroes().IndexOf(hero)} {Heroes.GetSummonableHeroConfigs(hero.Rarity).IndexOf(hero)}";

    private static string ChecksumOf(object value) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Tell(value))))[..8];

    /// <summary>All that is set in an object, and in what belongs to it.</summary>
    private static string Tell(object? value) => value switch
    {
        null => "",
        string or ValueType => FormattableString.Invariant($"{value}"),
        IEnumerable many => $"[{string.Join(' ', many.Cast<object>().Select(Tell))}]",
        _ => $"{value.GetType().Name}({string.Join(' ', Parts(value))})",
    };

    /// <summary>Without what is not set, so that a new kind of figure changes nobody who lacks it.</summary>
    private static IEnumerable<string> Parts(object value) =>
        from type in WithBases(value.GetType())
        from field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        orderby field.Name
        let told = Tell(field.GetValue(value))
        where told is not ("" or "0" or "False")
        select $"{field.Name} {told}";

    private static IEnumerable<Type> WithBases(Type? type) => type == null ? [] : WithBases(type.BaseType).Append(type);
}
