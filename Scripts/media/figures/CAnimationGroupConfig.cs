/*
 * Names the movements of a figure and decides which of them a menu or a fight needs. A group is
 * either authored or built by OfFigure from fixed clip names beside the figure. Two private lists,
 * InMenus and InFights, feed all registration, so a new movement must join one of them to be
 * registered at all. The group only passes on configs and their bundles; the clips themselves are
 * put into the configs by CAnimationManager.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>All movements of a figure but those of its skills.</summary>
public sealed class CAnimationGroupConfig : Asset, IPoolDataRegistrable
{
    [Authored] private CAnimationConfig? idleAnimation;
    [Authored] private CAnimationConfig? runAnimation;
    [Authored] private CAnimationConfig? hitAnimation;
    [Authored] private CAnimationConfig? deathAnimation;
    [Authored] private CAnimationConfig? stunAnimation;
    [Authored] private CAnimationConfig? tauntAnimation;
    [Authored] private CAnimationConfig? celebrateAnimation;

    /// <summary>What a part of a boss does while the boss uses its skill of that number.</summary>
    [Authored] private CAnimationConfig[] indexedAnimations = [];

    /// <summary>For menus, as the next one.</summary>
    [Authored] private CAnimationConfig? specialAnimation;

    [Authored] private CAnimationConfig? levelUpAnimation;

    /// <summary>The movements that every figure has.</summary>
    public static CAnimationGroupConfig OfFigure(SBundleLink figure)
    {
        // The name is joined to the figure's file name: for a figure "Wolf", "Idle" becomes
        // "Wolf/Idle" in the figure's own bundle. No sounds are passed, so each of these movements
        // is silent.
        CAnimationConfig Clip(string name) => CAnimationConfig.OfFigure(figure, name);
        return new CAnimationGroupConfig
        {
            Name = figure.Object.FileName,
            idleAnimation = Clip("Idle"),
            runAnimation = Clip("Run"),
            hitAnimation = Clip("Hit"),
            deathAnimation = Clip("Death"),
            stunAnimation = Clip("Stun"),
            tauntAnimation = Clip("Taunt"),
            celebrateAnimation = Clip("Celebrate"),
            indexedAnimations = [Clip("Attack"), Clip("Rally"), Clip("Heal")],
            specialAnimation = Clip("Special"),
            levelUpAnimation = Clip("LevelUp"),
        };
    }

    public CAnimationConfig? IdleAnimation => idleAnimation;
    public CAnimationConfig? RunAnimation => runAnimation;
    public CAnimationConfig? HitAnimation => hitAnimation;
    public CAnimationConfig? DeathAnimation => deathAnimation;
    public CAnimationConfig? StunAnimation => stunAnimation;
    public CAnimationConfig? TauntAnimation => tauntAnimation;
    public CAnimationConfig? CelebrateAnimation => celebrateAnimation;
    public CAnimationConfig[] IndexedAnimations => indexedAnimations;
    public CAnimationConfig? SpecialAnimation => specialAnimation;
    public CAnimationConfig? LevelUpAnimation => levelUpAnimation;

    /// <summary>
    /// OfType drops the nulls, so a movement that was not authored is skipped.
    /// </summary>
    private IEnumerable<CAnimationConfig> InMenus =>
        new[] { idleAnimation, runAnimation, specialAnimation, levelUpAnimation }.OfType<CAnimationConfig>();

    /// <summary>
    /// The indexed movements are joined on after the nulls are dropped, so that array must hold no
    /// null itself. Special and level-up are left out, as they belong to menus.
    /// </summary>
    private IEnumerable<CAnimationConfig> InFights =>
        new[] { idleAnimation, runAnimation, hitAnimation, deathAnimation, stunAnimation, tauntAnimation, celebrateAnimation }.OfType<CAnimationConfig>().Concat(indexedAnimations);

    /// <summary>
    /// Has the type that CAnimationManager.LoadAnimations takes; a config that fills two places is
    /// in it once.
    /// </summary>
    public HashSet<CAnimationConfig> GetMenuAnimationSet() => [.. InMenus];

    /// <summary>
    /// The counts are only handed through. A movement with sounds registers those too, by its
    /// override.
    /// </summary>
    public void RegisterPoolData(CPoolData poolData, int maxEnemyCount, int maxAllyCount)
    {
        foreach (var animation in InFights)
            animation.RegisterPoolData(poolData, maxEnemyCount, maxAllyCount);
    }

    public void RegisterMenuData(CBundleData bundleData)
    {
        foreach (var animation in InMenus)
            animation.RegisterData(bundleData);
    }

    public void RegisterGameData(CBundleData bundleData)
    {
        foreach (var animation in InFights)
            animation.RegisterData(bundleData);
    }
}
