/*
 * Describes the step that a fighter takes by choice and creates the CIntentionalMoveSkill for it.
 */
using ServerData;

namespace Client;

public sealed class CIntentionalMoveSkillConfig : CMoveSkillConfig<CMoveSkillConfig>
{
    /// <summary>
    /// Aims at places, not fighters: CIntentionalMoveSkill casts its targets to CCombatPosition.
    /// </summary>
    private static readonly CTargetConfig PlaceNearby = new(ETargetType.Ally, ETargetSubtype.Position, targetNearby: true);

    public override CTargetConfig Target => PlaceNearby;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CIntentionalMoveSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation) => translation.GetText("Skill.Description.Move");
}
