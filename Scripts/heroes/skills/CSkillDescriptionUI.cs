using Engine;

namespace Client;

/// <summary>Explains the skill that was chosen on the page of a hero.</summary>
public sealed class CSkillDescriptionUI : CSkillDescription
{
    [Authored] private CTwoFactorOpenTabContent tabContent = null!;

    public override void SetActive(bool state) => tabContent.SetVisible(state);
}
