using Engine;

namespace Client;

/// <summary>Health, turn meter and buffs of a fighter.</summary>
public class CHeroBar : Component
{
    public CGameAgent? Agent { get; private set; }

    /// <summary>None gives the bar back.</summary>
    public virtual void SetAgent(CGameAgent? agent) => Agent = agent;

    public void SetVisible(bool isVisible) => Object.SetActive(isVisible);
}
