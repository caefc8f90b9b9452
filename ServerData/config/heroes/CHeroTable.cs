/*
 * Holds the balance data of the game's units as two literal lists, one for units that players can
 * summon and one for opponents, with no logic of its own. Both lists are expression-bodied
 * properties, so each read builds a new array with new rows; a caller that needs them often should
 * keep the result, and a change to one returned array doesn't show in the next. A row's
 * constructor takes id, faction, affinity, rarity and role, and its initializer sets only what
 * departs from the defaults of CHeroRow. The static usings let enum members such as Move stand
 * bare, while EHeroId and EAttributeId stay qualified.
 */
using static ServerData.EAffinity;
using static ServerData.EFactionId;
using static ServerData.EHeroRarity;
using static ServerData.EHeroRole;
using static ServerData.ESkillId;

namespace ServerData;

/// <summary>
/// The heroes, and the units of the boss fights. Seeded draws pick by position, so a new hero goes to the end of its list.
/// How the hero looks stands in <c>Content/Configs/Heroes.xml</c>.
/// </summary>
internal static class CHeroTable
{
    /// <summary>The heroes that players can summon.</summary>
    public static CHeroRow[] Summonable =>
    [
        new(EHeroId.Peasant, Human, Common, Fire, DamageDealer)
        {
            // Summonable rows start with the attack, then Move. Common and Uncommon rows have
            // three skills, Rare five, Epic six and Legendary seven, with an aura last from Rare
            // up; the two HornedDawn rows have four and no aura. Stat figures already contain a
            // rarity step of 1, 1.1, 1.2, 1.3 or 1.4, so WarHound's Speed of 1.54 is 1.1 × 1.4,
            // and a change of rarity means reworking them. Where OffhandCoef is set, it repeats
            // the figure of the Offhand stat, as with Drunkard's Health of 1.2, so change both
            // together. Undead rows set MinPlayerLevel to 6, Elf 13, Demon 18.
            Skills = [Peasant_Attack, Move, Peasant_Skill1],
            Damage = 1.3f, Accuracy = 1.2f, Resistance = 1.2f,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.Drunkard, Human, Common, Water, Tank)
        {
            Skills = [Drunkard_Attack, Move, Drunkard_Skill1],
            Health = 1.2f, Damage = 1.1f, Defense = 1.4f,
            Offhand = EAttributeId.Health, OffhandCoef = 1.2f,
        },
        new(EHeroId.WarHound, Human, Uncommon, Fire, DamageDealer)
        {
            Skills = [WarHound_Attack, Move, WarHound_Skill1],
            Damage = 1.32f, Speed = 1.54f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.Witch, Human, Uncommon, Water, DamageDealer)
        {
            Skills = [Witch_Attack, Move, Witch_Skill1],
            Damage = 1.32f, Accuracy = 1.65f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.Knight, Human, Uncommon, Air, Tank)
        {
            Skills = [Knight_Attack, Move, Knight_Skill1],
            Health = 1.32f, Defense = 1.65f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Samurai, Human, Rare, Fire, DamageDealer)
        {
            Skills = [Samurai_Attack, Move, Samurai_Skill1, Samurai_Skill2, Samurai_Aura],
            Health = 1.32f, Speed = 1.68f,
            Offhand = EAttributeId.Speed, Weapon = 1.32f, Armor = 1.2f,
        },
        new(EHeroId.Paladin, Human, Rare, Fire, Support)
        {
            Skills = [Paladin_Attack, Move, Paladin_Skill1, Paladin_Passive1, Paladin_Aura],
            Health = 1.32f, Defense = 1.44f, Resistance = 1.8f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Avatar, Human, Rare, Water, Tank)
        {
            Skills = [AvatarAttack, Move, AvatarSkill1, AvatarPassive1, AvatarAura],
            Health = 1.44f, Defense = 1.56f, Resistance = 1.56f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.GuardianOfLight, Human, Epic, Water, DamageDealer)
        {
            Skills = [GuardianOfLightAttack, Move, GuardianOfLightSkill1, GuardianOfLightSkill2, GuardianOfLightPassive1,
                GuardianOfLightAura],
            Damage = 1.43f, Speed = 1.56f, Accuracy = 1.82f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.Valkyrie, Human, Rare, Water, DamageDealer)
        {
            Skills = [ValkyrieAttack, Move, ValkyrieSkill1, ValkyrieSkill2, ValkyrieAura],
            Damage = 1.44f, CritChance = 1.56f, Speed = 1.44f,
            Offhand = EAttributeId.CritChance,
        },
        new(EHeroId.Assassin, Human, Rare, Aether, DamageDealer)
        {
            Skills = [AssassinAttack, Move, AssassinSkill1, AssassinSkill2, AssassinAura],
            CritChance = 1.56f, CritDamage = 1.8f, Speed = 1.44f,
            Offhand = EAttributeId.CritDamage,
        },
        new(EHeroId.MasterMeteorite, Human, Epic, Fire, DamageDealer)
        {
            Skills = [MasterMeteoriteAttack, Move, MasterMeteoriteSkill2, MasterMeteoriteSkill1, MasterMeteoriteSkill3,
                MasterMeteoriteAura],
            Damage = 1.82f, Speed = 1.43f,
            Offhand = EAttributeId.Damage, OffhandScale = 1.3f,
        },
        new(EHeroId.Archmage, Human, Rare, Air, DamageDealer)
        {
            Skills = [ArchmageAttack, Move, ArchmageSkill1, ArchmagePassive1, ArchmageAura],
            Damage = 1.56f, Accuracy = 1.8f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.FatherOfFlames, Human, Epic, Fire, Support)
        {
            Skills = [FatherOfFlamesAttack, Move, FatherOfFlamesSkill1, FatherOfFlamesSkill2, FatherOfFlamesPassive1,
                FatherOfFlamesAura],
            Health = 1.56f, Damage = 1.43f, Resistance = 1.82f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Angaelle, Human, Epic, Air, DamageDealer)
        {
            Skills = [AngaelleAttack, Move, AngaelleSkill1, AngaelleSkill2, AngaelleSkill3, AngaelleAura],
            Damage = 1.56f, Speed = 1.69f, Accuracy = 1.56f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.Marast, Human, Legendary, Fire, DamageDealer)
        {
            Skills = [MarastAttack, Move, MarastSkill1, MarastSkill3, MarastSkill2, MarastPassive1, MarastAura],
            CritChance = 1.68f, CritDamage = 1.68f, Speed = 1.82f,
            Offhand = EAttributeId.Speed, Boots = 1.4f,
        },
        new(EHeroId.Altherot, Human, Legendary, Air, Support)
        {
            Skills = [AltherotAttack, Move, AltherotSkill1, AltherotSkill2, AltherotPassive1, AltherotPassive2, AltherotAura],
            Health = 1.68f, Speed = 1.54f, Resistance = 2.1f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.MonsoonWhisperer, Human, Legendary, Water, DamageDealer)
        {
            Skills = [MonsoonWhispererAttack, Move, MonsoonWhispererSkill1, MonsoonWhispererSkill2, MonsoonWhispererSkill3,
                MonsoonWhispererPassive1, MonsoonWhispererAura],
            Damage = 1.54f, Speed = 1.82f, Accuracy = 1.96f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.IngeniousMasterChef, Human, Legendary, Aether, Support)
        {
            Skills = [IngeniousMasterChefAttack, Move, IngeniousMasterChefSkill1, IngeniousMasterChefSkill2,
                IngeniousMasterChefPassive1, IngeniousMasterChefPassive2, IngeniousMasterChefAura],
            Health = 1.82f, Speed = 1.68f, Resistance = 1.82f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Kazehime, Human, Epic, Air, DamageDealer)
        {
            Skills = [KazehimeAttack, Move, KazehimeSkill1, KazehimeSkill2, KazehimePassive1, KazehimeAura],
            Damage = 1.43f, Speed = 1.95f, Accuracy = 1.56f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.KingsBestialPet, Human, Epic, Aether, Tank)
        {
            Skills = [KingsBestialPetAttack, Move, KingsBestialPetSkill1, KingsBestialPetSkill2, KingsBestialPetPassive1,
                KingsBestialPetAura],
            Health = 1.82f, Damage = 1.43f, Defense = 1.56f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.DrunkenMaster, Human, Legendary, Water, Tank)
        {
            Skills = [DrunkenMasterAttack, Move, DrunkenMasterSkill1, DrunkenMasterSkill2, DrunkenMasterSkill3,
                DrunkenMasterPassive1, DrunkenMasterAura],
            Health = 1.68f, Defense = 1.82f, Speed = 1.68f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Leonidas, Human, Legendary, Fire, Tank)
        {
            Skills = [LeonidasAttack, Move, LeonidasSkill1, LeonidasSkill2, LeonidasPassive1, LeonidasPassive2, LeonidasAura],
            Health = 1.68f, Defense = 2.1f, Resistance = 1.68f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Marcigold, Human, Legendary, Air, DamageDealer)
        {
            Skills = [MarcigoldAttack, Move, MarcigoldSkill1, MarcigoldSkill2, MarcigoldSkill3, MarcigoldPassive1, MarcigoldAura],
            Damage = 1.82f, CritChance = 1.96f, Speed = 1.68f,
            Offhand = EAttributeId.CritChance,
        },
        new(EHeroId.ProdigyOfInsanity, Human, Legendary, Aether, DamageDealer)
        {
            Skills = [ProdigyOfInsanityAttack, Move, ProdigyOfInsanitySkill1, ProdigyOfInsanitySkill2, ProdigyOfInsanityPassive1,
                ProdigyOfInsanityPassive2, ProdigyOfInsanityAura],
            Damage = 1.68f, CritDamage = 2.24f,
            Offhand = EAttributeId.CritDamage,
        },
        new(EHeroId.Goblin, Monster, Common, Fire, DamageDealer)
        {
            Skills = [Goblin_Attack, Move, Goblin_Skill1],
            CritChance = 1.3f, Speed = 1.4f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.Leech, Monster, Common, Water, DamageDealer)
        {
            Skills = [Leech_Attack, Move, Leech_Skill1],
            Health = 1.2f, Damage = 1.4f,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.Grizzly, Monster, Uncommon, Fire, Tank)
        {
            Skills = [Grizzly_Attack, Move, Grizzly_Skill1],
            Health = 1.54f, Damage = 1.32f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Yeti, Monster, Uncommon, Water, Tank)
        {
            Skills = [Yeti_Attack, Move, Yeti_Skill1],
            Health = 1.43f, Defense = 1.43f, Resistance = 1.21f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Icectopus, Monster, Rare, Water, DamageDealer)
        {
            Skills = [Icectopus_Attack, Move, Icectopus_Skill1, Icectopus_Passive, Icectopus_Aura],
            Damage = 1.32f, Speed = 1.44f, Accuracy = 1.68f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.GoblinShaman, Monster, Rare, Fire, Support)
        {
            Skills = [GoblinShaman_Attack, Move, GoblinShaman_Skill1, GoblinShaman_Passive, GoblinShaman_Aura],
            Health = 1.32f, Speed = 1.44f, Accuracy = 1.56f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.FierceAxolotl, Monster, Rare, Aether, Tank)
        {
            Skills = [FierceAxolotl_Attack, Move, FierceAxolotl_Skill1, FierceAxolotl_Skill2, FierceAxolotl_Aura],
            Health = 1.56f, Speed = 1.32f, Resistance = 1.56f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.PrinceOfPoison, Monster, Epic, Water, DamageDealer)
        {
            Skills = [PrinceOfPoison_Attack, Move, PrinceOfPoison_Skill1, PrinceOfPoison_Skill2, PrinceOfPoison_Passive,
                PrinceOfPoison_Aura],
            Damage = 1.56f, Accuracy = 2.08f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.MagmawormTheVolcanoKing, Monster, Epic, Fire, DamageDealer)
        {
            Skills = [MagnmawormTheVolcanoKing_Attack, Move, MagnmawormTheVolcanoKing_Skill1, MagnmawormTheVolcanoKing_Skill2,
                MagnmawormTheVolcanoKing_Skill3, MagnmawormTheVolcanoKing_Aura],
            Health = 1.56f, Damage = 1.69f, CritDamage = 1.56f,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.PrincessOfHealing, Monster, Epic, Water, Support)
        {
            Skills = [PrincessOfHealing_Attack, Move, PrincessOfHealing_Skill1, PrincessOfHealing_Skill2,
                PrincessOfHealing_Passive, PrincessOfHealing_Aura],
            Health = 1.56f, Speed = 1.69f, Resistance = 1.82f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.DireWolf, Monster, Uncommon, Air, DamageDealer)
        {
            Skills = [DireWolf_Attack, Move, DireWolf_Skill1],
            CritChance = 1.54f, Speed = 1.43f,
            Offhand = EAttributeId.CritChance,
        },
        new(EHeroId.BonyWarrior, Undead, Uncommon, Fire, Tank)
        {
            Skills = [BonyWarrior_Attack, Move, BonyWarrior_Skill1],
            MinPlayerLevel = 6, Health = 1.32f, Defense = 1.54f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.VampireSpawn, Undead, Uncommon, Air, DamageDealer)
        {
            Skills = [VampireSpawn_Attack, Move, VampireSpawn_Skill1],
            MinPlayerLevel = 6, Health = 1.21f, CritDamage = 1.54f, Speed = 1.43f,
            Offhand = EAttributeId.CritDamage,
        },
        new(EHeroId.FlyingSkull, Undead, Common, Fire, DamageDealer)
        {
            Skills = [FlyingSkull_Attack, Move, FlyingSkull_Skill1],
            MinPlayerLevel = 6, Damage = 1.2f, CritChance = 1.3f, CritDamage = 1.1f,
            Offhand = EAttributeId.CritChance, Boots = 1.1f, Gloves = 1,
        },
        new(EHeroId.ForestDruid, Monster, Rare, Air, Support)
        {
            Skills = [ForestDruid_Attack, Move, ForestDruid_Skill1, ForestDruid_Skill2, ForestDruid_Aura],
            Health = 1.44f, Accuracy = 1.32f, Resistance = 1.68f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Lizardman, Monster, Rare, Fire, Tank)
        {
            Skills = [Lizardman_Attack, Move, Lizardman_Skill1, Lizardman_Skill2, Lizardman_Aura],
            Health = 1.32f, Damage = 1.32f, Defense = 1.68f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.AngryMammoth, Monster, Rare, Air, Tank)
        {
            Skills = [AngryMammoth_Attack, Move, AngryMammoth_Skill1, AngryMammoth_Skill2, AngryMammoth_Aura],
            Health = 1.8f, Damage = 1.44f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Axe, Monster, Legendary, Fire, Tank)
        {
            Skills = [Axe_Attack, Move, Axe_Skill1, Axe_Skill2, Axe_Passive1, Axe_Passive2, Axe_Aura],
            Health = 1.82f, Damage = 1.68f, Defense = 1.68f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Cheshak, Monster, Epic, Aether, DamageDealer)
        {
            Skills = [Cheshak_Attack, Move, Cheshak_Skill1, Cheshak_Skill2, Cheshak_Skill3, Cheshak_Aura],
            CritDamage = 1.82f, Speed = 1.69f,
            Offhand = EAttributeId.CritDamage,
        },
        new(EHeroId.Graul, Monster, Epic, Air, Tank)
        {
            Skills = [Graul_Attack, Move, Graul_Skill1, Graul_Skill2, Graul_Skill3, Graul_Aura],
            Health = 1.82f, Resistance = 1.82f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Yosin, Monster, Epic, Air, Tank)
        {
            Skills = [Yosin_Attack, Move, Yosin_Skill1, Yosin_Skill2, Yosin_Passive, Yosin_Aura],
            Defense = 1.69f, Resistance = 1.95f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Sleard, Monster, Legendary, Water, DamageDealer)
        {
            Skills = [Sleard_Attack, Move, Sleard_Skill1, Sleard_Skill2, Sleard_Skill3, Sleard_Passive, Sleard_Aura],
            Damage = 1.82f, Speed = 1.96f, Accuracy = 1.68f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.Manfred, Monster, Legendary, Fire, DamageDealer)
        {
            Skills = [Manfred_Attack, Move, Manfred_Skill1, Manfred_Skill2, Manfred_Skill3, Manfred_Passive, Manfred_Aura],
            Damage = 1.96f, CritChance = 1.82f,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.Beagruth, Monster, Legendary, Air, Tank)
        {
            Skills = [Beagruth_Attack, Move, Beagruth_Skill1, Beagruth_Skill2, Beagruth_Skill3, Beagruth_Passive, Beagruth_Aura],
            Health = 1.96f, Defense = 1.82f, Accuracy = 1.54f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Wengril, Monster, Legendary, Air, Support)
        {
            Skills = [Wengril_Attack, Move, Wengril_Skill1, Wengril_Skill2, Wengril_Skill3, Wengril_Passive, Wengril_Aura],
            Speed = 1.68f, Accuracy = 1.68f, Resistance = 1.96f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Brumthor, Monster, Legendary, Aether, DamageDealer)
        {
            Skills = [Brumthor_Attack, Move, Brumthor_Skill1, Brumthor_Skill2, Brumthor_Passive1, Brumthor_Passive2,
                Brumthor_Aura],
            Damage = 1.82f, CritDamage = 1.68f,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.Icer, Monster, Legendary, Water, Support)
        {
            Skills = [Icer_Attack, Move, Icer_Skill1, Icer_Skill2, Icer_Passive1, Icer_Passive2, Icer_Aura],
            Health = 1.68f, Accuracy = 2.1f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.Vegamira, Monster, Legendary, Aether, DamageDealer)
        {
            Skills = [Vegamira_Attack, Move, Vegamira_Skill1, Vegamira_Skill2, Vegamira_Passive1, Vegamira_Passive2,
                Vegamira_Aura],
            CritChance = 1.68f, Speed = 1.96f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.Floater, Undead, Rare, Water, DamageDealer)
        {
            Skills = [Floater_Attack, Move, Floater_Skill1, Floater_Skill2, Floater_Aura],
            MinPlayerLevel = 6, Speed = 1.44f, Accuracy = 1.8f,
            Offhand = EAttributeId.Accuracy,
        },
        new(EHeroId.Reaper, Undead, Epic, Air, DamageDealer)
        {
            Skills = [Reaper_Attack, Move, Reaper_Skill1, Reaper_Skill2, Reaper_Passive, Reaper_Aura],
            MinPlayerLevel = 6, Damage = 1.56f, CritChance = 1.95f,
            Offhand = EAttributeId.CritChance,
        },
        new(EHeroId.WorshipperOfBlood, Undead, Rare, Water, DamageDealer)
        {
            Skills = [WorshipperOfBlood_Attack, Move, WorshipperOfBlood_Skill, WorshipperOfBlood_Passive, WorshipperOfBlood_Aura],
            MinPlayerLevel = 6, Health = 1.44f, Damage = 1.44f, CritDamage = 1.56f,
            Offhand = EAttributeId.CritDamage,
        },
        new(EHeroId.WarriorsGhost, Undead, Rare, Air, DamageDealer)
        {
            Skills = [WarriorsGhost_Attack, Move, WarriorsGhost_Skill1, WarriorsGhost_Skill2, WarriorsGhost_Aura],
            MinPlayerLevel = 6, Damage = 1.44f, Speed = 1.68f,
            Offhand = EAttributeId.Speed,
        },
        new(EHeroId.HatedOne, Undead, Rare, Aether, Support)
        {
            Skills = [HatedOne_Attack, Move, HatedOne_Skill1, HatedOne_Skill2, HatedOne_Aura],
            MinPlayerLevel = 6, Speed = 1.44f, Accuracy = 1.56f, Resistance = 1.68f,
            Offhand = EAttributeId.Resistance,
        },
        new(EHeroId.Wardancer, Elf, Rare, Water, DamageDealer)
        {
            Skills = [Wardancer_Attack, Move, Wardancer_Skill1, Wardancer_Passive, Wardancer_Aura],
            MinPlayerLevel = 13, Health = 1.32f, Damage = 1.32f, Speed = 1.32f, Accuracy = 1.44f, Resistance = 1.44f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.44f,
        },
        new(EHeroId.FireWielder, Demon, Rare, Fire, DamageDealer)
        {
            Skills = [FireWielder_Attack, Move, FireWielder_Skill1, FireWielder_Skill2, FireWielder_Aura],
            MinPlayerLevel = 18, Damage = 1.56f, CritChance = 1.68f,
            Offhand = EAttributeId.CritChance, OffhandCoef = 1.68f,
        },
        new(EHeroId.IceDemon, Demon, Uncommon, Water, DamageDealer)
        {
            Skills = [IceDemon_Attack, Move, IceDemon_Skill1],
            MinPlayerLevel = 18, Speed = 1.32f, Accuracy = 1.54f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 1.54f,
        },
        new(EHeroId.Nightmare, Demon, Common, Fire, DamageDealer)
        {
            Skills = [Nightmare_Attack, Move, Nightmare_Skill1],
            MinPlayerLevel = 18, Damage = 1.1f, Speed = 1.4f, Accuracy = 1.3f,
            Offhand = EAttributeId.Speed, OffhandCoef = 1.4f,
        },
        new(EHeroId.HellHound, Demon, Uncommon, Fire, DamageDealer)
        {
            Skills = [HellHound_Attack, Move, HellHound_Skill1],
            MinPlayerLevel = 18, CritChance = 1.32f, Speed = 1.43f,
            Offhand = EAttributeId.Speed, OffhandCoef = 1.43f,
        },
        new(EHeroId.DemonicGirl, Demon, Common, Air, DamageDealer)
        {
            Skills = [DemonicGirl_Attack, Move, DemonicGirl_Skill1],
            MinPlayerLevel = 18, CritDamage = 1.5f, Speed = 1.2f,
            Offhand = EAttributeId.CritDamage, OffhandCoef = 1.5f,
        },
        new(EHeroId.SwampHorror, Demon, Rare, Water, Support)
        {
            Skills = [SwampHorror_Attack, Move, SwampHorror_Skill1, SwampHorror_Passive, SwampHorror_Aura],
            MinPlayerLevel = 18, Speed = 1.8f, HealthScale = 1.2f, DamageScale = 1.2f,
            Offhand = EAttributeId.Speed, OffhandCoef = 1.8f,
        },
        new(EHeroId.MersheronTheRulerOfUndead, Undead, Legendary, Aether, DamageDealer)
        {
            Skills = [MersheronTheRulerOfUndead_Attack, Move, MersheronTheRulerOfUndead_Skill1, MersheronTheRulerOfUndead_Skill2,
                MersheronTheRulerOfUndead_Skill3, MersheronTheRulerOfUndead_Passive, MersheronTheRulerOfUndead_Aura],
            MinPlayerLevel = 6, Health = 1.68f, Damage = 1.68f, Accuracy = 1.96f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 1.96f,
        },
        new(EHeroId.Demonctopus, Demon, Rare, Water, DamageDealer)
        {
            Skills = [Demonctopus_Attack, Move, Demonctopus_Skill1, Demonctopus_Passive, Demonctopus_Aura],
            MinPlayerLevel = 18, Accuracy = 1.44f, Resistance = 1.92f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.92f, Helmet = 1.2f,
        },
        new(EHeroId.Insectoid, Demon, Uncommon, Air, Tank)
        {
            Skills = [Insectoid_Attack, Move, Insectoid_Skill1],
            MinPlayerLevel = 18, Defense = 1.76f, Speed = 1.32f,
            Offhand = EAttributeId.Health,
        },
        new(EHeroId.Hellborn, Demon, Rare, Aether, DamageDealer)
        {
            Skills = [Hellborn_Attack, Move, Hellborn_Skill1, Hellborn_Passive, Hellborn_Aura],
            MinPlayerLevel = 18, Damage = 1.68f, CritDamage = 1.44f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1.68f,
        },
        new(EHeroId.PossessedReptile, Demon, Rare, Air, Tank)
        {
            Skills = [PossessedReptile_Attack, Move, PossessedReptile_Skill1, PossessedReptile_Skill2, PossessedReptile_Aura],
            MinPlayerLevel = 18, Health = 1.56f, Damage = 1.32f, Defense = 1.56f,
            Offhand = EAttributeId.Health, OffhandCoef = 1.56f,
        },
        new(EHeroId.QueensWatchman, Demon, Rare, Air, Tank)
        {
            Skills = [QueensWatchman_Attack, Move, QueensWatchman_Skill1, QueensWatchman_Skill2, QueensWatchman_Aura],
            MinPlayerLevel = 18, Damage = 1.32f, CritChance = 1.92f, CritDamage = 1.44f,
            Offhand = EAttributeId.CritChance, OffhandCoef = 1.92f, Pants = 1.92f, Boots = 1.44f, Gloves = 1.2f, Ring = 1.2f,
        },
        new(EHeroId.RodanphoxTheEyePecker, Demon, Epic, Fire, DamageDealer)
        {
            Skills = [RodanphoxTheEyePecker_Attack, Move, RodanphoxTheEyePecker_Skill1, RodanphoxTheEyePecker_Skill2,
                RodanphoxTheEyePecker_Skill3, RodanphoxTheEyePecker_Aura],
            MinPlayerLevel = 18, CritChance = 1.56f, CritDamage = 1.56f, Accuracy = 1.69f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 1.69f, Pants = 1.56f, Boots = 1.56f, Gloves = 1.3f, Ring = 1.3f,
        },
        new(EHeroId.MrazimorTheIceInvoker, Demon, Epic, Water, DamageDealer)
        {
            Skills = [MrazimorTheIceInvoker_Attack, Move, MrazimorTheIceInvoker_Skill1, MrazimorTheIceInvoker_Skill2,
                MrazimorTheIceInvoker_Passive, RodanphoxTheEyePecker_Aura],
            MinPlayerLevel = 18, Accuracy = 2.6f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 2.6f,
        },
        new(EHeroId.AishaTheLustProvoker, Demon, Epic, Fire, Support)
        {
            Skills = [AishaTheLustProvoker_Attack, Move, AishaTheLustProvoker_Skill1, AishaTheLustProvoker_Skill2,
                AishaTheLustProvoker_Passive, AishaTheLustProvoker_Aura],
            MinPlayerLevel = 18, Accuracy = 1.56f, Resistance = 2.08f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 2.08f, Helmet = 1.3f,
        },
        new(EHeroId.KrsnaarTheFleshChomper, Demon, Epic, Fire, Support)
        {
            Skills = [KrsnaarTheFleshChomper_Attack, Move, KrsnaarTheFleshChomper_Skill1, KrsnaarTheFleshChomper_Skill2,
                KrsnaarTheFleshChomper_Skill3, KrsnaarTheFleshChomper_Aura],
            MinPlayerLevel = 18, Health = 1.56f, Resistance = 1.82f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.82f,
        },
        new(EHeroId.GrunchTheLordOfHell, Demon, Epic, Air, Tank)
        {
            Skills = [GrunchTheLordOfHell_Attack, Move, GrunchTheLordOfHell_Skill1, GrunchTheLordOfHell_Skill2,
                GrunchTheLordOfHell_Skill3, GrunchTheLordOfHell_Aura],
            MinPlayerLevel = 18, Health = 1.82f, Damage = 1.56f, Defense = 1.56f,
            Offhand = EAttributeId.Health, OffhandCoef = 1.82f,
        },
        new(EHeroId.ChaamonTheAncientOne, Undead, Legendary, Fire, DamageDealer)
        {
            Skills = [ChaamonTheAncientOne_Attack, Move, ChaamonTheAncientOne_Skill1, ChaamonTheAncientOne_Skill2,
                ChaamonTheAncientOne_Skill3, ChaamonTheAncientOne_Passive, ChaamonTheAncientOne_Aura],
            MinPlayerLevel = 6, Damage = 1.96f, Accuracy = 1.82f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1.96f,
        },
        new(EHeroId.Sprator, Undead, Epic, Water, Support)
        {
            Skills = [Sprator_Attack, Move, Sprator_Skill1, Sprator_Skill2, Sprator_Passive, Sprator_Aura],
            MinPlayerLevel = 6, Health = 1.56f, Resistance = 1.82f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.82f,
        },
        new(EHeroId.Boomer, Undead, Epic, Water, Tank)
        {
            Skills = [Boomer_Attack, Move, Boomer_Skill1, Boomer_Skill2, Boomer_Skill3, Boomer_Aura],
            MinPlayerLevel = 6, Health = 1.95f, Damage = 1.56f,
            Offhand = EAttributeId.Health, OffhandCoef = 1.95f,
        },
        new(EHeroId.Beakster, Undead, Epic, Air, Support)
        {
            Skills = [Beakster_Attack, Move, Beakster_Skill1, Beakster_Skill2, Beakster_Skill3, Beakster_Aura],
            MinPlayerLevel = 6, Speed = 1.69f, Accuracy = 1.82f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 1.82f,
        },
        new(EHeroId.LobragTheDestructor, Demon, Legendary, Fire, Support)
        {
            Skills = [LobragTheDestructor_Attack, Move, LobragTheDestructor_Skill1, LobragTheDestructor_Skill2,
                LobragTheDestructor_Skill3, LobragTheDestructor_Passive, LobragTheDestructor_Aura],
            MinPlayerLevel = 18, Health = 1.82f, Damage = 1.68f, Resistance = 1.96f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.96f,
        },
        new(EHeroId.Monique, Undead, Epic, Air, Support)
        {
            Skills = [Monique_Attack, Move, Monique_Skill1, Monique_Skill2, Monique_Passive, Monique_Aura],
            MinPlayerLevel = 6, Speed = 1.69f, Resistance = 1.95f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.95f,
        },
        new(EHeroId.Lucrecia, Undead, Epic, Aether, DamageDealer)
        {
            Skills = [Lucrecia_Attack, Move, Lucrecia_Skill1, Lucrecia_Skill2, Lucrecia_Passive, Lucrecia_Aura],
            MinPlayerLevel = 6, Damage = 1.43f, CritChance = 1.56f, Speed = 1.56f,
            Offhand = EAttributeId.Speed, OffhandCoef = 1.56f, Pants = 1.56f, Ring = 1.3f,
        },
        new(EHeroId.Skully, Undead, Legendary, Fire, Support)
        {
            Skills = [Skully_Attack, Move, Skully_Skill1, Skully_Skill2, Skully_Passive1, Skully_Passive2, Skully_Aura],
            MinPlayerLevel = 6, Health = 1.68f, Speed = 1.54f, Resistance = 1.96f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.96f,
        },
        new(EHeroId.Unicorn, Elf, Uncommon, Air, Support)
        {
            Skills = [Unicorn_Attack, Move, Unicorn_Skill1],
            MinPlayerLevel = 13, Health = 1.32f, Speed = 1.32f, Resistance = 1.43f,
            Offhand = EAttributeId.Resistance, OffhandCoef = 1.43f,
        },
        new(EHeroId.Elis, Undead, Legendary, Water, DamageDealer)
        {
            Skills = [Elis_Attack, Move, Elis_Skill1, Elis_Skill2, Elis_Passive1, Elis_Passive2, Elis_Aura],
            MinPlayerLevel = 6, CritChance = 1.82f, Speed = 1.96f,
            Offhand = EAttributeId.Speed, OffhandCoef = 1.96f,
        },
        new(EHeroId.Roushan, Undead, Legendary, Water, Support)
        {
            Skills = [Roushan_Attack, Move, Roushan_Skill1, Roushan_Skill2, Roushan_Skill3, Roushan_Passive, Roushan_Aura],
            MinPlayerLevel = 6, Speed = 1.82f, Accuracy = 1.96f,
            Offhand = EAttributeId.Accuracy, OffhandCoef = 1.96f,
        },
        new(EHeroId.Zeradiz, Undead, Legendary, Fire, DamageDealer)
        {
            Skills = [Zeradiz_Attack, Move, Zeradiz_Skill1, Zeradiz_Skill2, Zeradiz_Skill3, Zeradiz_Passive, Zeradiz_Aura],
            MinPlayerLevel = 6, Damage = 1.82f, CritDamage = 2.1f,
            Offhand = EAttributeId.CritDamage, OffhandCoef = 2.1f,
        },
        new(EHeroId.Traish, Undead, Legendary, Air, DamageDealer)
        {
            Skills = [Traish_Attack, Move, Traish_Skill1, Traish_Skill2, Traish_Passive1, Traish_Passive2, Traish_Aura],
            MinPlayerLevel = 6, Damage = 1.68f, Defense = 2.52f,
            Offhand = EAttributeId.Defense, OffhandCoef = 2.52f, Pants = 1.4f,
        },
        new(EHeroId.Shusher, Undead, Legendary, Aether, DamageDealer)
        {
            Skills = [Shusher_Attack, Move, Shusher_Skill1, Shusher_Skill2, Shusher_Skill3, Shusher_Passive, Shusher_Aura],
            MinPlayerLevel = 6, CritChance = 1.96f, Speed = 1.82f, Accuracy = 1.54f,
            Offhand = EAttributeId.CritChance, OffhandCoef = 1.96f,
        },
        new(EHeroId.HornedDawnCultist, Human, Rare, Fire, DamageDealer)
        {
            Skills = [HornedDawnCultist_Attack, Move, HornedDawnCultist_Skill1, HornedDawnCultist_Skill2],
            MinPlayerLevel = 7, Base = 1,
            Offhand = EAttributeId.Damage,
        },
        new(EHeroId.HornedDawnChampion, Human, Rare, Air, DamageDealer)
        {
            Skills = [HornedDawnChampion_Attack, Move, HornedDawnChampion_Skill1, HornedDawnChampion_Skill2],
            MinPlayerLevel = 7, Base = 1,
            Offhand = EAttributeId.Damage,
        },
    ];

    /// <summary>Those that only fight against players.</summary>
    public static CHeroRow[] Others =>
    [
        new(EHeroId.HydraBoss, Monster, Epic, Water, DamageDealer)
        {
            // Unlike summonable rows, no row in this list has Move or an aura, and none sets
            // MinPlayerLevel. Each row with IsBoss also lists BossPassive and a Base of 1.4, so a
            // new boss needs all three to match the rest; HydraTentacle has none of them, only one
            // attack and a Base of 1. The figures don't follow the rarity steps of the other list:
            // this boss and CerberusBoss pair Health 3 with Damage below 1, while the other bosses
            // pair Health 9 with Damage 4 and lower Weapon to 0.65 or 0.5. OffhandCoef is 1
            // throughout, whatever the Damage figure.
            Skills = [HydraBossAttack, HydraBossSkill1, HydraBossSkill2, BossPassive],
            IsBoss = true, Base = 1.4f, Health = 3, Damage = 0.5f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1,
        },
        new(EHeroId.HydraTentacle, Monster, Uncommon, Water, DamageDealer)
        {
            Skills = [TentacleAttack],
            Base = 1, Damage = 0.5f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 1,
        },
        new(EHeroId.BratantBoss, Monster, Epic, Air, DamageDealer)
        {
            Skills = [BratantBossAttack, BratantBossSkill1, BratantBossSkill2, BossPassive, BratantBossPassive],
            IsBoss = true, Base = 1.4f, Health = 9, Damage = 4,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 0.65f,
        },
        new(EHeroId.MarindorBoss, Monster, Epic, Water, DamageDealer)
        {
            Skills = [MarindorBossAttack, MarindorBossSkill1, MarindorBossSkill2, BossPassive, MarindorBossPassive],
            IsBoss = true, Base = 1.4f, Health = 9, Damage = 4,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 0.65f,
        },
        new(EHeroId.NatasrelithBoss, Demon, Legendary, Fire, DamageDealer)
        {
            Skills = [NatasrelithBossAttack, NatasrelithBossSkill1, NatasrelithBossSkill2, NatasrelithBossSkill3, BossPassive,
                NatasrelithBossPassive],
            IsBoss = true, Base = 1.4f, Health = 9, Damage = 4,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 0.5f, Armor = 4,
        },
        new(EHeroId.ElviraTheRadiantQueenBoss, Demon, Legendary, Aether, DamageDealer)
        {
            Skills = [ElviraTheRadiantQueenAttack, ElviraTheRadiantQueenSkill1, ElviraTheRadiantQueenSkill2,
                ElviraTheRadiantQueenSkill3, BossPassive],
            IsBoss = true, Base = 1.4f, Health = 9, Damage = 4, Speed = 2.1f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 0.65f,
        },
        new(EHeroId.CerberusBoss, Demon, Legendary, Aether, DamageDealer)
        {
            Skills = [CerberusBossAttack, CerberusBossSkill1, CerberusBossSkill2, CerberusBossSkill3, BossPassive],
            IsBoss = true, Base = 1.4f, Health = 3, Damage = 0.65f,
            Offhand = EAttributeId.Damage, OffhandCoef = 1,
        },
        new(EHeroId.TesomanneTheGruesomeBoss, Demon, Legendary, Aether, DamageDealer)
        {
            Skills = [TesomanneTheGruesomeBossAttack, TesomanneTheGruesomeBossSkill1, TesomanneTheGruesomeBossSkill2,
                TesomanneTheGruesomeBossSkill3, BossPassive],
            IsBoss = true, Base = 1.4f, Health = 9, Damage = 4,
            Offhand = EAttributeId.Damage, OffhandCoef = 1, Weapon = 0.65f,
        },
    ];
}
