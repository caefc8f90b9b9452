/*
 * Keeps the state of one hero and works out its stats from three sources: base values of its
 * level, sums over its items, and respect bonuses. The constructor and SetStats both go through
 * Become, which sets the parts of the hero and fills the base and item fields. RefreshStats fills
 * those fields again after a change and then raises OnStatsRefresh. The stat properties only
 * combine the fields when they are read, and look up the respect levels at that moment.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// One hero: of the player, of an opponent, or only to be shown. Its stats are kept, so whoever changes its level, rank or
/// items calls <see cref="RefreshStats"/> afterwards. Bonuses of respect always count at once.
/// </summary>
public sealed partial class CHero
{
    /// <summary>The stats have been worked out anew.</summary>
    public readonly CEvent OnStatsRefresh = new();

    /// <summary>
    /// For each stat, the base value comes from the level, the item value is a sum of flat bonuses,
    /// and the item percent is a factor that starts at 1. ResetStatValues sets them and
    /// AddItemAttribute adds to the item fields.
    /// </summary>
    private float healthBaseValue, healthItemValue, healthItemPercent;
    private float damageBaseValue, damageItemValue, damageItemPercent;
    private float defenseBaseValue, defenseItemValue, defenseItemPercent;
    private float speedBaseValue, speedItemValue, speedItemPercent;
    /// <summary>
    /// The two crit stats have no percent field, because no attribute raises them by a factor.
    /// </summary>
    private float critChanceBaseValue, critChanceItemValue;
    private float critDamageBaseValue, critDamageItemValue;
    private float accuracyBaseValue, accuracyItemValue, accuracyItemPercent;
    private float resistanceBaseValue, resistanceItemValue, resistanceItemPercent;

    private readonly CQrTranslation translation;
    private readonly CSkillConfigManager skillConfigManager;
    /// <summary>
    /// Not readonly, since Become sets it again when SetStats turns this object into another hero.
    /// </summary>
    private CPlayer player;

    /// <summary>
    /// Uid, Xp, StartLevel and RespectLevels are set here and not in Become, so a later SetStats
    /// leaves them as they are. The stats are ready when the constructor ends, but OnStatsRefresh
    /// is not raised.
    /// </summary>
    public CHero(
        CHeroConfig heroConfig, CFaction faction, CHeroRole role, CRarity rarity, CAffinity affinity, CHeroTransportData data,
        CPlayerRespectLevels respectLevels, CQrTranslation translation, CSkillConfigManager skillConfigManager, CPlayer player,
        CServerHits serverHits, CAnalytics analytics)
    {
        Uid = data.Uid;
        Xp = data.Xp;
        StartLevel = data.Level;
        RespectLevels = respectLevels;
        this.translation = translation;
        this.skillConfigManager = skillConfigManager;
        Become(data, heroConfig, player, serverHits, analytics, role, faction, rarity, affinity);
    }

    /// <summary>Unique among the heroes of a player; 0 for a hero that is only shown.</summary>
    public int Uid { get; }

    public int Level { get; set; }

    /// <summary>A preview of experience never goes back below this level.</summary>
    public int StartLevel { get; set; }

    public int Rank { get; set; }

    /// <summary>Within the level.</summary>
    public long Xp { get; set; }

    public CAffinity Affinity { get; set; }
    public CFaction Faction { get; set; }
    public CHeroRole Role { get; set; }
    public CRarity Rarity { get; set; }

    /// <summary>What the items give beyond stats.</summary>
    public List<CAttribute> Attributes { get; set; }

    public CSkillTransportData[] Skills { get; set; }
    public CEquipment Equipment { get; set; }

    /// <summary>Those of the player whom the hero fights for.</summary>
    public CPlayerRespectLevels RespectLevels { get; }

    public CHeroConfig HeroConfig { get; private set; }

    public EHeroId Id => HeroConfig.Id;
    public bool IsBoss => HeroConfig.IsBoss;
    public Sprite HeroIcon => HeroConfig.HeroIcon;
    public CCharacterModelConfig ModelConfig => HeroConfig.ModelConfig;
    public SHeroSceneCameraSettings HeroSceneCameraSettings => HeroConfig.HeroSceneCameraSettings;
    public string Name => translation.GetHeroName(Id);
    public string FullName => translation.GetHeroFullName(Id);

    /// <summary>
    /// Flat bonuses are added before the percent factor applies, and respect comes on top,
    /// untouched by items. With a base of 1000, items of +200 and a factor of 1.25, the first part
    /// is 1200 * 1.25 = 1500; a respect bonus of 0.1 adds 1000 * 0.1 = 100, which makes 1600.
    /// </summary>
    public float Health => (healthBaseValue + healthItemValue) * healthItemPercent + HealthRespectValue;
    public float Damage => (damageBaseValue + damageItemValue) * damageItemPercent + DamageRespectValue;
    public float Defense => (defenseBaseValue + defenseItemValue) * defenseItemPercent + DefenseRespectValue;
    public float Speed => (speedBaseValue + speedItemValue) * speedItemPercent + SpeedRespectValue;
    /// <summary>
    /// A plain sum, as crit has no percent factor.
    /// </summary>
    public float CritChance => critChanceBaseValue + critChanceItemValue + CritChanceRespectValue;
    public float CritDamage => critDamageBaseValue + critDamageItemValue + CritDamageRespectValue;
    public float Accuracy => (accuracyBaseValue + accuracyItemValue) * accuracyItemPercent + AccuracyRespectValue;
    public float Resistance => (resistanceBaseValue + resistanceItemValue) * resistanceItemPercent + ResistanceRespectValue;

    /// <summary>
    /// Respect counts from the base value alone, so better items do not make it larger. It is
    /// worked out at each reading, which is why a new respect level needs no RefreshStats.
    /// </summary>
    public float HealthRespectValue => healthBaseValue * RespectBonus(Respect.HpRespectValue);
    public float DefenseRespectValue => defenseBaseValue * RespectBonus(Respect.DefenseRespectValue);
    public float SpeedRespectValue => speedBaseValue * RespectBonus(Respect.SpeedRespectValue);
    public float CritChanceRespectValue => critChanceBaseValue * RespectBonus(Respect.CritRateRespectValue);
    public float CritDamageRespectValue => critDamageBaseValue * RespectBonus(Respect.CritDamageRespectValue);
    public float AccuracyRespectValue => accuracyBaseValue * RespectBonus(Respect.AccuracyRespectValue);
    public float ResistanceRespectValue => resistanceBaseValue * RespectBonus(Respect.ResistanceRespectValue);

    /// <summary>Aether has no advantage over other affinities and gets more damage for it.</summary>
    public float DamageRespectValue => damageBaseValue * (Affinity.Id == EAffinity.Aether
        ? CGameValuesConfig.LeagueRespectBonusDamageValueAetherAffinity.LevelValue(Respect.AttackRespectValue)
        : RespectBonus(Respect.AttackRespectValue));

    /// <summary>
    /// Needs a config for each skill of the hero. The level of a skill plays no part in its rating.
    /// </summary>
    public float BuffRating => Skills.Sum(skill => skillConfigManager.GetConfig(skill.Id)!.BuffRating);
    public float DebuffRating => Skills.Sum(skill => skillConfigManager.GetConfig(skill.Id)!.DebuffRating);

    /// <summary>One number for how strong the hero is.</summary>
    public float Power => CHeroesConfig.GetHeroPower(
        Health, Speed, Damage, CritChance, CritDamage, Defense, Accuracy, Resistance, Rarity.Id, DebuffRating);

    /// <summary>False for a hero that joins the player only later.</summary>
    public bool CanBeUsed => Id != CHeroesConfig.PreregistrationHeroReward || player.LevelProgress.CanUsePreregistrationHero;

    /// <summary>
    /// Picked by the current affinity, so a hero that SetStats has given another affinity uses the
    /// levels of that one from then on.
    /// </summary>
    private CPlayerAffinityRespectState Respect => RespectLevels.LeagueRespectLevels[Affinity.Id];

    /// <summary>New players can only give away common heroes.</summary>
    public bool CanSacrifice() => Rarity.Id == EHeroRarity.Common || !player.LevelProgress.CanUseUpgradeHeroSaveMode;

    /// <summary>Makes this object another hero. The uid and the experience stay.</summary>
    public void SetStats(
        CHeroTransportData data, CHeroConfig heroConfig, CPlayer player, CServerHits serverHits, CAnalytics analytics,
        CHeroRole role, CFaction faction, CRarity rarity, CAffinity affinity)
    {
        Become(data, heroConfig, player, serverHits, analytics, role, faction, rarity, affinity);
        // Become has already worked out the same values, and doing it again from a full reset
        // doubles nothing. This call is what tells the listeners.
        RefreshStats();
    }

    /// <summary>Takes what the server has worked out. The items are not among it.</summary>
    public void SetupTransportData(CHeroTransportData data)
    {
        // Only copies values: the stat fields keep what they held until RefreshStats runs, and
        // StartLevel does not move. The skills are taken as they come, without the matching that
        // Become does, so the data has to contain them.
        Rank = data.Rank;
        Level = data.Level;
        Xp = data.Xp;
        Skills = data.Skills!;
    }

    public void RefreshStats()
    {
        // The reset must come before the items, because AddItemAttribute only ever adds; without
        // it, each refresh would count the items once more. The same goes for clearing Attributes.
        // The event comes last, so that listeners read finished stats.
        ResetStatValues();
        Attributes.Clear();
        AddItemAttributes();
        OnStatsRefresh.Invoke();
    }

    /// <summary>The stats of the level, as if the hero wore nothing.</summary>
    public void ResetStatValues()
    {
        // Reads HeroConfig and Level, so both must be set before this runs.
        healthBaseValue = HeroConfig.GetHealth(Level);
        damageBaseValue = HeroConfig.GetDamage(Level);
        defenseBaseValue = HeroConfig.GetDefense(Level);
        speedBaseValue = HeroConfig.GetSpeed(Level);
        critChanceBaseValue = HeroConfig.GetCritChance(Level);
        critDamageBaseValue = HeroConfig.GetCritDamage(Level);
        accuracyBaseValue = HeroConfig.GetAccuracy(Level);
        resistanceBaseValue = HeroConfig.GetResistance(Level);
        healthItemValue = damageItemValue = defenseItemValue = speedItemValue = 0;
        critChanceItemValue = critDamageItemValue = accuracyItemValue = resistanceItemValue = 0;
        // The factors start at 1, which changes nothing, and percent attributes are added to them
        // rather than multiplied. Two items with 0.1 and 0.2 make 1.3, not 1.1 * 1.2 = 1.32.
        healthItemPercent = damageItemPercent = defenseItemPercent = speedItemPercent = accuracyItemPercent = resistanceItemPercent = 1;
    }

    /// <summary>
    /// Adds one attribute on top of what is there. A bonus added from outside lasts only until the
    /// next reset, because RefreshStats counts just the items in Equipment.
    /// </summary>
    public void AddItemAttribute(CAttribute attribute)
    {
        switch (attribute.Id)
        {
            case EAttributeId.Damage: damageItemValue += attribute.Value; break;
            case EAttributeId.DamagePercent: damageItemPercent += attribute.Value; break;
            case EAttributeId.Defense: defenseItemValue += attribute.Value; break;
            case EAttributeId.DefensePercent: defenseItemPercent += attribute.Value; break;
            case EAttributeId.Health: healthItemValue += attribute.Value; break;
            case EAttributeId.HealthPercent: healthItemPercent += attribute.Value; break;
            case EAttributeId.Speed: speedItemValue += attribute.Value; break;
            case EAttributeId.SpeedPercent: speedItemPercent += attribute.Value; break;
            case EAttributeId.CritChance: critChanceItemValue += attribute.Value; break;
            case EAttributeId.CritDamage: critDamageItemValue += attribute.Value; break;
            case EAttributeId.Resistance: resistanceItemValue += attribute.Value; break;
            case EAttributeId.ResistancePercent: resistanceItemPercent += attribute.Value; break;
            case EAttributeId.Accuracy: accuracyItemValue += attribute.Value; break;
            case EAttributeId.AccuracyPercent: accuracyItemPercent += attribute.Value; break;
            // Whatever is not a stat is kept as it is in Attributes, which therefore has to exist
            // before the first item is added.
            default: Attributes.Add(attribute); break;
        }
    }

    /// <summary>
    /// One curve for the stats, except for the damage of Aether heroes, which has its own.
    /// </summary>
    private static float RespectBonus(int level) => CGameValuesConfig.LeagueRespectBonusValue.LevelValue(level);

    /// <summary>
    /// The attribute promises the compiler that these members are set when the method returns, so
    /// the constructor may leave them to it. A new member that cannot be null and is set here
    /// belongs in that list too.
    /// </summary>
    [MemberNotNull(nameof(HeroConfig), nameof(player), nameof(Affinity), nameof(Faction), nameof(Role), nameof(Rarity), nameof(Attributes), nameof(Skills), nameof(Equipment))]
    private void Become(
        CHeroTransportData data, CHeroConfig heroConfig, CPlayer player, CServerHits serverHits, CAnalytics analytics,
        CHeroRole role, CFaction faction, CRarity rarity, CAffinity affinity)
    {
        this.player = player;
        HeroConfig = heroConfig;
        Role = role;
        Faction = faction;
        Rarity = rarity;
        Affinity = affinity;
        Level = data.Level;
        Rank = data.Rank;
        // Comes after HeroConfig and Level, which it reads, and before AddItemAttributes, whose
        // sums it would wipe out.
        ResetStatValues();
        // The equipment receives this hero while it is still being built: on the first run,
        // Attributes and Skills are not set yet at this point.
        Equipment = new CEquipment(data.Equipment, heroConfig.Equipment, player, this, serverHits, analytics);
        // A new list, so whoever still holds the one from before SetStats no longer sees changes.
        Attributes = [];
        // Data without skills counts as an empty list, and the hero then gets each skill of the
        // rules at level 1.
        Skills = MatchSkills(heroConfig.Skills, data.Skills ?? []);
        AddItemAttributes();
    }

    private void AddItemAttributes()
    {
        foreach (var item in Equipment.Items)
            AddItemAttribute(item.Attribute);
    }

    /// <summary>Skills that the rules no longer give the hero are dropped, new ones start at level 1.</summary>
    private static CSkillTransportData[] MatchSkills(ESkillId[] rules, CSkillTransportData[] skills)
    {
        // When nothing has to change, the array of the data itself is returned and not a copy.
        if (skills.Length == rules.Length && Array.TrueForAll(skills, skill => rules.Contains(skill.Id)))
            return skills;

        // With rules A, B, C and skills A at level 3 and D at level 2, D is dropped and A stays at
        // 3, then B and C follow at level 1. Kept skills come first in their own order, missing
        // ones after them in the order of the rules.
        var kept = Array.FindAll(skills, skill => rules.Contains(skill.Id));
        var missing = rules.Where(id => !Array.Exists(kept, skill => skill.Id == id));
        return [.. kept, .. missing.Select(id => new CSkillTransportData(id, 1))];
    }

    /// <summary>How far the player can move the camera that shows the hero alone.</summary>
    public struct SHeroSceneCameraSettings
    {
        [Authored] private float maxCameraHeight;
        [Authored] private float defaultCameraHeight;
        [Authored] private float minCameraZoom;
        [Authored] private float maxCameraZoom;
        [Authored] private float defaultCameraZoom;
        [Authored] private Vector2 cameraOffset;

        /// <summary>
        /// The getters are readonly, so reading them through a readonly value does not copy the
        /// struct each time.
        /// </summary>
        public readonly float MaxCameraHeight => maxCameraHeight;
        public readonly float DefaultCameraHeight => defaultCameraHeight;
        public readonly float MinCameraZoom => minCameraZoom;
        public readonly float MaxCameraZoom => maxCameraZoom;
        public readonly float DefaultCameraZoom => defaultCameraZoom;
        public readonly Vector2 CameraOffset => cameraOffset;
    }
}
