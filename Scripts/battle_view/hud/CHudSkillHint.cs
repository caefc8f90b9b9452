using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Tells beginners that skills can be chosen.</summary>
public sealed class CHudSkillHint : Component
{
    /// <summary>Once somebody has read what a skill does.</summary>
    private const string HudSkillShown = "hss";

    /// <summary>How far its point is above the button's middle.</summary>
    [Authored] private float height;

    private CHudSkillDescription description = null!;

    public bool Shown
    {
        get => CPlayerPrefsX.GetBool(HudSkillShown);
        set => CPlayerPrefsX.SetBool(HudSkillShown, value);
    }

    public void Init(CHudSkillDescription description)
    {
        this.description = description;
        Listen(description.CHudDescriptionShown, OnDescriptionShown);
        Hide(clicked: false);
    }

    public void TryShow(CHudSkillButton button)
    {
        if (description.IsActive)
            return;

        Transform.Position = button.Transform.Position + new Vector3(0, height * Transform.LossyScale.Y, 0);
        Object.SetActive(true);
    }

    /// <param name="clicked">The player has found out.</param>
    public void Hide(bool clicked)
    {
        Object.SetActive(false);
        if (clicked)
            Shown = true;
    }

    private void OnDescriptionShown() => Hide(clicked: true);
}
