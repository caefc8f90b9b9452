using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

internal static class CUndeadSkills
{
    public static CSkillConfig[] Create() =>
    [
        // Bony warrior: chases them around until the armour falls off.
        BasicAttack(BonyWarrior_Attack, Sometimes(1, Target, ForcedMovement, turns: 1)),
        Attack(BonyWarrior_Skill1, Enemy, 1.25f, cooldown: 3, Then(Give(Target, DecreaseDef, 0.25f))),

        // Vampire spawn: drinks, and hides when it goes badly.
        BasicAttack(VampireSpawn_Attack, Then(Chance(0.5f, Heal(Source, 0.05f)))),
        Cast(
            VampireSpawn_Skill1, Self, Buff(IncreaseSpd, 0.3f), cooldown: 4,
            First(IfHealthBelow(0.5f, GiveInstead(Target, ContinuousHeal, 0.125f)))),

        // Flying skull: burns and bites.
        BasicAttack(FlyingSkull_Attack, Sometimes(0.5f, Target, Bleed, 0.2f)),
        Attack(FlyingSkull_Skill1, Enemy, 1.25f, cooldown: 3, Sometimes(0.5f, Target, DecreaseDef, 0.2f)),

        // Floater: slow minds are easily blinded, and the blind are easy to hit.
        BasicAttack(Floater_Attack, Sometimes(0.5f, Target, DecreaseSpd, 0.25f)),
        Attack(Floater_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, DecreaseSpd, 0.2f))),
        Attack(
            Floater_Skill2,
            Enemy,
            1,
            cooldown: 4,
            Then(IfHas(DecreaseSpd, Give(TargetTeam, Buff(DecreaseAcc, 0.25f), each: IfHas(DecreaseAcc, HitInstead(Target, 1)))))),
        Aura(Floater_Aura, EAttributeId.AccuracyPercent, 0.1f),

        // Reaper: nobody recovers from him, and he lives on those he takes.
        BasicAttack(Reaper_Attack, Sometimes(0.2f, Target, HealBlock)),
        Attack(Reaper_Skill1, Enemy, 1.25f, cooldown: 4, Then(IfHealthBelow(0.25f, Hit(Target, 1.5f)))),
        Attack(Reaper_Skill2, Enemies, 1, cooldown: 4, Finally(Give(TargetTeam, HealReduction, 0.5f))),
        Passive(Reaper_Passive, KillEvent, Self, Always(Heal(Source, 0.25f))),
        Aura(Reaper_Aura, EAttributeId.CritChance, 0.1f),

        // Worshipper of blood: makes the blood of the wounded boil over.
        BasicAttack(WorshipperOfBlood_Attack, Sometimes(0.4f, Target, Bleed, 0.25f)),
        Attack(WorshipperOfBlood_Skill, Enemy, 1.25f, cooldown: 4, Finally(IfHas(Bleed, Hit(TargetNearby, 1.25f)))),
        Passive(WorshipperOfBlood_Passive, ReceiveBuffEvent, Self, First(IfHasAny([Freeze, Stun], Give(RandomTargetTeam, IncreaseSpd, 0.5f)))),
        Aura(WorshipperOfBlood_Aura, EAttributeId.DamagePercent, 0.1f),

        // Warrior's ghost: his blade passes through armour, his charge through everybody.
        BasicAttack(WarriorsGhost_Attack, Sometimes(0.25f, Target, DecreaseAtk, 0.25f)),
        Attack(WarriorsGhost_Skill1, Enemy, 1.25f, cooldown: 4, Sometimes(0.5f, Target, Weaken, 0.25f)),
        Attack(WarriorsGhost_Skill2, Enemies, 1, cooldown: 4),
        Aura(WarriorsGhost_Aura, EAttributeId.SpeedPercent, 0.1f),

        // Hated one: his care for friends is poison to the others.
        BasicAttack(HatedOne_Attack, Then(Give(Target, HealReduction, 0.2f))),
        HealSkill(HatedOne_Skill1, Ally, 0.125f, cooldown: 4, OnOverheal(Give(RandomEnemyTeam, HealBlock))),
        Cast(HatedOne_Skill2, Enemy, Buff(Weaken, 0.5f), cooldown: 4, First(IfHas(HealBlock, HitInstead(Target, 1.5f)))),
        HealingAura(HatedOne_Aura, 0.03f),

        // Mersheron, the ruler of undead: punishes whoever accepts help.
        BasicAttack(MersheronTheRulerOfUndead_Attack, Sometimes(0.2f, Target, HealBlock)),
        Attack(MersheronTheRulerOfUndead_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, Weaken, 0.25f))),
        Cast(MersheronTheRulerOfUndead_Skill2, Enemies, Buff(DecreaseAcc, 0.3f), cooldown: 5),
        Volley(MersheronTheRulerOfUndead_Skill3, hits: 4, cooldown: 4, Sometimes(0.25f, Target, DecreaseDef, 0.3f)),
        Passive(MersheronTheRulerOfUndead_Passive, ReceiveBuffEvent, Enemies, First(IfHasBoon(Hit(TargetTeam, 1.25f))), cooldown: 4),
        Aura(MersheronTheRulerOfUndead_Aura, EAttributeId.AccuracyPercent, 0.3f),

        // Chaamon, the ancient one: his fire is older than armour and stuns those who already burn.
        BasicAttack(ChaamonTheAncientOne_Attack, Sometimes(0.25f, Target, Bleed, 0.3f)),
        Attack(ChaamonTheAncientOne_Skill1, Enemies, 1, cooldown: 4, Sometimes(0.5f, Target, Bleed, 0.25f)),
        Attack(ChaamonTheAncientOne_Skill2, Enemy, 1.25f, cooldown: 4, Then(IfHas(Bleed, Give(Target, Stun, turns: 1)))),
        Attack(ChaamonTheAncientOne_Skill3, Enemies, 1, cooldown: 4),
        Passive(ChaamonTheAncientOne_Passive, DamageEvent, Self, Always(Hit(Source, 1.25f)), cooldown: 4),
        Aura(ChaamonTheAncientOne_Aura, EAttributeId.DamagePercent, 0.2f),

        // Sprator: spits at one and soothes the rest; whoever hits his slime is splashed with it.
        BasicAttack(Sprator_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Attack(Sprator_Skill1, Enemy, 1, cooldown: 5, First(Heal(SourceTeamOthers, 0.05f))),
        HealSkill(Sprator_Skill2, Allies, 0.06f, cooldown: 5, OnOverheal(Give(Target, Shield, 0.05f))),
        Passive(Sprator_Passive, DamageEvent, Self, Always(IfHas(Shield, Hit(SourceTeam, 1))), cooldown: 4),
        Aura(Sprator_Aura, EAttributeId.DefensePercent, 0.1f),

        // Boomer: swells, infects, and sets the infection off.
        BasicAttack(Boomer_Attack, Sometimes(0.3f, Target, Plague, 0.2f)),
        Attack(Boomer_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, Plague, 0.2f))),
        Cast(Boomer_Skill2, Self, Buff(Shield, 0.1f), cooldown: 4),
        Attack(Boomer_Skill3, Enemies, 1, cooldown: 5, First(IfHas(Plague, HitInstead(Target, 1.25f)))),
        Aura(Boomer_Aura, EAttributeId.DefensePercent, 0.1f),

        // Beakster: a doctor who takes from the sick to cure his own.
        BasicAttack(Beakster_Attack, Sometimes(0.3f, Target, Plague, 0.15f)),
        Volley(Beakster_Skill1, hits: 3, cooldown: 4, Sometimes(0.35f, Target, HealReduction, 0.3f)),
        Attack(Beakster_Skill2, Enemy, 1.25f, cooldown: 4, Then(IfHas(Plague, Give(SourceTeam, ContinuousHeal, 0.05f)))),
        ReviveSkill(Beakster_Skill3, Ally, cooldown: 5),
        Aura(Beakster_Aura, EAttributeId.AccuracyPercent, 0.1f),

        // Monique: sings the party through the night, and sometimes back to life.
        BasicAttack(Monique_Attack, Sometimes(0.25f, RandomAllyTeam, Shield, 0.05f)),
        Cast(Monique_Skill1, Ally, Buff(Shield, 0.1f), cooldown: 4, Then(IfHealthBelow(0.5f, Give(Target, ContinuousHeal, 0.05f)))),
        Cast(Monique_Skill2, Allies, Buff(IncreaseAcc, 0.3f), cooldown: 4),
        Passive(Monique_Passive, KillEvent, Self, Always(Revive(RandomAllyTeam)), cooldown: 4),
        HealingAura(Monique_Aura, 0.03f),

        // Lucrecia: always a step ahead of the slow.
        BasicAttack(Lucrecia_Attack, Sometimes(0.3f, Target, DecreaseSpd, 0.3f)),
        Attack(Lucrecia_Skill1, Enemy, 1.25f, cooldown: 4, First(IfHas(DecreaseSpd, ExtraTurn()))),
        Attack(Lucrecia_Skill2, Enemies, 1, cooldown: 5, Finally(Give(TargetTeam, DecreaseSpd, 0.25f))),
        Passive(Lucrecia_Passive, KillEvent, Self, Always(Give(Source, IncreaseSpd, 0.3f))),
        Aura(Lucrecia_Aura, EAttributeId.SpeedPercent, 0.1f),

        // Skully: a cheerful heap of bones that takes its killers along.
        BasicAttack(Skully_Attack, Then(Give(Target, DecreaseAtk, 0.2f))),
        Attack(Skully_Skill1, Enemies, 1, cooldown: 4, Sometimes(0.2f, Target, Stun, turns: 1)),
        ReviveSkill(
            Skully_Skill2, Ally, cooldown: 5,
            First(new CDeadCountModificationCondition(3, checkOnEnemy: false, Revive(RandomTargetTeamOthers)))),
        Passive(Skully_Passive1, DeathEvent, Self, Always(Hit(SourceTeam, 1.25f))),
        Passive(Skully_Passive2, DestroyBuffEvent, Self, Always(IfHasBoon(Revive(RandomTargetTeam))), cooldown: 4),
        Aura(Skully_Aura, EAttributeId.DefensePercent, 0.2f),

        // Elis: the slower they get, the closer the frost.
        BasicAttack(Elis_Attack, First(IfHas(DecreaseSpd, Amplify(1.25f)))),
        Attack(Elis_Skill1, Enemy, 1.25f, cooldown: 4, First(Give(Target, Buff(Freeze, turns: 1), each: IfHas(Freeze, HitInstead(Target, 1.5f))))),
        Attack(Elis_Skill2, Enemies, 1, cooldown: 4, Then(Give(Target, DecreaseSpd, 0.25f))),
        Passive(Elis_Passive1, ReceiveBuffEvent, Enemies, Always(IfHas(DecreaseSpd, Chance(0.25f, Give(Target, Freeze, turns: 1))))),
        Passive(Elis_Passive2, DamageEvent, Self, Always(IfHealthFallsBelow(0.5f, Give(Source, Freeze, turns: 1))), cooldown: 4),
        Aura(Elis_Aura, EAttributeId.SpeedPercent, 0.1f),

        // Roushan: cannot be held, but holds others.
        BasicAttack(Roushan_Attack, Sometimes(0.25f, Target, DecreaseAcc, 0.3f)),
        Attack(Roushan_Skill1, Enemy, 1, cooldown: 4, Then(Give(Target, Stun)), hits: 4),
        Attack(Roushan_Skill2, Enemies, 1, cooldown: 5, Sometimes(0.2f, Target, HealBlock)),
        Cast(Roushan_Skill3, Allies, Buff(ContinuousHeal, 0.05f), cooldown: 4, First(IfHas(ContinuousHeal, GiveInstead(Target, Shield, 0.06f)))),
        Passive(
            Roushan_Passive, ReceiveBuffEvent, Self,
            Always(IfHasAny([Stun, Freeze], new CDestroyBuffModificationEffect([Stun, Freeze]))), cooldown: 4),
        HealingAura(Roushan_Aura, 0.03f),

        // Zeradiz: a rain of fire, and oil for those who burn.
        BasicAttack(Zeradiz_Attack, Sometimes(0.3f, Target, Bleed, 0.3f)),
        Volley(Zeradiz_Skill1, hits: 5, cooldown: 5),
        Attack(Zeradiz_Skill2, Enemies, 1, cooldown: 5, First(IfHas(Bleed, Amplify(1.5f)))),
        Attack(Zeradiz_Skill3, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Bleed, 0.6f))),
        Passive(Zeradiz_Passive, ReceiveBuffEvent, Enemies, Always(IfHas(Bleed, Hit(Target, 1))), cooldown: 4),
        Aura(Zeradiz_Aura, EAttributeId.DamagePercent, 0.2f),

        // Traish: her shields are weapons.
        BasicAttack(Traish_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Cast(Traish_Skill1, Self, Buff(Shield, 0.1f), cooldown: 5, First(IfHas(Shield, HitInstead(SourceEnemyTeam, 1.25f)))),
        Attack(Traish_Skill2, Enemies, 1, cooldown: 4, Finally(Give(SourceTeam, Shield, 0.05f))),
        Passive(Traish_Passive1, ReceiveBuffEvent, Self, Always(IfHas(Shield, Give(Target, IncreaseDef, 0.3f)))),
        Passive(Traish_Passive2, ReceiveBuffEvent, Self, Always(IfHasDebuff(Hit(Source, 1.25f))), cooldown: 4),
        Aura(Traish_Aura, EAttributeId.DefensePercent, 0.2f),

        // Shusher: silence. No prayers, no healing.
        BasicAttack(Shusher_Attack, Sometimes(0.2f, Target, HealBlock)),
        Attack(Shusher_Skill1, Enemies, 1, cooldown: 4, Finally(Chance(0.5f, Give(TargetTeam, HealBlock)))),
        Attack(Shusher_Skill2, Enemy, 1.5f, cooldown: 3),
        Volley(Shusher_Skill3, hits: 4, cooldown: 4, Sometimes(0.25f, Target, Weaken, 0.2f)),
        Passive(Shusher_Passive, HealEvent, Enemies, Always(Give(Target, HealBlock)), cooldown: 4),
        Aura(Shusher_Aura, EAttributeId.CritChance, 0.1f),
    ];
}
