using Engine;
using ServerData;

namespace Client;

/// <summary>What all skills have in common that are used in a turn.</summary>
public abstract class CUsableSkillConfig<T> : CTypedSkillConfig<T> where T : ServerData.CSkillConfig
{
    /// <summary>The movement of the hero's own figure that shows the skill, such as Cast. It stands for the config below.</summary>
    [Authored] private string clip = "";

    /// <summary>What is heard at the moments that the clip marks.</summary>
    [Authored] private CAudioClipConfig[] clipAudios = [];

    [Authored] private CAnimationConfig? animationConfig;

    /// <summary>For bosses that have taken on their second form.</summary>
    [Authored] private CAnimationConfig? alternativeAnimationConfig;

    [Authored] private CSkillEffect skillEffect = null!;

    public CAnimationConfig? AnimationConfig => animationConfig;
    public CAnimationConfig? AlternativeAnimationConfig => alternativeAnimationConfig;
    public CSkillEffect SkillEffect => skillEffect;

    /// <summary>What it can be aimed at.</summary>
    public abstract CTargetConfig Target { get; }

    /// <summary>It acts on more than the one it is aimed at.</summary>
    public abstract bool HasMoreTargets { get; }

    protected override void OnEnable()
    {
        if (clip.Length > 0 && CSkillOwners.Find(Id) is { } hero)
            animationConfig ??= CAnimationConfig.OfFigure(CBundleLinks.ToFigure(hero), clip, clipAudios);
    }

    private CModificationSkillConfig? Modified => ServerDataConfig as CModificationSkillConfig;

    /// <summary>What a skill of this kind does, without what hangs on it.</summary>
    public abstract string GetSkillDescription(int level, CQrTranslation translation);

    public override string GetDescription(int level, CQrTranslation translation)
    {
        var text = GetSkillDescription(level, translation);
        if (Modified?.Modification is { } modification)
        {
            var description = new CSkillDescription("Skill.Description.Modification", translation);
            description.Builder.Append(modification.Trigger switch
            {
                EModificationTrigger.Overheal => ".Overheal",
                EModificationTrigger.Multihit => ".Multihit",
                EModificationTrigger.Kill => ".Kill",
                _ => "",
            });
            PartDescription(modification.Part, description, HasMoreTargets, Target.TargetType != ETargetType.Enemy);
            if (ServerDataConfig.SingleUse)
                description.Builder.Append(".Single");

            // What can never happen has no words.
            if (description.Translate() is { Length: > 0 } more)
                text += $"{translation.GetText("Dot")} {more}";
        }
        text += translation.GetText("Dot");
        return Modified?.Synergy is { } synergy ? text + SynergyDescription(synergy, translation) : text;
    }

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        skillEffect.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount, HasMoreTargets, Target.TargetType == ETargetType.Enemy);
        animationConfig?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        alternativeAnimationConfig?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        RegisterPoolModificationPart(Modified?.Modification, poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        RegisterPoolModificationPart(Modified?.Synergy, poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public override void RegisterGameData(CBundleData bundleData)
    {
        skillEffect.RegisterGameData(bundleData);
        animationConfig?.RegisterData(bundleData);
        alternativeAnimationConfig?.RegisterData(bundleData);
        RegisterGameModificationPart(Modified?.Modification, bundleData);
        RegisterGameModificationPart(Modified?.Synergy, bundleData);
    }
}
