using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// What the player sees of a skill: its icon, its words and its animation. What it does stands in the rules, under the same id.
/// </summary>
public abstract partial class CSkillConfig : CConfig<ESkillId>
{
    [Authored] private Sprite? icon;

    public ServerData.CSkillConfig ServerDataConfig => CGameValuesConfig.Skills.GetSkillConfig(Id)!;
    public Sprite? Icon => icon;
    public int MaxLevel => ServerDataConfig.MaxLevel;
    public float BuffRating => ServerDataConfig.BuffRating;
    public float DebuffRating => ServerDataConfig.DebuffRating;

    /// <summary>The key of its name in the texts.</summary>
    public virtual string NameKey => $"Skill.Name.{(int)Id}";

    public abstract CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider);

    public abstract string GetDescription(int level, CQrTranslation translation);

    /// <summary>Tells how many of its effects a fight can show at once.</summary>
    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
    }

    /// <summary>Tells which bundles its effects lie in.</summary>
    public virtual void RegisterGameData(CBundleData bundleData)
    {
    }

    public string GetName(CQrTranslation translation) => translation.GetText(NameKey);

    /// <summary>The buffs that hang on the skill are seen too.</summary>
    protected static void RegisterPoolModificationPart(CSkillModification? modification, CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        foreach (var buff in FindBuffs(modification?.Part))
            poolData.BuffConfigManager?.GetConfig(buff)?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    protected static void RegisterGameModificationPart(CSkillModification? modification, CBundleData bundleData)
    {
        foreach (var buff in FindBuffs(modification?.Part))
            bundleData.BuffConfigManager?.GetConfig(buff)?.RegisterGameData(bundleData);
    }

    /// <summary>Also those that only follow from other effects, which descriptions leave out.</summary>
    private static IEnumerable<EBuffId> FindBuffs(CSkillModificationPart? part) => part switch
    {
        CSkillModificationCondition condition => FindBuffs(condition.SuccessPart).Concat(FindBuffs(condition.FailurePart)),
        CSkillModificationMultiple multiple => multiple.Parts.SelectMany(FindBuffs),
        CBuffModificationEffect buffs => buffs.BuffApplications.Select(application => application.BuffId).Concat(FindBuffs(buffs.InfoPart)),
        CSkillModificationEffectInfo effect => FindBuffs(effect.InfoPart),
        _ => [],
    };
}
