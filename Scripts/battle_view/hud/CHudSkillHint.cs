using Engine;

namespace Client;

/// <summary>Tells beginners, once, that skills can be chosen.</summary>
public sealed class CHudSkillHint : Component
{
    public void Init(CHudSkillDescription? description)
    {
    }

    public void TryShow(CHudSkillButton button)
    {
    }

    public void Hide(bool clicked)
    {
    }
}
