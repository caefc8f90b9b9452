using Engine;

namespace Client;

/// <summary>Who will act next.</summary>
public sealed class CHudCombatOrder : Component
{
    public void NewCombat()
    {
    }

    public void TurnEnd()
    {
    }
}
