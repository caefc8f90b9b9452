using static ServerData.CSkillWords;
using static ServerData.EBuffId;
using static ServerData.EPassiveSkillTrigger;
using static ServerData.ERelativeTarget;
using static ServerData.ESkillId;
using static ServerData.ESkillTargetType;

namespace ServerData;

internal static class CElfSkills
{
    public static CSkillConfig[] Create() =>
    [
        // Wardancer: the party moves to her steps, and she moves faster when hurt.
        BasicAttack(Wardancer_Attack, Sometimes(0.25f, Source, IncreaseSpd, 0.2f)),
        Attack(Wardancer_Skill1, Enemies, 1, cooldown: 4, Finally(Give(SourceTeam, IncreaseSpd, 0.25f))),
        Passive(Wardancer_Passive, DamageEvent, Self, First(IfHealthBelow(0.5f, Give(Target, IncreaseSpd, 0.4f))), cooldown: 4),
        Aura(Wardancer_Aura, EAttributeId.SpeedPercent, 0.1f),

        // Unicorn: a touch of the horn.
        BasicAttack(Unicorn_Attack, Sometimes(0.25f, RandomAllyTeam, ContinuousHeal, 0.05f)),
        HealSkill(Unicorn_Skill1, Ally, 0.1f, cooldown: 3),
    ];
}
