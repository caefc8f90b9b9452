/*
 * Checks the configured skills as a whole, then the rules by which modification trees are rated
 * and described. A modification is a tree of parts: conditions with a success and a failure
 * branch, effects that may carry an info part, and multiples. The first test walks these trees
 * itself to reach each buff, while later ones compare the ratings and GetBuffs, which follow
 * different rules from that walk and from each other.
 */
using static ServerData.ESkillId;

namespace ServerData.Tests;

public class CSkillsConfigTests
{
    [Fact]
    public void Buffs_have_powers_that_fights_can_bear()
    {
        var skills = Enum.GetValues<ESkillId>().Except([None]).Select(id => CGameValuesConfig.Skills.GetSkillConfig(id)!).ToList();
        // Modification and synergy may both be absent; WithParts turns a null into an empty
        // sequence, so no filter is needed here.
        var effects = skills.OfType<CModificationSkillConfig>().SelectMany(skill => new[] { skill.Modification?.Part, skill.Synergy?.Part }).SelectMany(WithParts);
        var buffs = skills.OfType<CBuffSkillConfig>().SelectMany(skill => skill.Buffs)
            .Concat(effects.OfType<CBuffModificationEffect>().SelectMany(effect => effect.BuffApplications)).ToList();
        // Assert.All passes on an empty list, so without this line a broken tree walk would go
        // unnoticed.
        Assert.NotEmpty(buffs);
        Assert.All(buffs, buff =>
        {
            // The bounds are inclusive, so (0, 0) demands a power of exactly 0. Buff ids without
            // an arm of their own fall under the last range, which a new id must fit or get its
            // own arm.
            var (min, max) = buff.BuffId switch
            {
                EBuffId.Glue or EBuffId.Stun or EBuffId.Freeze or EBuffId.ForcedMovement or EBuffId.HealBlock => (0, 0),
                EBuffId.Shield => (0.05f, 0.25f),
                EBuffId.ContinuousHeal => (0.05f, 0.125f),
                EBuffId.Bleed or EBuffId.Plague => (0.1f, 0.6f),
                EBuffId.IncreaseAtk => (0.2f, 1),       // a wounded dragon
                _ => (0.2f, 0.5f),
            };
            Assert.InRange(buff.BuffPower, min, max);
        });

        // Yields a part before its descendants, depth first. Missing branches and info parts reach
        // the recursive call as null and end there.
        static IEnumerable<CSkillModificationPart> WithParts(CSkillModificationPart? part) => part == null ? [] : (part switch
        {
            CSkillModificationCondition condition => [condition.SuccessPart, condition.FailurePart],
            CSkillModificationEffectInfo effect => [effect.InfoPart],
            CSkillModificationMultiple multiple => multiple.Parts,
            _ => Array.Empty<CSkillModificationPart?>(),
        }).SelectMany(WithParts).Prepend(part);
    }

    /// <summary>The ratings count towards a hero's power, so a stronger skill does not always have a higher one.</summary>
    [Theory]
    [InlineData(Move, 0, 0)]
    [InlineData(Peasant_Attack, 0, 1)]
    [InlineData(Samurai_Skill2, 0, 0)]
    [InlineData(Samurai_Aura, 0, 0)]
    [InlineData(Paladin_Skill1, 0, 0)]              // its own shield does not count, and the rest only heals
    [InlineData(Icer_Passive1, 0, 0)]               // only the branch that ignores the buff counts
    [InlineData(Cheshak_Skill1, 2, 0)]
    [InlineData(PrinceOfPoison_Passive, 2, 0)]      // one shield for him and one for his princess
    public void A_skill_is_rated_by_what_its_modifications_give(ESkillId id, float buffs, float debuffs)
    {
        var skill = CGameValuesConfig.Skills.GetSkillConfig(id)!;
        Assert.Equal((buffs, debuffs), (skill.BuffRating, skill.DebuffRating));
    }

    [Fact]
    public void Descriptions_show_the_buffs_of_both_branches_but_not_those_behind_other_effects()
    {
        var shield = new CBuffModificationEffect(ERelativeTarget.Source, new CBuffApplication(EBuffId.Shield, 0.1f, -1));
        var stun = new CBuffModificationEffect(ERelativeTarget.Target, new CBuffApplication(EBuffId.Stun, 0, 1));
        // The shield and stun sit two conditions deep, so GetBuffs has to descend through nested
        // branches to find them.
        var tree = new CSpecificBuffModificationCondition(EBuffId.Bleed, new CChanceModificationCondition(0.5f, shield, stun));

        Assert.Equal([EBuffId.Shield, EBuffId.Stun], BuffsOf(tree));
        // The ratings count the shield as 1 and leave out the stun in the other branch, although
        // the description lists both. The 0.5 chance does not reduce the 1.
        Assert.Equal((1, 0), (tree.BuffRating, tree.DebuffRating));

        Assert.Empty(BuffsOf(new CDamageModificationEffect(ERelativeTarget.Target, 1, infoPart: stun)));
        Assert.Empty(BuffsOf(new CSkillModificationMultiple([shield, stun])));
        // A multiple hides its parts from the description but still rates them: the same stun
        // counts 1 here and 0 in the tree above.
        Assert.Equal(1, new CSkillModificationMultiple([shield, stun]).DebuffRating);

        // GetBuffs belongs to the modification, so a bare part has to be wrapped with a trigger
        // first.
        static List<EBuffId> BuffsOf(CSkillModificationPart part) => new CSkillModification(EModificationTrigger.Target, part).GetBuffs();
    }

    [Fact]
    public void An_unknown_skill_is_reported_and_missing()
    {
        // The log has to be opened before the lookup to catch its line. The exact list also shows
        // that one failed lookup reports just once.
        using var log = new TestLog();
        Assert.Null(CGameValuesConfig.Skills.GetSkillConfig(None));
        Assert.Equal(["CSkillsConfig nemá config skillu None"], log.Lines);
    }
}
