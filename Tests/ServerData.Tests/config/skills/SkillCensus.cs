/*
 * Flattens the skill configs into lists of modifications, parts and buffs, and turns them into
 * short text lines that can be compared. Skills is filled once when the object is created; the
 * other properties are queries over it that run again on each read. The shape and part functions
 * both rely on Children, so a new kind of part with descendants has to be added there to be seen
 * at all.
 */
namespace ServerData.Tests;

/// <summary>Counts what the skills are made of.</summary>
internal sealed class SkillCensus
{
    public List<CSkillConfig> Skills { get; } =
        [.. Enum.GetValues<ESkillId>().Except([ESkillId.None]).Select(id => CGameValuesConfig.Skills.GetSkillConfig(id)!)];

    /// <summary>
    /// OfType drops the null modifications and synergies as well as narrowing the type.
    /// </summary>
    public IEnumerable<CSkillModification> Modifications =>
        Skills.OfType<CModificationSkillConfig>().SelectMany(skill => new[] { skill.Modification, skill.Synergy }).OfType<CSkillModification>();

    public IEnumerable<CSkillModificationPart> Parts => Modifications.SelectMany(modification => WithChildren(modification.Part));

    /// <summary>
    /// Parts includes info parts, so a buff reachable only through one is counted too.
    /// </summary>
    public IEnumerable<CBuffApplication> Buffs =>
        Skills.OfType<CBuffSkillConfig>().SelectMany(skill => skill.Buffs).Concat(Parts.OfType<CBuffModificationEffect>().SelectMany(effect => effect.BuffApplications));

    /// <summary>Such as "AfterTarget Chance Buff"; "instead" marks an effect that takes the place of the skill's own.</summary>
    public static string ShapeOf(CSkillConfig skill) =>
        skill is CModificationSkillConfig { Modification: { } modification }
            ? string.Join(" ", new[] { skill is CPassiveSkillConfig ? "" : $"{modification.Trigger} " }.Concat([ShapeOf(modification.Part)])).Replace("  ", " ").Trim()
            : "none";

    /// <summary>One line for each value, with the number of times that it occurs.</summary>
    public static string[] Count<T>(IEnumerable<T> values) =>
        [.. values.GroupBy(value => value).OrderByDescending(group => group.Count()).ThenBy(group => FormattableString.Invariant($"{group.Key}"), StringComparer.Ordinal)
            .Select(group => FormattableString.Invariant($"{group.Count()} {group.Key}"))];

    private static string ShapeOf(CSkillModificationPart part)
    {
        // CChanceModificationCondition becomes "CChance" and, without its first letter, "Chance".
        // The long suffixes must go before the bare "Condition", or "Modification" would be left
        // behind.
        var name = part.GetType().Name.Replace("ModificationCondition", "").Replace("ModificationEffect", "").Replace("Condition", "")[1..];
        var children = Children(part).Select(ShapeOf);
        var instead = part is CSkillModificationEffect { IgnoreOriginal: true } ? "instead " : "";
        // Children follow their parent without brackets, so the text does not show which branch a
        // part came from.
        return string.Join(" ", [instead + name, .. children]);
    }

    /// <summary>
    /// Absent branches and info parts are left out here, so the callers never meet a null and
    /// leaves simply have no children.
    /// </summary>
    private static IEnumerable<CSkillModificationPart> Children(CSkillModificationPart part) => part switch
    {
        CSkillModificationCondition condition => new[] { condition.SuccessPart, condition.FailurePart }.OfType<CSkillModificationPart>(),
        CSkillModificationEffectInfo { InfoPart: { } info } => [info],
        CSkillModificationMultiple multiple => multiple.Parts,
        _ => [],
    };

    private static IEnumerable<CSkillModificationPart> WithChildren(CSkillModificationPart part) => Children(part).SelectMany(WithChildren).Prepend(part);
}
