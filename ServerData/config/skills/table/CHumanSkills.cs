using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

internal static class CHumanSkills
{
    public static CSkillConfig[] Create() =>
    [
        // Peasant: wounds with the pitchfork, then goes for the wound.
        BasicAttack(Peasant_Attack, Sometimes(0.5f, Target, Bleed, 0.2f)),
        Attack(Peasant_Skill1, Enemy, 1, cooldown: 3, First(IfHas(Bleed, Amplify(1.25f)))),

        // Drunkard: hard to hurt, and angry after a drink.
        BasicAttack(Drunkard_Attack, Sometimes(0.5f, Source, Shield, 0.06f)),
        Cast(Drunkard_Skill1, Self, Buff(IncreaseAtk, 0.25f), cooldown: 4),

        // War hound: bites, and does not let go of a bleeding foe.
        BasicAttack(WarHound_Attack, Sometimes(0.5f, Target, Bleed, 0.15f)),
        Attack(WarHound_Skill1, Enemy, 1, cooldown: 3, First(IfHas(Bleed, Amplify(1.5f)))),

        // Witch: brews sickness and curses whole crowds.
        BasicAttack(Witch_Attack, Sometimes(0.3f, Target, Plague, 0.15f)),
        Attack(Witch_Skill1, Enemies, 1, cooldown: 4, Sometimes(0.25f, TargetTeam, Weaken, 0.25f)),

        // Knight: every blow is followed by the shield.
        BasicAttack(Knight_Attack, Sometimes(0.25f, Source, IncreaseDef, 0.3f)),
        Attack(Knight_Skill1, Enemy, 1.25f, cooldown: 3, Then(Give(Source, Shield, 0.06f))),

        // Samurai: one perfect cut, or one for everybody.
        BasicAttack(Samurai_Attack, Sometimes(0.25f, Source, IncreaseSpd, 0.25f)),
        Attack(Samurai_Skill1, Enemy, 1.5f, cooldown: 4),
        Attack(Samurai_Skill2, Enemies, 1, cooldown: 3),
        Aura(Samurai_Aura, EAttributeId.SpeedPercent, 0.1f),

        // Paladin: turns his own shield into health for the party.
        BasicAttack(Paladin_Attack, Sometimes(0.25f, Source, Shield, 0.06f)),
        Cast(Paladin_Skill1, Self, Buff(Shield, 0.125f), cooldown: 4, First(IfHas(Shield, HealInstead(SourceTeam, 0.125f)))),
        Passive(Paladin_Passive1, DamageEvent, Allies, First(IfHealthFallsBelow(0.5f, Heal(Target, 0.3f))), cooldown: 4),
        HealingAura(Paladin_Aura, 0.03f),

        // Avatar: drives the sick into their friends.
        BasicAttack(AvatarAttack, Sometimes(0.5f, Target, Plague, 0.15f)),
        new CForcedMoveSkillConfig(AvatarSkill1, 5, 4, Then(IfHas(Plague, Hit(TargetNearby, 1)))),
        Passive(AvatarPassive1, DamageEvent, Self, First(IfHealthFallsBelow(0.5f, Give(Target, Shield, 0.25f))), cooldown: 4),
        Aura(AvatarAura, EAttributeId.DefensePercent, 0.2f),

        // Guardian of light: burns out sickness, to the relief of all around.
        BasicAttack(GuardianOfLightAttack, Sometimes(0.35f, Target, DecreaseAcc, 0.3f)),
        Attack(GuardianOfLightSkill1, Enemy, 1.25f, cooldown: 4, Then(IfHas(Plague, Give(SourceTeam, ContinuousHeal, 0.05f)))),
        Cast(GuardianOfLightSkill2, Enemy, Buff(Plague, 0.3f), cooldown: 5, First(IfHas(Plague, HitInstead(Target, 1.25f)))),
        Passive(GuardianOfLightPassive1, KillEvent, Self, First(Revive(RandomAllyTeam)), cooldown: 4),
        Aura(GuardianOfLightAura, EAttributeId.AccuracyPercent, 0.2f),

        // Valkyrie: strikes twice and takes the party with her.
        BasicAttack(ValkyrieAttack, Sometimes(0.3f, Source, Shield, 0.06f)),
        Attack(ValkyrieSkill1, Enemy, 1.25f, cooldown: 4, Then(Chance(0.5f, ExtraTurn()))),
        Attack(ValkyrieSkill2, Enemies, 1, cooldown: 5, Finally(Give(SourceTeam, IncreaseAtk, 0.25f))),
        Aura(ValkyrieAura, EAttributeId.DamagePercent, 0.1f),

        // Assassin: finishes the dying and is gone before they fall.
        BasicAttack(AssassinAttack, Sometimes(0.3f, Target, Bleed, 0.3f)),
        Attack(AssassinSkill1, Enemy, 1.5f, cooldown: 5, OnKill(Give(Source, IncreaseSpd, 0.5f))),
        Attack(AssassinSkill2, Enemy, 1.25f, cooldown: 4, First(IfHealthBelow(0.25f, HitInstead(Target, 1.5f)))),
        Aura(AssassinAura, EAttributeId.CritChance, 0.1f),

        // Master Meteorite: calls down stones until nothing stands.
        BasicAttack(MasterMeteoriteAttack, Sometimes(0.25f, Target, Weaken, 0.2f)),
        Attack(MasterMeteoriteSkill1, Enemies, 1, cooldown: 5, Sometimes(0.2f, Target, Stun, turns: 1)),
        Volley(MasterMeteoriteSkill2, hits: 4, cooldown: 4, OnRepeatedHit(Amplify(1.5f))),
        Volley(MasterMeteoriteSkill3, hits: 3, cooldown: 4),
        Aura(MasterMeteoriteAura, EAttributeId.DamagePercent, 0.2f),

        // Archmage: leaves small marks that never heal, and breaks the minds of those who bear them.
        BasicAttack(ArchmageAttack, Sometimes(0.2f, Target, Bleed, 0.1f, Permanent)),
        Attack(ArchmageSkill1, Enemies, 1, cooldown: 5, Then(IfHas(Bleed, Chance(0.5f, Give(Target, Stun, turns: 1))))),
        Passive(ArchmagePassive1, ApplyBuffEvent, Self, First(IfHas(Stun, Chance(0.5f, new CReflectBuffModificationEffect())))),
        Aura(ArchmageAura, EAttributeId.AccuracyPercent, 0.1f),

        // Father of flames: warms his friends and sets fire to the rest.
        BasicAttack(FatherOfFlamesAttack, Sometimes(0.35f, Target, Bleed, 0.25f)),
        Cast(FatherOfFlamesSkill1, Allies, Buff(IncreaseAtk, 0.25f), cooldown: 4),
        Cast(FatherOfFlamesSkill2, Enemy, Buff(Bleed, 0.4f), cooldown: 4, First(IfHas(Bleed, HitInstead(Target, 1.25f)))),
        Passive(FatherOfFlamesPassive1, DeathEvent, Allies, First(Revive(Target)), once: true),
        HealingAura(FatherOfFlamesAura, 0.06f),

        // Angaelle: disarms the strong and gives strength to the weak.
        BasicAttack(AngaelleAttack, Sometimes(0.2f, SourceTeam, IncreaseAcc, 0.2f)),
        Volley(AngaelleSkill1, hits: 4, cooldown: 4, Sometimes(0.3f, Target, DecreaseAtk, 0.25f)),
        Attack(AngaelleSkill2, Enemies, 1.25f, cooldown: 5, Finally(Give(SourceTeam, ContinuousHeal, 0.05f))),
        Cast(AngaelleSkill3, Allies, Buff(IncreaseAtk, 0.25f), cooldown: 5, First(IfHealthBelow(0.25f, GiveInstead(Target, IncreaseAtk, 0.5f)))),
        Aura(AngaelleAura, EAttributeId.SpeedPercent, 0.1f),

        // Marast: one kill leads to the next.
        BasicAttack(MarastAttack, Sometimes(0.25f, Source, IncreaseSpd, 0.25f)),
        Attack(MarastSkill1, Enemy, 1.5f, cooldown: 3),
        Attack(MarastSkill2, Enemy, 1.25f, cooldown: 4, Then(Give(Target, DecreaseDef, 0.4f))),
        Attack(MarastSkill3, Enemies, 1, cooldown: 5, OnKill(Hit(SourceEnemyTeam, 1))),
        Passive(MarastPassive1, KillEvent, Self, First(Chance(0.5f, ExtraTurn())), cooldown: 4),
        Aura(MarastAura, EAttributeId.CritChance, 0.1f),

        // Altherot: nobody dies on his watch, and healed enemies heal his own.
        BasicAttack(AltherotAttack, Sometimes(0.25f, RandomAllyTeam, Shield, 0.05f)),
        Cast(AltherotSkill1, Allies, Buff(ContinuousHeal, 0.05f), cooldown: 4, Then(IfHealthBelow(0.5f, Give(Target, Shield, 0.06f)))),
        Cast(AltherotSkill2, Allies, Buff(Shield, 0.06f), cooldown: 5),
        Passive(AltherotPassive1, HealEvent, Enemies, First(Heal(SourceEnemyTeam, 0.125f)), cooldown: 4),
        Passive(AltherotPassive2, DeathEvent, Allies, First(Revive(Target)), once: true),
        HealingAura(AltherotAura, 0.03f),

        // Monsoon whisperer: her rain wounds the one side and feeds the other.
        BasicAttack(MonsoonWhispererAttack, Sometimes(0.25f, Target, DecreaseSpd, 0.25f)),
        Volley(MonsoonWhispererSkill1, hits: 4, cooldown: 4, OnRepeatedHit(Give(Target, Bleed, 0.2f))),
        Attack(MonsoonWhispererSkill2, Enemies, 1, cooldown: 4, Sometimes(0.5f, Target, DecreaseSpd, 0.3f)),
        Volley(MonsoonWhispererSkill3, hits: 4, cooldown: 5, OnRepeatedHit(Heal(SourceTeam, 0.05f))),
        Passive(MonsoonWhispererPassive1, ReviveEvent, Allies, First(Hit(SourceEnemyTeam, 1))),
        Aura(MonsoonWhispererAura, EAttributeId.SpeedPercent, 0.1f),

        // Ingenious master chef: whoever eats well fights well.
        BasicAttack(IngeniousMasterChefAttack, Sometimes(0.25f, Target, Plague, 0.2f)),
        HealSkill(IngeniousMasterChefSkill1, Ally, 0.125f, cooldown: 5, Then(Give(Target, Shield, 0.125f))),
        ReviveSkill(IngeniousMasterChefSkill2, Allies, cooldown: 6),
        Passive(IngeniousMasterChefPassive1, HealEvent, Allies, First(Give(Target, IncreaseAtk, 0.2f)), cooldown: 4),
        Passive(IngeniousMasterChefPassive2, ReceiveBuffEvent, Self, First(IfHas(Shield, Give(TargetTeamOthers, Shield, 0.06f))), cooldown: 4),
        HealingAura(IngeniousMasterChefAura, 0.03f),

        // Kazehime: the wind is never still and leaves nobody where he stood.
        BasicAttack(KazehimeAttack, Then(Chance(0.15f, ExtraTurn()))),
        Attack(KazehimeSkill1, Enemies, 1, cooldown: 4, Then(Give(Target, ForcedMovement))),
        Cast(
            KazehimeSkill2, Allies, Buff(Shield, 0.125f), cooldown: 5,
            First(IfHas(Shield, new CCleanseModificationEffect(SourceTeam, removeDebuff: true, 1)))),
        Passive(KazehimePassive1, ReceiveBuffEvent, Enemies, First(IfHasBoon(Give(TargetTeam, DecreaseAcc, 0.5f))), cooldown: 4),
        Aura(KazehimeAura, EAttributeId.SpeedPercent, 0.2f),

        // King's bestial pet: feeds the pack with its prey, and never leaves Leonidas behind.
        BasicAttack(KingsBestialPetAttack, Sometimes(0.25f, Target, DecreaseDef, 0.25f)),
        Attack(KingsBestialPetSkill1, Enemies, 1, cooldown: 5, OnKill(Heal(SourceTeam, 0.06f))),
        Attack(KingsBestialPetSkill2, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Weaken, 0.25f))),
        Passive(
            KingsBestialPetPassive1,
            DeathEvent,
            Allies,
            First(Revive(Target)),
            cooldown: 6,
            synergy: new(EHeroId.Leonidas, Target, EModificationTrigger.Target, new CTargetDeadModificationCondition(new CResetCooldownModificationEffect()))),
        HealingAura(KingsBestialPetAura, 0.03f),

        // Drunken master: nobody knows where he will be, least of all himself.
        BasicAttack(DrunkenMasterAttack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Volley(DrunkenMasterSkill1, hits: 4, cooldown: 4, OnRepeatedHit(Amplify(1.25f))),
        Attack(DrunkenMasterSkill2, Enemies, 1, cooldown: 4, Finally(Chance(0.5f, Give(Source, IncreaseSpd, 0.3f)))),
        Cast(DrunkenMasterSkill3, Self, Buff(IncreaseDef, 0.4f), cooldown: 4, Finally(Chance(0.5f, Give(Source, Shield, 0.08f)))),
        Passive(DrunkenMasterPassive1, DamageEvent, Self, First(Chance(0.2f, Give(Source, DecreaseAcc, 0.3f)))),
        Aura(DrunkenMasterAura, EAttributeId.DefensePercent, 0.2f),

        // Leonidas: kicks them down and closes the ranks.
        BasicAttack(LeonidasAttack, Sometimes(0.25f, Source, IncreaseDef, 0.25f)),
        Attack(LeonidasSkill1, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Stun, turns: 1))),
        Attack(LeonidasSkill2, Enemies, 1, cooldown: 4, Finally(Give(SourceTeam, IncreaseDef, 0.3f))),
        Passive(LeonidasPassive1, ApplyBuffEvent, Self, First(IfHasDebuff(Chance(0.25f, new CExtendBuffModificationEffect(1))))),
        Passive(LeonidasPassive2, ReceiveBuffEvent, Self, First(IfHas(Bleed, Chance(0.25f, new CReflectBuffModificationEffect())))),
        Aura(LeonidasAura, EAttributeId.DefensePercent, 0.3f),

        // Marcigold: strikes hardest where there is something to lose.
        BasicAttack(MarcigoldAttack, Sometimes(0.25f, Target, DecreaseDef, 0.2f)),
        Attack(MarcigoldSkill1, Enemies, 1, cooldown: 4),
        Attack(MarcigoldSkill2, Enemy, 1.25f, cooldown: 4, First(IfHasBoon(HitInstead(Target, 1.5f)))),
        Cast(MarcigoldSkill3, Allies, Buff(IncreaseAtk, 0.2f), cooldown: 5, Finally(Give(Source, IncreaseSpd, 0.3f))),
        Passive(
            MarcigoldPassive1,
            DeathEvent,
            Ally,
            First(new CAllyCountModificationCondition(2, checkOnEnemy: false, Give(TargetTeam, IncreaseAcc, 0.5f)))),
        Aura(MarcigoldAura, EAttributeId.CritChance, 0.1f),

        // Prodigy of insanity: stuns at random, laughs, and goes on.
        BasicAttack(ProdigyOfInsanityAttack, Sometimes(0.25f, Target, DecreaseAcc, 0.3f)),
        Volley(ProdigyOfInsanitySkill1, hits: 4, cooldown: 4, Sometimes(0.2f, Target, Stun, turns: 1)),
        Attack(ProdigyOfInsanitySkill2, Enemy, 1.25f, cooldown: 4, Finally(IfHas(Stun, ExtraTurn()))),
        Passive(ProdigyOfInsanityPassive1, ReceiveBuffEvent, Self, First(IfHasDebuff(Give(Source, ForcedMovement))), cooldown: 4),
        Passive(ProdigyOfInsanityPassive2, KillEvent, Self, First(Give(TargetTeam, DecreaseAtk, 0.25f))),
        Aura(ProdigyOfInsanityAura, EAttributeId.DamagePercent, 0.2f),

        // Horned Dawn cultist: bleeds others for the cause.
        BasicAttack(HornedDawnCultist_Attack, Sometimes(0.25f, Target, Weaken, 0.2f)),
        Attack(HornedDawnCultist_Skill1, Enemy, 1.25f, cooldown: 4, Then(Give(Target, Bleed, 0.3f))),
        Attack(HornedDawnCultist_Skill2, Enemies, 1, cooldown: 4),

        // Horned Dawn champion: trades his shield for fury.
        BasicAttack(HornedDawnChampion_Attack, Sometimes(0.25f, Source, Shield, 0.05f)),
        Attack(HornedDawnChampion_Skill1, Enemy, 1.5f, cooldown: 4),
        Cast(HornedDawnChampion_Skill2, Self, Buff(Shield, 0.125f), cooldown: 3, First(IfHas(Shield, GiveInstead(Source, IncreaseAtk, 0.4f)))),
    ];
}
