namespace ServerData;

/// <summary>
/// The words in which the lists of skills are written. They read from the outside in: the skill, the moment, the condition,
/// the effect. What a row leaves out is usual: full damage, buffs of two turns, shields that stay until they break.
/// </summary>
internal static class CSkillWords
{
    /// <summary>Until somebody removes the buff.</summary>
    public const int Permanent = -1;

    private const int UsualTurns = 2;

    // Skills

    /// <summary>The first skill of a hero, which it can use in every turn.</summary>
    public static CAttackSkillConfig BasicAttack(ESkillId id, CSkillModification? modification = null) =>
        Attack(id, ESkillTargetType.Enemy, 1, cooldown: 0, modification);

    public static CAttackSkillConfig Attack(
        ESkillId id, ESkillTargetType target, float damage, int cooldown, CSkillModification? modification = null, int hits = 1) =>
        new(id, MaxLevelOf(id), target, hits, damage, cooldown, modification: modification);

    /// <summary>Several hits, each on an enemy drawn anew.</summary>
    public static CAttackSkillConfig Volley(ESkillId id, int hits, int cooldown, CSkillModification? modification = null) =>
        Attack(id, ESkillTargetType.RandomEnemy, 1, cooldown, modification, hits);

    public static CBuffSkillConfig Cast(
        ESkillId id, ESkillTargetType target, CBuffApplication buff, int cooldown, CSkillModification? modification = null) =>
        new(id, MaxLevelOf(id), target, buff, cooldown, modification);

    public static CHealSkillConfig HealSkill(
        ESkillId id, ESkillTargetType target, float part, int cooldown, CSkillModification? modification = null) =>
        new(id, MaxLevelOf(id), target, part, cooldown, modification);

    public static CReviveSkillConfig ReviveSkill(ESkillId id, ESkillTargetType target, int cooldown, CSkillModification? modification = null) =>
        new(id, MaxLevelOf(id), target, cooldown, modification);

    /// <summary>
    /// Acts whenever the event happens to one of the given fighters. The moment of its modification means nothing here.
    /// </summary>
    public static CPassiveSkillConfig Passive(
        ESkillId id,
        EPassiveSkillTrigger trigger,
        ESkillTargetType of,
        CSkillModification modification,
        int cooldown = 0,
        bool once = false,
        CSkillModificationSynergy? synergy = null) =>
        new(id, MaxLevelOf(id), trigger, of, cooldown, singleUse: once, modification: modification, synergy: synergy);

    public static CAttributeAuraSkillConfig Aura(ESkillId id, EAttributeId attribute, float value) => new(id, new CAttribute(attribute, value));

    public static CHealingAuraSkillConfig HealingAura(ESkillId id, float part) => new(id, part);

    // Moments

    /// <summary>On each target, before the skill acts on it.</summary>
    public static CSkillModification First(CSkillModificationPart part) => new(EModificationTrigger.Target, part);

    /// <summary>On each target, after the skill has acted on it.</summary>
    public static CSkillModification Then(CSkillModificationPart part) => new(EModificationTrigger.AfterTarget, part);

    /// <summary>Once, when the skill is done.</summary>
    public static CSkillModification Finally(CSkillModificationPart part) => new(EModificationTrigger.AfterUse, part);

    public static CSkillModification OnKill(CSkillModificationPart part) => new(EModificationTrigger.Kill, part);
    public static CSkillModification OnRepeatedHit(CSkillModificationPart part) => new(EModificationTrigger.Multihit, part);
    public static CSkillModification OnOverheal(CSkillModificationPart part) => new(EModificationTrigger.Overheal, part);

    /// <summary>For passives, whose own event is moment enough.</summary>
    public static CSkillModification Always(CSkillModificationPart part) => new(EModificationTrigger.None, part);

    /// <summary>The most common addition to an attack: with some luck it leaves a buff behind.</summary>
    public static CSkillModification Sometimes(float chance, ERelativeTarget who, EBuffId buff, float power = 0, int? turns = null) =>
        Then(Chance(chance, Give(who, buff, power, turns)));

    // Conditions, about the target unless they say otherwise

    public static CChanceModificationCondition Chance(float chance, CSkillModificationPart part, CSkillModificationPart? otherwise = null) =>
        new(chance, part, otherwise);

    public static CSpecificBuffModificationCondition IfHas(EBuffId buff, CSkillModificationPart part) => new(buff, part);

    public static CSpecificBuffModificationCondition IfHasAny(EBuffId[] buffs, CSkillModificationPart part) =>
        new(buffs, checkSource: false, checkAll: false, part);

    public static CAnyBuffModificationCondition IfHasDebuff(CSkillModificationPart part) => new(hasDebuff: true, checkOnSource: false, part);
    public static CAnyBuffModificationCondition IfHasBoon(CSkillModificationPart part) => new(hasDebuff: false, checkOnSource: false, part);

    public static CHealthModificationCondition IfHealthBelow(float limit, CSkillModificationPart part) =>
        new(limit, checkOver: false, checkSource: false, part);

    public static CHealthModificationCondition IfHealthAbove(float limit, CSkillModificationPart part) =>
        new(limit, checkOver: true, checkSource: false, part);

    public static CHealthModificationCondition IfOwnHealthAbove(float limit, CSkillModificationPart part) =>
        new(limit, checkOver: true, checkSource: true, part);

    /// <summary>For the one hit that takes the health below the limit.</summary>
    public static CHealthChangeModificationCondition IfHealthFallsBelow(float limit, CSkillModificationPart part) => new(limit, part);

    // Effects. Those with "instead" take the place of what the skill, or the effect around them, would do to the target.

    public static CBuffApplication Buff(EBuffId buff, float power = 0, int? turns = null) =>
        new(buff, power, turns ?? (buff == EBuffId.Shield ? Permanent : UsualTurns));

    public static CBuffModificationEffect Give(ERelativeTarget who, EBuffId buff, float power = 0, int? turns = null) =>
        new(who, Buff(buff, power, turns));

    /// <param name="each">Acts on each of the buffs before it is given.</param>
    public static CBuffModificationEffect Give(ERelativeTarget who, CBuffApplication buff, CSkillModificationPart each) => new(who, buff, each);

    public static CBuffModificationEffect GiveInstead(ERelativeTarget who, EBuffId buff, float power = 0, int? turns = null) =>
        new(who, Buff(buff, power, turns), ignoreOriginal: true);

    public static CDamageModificationEffect Hit(ERelativeTarget who, float damage) => new(who, damage);
    public static CDamageModificationEffect HitInstead(ERelativeTarget who, float damage) => new(who, damage, ignoreOriginal: true);

    public static CHealModificationEffect Heal(ERelativeTarget who, float part) => new(who, part);
    public static CHealModificationEffect HealInstead(ERelativeTarget who, float part) => new(who, part, ignoreOriginal: true);

    public static CReviveModificationEffect Revive(ERelativeTarget who) => new(who);
    public static CAmplificationModificationEffect Amplify(float damage) => new(damage);
    public static CExtraTurnModificationEffect ExtraTurn() => new();

    // The skills of bosses do not grow with a player.
    private static int MaxLevelOf(ESkillId id) => id > ESkillId.BossPassive ? 1 : 5;
}
