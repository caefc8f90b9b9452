using ServerData;

namespace Client;

/// <summary>Tells whose skill it is. All heroes move in the same way, so that skill is nobody's.</summary>
internal static class CSkillOwners
{
    private static readonly Dictionary<ESkillId, EHeroId> Heroes =
        CGameValuesConfig.Heroes.AllHeroes
            .SelectMany(hero => hero.Skills.Select(skill => (skill, hero: hero.Id)))
            .Where(entry => entry.skill != ESkillId.Move)
            .DistinctBy(entry => entry.skill)
            .ToDictionary(entry => entry.skill, entry => entry.hero);

    public static EHeroId? Find(ESkillId skill) => Heroes.TryGetValue(skill, out var hero) ? hero : null;
}
