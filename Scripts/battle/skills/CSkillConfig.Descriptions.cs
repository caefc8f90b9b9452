/*
 * Builds a text key and its arguments by walking a skill's tree. PartDescription goes down the
 * tree, ConditionDescription and EffectDescription add what each node has to tell, and
 * InfoDescription returns to PartDescription for the tree inside an effect. All of them write to
 * one CSkillDescription, so the order of the calls fixes both the key and the positions of the
 * arguments. Translate looks the key up and belongs at the end, after the whole walk.
 */
using System.Text;
using ServerData;

namespace Client;

/// <summary>
/// No skill has a text of its own. The tree that hangs on a skill is told by a key that follows its shape, and the texts have
/// one entry for each shape. The numbers and buffs of the tree are the entry's arguments, in the order of the key.
/// </summary>
public abstract partial class CSkillConfig
{
    protected static string SynergyDescription(CSkillModificationSynergy synergy, CQrTranslation translation)
    {
        var description = new CSkillDescription("Skill.Description.Synergy", translation);
        // SourceTeam with a heal on Source gives Skill.Description.Synergy.Allies.Heal.Self. The
        // hero's name is the first argument and the heal percentage the second, so the name has to
        // be added before the part is described.
        description.Builder.Append(SegmentOf(synergy.Target));
        description.Arguments.Add(translation.GetHeroFullName(synergy.Hero));
        PartDescription(synergy.Part, description, moreTargets: false, allyTarget: false);
        // The leading space and the full stop let this follow another text as a sentence of its
        // own.
        return $" {description.Translate()}.";
    }

    /// <param name="moreTargets">The part acts on several fighters, so one of them is meant.</param>
    /// <param name="allyTarget">They are allies.</param>
    protected static void PartDescription(CSkillModificationPart? part, CSkillDescription description, bool moreTargets, bool allyTarget)
    {
        // A null part matches no case and adds nothing, so callers need not check for one.
        switch (part)
        {
            case CSkillModificationMultiple multiple:
                description.Builder.Append(".Multiple");
                foreach (var each in multiple.Parts)
                    PartDescription(each, description, moreTargets, allyTarget);
                break;
            case CSkillModificationCondition condition:
                ConditionDescription(condition, description, moreTargets, allyTarget);
                // Both markers are written even where a branch is missing, which keeps the two
                // branches apart in the key. A chance of an extra turn without a FailurePart reads
                // .Chance.OnSuccess.ExtraTurn.OnFail.
                description.Builder.Append(".OnSuccess");
                PartDescription(condition.SuccessPart, description, moreTargets, allyTarget);
                description.Builder.Append(".OnFail");
                PartDescription(condition.FailurePart, description, moreTargets, allyTarget);
                break;
            case CSkillModificationEffect effect:
                EffectDescription(effect, description, allyTarget);
                break;
        }
    }

    private static void ConditionDescription(CSkillModificationCondition condition, CSkillDescription description, bool moreTargets, bool allyTarget)
    {
        // A check on the source is .Self whatever the flags say. Otherwise a single target gives
        // .Target, and several give .AnyAlly or .AnyEnemy, depending on allyTarget.
        string Who(bool isSource) => isSource ? ".Self" : !moreTargets ? ".Target" : allyTarget ? ".AnyAlly" : ".AnyEnemy";

        switch (condition)
        {
            case CAllyCountModificationCondition allies:
                description.Add(".AllyCount", allies.AllyCount);
                break;
            case CAnyBuffModificationCondition any:
                description.Add(".AnyBuff" + Who(any.CheckOnSource), CBuffConfig.GetBuffType(any.HasDebuff, description.Translation));
                break;
            case CChanceModificationCondition chance:
                description.Add(".Chance", CDescriptionNumbers.RoundedPercent(chance.Chance));
                break;
            case CHealthModificationCondition health:
                // The direction is part of the key, the limit an argument: over the limit on the
                // source reads .Health.Over.Self, under it on a single target .Health.Target.
                description.Add((health.CheckOver ? ".Health.Over" : ".Health") + Who(health.CheckSource), CDescriptionNumbers.RoundedPercent(health.HealthCoef));
                break;
            case CSpecificBuffModificationCondition specific:
                // CheckAll only changes how the list in the argument is worded, not the key, so
                // both forms share one text.
                description.Add(".Specific" + Who(specific.CheckSource), CBuffConfig.GetBuffList(specific.Buffs, areAllMeant: specific.CheckAll, description.Translation));
                break;
            case CTargetDeadModificationCondition:
                description.Builder.Append(".TargetDead");
                break;
            case CHealthChangeModificationCondition change:
                description.Add(".HealthChange", CDescriptionNumbers.RoundedPercent(change.HealthCoef));
                break;
            case CUnitMaxCountCondition full:
                description.Builder.Append(".MaxUnitCount").Append(SideOf(full.CheckOnEnemy));
                break;
            case CDeadCountModificationCondition dead:
                description.Add(".DeadCount" + SideOf(dead.CheckOnEnemy), dead.DeadCount);
                break;
        }
    }

    private static void EffectDescription(CSkillModificationEffect effect, CSkillDescription description, bool allyTarget)
    {
        switch (effect)
        {
            case CAmplificationModificationEffect amplification:
                description.Add(".Amplify", CDescriptionNumbers.RoundedPercent(amplification.AmplificationCoef));
                break;
            case CBuffModificationEffect buffs:
                description.Add(".Buff" + SegmentOf(buffs.Target), CBuffConfig.GetApplicationText(buffs.BuffApplications, description.Translation));
                // Any target but Target and Source counts as several here, random ones too. A
                // health check on the target in the inner tree then reads .Health.AnyEnemy if
                // allyTarget is false.
                InfoDescription(buffs, description, buffs.Target is not (ERelativeTarget.Target or ERelativeTarget.Source), allyTarget);
                break;
            case CCleanseModificationEffect cleanse:
                // One segment takes two arguments, the count first and the kind of buff second.
                // The texts refer to them in that order.
                description.Add(".Cleanse" + SegmentOf(cleanse.Target), cleanse.RemoveCount);
                description.Arguments.Add(CBuffConfig.GetBuffType(cleanse.RemoveDebuff, description.Translation));
                break;
            case CDamageModificationEffect damage:
                description.Add(".Damage" + SegmentOf(damage.Target), CDescriptionNumbers.RoundedPercent(damage.DamageCoef));
                // For damage, and for healing below, only the two whole-team values count as
                // several. With any other target, inner checks on the target read .Target.
                InfoDescription(damage, description, IsWholeTeam(damage.Target), allyTarget);
                break;
            case CHealModificationEffect heal:
                description.Add(".Heal" + SegmentOf(heal.Target), CDescriptionNumbers.RoundedPercent(heal.HealCoef));
                InfoDescription(heal, description, IsWholeTeam(heal.Target), allyTarget);
                break;
            case CExtendBuffModificationEffect extension:
                description.Add(".ExtendBuff", extension.DurationIncrease);
                break;
            case CDestroyBuffModificationEffect destruction:
                description.Add(".Destroy", CBuffConfig.GetBuffList(destruction.TargetBuffs, areAllMeant: true, description.Translation));
                break;
            default:
                // These effects bring no arguments, only a segment. An effect that is not named
                // here adds an empty string and so leaves no trace in the key.
                description.Builder.Append(effect switch
                {
                    CExtraTurnModificationEffect => ".ExtraTurn",
                    CIgnoreBuffModificationEffect => ".IgnoreBuff",
                    CReapplyBuffModificationEffect again => ".ReapplyBuff" + SegmentOf(again.Target),
                    CReflectBuffModificationEffect => ".ReflectBuff",
                    CReviveModificationEffect revival => ".Revive" + SegmentOf(revival.Target),
                    CResetTurnMeterModificationEffect reset => ".ResetTurn" + SegmentOf(reset.Target),
                    CResetCooldownModificationEffect => ".ResetCooldown",
                    CSecondUseModificationEffect => ".SecondUse",
                    _ => "",
                });
                break;
        }
    }

    private static void InfoDescription(CSkillModificationEffectInfo effect, CSkillDescription description, bool moreTargets, bool allyTarget)
    {
        // Comes before the inner tree's segments: damage to the target that replaces the original
        // and has an extra turn inside reads .Damage.Target.Instead.ExtraTurn.
        if (effect.IgnoreOriginal)
            description.Builder.Append(".Instead");
        PartDescription(effect.InfoPart, description, moreTargets, allyTarget);
    }

    private static bool IsWholeTeam(ERelativeTarget target) => target is ERelativeTarget.TargetTeam or ERelativeTarget.SourceTeam;

    private static string SideOf(bool isEnemy) => isEnemy ? ".Enemies" : ".Allies";

    /// <summary>
    /// Values that share a segment share a text, and the target's team is told as the enemies.
    /// Target itself is among the values that fall through to .Target.
    /// </summary>
    private static string SegmentOf(ERelativeTarget target) => target switch
    {
        ERelativeTarget.Source => ".Self",
        ERelativeTarget.TargetTeam or ERelativeTarget.SourceEnemyTeam or ERelativeTarget.TargetTeamOthers => ".Enemies",
        ERelativeTarget.SourceTeam or ERelativeTarget.SourceTeamOthers => ".Allies",
        ERelativeTarget.RandomEnemyTeam or ERelativeTarget.RandomTargetTeam or ERelativeTarget.RandomTargetTeamOthers => ".RandomEnemy",
        ERelativeTarget.RandomAllyTeam => ".RandomAlly",
        ERelativeTarget.TargetNearby => ".Nearby",
        _ => ".Target",
    };

    /// <summary>A key with its arguments, in the making.</summary>
    protected sealed class CSkillDescription(string key, CQrTranslation translation)
    {
        public StringBuilder Builder { get; } = new(key);
        public List<object> Arguments { get; } = [];
        public CQrTranslation Translation { get; } = translation;

        /// <summary>
        /// Keeps a segment and its argument in step. Segments without an argument go to Builder
        /// directly, and a second argument for the same segment goes to Arguments.
        /// </summary>
        public void Add(string segment, object argument)
        {
            Builder.Append(segment);
            Arguments.Add(argument);
        }

        /// <summary>
        /// Nothing is cleared, so calling it again gives the same lookup. The arguments are copied
        /// into a new array in the order they were added.
        /// </summary>
        public string Translate() => Translation.GetText(Builder.ToString(), [.. Arguments]);
    }
}
