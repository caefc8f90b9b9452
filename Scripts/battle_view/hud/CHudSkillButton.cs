using Engine;

namespace Client;

public sealed class CHudSkillButton : Component
{
    public CSkill? CurrentSkill { get; }
}
