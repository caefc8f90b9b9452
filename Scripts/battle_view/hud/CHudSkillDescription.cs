using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Tells what one skill of a row does, beside its button. A row explains one skill at a time.</summary>
public sealed class CHudSkillDescription : CSkillDescription
{
    public readonly CEvent CHudDescriptionShown = new(true, 0);

    /// <summary>What the panel leaves free at the edges of its parent.</summary>
    [Authored] private float margin;

    public bool IsActive { get; private set; } = true;

    /// <summary>None while nothing is explained.</summary>
    public CHudSkillButton? CurrentButton { get; private set; }

    public override void SetActive(bool state)
    {
        if (IsActive == state)
            return;

        IsActive = state;
        Object.SetActive(state);
        if (state)
            CHudDescriptionShown.Invoke();
        else
            CurrentButton = null;
    }

    /// <summary>Explains it. If it is explained already, the panel goes.</summary>
    public void SetSkill(CHudSkillButton button)
    {
        if (CurrentButton == button)
        {
            SetActive(false);
            return;
        }

        CurrentButton = button;
        MoveOver(button.Transform.Position);
        SetDescription(button.CurrentSkill!.BaseSkillConfig, button.CurrentSkill.Level);
        if (!IsActive)
            CurrentButton = null;
    }

    private void MoveOver(Vector3 position)
    {
        var panel = (RectTransform)Transform;
        var parent = ((RectTransform)panel.Parent!).Rect;
        var half = panel.Rect.Width / 2 + margin;
        var middle = Math.Clamp(panel.Parent!.InverseTransformPoint(position).X, parent.X + half, Math.Max(parent.X + half, parent.X + parent.Width - half));
        panel.LocalPosition = panel.LocalPosition with { X = middle + (panel.Pivot.X - 0.5f) * panel.Rect.Width };
    }
}
