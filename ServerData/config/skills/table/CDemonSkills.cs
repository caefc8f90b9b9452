using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

internal static class CDemonSkills
{
    public static CSkillConfig[] Create() =>
    [
        // Fire wielder: lights them all, then fans the flames.
        BasicAttack(FireWielder_Attack, Sometimes(0.25f, Target, Bleed, 0.25f)),
        Attack(FireWielder_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, Bleed, 0.2f))),
        Attack(FireWielder_Skill2, Enemy, 1, cooldown: 4, First(IfHas(Bleed, Amplify(1.5f)))),
        Aura(FireWielder_Aura, EAttributeId.Damage, 0.1f),

        // Ice demon: a cold hand on the shoulder.
        BasicAttack(IceDemon_Attack, Sometimes(0.25f, Target, DecreaseSpd, 0.2f)),
        Attack(IceDemon_Skill1, Enemy, 1.25f, cooldown: 3, Sometimes(0.5f, Target, Freeze, turns: 1)),

        // Nightmare: bad dreams make weak arms.
        BasicAttack(Nightmare_Attack, Sometimes(0.25f, Target, DecreaseAcc, 0.2f)),
        Cast(Nightmare_Skill1, Enemy, Buff(DecreaseAtk, 0.3f), cooldown: 3, Sometimes(0.35f, Target, Stun, turns: 1)),

        // Demonic girl: only wants to play.
        BasicAttack(DemonicGirl_Attack, Sometimes(0.25f, Target, Weaken, 0.2f)),
        Attack(DemonicGirl_Skill1, Enemy, 1.25f, cooldown: 3, Then(Give(Target, DecreaseDef, 0.25f))),

        // Hell hound: three heads would be a Cerberus, but three bites it has.
        BasicAttack(HellHound_Attack, Sometimes(0.5f, Target, Bleed, 0.2f)),
        Volley(HellHound_Skill1, hits: 3, cooldown: 5),

        // Insectoid: a hard shell on quick legs.
        BasicAttack(Insectoid_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Cast(Insectoid_Skill1, Self, Buff(IncreaseSpd, 0.3f), cooldown: 3),

        // Demonctopus: whoever sticks to the first arm is held by the second.
        BasicAttack(Demonctopus_Attack, Sometimes(0.35f, Target, Glue)),
        Attack(
            Demonctopus_Skill1, Enemy, 1, cooldown: 4,
            First(Give(Target, Buff(DecreaseSpd, 0.3f), each: IfHas(Glue, GiveInstead(Target, Stun, turns: 1))))),
        Passive(
            Demonctopus_Passive, ReceiveBuffEvent, Self,
            Then(IfHasAny([Stun, Freeze], new CDestroyBuffModificationEffect([Stun, Freeze]))), cooldown: 4),
        Aura(Demonctopus_Aura, EAttributeId.AccuracyPercent, 0.1f),

        // Swamp horror: sinks, spreads its fever, and rises once more.
        BasicAttack(SwampHorror_Attack, Sometimes(0.25f, Target, Plague, 0.2f)),
        Cast(SwampHorror_Skill1, Enemy, Buff(Plague, 0.3f), cooldown: 4, First(IfHas(Plague, HitInstead(TargetNearby, 1.25f)))),
        Passive(SwampHorror_Passive, DeathEvent, Self, First(Revive(Target)), once: true),
        HealingAura(SwampHorror_Aura, 0.03f),

        // Possessed reptile: cold blood, thick scales, bad teeth.
        BasicAttack(PossessedReptile_Attack, Sometimes(0.25f, Target, DecreaseDef, 0.25f)),
        Attack(PossessedReptile_Skill1, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Plague, 0.3f))),
        Attack(PossessedReptile_Skill2, Enemies, 1, cooldown: 5, Finally(Give(SourceTeam, IncreaseDef, 0.25f))),
        Aura(PossessedReptile_Aura, EAttributeId.DefensePercent, 0.1f),

        // Queen's watchman: stops whoever comes too near.
        BasicAttack(QueensWatchman_Attack, Sometimes(0.1f, Target, Stun, turns: 1)),
        Attack(QueensWatchman_Skill1, Enemy, 1.25f, cooldown: 4, Finally(Chance(0.5f, Give(Source, Shield, 0.08f)))),
        Cast(QueensWatchman_Skill2, Self, Buff(IncreaseDef, 0.5f), cooldown: 4),
        Aura(QueensWatchman_Aura, EAttributeId.CritChance, 0.1f),

        // Hellborn: pain makes him explode.
        BasicAttack(Hellborn_Attack, Sometimes(0.35f, Target, Bleed, 0.25f)),
        Attack(Hellborn_Skill1, Enemies, 1, cooldown: 4, Then(IfHas(Bleed, Give(Target, Weaken, 0.25f)))),
        Passive(Hellborn_Passive, DamageEvent, Self, Then(IfHealthFallsBelow(0.5f, Hit(Source, 1.5f))), cooldown: 4),
        Aura(Hellborn_Aura, EAttributeId.DamagePercent, 0.1f),

        // Rodanphox, the eye pecker: first the eyes, then the rest.
        BasicAttack(RodanphoxTheEyePecker_Attack, Sometimes(0.35f, Target, DecreaseAcc, 0.3f)),
        Volley(RodanphoxTheEyePecker_Skill1, hits: 4, cooldown: 4, OnRepeatedHit(Amplify(1.5f))),
        Attack(RodanphoxTheEyePecker_Skill2, Enemy, 1.25f, cooldown: 4, First(IfHas(DecreaseAcc, HitInstead(Target, 1.5f)))),
        Attack(RodanphoxTheEyePecker_Skill3, Enemies, 1, cooldown: 5, Then(Give(Target, DecreaseAcc, 0.3f))),
        Aura(RodanphoxTheEyePecker_Aura, EAttributeId.AccuracyPercent, 0.2f),

        // Aisha, the lust provoker: opens hearts and armour, and breaks both.
        BasicAttack(AishaTheLustProvoker_Attack, Sometimes(0.3f, Target, DecreaseDef, 0.3f)),
        Cast(AishaTheLustProvoker_Skill1, Enemy, Buff(Weaken, 0.5f), cooldown: 4, First(IfHas(DecreaseDef, HitInstead(Target, 1.25f)))),
        HealSkill(AishaTheLustProvoker_Skill2, Allies, 0.06f, cooldown: 5, OnOverheal(Give(Target, IncreaseAtk, 0.25f))),
        Passive(AishaTheLustProvoker_Passive, ReceiveBuffEvent, Self, First(IfHasDebuff(Give(Source, Weaken, 0.3f))), cooldown: 4),
        HealingAura(AishaTheLustProvoker_Aura, 0.04f),

        // Mrazimor, the ice invoker: frost for one, hail for all.
        BasicAttack(MrazimorTheIceInvoker_Attack, Sometimes(0.25f, Target, DecreaseSpd, 0.25f)),
        Attack(MrazimorTheIceInvoker_Skill1, Enemies, 1, cooldown: 4, Sometimes(0.35f, Target, Freeze, turns: 1)),
        new CAttackSkillConfig(MrazimorTheIceInvoker_Skill2, 1, Enemies, 1, 1, 4, modification: Finally(Give(TargetTeam, Bleed, 0.25f))),
        Passive(
            MrazimorTheIceInvoker_Passive,
            ReceiveBuffEvent,
            Self,
            First(IfHas(Bleed, Chance(0.5f, new CDestroyBuffModificationEffect(Bleed)))),
            cooldown: 4),
        Aura(MrazimorTheIceInvoker_Aura, EAttributeId.AccuracyPercent, 0.1f),

        // Krsnaar, the flesh chomper: chews on the wounded, and in his fury calls back two instead of one.
        BasicAttack(KrsnaarTheFleshChomper_Attack, Sometimes(0.4f, Target, Bleed, 0.2f)),
        Cast(KrsnaarTheFleshChomper_Skill1, Enemy, Buff(Bleed, 0.3f), cooldown: 4, First(IfHas(Bleed, Hit(Target, 1.25f)))),
        Cast(KrsnaarTheFleshChomper_Skill2, Allies, Buff(IncreaseAtk, 0.25f), cooldown: 4),
        ReviveSkill(
            KrsnaarTheFleshChomper_Skill3, Ally, cooldown: 6,
            Then(new CSpecificBuffModificationCondition(IncreaseAtk, checkSource: true, Revive(RandomTargetTeam)))),
        Aura(KrsnaarTheFleshChomper_Aura, EAttributeId.DamagePercent, 0.1f),

        // Grunch, the lord of hell: his anger is catching.
        BasicAttack(GrunchTheLordOfHell_Attack, Sometimes(0.3f, Source, IncreaseAtk, 0.25f)),
        Attack(GrunchTheLordOfHell_Skill1, Enemies, 1, cooldown: 4, Then(Give(Target, DecreaseAtk, 0.3f))),
        Cast(
            GrunchTheLordOfHell_Skill2, Self, Buff(IncreaseDef, 0.4f), cooldown: 4,
            First(IfHas(IncreaseAtk, GiveInstead(SourceTeam, IncreaseAtk, 0.3f)))),
        Attack(GrunchTheLordOfHell_Skill3, Enemy, 1.5f, cooldown: 4),
        Aura(GrunchTheLordOfHell_Aura, EAttributeId.DamagePercent, 0.2f),

        // Lobrag, the destructor: too much health has to go somewhere.
        BasicAttack(LobragTheDestructor_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Attack(LobragTheDestructor_Skill1, Enemies, 1, cooldown: 4, Finally(Give(Source, IncreaseDef, 0.4f))),
        HealSkill(LobragTheDestructor_Skill2, Self, 0.125f, cooldown: 5, OnOverheal(Hit(SourceEnemyTeam, 1))),
        ReviveSkill(
            LobragTheDestructor_Skill3, Ally, cooldown: 6,
            Then(new CUnitMaxCountCondition(checkOnEnemy: true, Give(SourceTeam, Shield, 0.125f)))),
        Passive(LobragTheDestructor_Passive, ReceiveBuffEvent, Enemies, First(IfHasBoon(Give(Target, DecreaseDef, 0.4f))), cooldown: 4),
        Aura(LobragTheDestructor_Aura, EAttributeId.DamagePercent, 0.1f),
    ];
}
