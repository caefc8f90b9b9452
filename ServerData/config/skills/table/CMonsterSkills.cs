using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

internal static class CMonsterSkills
{
    public static CSkillConfig[] Create() =>
    [
        // Goblin: brave as long as the foe looks healthy.
        BasicAttack(Goblin_Attack, Sometimes(0.5f, Target, Bleed, 0.15f)),
        Attack(Goblin_Skill1, Enemy, 1, cooldown: 3, First(IfHealthAbove(0.5f, HitInstead(Target, 1.25f)))),

        // Leech: drinks and digests.
        BasicAttack(Leech_Attack, Then(Chance(0.5f, Heal(Source, 0.05f)))),
        Cast(Leech_Skill1, Self, Buff(ContinuousHeal, 0.05f), cooldown: 3),

        // Grizzly: thick fur, heavy paws.
        BasicAttack(Grizzly_Attack, Sometimes(0.25f, Target, DecreaseDef, 0.25f)),
        Cast(Grizzly_Skill1, Self, Buff(IncreaseDef, 0.3f), cooldown: 3),

        // Yeti: brings winter along.
        BasicAttack(Yeti_Attack, Sometimes(0.25f, Target, DecreaseSpd, 0.25f)),
        Attack(Yeti_Skill1, Enemies, 1, cooldown: 5, Sometimes(0.2f, Target, Freeze, turns: 1)),

        // Icectopus: whom two arms grasp, he freezes, and the frozen break.
        BasicAttack(Icectopus_Attack, Sometimes(0.3f, Target, DecreaseSpd, 0.25f)),
        Volley(Icectopus_Skill1, hits: 4, cooldown: 4, OnRepeatedHit(Give(Target, Freeze, turns: 1))),
        Passive(Icectopus_Passive, ReceiveBuffEvent, Enemies, First(IfHas(Freeze, Hit(Target, 1.25f))), cooldown: 4),
        Aura(Icectopus_Aura, EAttributeId.AccuracyPercent, 0.1f),

        // Goblin shaman: heals first, then makes them wild.
        BasicAttack(GoblinShaman_Attack, Sometimes(0.25f, RandomAllyTeam, ContinuousHeal, 0.05f)),
        Cast(
            GoblinShaman_Skill1, Ally, Buff(ContinuousHeal, 0.06f), cooldown: 4,
            First(IfHas(ContinuousHeal, GiveInstead(Target, IncreaseAtk, 0.4f)))),
        Passive(GoblinShaman_Passive, DeathEvent, Enemies, First(Heal(SourceTeam, 0.1f))),
        HealingAura(GoblinShaman_Aura, 0.03f),

        // Fierce axolotl: whatever you bite off grows again.
        BasicAttack(FierceAxolotl_Attack, Sometimes(0.25f, Source, ContinuousHeal, 0.05f)),
        Attack(FierceAxolotl_Skill1, Enemy, 1.25f, cooldown: 4, Finally(Give(Source, ContinuousHeal, 0.05f))),
        Attack(FierceAxolotl_Skill2, Enemies, 1, cooldown: 4),
        Aura(FierceAxolotl_Aura, EAttributeId.DefensePercent, 0.1f),

        // Prince of poison: sickens all of them and lets the sick infect their neighbours.
        BasicAttack(PrinceOfPoison_Attack, First(IfHas(Plague, Amplify(1.25f)))),
        Attack(PrinceOfPoison_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, Plague, 0.15f))),
        Attack(PrinceOfPoison_Skill2, Enemy, 1, cooldown: 4, First(IfHas(Plague, HitInstead(TargetNearby, 1.25f)))),
        Passive(
            PrinceOfPoison_Passive,
            KillEvent,
            Self,
            First(Give(Source, Shield, 0.1f)),
            synergy: new(EHeroId.PrincessOfHealing, SourceTeam, EModificationTrigger.Target, Give(Target, Shield, 0.15f))),
        Aura(PrinceOfPoison_Aura, EAttributeId.AccuracyPercent, 0.2f),

        // Magmaworm, the volcano king: everything burns, then everything burns again.
        BasicAttack(MagnmawormTheVolcanoKing_Attack, Sometimes(0.35f, Target, Bleed, 0.25f)),
        Volley(MagnmawormTheVolcanoKing_Skill1, hits: 3, cooldown: 4, Sometimes(0.5f, Target, Bleed, 0.25f)),
        Cast(MagnmawormTheVolcanoKing_Skill2, Enemies, Buff(Bleed, 0.2f), cooldown: 5, First(IfHas(Bleed, HitInstead(Target, 1)))),
        Attack(MagnmawormTheVolcanoKing_Skill3, Enemies, 1, cooldown: 5, First(IfHas(Bleed, Amplify(1.25f)))),
        Aura(MagnmawormTheVolcanoKing_Aura, EAttributeId.Damage, 0.2f),

        // Princess of healing: at full health she turns on those who hurt the others.
        BasicAttack(PrincessOfHealing_Attack, Sometimes(0.2f, SourceTeam, ContinuousHeal, 0.05f)),
        HealSkill(PrincessOfHealing_Skill1, Self, 0.125f, cooldown: 5, Then(IfOwnHealthAbove(1, Hit(SourceEnemyTeam, 1.25f)))),
        Cast(PrincessOfHealing_Skill2, Ally, Buff(ContinuousHeal, 0.06f), cooldown: 4, Then(IfHealthBelow(0.5f, Give(Target, Shield, 0.08f)))),
        Passive(
            PrincessOfHealing_Passive,
            KillEvent,
            Self,
            First(Revive(RandomAllyTeam)),
            synergy: new(EHeroId.PrinceOfPoison, SourceTeam, EModificationTrigger.Target, Revive(Target))),
        HealingAura(PrincessOfHealing_Aura, 0.03f),

        // Dire wolf: the first blood makes it hungry.
        BasicAttack(DireWolf_Attack, Sometimes(0.5f, Target, Bleed, 0.2f)),
        Attack(DireWolf_Skill1, Enemy, 1.25f, cooldown: 3, OnKill(Give(Source, IncreaseAtk, 0.3f))),

        // Forest druid: the wood heals slowly, but it heals everybody.
        BasicAttack(ForestDruid_Attack, Sometimes(0.2f, Target, Glue)),
        Cast(ForestDruid_Skill1, Allies, Buff(ContinuousHeal, 0.05f), cooldown: 4),
        ReviveSkill(ForestDruid_Skill2, Ally, cooldown: 6),
        Aura(ForestDruid_Aura, EAttributeId.DefensePercent, 0.1f),

        // Lizardman: breaks armour with the spear and bones with the tail.
        BasicAttack(Lizardman_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Attack(Lizardman_Skill1, Enemy, 1.25f, cooldown: 4, Then(Give(Target, DecreaseDef, 0.3f))),
        Attack(Lizardman_Skill2, Enemies, 1, cooldown: 4, Sometimes(0.1f, Target, Stun, turns: 1)),
        Aura(Lizardman_Aura, EAttributeId.DefensePercent, 0.1f),

        // Angry mammoth: runs over all of them and stops on one.
        BasicAttack(AngryMammoth_Attack, Sometimes(0.2f, Target, ForcedMovement)),
        Attack(AngryMammoth_Skill1, Enemies, 1, cooldown: 4),
        Attack(AngryMammoth_Skill2, Enemy, 1.5f, cooldown: 4, Sometimes(0.2f, Target, Stun)),
        Aura(AngryMammoth_Aura, EAttributeId.DamagePercent, 0.1f),

        // Axe: half dead he fights twice as well.
        BasicAttack(Axe_Attack, Sometimes(0.3f, Target, Bleed, 0.3f)),
        Attack(Axe_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, Bleed, 0.2f))),
        Attack(Axe_Skill2, Enemy, 1.25f, cooldown: 4, Then(IfHasDebuff(Give(Source, Shield, 0.06f)))),
        Passive(Axe_Passive1, DamageEvent, Self, First(IfHealthFallsBelow(0.5f, Give(Target, IncreaseAtk, 0.5f)))),
        Passive(Axe_Passive2, DestroyBuffEvent, Enemies, First(IfHasDebuff(Give(SourceTeam, Weaken, 0.5f))), cooldown: 4),
        Aura(Axe_Aura, EAttributeId.DamagePercent, 0.2f),

        // Cheshak: sheds the shield to pounce.
        BasicAttack(Cheshak_Attack, Sometimes(0.25f, Source, IncreaseSpd, 0.2f)),
        new CBuffSkillConfig(
            Cheshak_Skill1,
            5,
            Self,
            Buff(Shield, 0.125f),
            4,
            First(new CSpecificBuffModificationCondition(
                Shield,
                new CBuffModificationEffect(Source, [Buff(IncreaseAtk, 0.3f), Buff(IncreaseSpd, 0.3f)], ignoreOriginal: true)))),
        Volley(Cheshak_Skill2, hits: 4, cooldown: 4),
        Attack(Cheshak_Skill3, Enemy, 1.5f, cooldown: 4, Then(Give(Target, Weaken, 0.25f))),
        Aura(Cheshak_Aura, EAttributeId.CritChance, 0.1f),

        // Graul: strips them of their magic and calls the fallen back to work.
        BasicAttack(Graul_Attack, Sometimes(0.25f, Target, DecreaseAtk, 0.25f)),
        Attack(Graul_Skill1, Enemies, 1, cooldown: 4, Finally(Chance(0.5f, Give(Source, Shield, 0.06f)))),
        ReviveSkill(Graul_Skill2, Ally, cooldown: 6),
        Attack(Graul_Skill3, Enemies, 1, cooldown: 5, Then(new CCleanseModificationEffect(Target, removeDebuff: false, 1))),
        Aura(Graul_Aura, EAttributeId.DefensePercent, 0.2f),

        // Yosin: what he suffers, those who made him suffer get too.
        BasicAttack(Yosin_Attack, Sometimes(0.25f, Source, IncreaseDef, 0.25f)),
        Attack(Yosin_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, DecreaseAtk, 0.25f))),
        Cast(Yosin_Skill2, Allies, Buff(Shield, 0.05f), cooldown: 4, First(IfHas(IncreaseDef, GiveInstead(Target, Shield, 0.1f)))),
        Passive(Yosin_Passive, ReceiveBuffEvent, Self, First(IfHasDebuff(Chance(0.5f, new CReapplyBuffModificationEffect(SourceTeam))))),
        Aura(Yosin_Aura, EAttributeId.DefensePercent, 0.2f),

        // Sleard: the venom opens the armour, and the fangs find the gap.
        BasicAttack(Sleard_Attack, Sometimes(0.3f, Target, Plague, 0.2f)),
        Volley(Sleard_Skill1, hits: 4, cooldown: 4, Sometimes(0.25f, Target, Plague, 0.3f)),
        Cast(Sleard_Skill2, Enemy, Buff(DecreaseDef, 0.4f), cooldown: 4, First(IfHas(Plague, Give(TargetTeam, Plague, 0.15f)))),
        Attack(Sleard_Skill3, Enemy, 1.5f, cooldown: 4, First(IfHas(Plague, HitInstead(Target, 1.5f)))),
        Passive(Sleard_Passive, ReceiveBuffEvent, Enemies, First(IfHas(Plague, Give(Target, Weaken, 0.2f)))),
        Aura(Sleard_Aura, EAttributeId.AccuracyPercent, 0.2f),

        // Manfred: works himself into a long rage, and his victims burst.
        BasicAttack(Manfred_Attack, Sometimes(0.35f, Target, Bleed, 0.3f)),
        Cast(Manfred_Skill1, Self, Buff(IncreaseAtk, 0.5f, turns: 3), cooldown: 5),
        Attack(Manfred_Skill2, Enemies, 1, cooldown: 4, Then(IfHas(Bleed, Give(Target, DecreaseDef, 0.3f)))),
        Attack(Manfred_Skill3, Enemy, 1.5f, cooldown: 4),
        Passive(Manfred_Passive, KillEvent, Self, First(Hit(TargetNearby, 1.25f)), cooldown: 4),
        Aura(Manfred_Aura, EAttributeId.DamagePercent, 0.2f),

        // Beagruth: stuck in his swamp, they fall ill together.
        BasicAttack(Beagruth_Attack, Sometimes(0.2f, Target, Glue)),
        Cast(Beagruth_Skill1, Allies, Buff(IncreaseDef, 0.3f), cooldown: 4),
        Attack(Beagruth_Skill2, Enemy, 1, cooldown: 4, First(Give(Target, Buff(Glue), each: IfHas(Glue, GiveInstead(TargetTeam, Plague, 0.3f))))),
        Attack(Beagruth_Skill3, Enemies, 1, cooldown: 5, Then(Give(Target, Glue))),
        Passive(Beagruth_Passive, DamageEvent, Self, First(Give(Source, Glue)), cooldown: 4),
        Aura(Beagruth_Aura, EAttributeId.DefensePercent, 0.2f),

        // Wengril: his friends hurry, his foes stumble.
        BasicAttack(Wengril_Attack, Sometimes(0.3f, Target, DecreaseAcc, 0.3f)),
        Cast(Wengril_Skill1, Allies, Buff(IncreaseSpd, 0.25f), cooldown: 5),
        Cast(Wengril_Skill2, Enemy, Buff(DecreaseSpd, 0.4f), cooldown: 4, First(IfHas(DecreaseAcc, GiveInstead(Target, Stun)))),
        Attack(Wengril_Skill3, Enemies, 1, cooldown: 4, Finally(Give(SourceTeam, IncreaseAcc, 0.3f))),
        Passive(Wengril_Passive, AfterSkillUseEvent, Self, First(Give(RandomAllyTeam, IncreaseSpd, 0.25f))),
        HealingAura(Wengril_Aura, 0.03f),

        // Brumthor: has to be killed twice, and rises with the axe in his hand.
        BasicAttack(Brumthor_Attack, Sometimes(0.25f, Target, DecreaseDef, 0.25f)),
        Attack(Brumthor_Skill1, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Weaken, 0.3f))),
        Attack(Brumthor_Skill2, Enemies, 1, cooldown: 5, OnKill(Hit(RandomEnemyTeam, 1.25f))),
        Passive(Brumthor_Passive1, DeathEvent, Self, First(Revive(Target)), once: true),
        Passive(Brumthor_Passive2, ReviveEvent, Self, First(Hit(RandomEnemyTeam, 1))),
        Aura(Brumthor_Aura, EAttributeId.DamagePercent, 0.1f),

        // Icer: whoever is slow enough freezes, and the ice protects its maker.
        BasicAttack(Icer_Attack, Sometimes(0.3f, Target, DecreaseSpd, 0.3f)),
        Cast(Icer_Skill1, Enemies, Buff(DecreaseAtk, 0.25f), cooldown: 5, First(IfHas(DecreaseSpd, GiveInstead(Target, Freeze, turns: 1)))),
        ReviveSkill(Icer_Skill2, Ally, cooldown: 5),
        Passive(
            Icer_Passive1,
            ReceiveBuffEvent,
            Self,
            First(IfHas(Freeze, Chance(0.5f, new CIgnoreBuffModificationEffect(), otherwise: Give(Source, Shield, 0.125f)))),
            cooldown: 4),
        Passive(Icer_Passive2, ReceiveBuffEvent, Enemies, First(IfHas(Freeze, Give(Source, Shield, 0.05f)))),
        Aura(Icer_Aura, EAttributeId.AccuracyPercent, 0.2f),

        // Vegamira: everybody dances to her beat.
        BasicAttack(Vegamira_Attack, Sometimes(0.25f, RandomAllyTeam, IncreaseSpd, 0.2f)),
        Volley(Vegamira_Skill1, hits: 4, cooldown: 4),
        new CBuffSkillConfig(Vegamira_Skill2, 5, Allies, [Buff(IncreaseDef, 0.4f), Buff(IncreaseSpd, 0.4f)], 4),
        Passive(Vegamira_Passive1, DamageEvent, Self, First(IfHealthFallsBelow(0.25f, Give(TargetTeam, IncreaseSpd, 0.5f)))),
        Passive(Vegamira_Passive2, KillEvent, Self, First(Give(SourceTeam, IncreaseAtk, 0.2f))),
        Aura(Vegamira_Aura, EAttributeId.SpeedPercent, 0.2f),
    ];
}
