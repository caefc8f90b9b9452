/*
 * Turns the configuration of a skill into one English sentence. Tell chooses the words for the
 * skill's owner, then joins three pieces: Kind says what the skill does, Modifications what is
 * added to it, and Limits how often it may be used. Modifications are trees: Part, Condition and
 * Info call each other until they reach plain effects, which Effect puts into words. The smaller
 * methods each translate one enum or number. A type or enum value without words of its own mostly
 * appears under its name in the code, so that it stands out in the text.
 */
using System.Globalization;
using ServerData;

namespace Benchmarks;

/// <summary>Tells in words what the rules of a skill say, oddities included.</summary>
internal sealed class SkillTeller
{
    // The one from whom a skill starts: its owner, or whoever caused the event that fires a passive.
    private readonly string doer;
    /// <summary>
    /// Both go with the wording of the doer and are set together with it, so that one sentence
    /// never mixes "its team" with "the doer's team".
    /// </summary>
    private readonly string doersTeam;
    private readonly string doersEnemies;

    private SkillTeller(bool isPassive) =>
        (doer, doersTeam, doersEnemies) = isPassive ? ("the doer", "the doer's team", "the doer's enemies") : ("itself", "its team", "its enemies");

    public static string Tell(CSkillConfig skill)
    {
        // The teller only carries the choice of words for this one skill. Static methods need none
        // of these words; Modifications gets the teller handed in.
        var teller = new SkillTeller(skill is CPassiveSkillConfig);
        return $"{teller.Kind(skill)}{Modifications(skill, teller)}{Limits(skill)}";
    }

    /// <summary>
    /// The arm with a synergy has to stand before the one without, which would match the same
    /// passive and drop the synergy. A passive's text follows the colon that Kind has put at its
    /// end, while the others need a semicolon and a word for the moment. Skills that match no arm
    /// add nothing.
    /// </summary>
    private static string Modifications(CSkillConfig skill, SkillTeller teller) => skill switch
    {
        CPassiveSkillConfig { Modification: { } modification, Synergy: { } synergy } =>
            $" {teller.Part(modification.Part)}; for {synergy.Hero} in {teller.Who(synergy.Target)}: {teller.Part(synergy.Part)}",
        CPassiveSkillConfig { Modification: { } modification } => $" {teller.Part(modification.Part)}",
        CModificationSkillConfig { Modification: { } modification } => $"; {Moment(modification.Trigger)} {teller.Part(modification.Part)}",
        _ => "",
    };

    /// <summary>
    /// Adds a bracket for each limit that is set; a cooldown of 0 is no limit. The full stop comes
    /// from here too, so it is there even without limits. Cooldown 3, no initial cooldown and
    /// SingleUse give " (every 3 turns) (once in a fight)."
    /// </summary>
    private static string Limits(CSkillConfig skill)
    {
        var wait = skill.Cooldown > 0 ? $" (every {skill.Cooldown} turns)" : "";
        var start = skill.InitialCooldown > 0 ? $" (not in the first {skill.InitialCooldown} turns)" : "";
        return $"{wait}{start}{(skill.SingleUse ? " (once in a fight)" : "")}.";
    }

    /// <summary>
    /// The words bring their own comma or colon, because the caller puts only a space between them
    /// and the part that follows.
    /// </summary>
    private static string Moment(EModificationTrigger trigger) => trigger switch
    {
        EModificationTrigger.Target => "before that,",
        EModificationTrigger.AfterTarget => "then",
        EModificationTrigger.AfterUse => "at the end",
        EModificationTrigger.Kill => "for each kill,",
        EModificationTrigger.Multihit => "whoever is hit again:",
        EModificationTrigger.Overheal => "whoever is at full health then:",
        _ => "",
    };

    /// <summary>
    /// Gives the main clause, without a subject and without an end. The number of attacks is told
    /// only for random targets. A passive gives its event and a colon instead, since what it does
    /// stands in its modification. An attack on Enemies with a DamageCoef of 1.5 reads "hits all
    /// enemies for 150 %".
    /// </summary>
    private string Kind(CSkillConfig skill) => skill switch
    {
        CMoveSkillConfig => "steps to another position",
        CForcedMoveSkillConfig => "drives an enemy from its position",
        CAttackSkillConfig attack => $"hits {Whom(attack.TargetType)} for {Percent(attack.DamageCoef)}{(attack.TargetType == ESkillTargetType.RandomEnemy ? $", {attack.AttackCount} times" : "")}",
        CBuffSkillConfig buff => $"gives {Whom(buff.TargetType)} {Buffs(buff.Buffs)}",
        CHealSkillConfig heal => $"heals {Whom(heal.TargetType)} by {Percent(heal.HealCoef)}",
        CReviveSkillConfig revive => $"brings {Whom(revive.TargetType)} back to life",
        CPassiveSkillConfig passive => $"when {Event(passive.Trigger, Whose(passive.TargetType))}:",
        CAttributeAuraSkillConfig aura => string.Create(CultureInfo.InvariantCulture, $"raises {aura.Attribute.Id} by {aura.Attribute.Value} for itself and its neighbours"),
        CHealingAuraSkillConfig aura => $"heals itself and its neighbours by {Percent(aura.HealCoef)} in each of their turns",
        _ => skill.GetType().Name,
    };

    /// <summary>
    /// Walks down the tree of a modification. A condition comes back here for its outcomes and a
    /// multiple for each of its parts, so any nesting ends up in one sentence. Only effects are
    /// leaves, apart from the further part that Info may append to them.
    /// </summary>
    private string Part(CSkillModificationPart part) => part switch
    {
        CSkillModificationCondition condition => Condition(condition),
        CSkillModificationMultiple multiple => string.Join(" and ", multiple.Parts.Select(Part)),
        CSkillModificationEffect effect => $"{Effect(effect)}{(effect.IgnoreOriginal ? " instead" : "")}{Info(effect)}",
        _ => part.GetType().Name,
    };

    /// <summary>
    /// Empty unless the effect carries a further part. That part goes through Part again and may
    /// thus be a condition or several effects.
    /// </summary>
    private string Info(CSkillModificationEffect effect) => effect is CSkillModificationEffectInfo { InfoPart: { } info } ? $", but each time {Part(info)}" : "";

    /// <summary>
    /// Joins the test, what happens if it holds and what happens if not. Where the condition can
    /// look at either side, its flag decides between the doer and the target.
    /// </summary>
    private string Condition(CSkillModificationCondition condition)
    {
        var test = condition switch
        {
            CChanceModificationCondition chance => $"with a chance of {Percent(chance.Chance)}",
            CHealthModificationCondition health => $"if {(health.CheckSource ? doer : "the target")} has {(health.CheckOver ? "more" : "less")} than {Percent(health.HealthCoef)} health",
            CHealthChangeModificationCondition health => $"if that takes it below {Percent(health.HealthCoef)} health",
            CSpecificBuffModificationCondition buff => $"if {(buff.CheckSource ? doer : "the target")} has {string.Join(buff.CheckAll ? " and " : " or ", buff.Buffs)}",
            CAnyBuffModificationCondition buff => $"if {(buff.CheckOnSource ? doer : "the target")} has any {(buff.HasDebuff ? "negative" : "positive")} buff",
            CTargetDeadModificationCondition => "if the target is dead",
            CAllyCountModificationCondition count => $"if {(count.CheckOnEnemy ? "the target" : doer)} has {count.AllyCount} living allies",
            CDeadCountModificationCondition count => $"if {count.DeadCount} of {(count.CheckOnEnemy ? "the enemies" : "its team")} are dead",
            CUnitMaxCountCondition all => $"if nobody of {(all.CheckOnEnemy ? "the enemies" : "its team")} is dead",
            _ => condition.GetType().Name,
        };
        // A missing failure part is left out, while a missing success part is told as "nothing";
        // otherwise the sentence would have a gap before its "otherwise": "if the target is dead,
        // nothing, otherwise does it once more".
        var otherwise = condition.FailurePart is { } failure ? $", otherwise {Part(failure)}" : "";
        // A chance reads on without a comma, "with a chance of 30 % gets another turn", but an
        // if-clause needs one: "if the target is dead, gets another turn".
        var comma = condition is CChanceModificationCondition ? "" : ",";
        return $"{test}{comma} {(condition.SuccessPart is { } success ? Part(success) : "nothing")}{otherwise}";
    }

    /// <summary>
    /// Each text starts with a verb and has no subject, so that it fits after a moment, a condition
    /// or an "and". An amplification is told as the whole coefficient, not as the increase: 1.5
    /// reads "makes it 150 %".
    /// </summary>
    private string Effect(CSkillModificationEffect effect) => effect switch
    {
        CBuffModificationEffect buff => $"gives {Who(buff.Target)} {Buffs(buff.BuffApplications)}",
        CDamageModificationEffect damage => $"hits {Who(damage.Target)} for {Percent(damage.DamageCoef)}",
        CHealModificationEffect heal => $"heals {Who(heal.Target)} by {Percent(heal.HealCoef)}",
        CReviveModificationEffect revive => $"brings {Who(revive.Target)} back to life",
        CAmplificationModificationEffect amplification => $"makes it {Percent(amplification.AmplificationCoef)}",
        CCleanseModificationEffect cleanse => $"takes {cleanse.RemoveCount} {(cleanse.RemoveDebuff ? "negative" : "positive")} buffs from {Who(cleanse.Target)}",
        CDestroyBuffModificationEffect destroy => $"destroys {string.Join(" and ", destroy.TargetBuffs)}",
        CExtendBuffModificationEffect extend => $"makes the buff last {extend.DurationIncrease} turns longer",
        CReapplyBuffModificationEffect reapply => $"gives the same buff to {Who(reapply.Target)}",
        CResetTurnMeterModificationEffect reset => $"makes {Who(reset.Target)} wait anew for a turn",
        CExtraTurnModificationEffect => "gets another turn",
        CIgnoreBuffModificationEffect => "ignores the buff",
        CReflectBuffModificationEffect => "throws the buff back",
        CResetCooldownModificationEffect => "is ready again at once",
        CSecondUseModificationEffect => "does it once more",
        _ => effect.GetType().Name,
    };

    /// <summary>
    /// Here the one concerned is the subject of the clause, so the caller passes words from Whose
    /// and not from Whom.
    /// </summary>
    private static string Event(EPassiveSkillTrigger trigger, string whom) => trigger switch
    {
        EPassiveSkillTrigger.DamageEvent => $"{whom} takes damage",
        EPassiveSkillTrigger.HealEvent => $"{whom} is healed",
        EPassiveSkillTrigger.DeathEvent => $"{whom} dies",
        EPassiveSkillTrigger.ReviveEvent => $"{whom} comes back to life",
        EPassiveSkillTrigger.ApplyBuffEvent => $"{whom} is about to get a buff",
        EPassiveSkillTrigger.ReceiveBuffEvent => $"{whom} gets a buff",
        EPassiveSkillTrigger.KillEvent => $"{whom} kills somebody",
        EPassiveSkillTrigger.DestroyBuffEvent => $"{whom} loses a buff to somebody",
        EPassiveSkillTrigger.AfterSkillUseEvent => $"{whom} has used a skill",
        _ => $"{trigger} of {whom}",
    };

    /// <summary>
    /// Words for the object of a verb, as in "heals an ally". Whose has those for the subject of an
    /// event.
    /// </summary>
    private static string Whom(ESkillTargetType target) => target switch
    {
        ESkillTargetType.Self => "itself",
        ESkillTargetType.Ally => "an ally",
        ESkillTargetType.Enemy => "an enemy",
        ESkillTargetType.Allies => "all allies",
        ESkillTargetType.Enemies => "all enemies",
        ESkillTargetType.RandomEnemy => "a random enemy",
        _ => target.ToString(),
    };

    /// <summary>A passive listens to each of them, whether its target is one or all.</summary>
    private static string Whose(ESkillTargetType target) => target switch
    {
        ESkillTargetType.Self => "it",
        ESkillTargetType.Ally or ESkillTargetType.Allies => "one of its team",
        ESkillTargetType.Enemy or ESkillTargetType.Enemies => "an enemy",
        _ => target.ToString(),
    };

    /// <summary>
    /// Needs an instance because what is seen from the source depends on the kind of skill:
    /// SourceTeamOthers is "the others of the doer's team" for a passive and "the others of its
    /// team" for the rest. What is seen from the target reads the same for both.
    /// </summary>
    private string Who(ERelativeTarget target) => target switch
    {
        ERelativeTarget.Target => "the target",
        ERelativeTarget.Source => doer,
        ERelativeTarget.TargetTeam => "the target's team",
        ERelativeTarget.SourceTeam => doersTeam,
        ERelativeTarget.SourceEnemyTeam => doersEnemies,
        ERelativeTarget.RandomEnemyTeam => $"one of {doersEnemies}",
        ERelativeTarget.RandomAllyTeam => $"one of {doersTeam}",
        ERelativeTarget.TargetNearby => "the target and its neighbours",
        ERelativeTarget.SourceTeamOthers => $"the others of {doersTeam}",
        ERelativeTarget.TargetTeamOthers => "the others of the target's team",
        ERelativeTarget.RandomTargetTeam => "one of the target's team",
        ERelativeTarget.RandomTargetTeamOthers => "one of the others of the target's team",
        _ => target.ToString(),
    };

    private static string Buffs(CBuffApplication[] buffs) => string.Join(" and ", buffs.Select(buff =>
    {
        // A power of 0 is left out instead of being told as "0 %". A power of 0.3 for two turns
        // gives the name of the buff, then "30 % for 2 turns".
        var power = buff.BuffPower == 0 ? "" : $" {Percent(buff.BuffPower)}";
        // A negative duration stands for a buff without an end in turns, so it has to be tested
        // before the number is printed.
        var turns = buff.BuffDuration < 0 ? " until it is gone" : buff.BuffDuration == 1 ? " for a turn" : $" for {buff.BuffDuration} turns";
        return $"{buff.BuffId}{power}{turns}";
    }));

    /// <summary>
    /// Takes a fraction and keeps at most one decimal: 0.125 becomes "12.5 %" and 1 becomes "100
    /// %". The invariant culture keeps the decimal point the same on every machine.
    /// </summary>
    private static string Percent(float part) => string.Create(CultureInfo.InvariantCulture, $"{part * 100:0.#} %");
}
