/*
 * On each tick, uses the owner's intentional move skills on randomly picked valid targets, unless
 * the owner skips its turn.
 */
using VornEngine;

namespace Client;

/// <summary>Drives its owner from place to place.</summary>
public sealed class CForcedMovementBuff(CBuffConfig config, CFightProvider fightProvider, CGameAgent caster, int duration)
    : CBuff(config, fightProvider, caster, duration)
{
    public override float Power => 0;

    public override string GetDescription(CQrTranslation translation) => CBuffConfig.GetBuffName(Id, translation);

    /// <summary>
    /// True against any other buff, even though Power is 0.
    /// </summary>
    public override bool IsStrongerThan(CBuff other) => true;

    protected override void OnTick()
    {
        base.OnTick();
        if (Owner.TurnController.SkipTurn)
            return;

        foreach (var move in Owner.SkillController.UsableSkills.OfType<CIntentionalMoveSkill>())
        {
            // Targets are looked up skill by skill, after earlier moves; null or an empty array
            // passes the skill over.
            if (move.GetValidTargets(forceUse: true) is { Length: > 0 } positions)
                move.UseOnTarget(positions[SharedRandom.Range(0, positions.Length)], forceUse: true);
        }
    }
}
