using Engine;

namespace Client;

/// <summary>Explains the skill that was chosen on the page of a hero.</summary>
public sealed class CSkillDescriptionUI : CSkillDescription
{
    [Authored] private CTwoFactorOpenTabContent tabContent = null!;

    /// <summary>Shown as long as no skill is explained.</summary>
    [Authored] private Label hint = null!;

    protected override void OnCreate()
    {
        tabContent.Init();
        tabContent.Open();
    }

    public override void SetActive(bool state)
    {
        tabContent.SetVisible(state);
        hint.Enabled = !state;
    }
}
