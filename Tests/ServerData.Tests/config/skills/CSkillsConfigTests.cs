using static ServerData.ESkillId;

namespace ServerData.Tests;

public class CSkillsConfigTests
{
    /// <summary>
    /// Fights, prices and pictures were balanced for this mix of skills. Who changes a skill so that a count moves changes
    /// another one as well, or this test on purpose.
    /// </summary>
    [Fact]
    public void The_skills_keep_their_planned_mix()
    {
        var census = new SkillCensus();
        var attacks = census.Skills.OfType<CAttackSkillConfig>().ToList();
        var moved = new List<string>();

        Same(
            """
            235 CAttackSkillConfig, 63 CPassiveSkillConfig, 58 CAttributeAuraSkillConfig, 45 CBuffSkillConfig, 13 CHealingAuraSkillConfig,
            9 CReviveSkillConfig, 7 CHealSkillConfig, 1 CForcedMoveSkillConfig, 1 CMoveSkillConfig
            """,
            census.Skills.Select(skill => skill.GetType().Name));

        Same(
            """
            106 AfterTarget Chance Buff, 34 AfterTarget Buff, 22 none, 14 AfterUse Buff, 8 Target SpecificBuff Amplification,
            6 AfterTarget SpecificBuff Buff, 5 AfterUse Chance Buff, 5 Target SpecificBuff instead Damage, 3 Multihit Amplification,
            2 AfterTarget Chance ExtraTurn, 2 AfterTarget Chance Heal, 2 Kill Buff, 2 Kill Damage, 2 Multihit Buff,
            2 Target Buff SpecificBuff instead Buff, 2 Target Health instead Damage, 1 AfterTarget AnyBuff Buff, 1 AfterTarget Cleanse,
            1 AfterTarget DestroyBuff, 1 AfterTarget Health Damage, 1 AfterTarget SpecificBuff Buff SpecificBuff instead Damage,
            1 AfterTarget SpecificBuff Chance Buff, 1 AfterUse Buff SpecificBuff instead Damage, 1 AfterUse Health SecondUse,
            1 AfterUse ResetTurnMeter, 1 AfterUse SpecificBuff Damage, 1 AfterUse SpecificBuff ExtraTurn, 1 Kill Heal, 1 Multihit Heal,
            1 Target AnyBuff instead Damage, 1 Target Buff SpecificBuff instead Damage, 1 Target Heal, 1 Target Health Amplification,
            1 Target SpecificBuff ExtraTurn
            """,
            attacks.Select(SkillCensus.ShapeOf));

        Same(
            """
            17 none, 8 Target SpecificBuff instead Buff, 7 Target SpecificBuff instead Damage, 3 AfterTarget Health Buff,
            2 Target Health instead Buff, 2 Target SpecificBuff Buff, 1 AfterTarget Chance Buff, 1 AfterUse Buff, 1 AfterUse Chance Buff,
            1 Target SpecificBuff Cleanse, 1 Target SpecificBuff Damage, 1 Target SpecificBuff instead Heal
            """,
            census.Skills.OfType<CBuffSkillConfig>().Select(SkillCensus.ShapeOf));

        Same(
            """
            8 Buff, 8 Revive, 5 AnyBuff Buff, 5 Damage, 5 HealthChange Buff, 5 SpecificBuff Buff, 4 Heal, 3 SpecificBuff Damage,
            2 AnyBuff Damage, 2 SpecificBuff Chance DestroyBuff, 2 SpecificBuff Chance ReflectBuff, 2 SpecificBuff DestroyBuff,
            1 AllyCount Buff, 1 AnyBuff Chance ExtendBuff, 1 AnyBuff Chance ReapplyBuff, 1 AnyBuff Revive, 1 Chance Buff, 1 Chance ExtraTurn,
            1 Health Buff, 1 HealthChange Damage, 1 HealthChange Heal, 1 SpecificBuff Chance Buff, 1 SpecificBuff Chance IgnoreBuff Buff,
            1 SpecificBuff IgnoreBuff
            """,
            census.Skills.OfType<CPassiveSkillConfig>().Select(SkillCensus.ShapeOf));

        Same(
            """
            7 none, 3 Overheal Buff, 1 AfterTarget Buff, 1 AfterTarget Health Damage, 1 AfterTarget SpecificBuff Damage,
            1 AfterTarget SpecificBuff Revive, 1 AfterTarget UnitMaxCount Buff, 1 Overheal Damage, 1 Target DeadCount Revive
            """,
            census.Skills.Where(skill => skill is CHealSkillConfig or CReviveSkillConfig or CForcedMoveSkillConfig).Select(SkillCensus.ShapeOf));

        Same("169 AfterTarget, 92 Target, 26 AfterUse, 15 None, 6 Multihit, 5 Kill, 4 Overheal", census.Modifications.Select(modification => modification.Trigger));
        Same("150 Enemy 1, 65 Enemies 1, 13 RandomEnemy 4, 5 RandomEnemy 3, 1 Enemy 4, 1 RandomEnemy 5", attacks.Select(skill => $"{skill.TargetType} {skill.AttackCount}"));
        Same("180 1, 33 1.25, 11 1.5, 4 0.3, 4 0.5, 1 0.6, 1 0.7, 1 0.75", attacks.Select(skill => skill.DamageCoef));
        Same("101 0, 96 4, 23 5, 14 3, 1 6", attacks.Select(skill => skill.Cooldown));
        Same("27 4, 13 5, 5 3", census.Skills.OfType<CBuffSkillConfig>().Select(skill => skill.Cooldown));
        Same("5 5, 1 3, 1 4", census.Skills.OfType<CHealSkillConfig>().Select(skill => skill.Cooldown));
        Same("5 6, 3 5, 1 4", census.Skills.OfType<CReviveSkillConfig>().Select(skill => skill.Cooldown));
        Same("31 0, 30 4, 1 6, 1 7", census.Skills.OfType<CPassiveSkillConfig>().Select(skill => skill.Cooldown));
        Same("330 5, 102 1", census.Skills.Select(skill => skill.MaxLevel));

        Same("50 0.25, 31 0.5, 16 0.2, 15 0.3, 10 0.35, 2 0.1, 2 0.4, 1 0.15, 1 1", census.Parts.OfType<CChanceModificationCondition>().Select(part => part.Chance));
        Same("20 1.25, 9 1, 8 1.5", census.Parts.OfType<CDamageModificationEffect>().Select(part => part.DamageCoef));
        Same("7 1.5, 5 1.25", census.Parts.OfType<CAmplificationModificationEffect>().Select(part => part.AmplificationCoef));
        Same("213 2, 42 -1, 21 1, 1 3", census.Buffs.Select(buff => buff.BuffDuration));
        Same("41 -1", census.Buffs.Where(buff => buff.BuffId == EBuffId.Shield).Select(buff => buff.BuffDuration));

        Assert.True(moved.Count == 0, $"These counts have moved:\n{string.Join('\n', moved)}");

        void Same<T>(string expected, IEnumerable<T> values)
        {
            var counts = SkillCensus.Count(values);
            if (!counts.SequenceEqual(expected.Split(',', StringSplitOptions.TrimEntries)))
                moved.Add(string.Join(", ", counts));
        }
    }

    [Fact]
    public void Buffs_have_powers_that_fights_can_bear()
    {
        Assert.All(new SkillCensus().Buffs, buff =>
        {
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
        var tree = new CSpecificBuffModificationCondition(EBuffId.Bleed, new CChanceModificationCondition(0.5f, shield, stun));

        Assert.Equal([EBuffId.Shield, EBuffId.Stun], BuffsOf(tree));
        Assert.Equal((1, 0), (tree.BuffRating, tree.DebuffRating));

        Assert.Empty(BuffsOf(new CDamageModificationEffect(ERelativeTarget.Target, 1, infoPart: stun)));
        Assert.Empty(BuffsOf(new CSkillModificationMultiple([shield, stun])));
        Assert.Equal(1, new CSkillModificationMultiple([shield, stun]).DebuffRating);

        static List<EBuffId> BuffsOf(CSkillModificationPart part) => new CSkillModification(EModificationTrigger.Target, part).GetBuffs();
    }

    [Fact]
    public void An_unknown_skill_is_reported_and_missing()
    {
        using var log = new TestLog();
        Assert.Null(CGameValuesConfig.Skills.GetSkillConfig(None));
        Assert.Equal(["CSkillsConfig nemá config skillu None"], log.Lines);
    }
}
