using Engine;

namespace Client;

/// <summary>A fighter in the order of turns.</summary>
public sealed class CHudHeroCardButton : Component
{
    [Authored] private CHeroCard heroCard = null!;

    /// <summary>Takes the colour of the fighter's side.</summary>
    [Authored] private Image partyGlow = null!;

    /// <summary>Whose turn it is.</summary>
    [Authored] private SceneObject selectedGlow = null!;

    [Authored] private Color playerColor;
    [Authored] private Color enemyColor;

    /// <summary>None before the first round.</summary>
    public CGameAgent? CurrentAgent { get; private set; }

    public void Setup(CGameAgent agent)
    {
        CurrentAgent = agent;
        heroCard.Init(agent.DataController.Hero);
        partyGlow.Color = agent.DataController.IsPlayer ? playerColor : enemyColor;
    }

    public void SetSelected(bool isSelected)
    {
        partyGlow.Enabled = !isSelected;
        selectedGlow.SetActive(isSelected);
    }
}
