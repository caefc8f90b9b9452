using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

/// <summary>
/// The skills of bosses. Most bosses hit four times as hard as a hero, so what they do to a whole party has a small
/// coefficient.
/// </summary>
internal static class CBossSkills
{
    public static CSkillConfig[] Create() =>
    [
        Passive(BossPassive, ReceiveBuffEvent, Self, First(IfHasAny([Stun, Taunt, Freeze, Glue], new CIgnoreBuffModificationEffect()))),

        // Hydra: its arms shield it, and grow again.
        Attack(HydraBossAttack, Enemies, 1, cooldown: 0),
        Cast(HydraBossSkill1, Allies, Buff(Shield, 0.1f), cooldown: 5),
        ReviveSkill(HydraBossSkill2, Allies, cooldown: 4),
        BasicAttack(TentacleAttack),

        // Bratant: a gale that tears at the armour, then the beak.
        BasicAttack(BratantBossAttack, Then(Give(Target, DecreaseAtk, 0.2f))),
        Attack(BratantBossSkill1, Enemies, 0.3f, cooldown: 4, Then(Give(Target, DecreaseDef, 0.25f))),
        Attack(BratantBossSkill2, Enemy, 1, cooldown: 4, First(IfHas(DecreaseDef, Amplify(1.5f)))),
        Passive(
            BratantBossPassive,
            ReceiveBuffEvent,
            Self,
            Then(IfHasAny([DecreaseAtk, DecreaseDef, DecreaseSpd], Chance(0.5f, new CDestroyBuffModificationEffect([DecreaseAtk, DecreaseDef, DecreaseSpd]))))),

        // Marindor: the tide heals him, so whoever cannot beat him has to drown in the end.
        BasicAttack(MarindorBossAttack, Then(Give(Target, Bleed, 0.3f))),
        Attack(MarindorBossSkill1, Enemy, 1.5f, cooldown: 3, Finally(IfHealthBelow(0.25f, new CSecondUseModificationEffect()))),
        Attack(MarindorBossSkill2, Enemies, 0.5f, cooldown: 4, Sometimes(0.25f, Target, Freeze, turns: 1)),
        new CPassiveSkillConfig(MarindorBossPassive, 1, AfterSkillUseEvent, Self, 7, 7, modification: Always(Heal(Source, 0.5f))),

        // Natasrelith: breathes fire, and burns brighter when wounded.
        Attack(NatasrelithBossAttack, Enemies, 0.3f, cooldown: 0),
        Attack(NatasrelithBossSkill1, Enemies, 0.5f, cooldown: 4, Then(Give(Target, Bleed, 0.1f))),
        Attack(NatasrelithBossSkill2, Enemy, 1, cooldown: 4, First(IfHas(Bleed, HitInstead(Target, 1.25f)))),
        Attack(NatasrelithBossSkill3, Enemies, 0.6f, cooldown: 5, Finally(Give(Source, IncreaseSpd, 0.3f))),
        Passive(NatasrelithBossPassive, DamageEvent, Self, Then(IfHealthFallsBelow(0.5f, Give(Target, IncreaseAtk, 1)))),

        // Cerberus: three heads bite, the fourth thing is the howl.
        Attack(CerberusBossAttack, RandomEnemy, 1, cooldown: 0, hits: 3),
        Attack(CerberusBossSkill1, Enemy, 1.25f, cooldown: 3, Then(IfHas(Bleed, Give(Target, Stun, turns: 1)))),
        Attack(CerberusBossSkill2, Enemies, 1, cooldown: 4, Finally(Chance(0.5f, Give(TargetTeam, Bleed, 0.3f)))),
        Attack(
            CerberusBossSkill3, Enemies, 1.25f, cooldown: 4,
            Finally(Give(TargetTeam, Buff(Weaken, 0.25f), each: IfHas(Bleed, HitInstead(Target, 1.25f))))),

        // Elvira, the radiant queen: her light weakens all who look, and time starts over.
        Attack(ElviraTheRadiantQueenAttack, Enemy, 0.75f, cooldown: 0, Then(Give(Target, HealReduction, 0.3f))),
        Cast(ElviraTheRadiantQueenSkill1, Enemies, Buff(DecreaseDef, 0.25f), cooldown: 5, First(IfHas(Weaken, Give(Target, HealBlock)))),
        Attack(ElviraTheRadiantQueenSkill2, Enemies, 0.3f, cooldown: 4, Then(Give(Target, Weaken, 0.2f))),
        Attack(ElviraTheRadiantQueenSkill3, Enemies, 0.5f, cooldown: 6, Finally(new CResetTurnMeterModificationEffect(TargetTeam))),

        // Tesomanne, the gruesome: shields do not help, and the first great blow comes early.
        BasicAttack(TesomanneTheGruesomeBossAttack, Then(Give(Target, DecreaseAtk, 0.2f))),
        Attack(TesomanneTheGruesomeBossSkill1, Enemies, 0.7f, cooldown: 4, Then(new CDestroyBuffModificationEffect(Shield))),
        Attack(TesomanneTheGruesomeBossSkill2, Enemies, 0.3f, cooldown: 4, Finally(Give(TargetTeam, DecreaseSpd, 0.25f))),
        new CAttackSkillConfig(
            TesomanneTheGruesomeBossSkill3, 1, Enemies, 1, 0.5f, initialCooldown: 5, singleUse: true,
            modification: First(IfOwnHealthAbove(0.5f, Amplify(1.5f)))),
    ];
}
