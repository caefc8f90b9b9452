/*
 * Turns the rules of a passive skill into the skill itself, its text and its lists of buffs to
 * prepare. The text is looked up under one key, to which trigger, target, tree and use limits each
 * add a segment. Both registrations go through the main tree and the synergy, so the buffs of
 * either are announced.
 */
using ServerData;

namespace Client;

public sealed class CPassiveSkillConfig : CTypedSkillConfig<ServerData.CPassiveSkillConfig>
{
    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CPassiveSkill(this, sourceAgent, level, fightProvider);

    public override string GetDescription(int level, CQrTranslation translation)
    {
        var rules = TypedServerConfig!;
        var description = new CSkillDescription("Skill.Description.Passive", translation);
        // DamageEvent on Self with no tree and SingleUse gives
        // Skill.Description.Passive.Damage.Source.Single. Moving a segment would ask for another
        // text.
        description.Builder.Append(SegmentOf(rules.Trigger)).Append(SegmentOf(rules.TargetType));
        PartDescription(rules.Modification?.Part, description, moreTargets: false, allyTarget: false);
        if (rules.SingleUse)
            description.Builder.Append(".Single");
        if (rules.SingleUsePerTarget)
            description.Builder.Append(".OncePerTarget");
        // The synergy has its own key and arguments and is joined on after translation, so it
        // leaves the main key as it is.
        return rules.Synergy is { } synergy ? description.Translate() + SynergyDescription(synergy, translation) : description.Translate();
    }

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        // Either may be null, in which case no buffs are found and nothing is registered.
        RegisterPoolModificationPart(TypedServerConfig!.Modification, poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        RegisterPoolModificationPart(TypedServerConfig.Synergy, poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public override void RegisterGameData(CBundleData bundleData)
    {
        RegisterGameModificationPart(TypedServerConfig!.Modification, bundleData);
        RegisterGameModificationPart(TypedServerConfig.Synergy, bundleData);
    }

    /// <summary>
    /// An unlisted trigger adds nothing, so the target's segment follows the prefix directly.
    /// </summary>
    private static string SegmentOf(EPassiveSkillTrigger trigger) => trigger switch
    {
        EPassiveSkillTrigger.DamageEvent => ".Damage",
        EPassiveSkillTrigger.HealEvent => ".Heal",
        EPassiveSkillTrigger.DeathEvent => ".Death",
        EPassiveSkillTrigger.ReviveEvent => ".Revive",
        EPassiveSkillTrigger.ApplyBuffEvent => ".ApplyBuff",
        EPassiveSkillTrigger.ReceiveBuffEvent => ".ReceiveBuff",
        EPassiveSkillTrigger.KillEvent => ".Kill",
        EPassiveSkillTrigger.DestroyBuffEvent => ".DestroyBuff",
        EPassiveSkillTrigger.AfterSkillUseEvent => ".SkillUse",
        _ => "",
    };

    /// <summary>
    /// Allies and AllyOthers share a segment and so lead to the same text.
    /// </summary>
    private static string SegmentOf(ESkillTargetType target) => target switch
    {
        ESkillTargetType.Self => ".Source",
        ESkillTargetType.Allies or ESkillTargetType.AllyOthers => ".Allies",
        ESkillTargetType.Enemies => ".Enemies",
        ESkillTargetType.RandomAlly => ".RandomAlly",
        ESkillTargetType.RandomEnemy => ".RandomEnemy",
        _ => "",
    };
}
