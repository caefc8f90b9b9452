/*
 * Sizes the pools of a whole fight from its heroes and enemy line-ups. SetupBattlePools gathers
 * the needs of each round in its own CPoolData with the help of RegisterHeroes, merges them, adds
 * what does not depend on a single round, and only then creates pools and loads audio and
 * animations. Ctor has to run before it, because the managers it stores are null until then.
 */
using ServerData;

namespace Client;

/// <summary>The pools of a fight. They are as large as its fullest round needs them.</summary>
public sealed partial class CPoolManager
{
    private CHeroConfigManager heroConfigManager = null!;
    private CSkillConfigManager skillConfigManager = null!;
    private CBuffConfigManager buffConfigManager = null!;
    private CMarkerManager markerConfigManager = null!;
    private CVisualEffectProvider visualEffectProvider = null!;
    private CStepAudioHolder stepAudioHolder = null!;

    /// <summary>Makes all that a fight can need at once, before anybody appears in it.</summary>
    public void SetupBattlePools(EHeroId[] playerHeroes, List<EHeroId[]> enemyHeroesPerRound, CLocationSceneConfig sceneConfig)
    {
        var allies = playerHeroes.Length;
        // The size of the fullest round, or 0 when there are no rounds. With 3 heroes and rounds
        // of 2 and 4 enemies it is 4, so 7 agents and a marker count of 4 are added below.
        var enemies = enemyHeroesPerRound.Select(round => round.Length).DefaultIfEmpty().Max();
        var rounds = enemyHeroesPerRound.ConvertAll(round =>
        {
            var needs = new CPoolData(buffConfigManager);
            // Heroes are counted against the fullest round, even in a smaller one; enemies count
            // their allies by their own round. The two numbers swap because each side sees the
            // other as its enemies.
            RegisterHeroes(needs, playerHeroes, enemies, allies);
            RegisterHeroes(needs, round, allies, round.Length);
            return needs;
        });

        var poolData = CPoolData.MergePoolDatas([.. rounds]);
        poolData.AddAgent(agentConfigManager.GetConfig(EAgentId.GameAgent)!, allies + enemies);
        poolData.AddMarkers(markerConfigManager.GetConfigs(), Math.Max(allies, enemies));
        sceneConfig.RegisterPoolData(poolData, enemies, allies);
        visualEffectProvider.RegisterPoolData(poolData, allies, enemies);
        stepAudioHolder.Steps?.RegisterPoolData(poolData, enemies, allies);

        // From here on the data is used up, so whatever a fight needs must be registered above.
        CreatePools<CGameAgent>(poolData);
        audioController.LoadAudios(poolData.AudioClips, true);
        animationManager.LoadAnimations(poolData.AnimationConfigs);
    }

    private void RegisterHeroes(CPoolData needs, EHeroId[] heroes, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        foreach (var hero in heroes.Reverse())
        {
            // A hero must have a config, whereas a skill without one is passed over.
            var config = heroConfigManager.GetConfig(hero)!;
            config.RegisterPoolData(needs, maxEnemyTargetCount, maxFriendlyTargetCount);
            foreach (var skill in config.Skills)
                skillConfigManager.GetConfig(skill)?.RegisterPoolData(needs, maxEnemyTargetCount, maxFriendlyTargetCount);
        }
    }

    private void Ctor(
        CHeroConfigManager heroConfigManager, CSkillConfigManager skillConfigManager, CBuffConfigManager buffConfigManager, CMarkerManager markerConfigManager,
        CVisualEffectProvider visualEffectProvider, CStepAudioHolder stepAudioHolder)
    {
        this.heroConfigManager = heroConfigManager;
        this.skillConfigManager = skillConfigManager;
        this.buffConfigManager = buffConfigManager;
        this.markerConfigManager = markerConfigManager;
        this.visualEffectProvider = visualEffectProvider;
        this.stepAudioHolder = stepAudioHolder;
    }
}
