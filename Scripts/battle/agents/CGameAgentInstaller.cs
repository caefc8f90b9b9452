/*
 * Lists one new instance of each controller, plus the authored agent, as the objects to bind; Ctor
 * methods such as that of CHpController take these types as parameters.
 */
using Engine;

namespace Client;

/// <summary>Binds what each fighter has for itself.</summary>
public sealed class CGameAgentInstaller : CComponentInstaller
{
    [Authored] private CGameAgent agent = null!;

    protected override List<object> GetObjectsToBind() =>
    [
        new CAttributeController(),
        new CHpController(),
        new CAttackController(),
        new CSpeedController(),
        new CBuffController(),
        new CAgentTurnController(),
        agent,
        new CSkillController(),
        new CAgentDataController(),
        new CAgentFloatingTextController(),
        new CAgentDissolveController(),
    ];
}
