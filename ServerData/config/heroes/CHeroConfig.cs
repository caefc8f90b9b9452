using VornEngine;

namespace ServerData;

/// <summary>The rules of one hero: who it is, how strong it grows, what it wears and what it can do.</summary>
public sealed class CHeroConfig(
    EHeroId id,
    EFactionId faction,
    EHeroRarity rarity,
    EAffinity affinity,
    EHeroRole role,
    bool isBoss,
    CValueCoef health,
    CValueCoef damage,
    CValueCoef defense,
    CValueCoef critChance,
    CValueCoef critDamage,
    CValueCoef speed,
    CValueCoef accuracy,
    CValueCoef resistance,
    CEquipmentConfig equipmentConfig,
    ESkillId[] skills,
    int minPlayerLevel)
{
    public EHeroId Id { get; } = id;
    public EFactionId Faction { get; } = faction;
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity Rarity { get; } = rarity;
    public EHeroRole Role { get; } = role;
    public bool IsBoss { get; } = isBoss;
    public CValueCoef HealthCoef { get; } = health;
    public CValueCoef DamageCoef { get; } = damage;
    public CValueCoef DefenseCoef { get; } = defense;
    public CValueCoef CritChanceCoef { get; } = critChance;
    public CValueCoef CritDamageCoef { get; } = critDamage;
    public CValueCoef SpeedCoef { get; } = speed;
    public CValueCoef AccuracyCoef { get; } = accuracy;
    public CValueCoef ResistanceCoef { get; } = resistance;
    public CEquipmentConfig EquipmentConfig { get; } = equipmentConfig;

    /// <summary>The basic attack comes first.</summary>
    public ESkillId[] Skills { get; } = CheckCount(skills);

    /// <summary>Below this level of the player nobody can summon or buy the hero.</summary>
    public int MinPlayerLevel { get; } = minPlayerLevel;

    // The base stats of a level, before items and bonuses. A hero's rank only limits its level.
    public float GetHealth(int level) => CGameValuesConfig.Heroes.DefaultHealthScaling.LevelValue(level, HealthCoef);
    public float GetDamage(int level) => CGameValuesConfig.Heroes.DefaultDamageScaling.LevelValue(level, DamageCoef);
    public float GetDefense(int level) => CGameValuesConfig.Heroes.DefaultDefenseScaling.LevelValue(level, DefenseCoef);
    public float GetCritChance(int level) => CGameValuesConfig.Heroes.DefaultCritChanceScaling.LevelValue(level, CritChanceCoef);
    public float GetCritDamage(int level) => CGameValuesConfig.Heroes.DefaultCritDamageScaling.LevelValue(level, CritDamageCoef);
    public float GetSpeed(int level) => CGameValuesConfig.Heroes.DefaultSpeedScaling.LevelValue(level, SpeedCoef);
    public float GetAccuracy(int level) => CGameValuesConfig.Heroes.DefaultAccuracyScaling.LevelValue(level, AccuracyCoef);
    public float GetResistance(int level) => CGameValuesConfig.Heroes.DefaultResistanceScaling.LevelValue(level, ResistanceCoef);

    /// <summary>The experience that finishes a level.</summary>
    public long GetMaxXp(int level) => SHeroGrowth.XpOf(level);

    private static ESkillId[] CheckCount(ESkillId[] skills)
    {
        if (skills.Length > CHeroesConfig.MaxHeroSkillsCount)
        {
            CDebug.LogError(
                $"Hrdina dostal vice skillu, nez je zadane maximum. Pocet obdrzenych skillu: {skills.Length}. " +
                $"Ocekavany maximalni pocet skillu: {CHeroesConfig.MaxHeroSkillsCount}");
        }
        return skills;
    }
}
