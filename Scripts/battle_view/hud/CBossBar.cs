/*
 * Adds the name and the skills of the boss to the common bar and renews the name when the language
 * changes. Init has to run before SetAgent, which uses translation even for null.
 */
using Engine;

namespace Client;

/// <summary>The large bar of the boss, with its name and its skills.</summary>
public sealed class CBossBar : CHeroBar
{
    [Authored] private Label bossNameText = null!;

    [Authored] private CHudSkills bossSkills = null!;

    private CQrTranslation translation = null!;

    public void Init(CQrTranslation translation)
    {
        this.translation = translation;
        bossSkills.Init();
        SetVisible(false);
    }

    public override void SetAgent(CGameAgent? agent)
    {
        // Has to come before base.SetAgent, which replaces Agent: afterwards the old boss could no
        // longer be reached to stop listening.
        Agent?.SkillController.OnSkillUpdate.RemoveListener(RefreshSkills);
        translation.OnLanguageChanged.RemoveListener(OnLanguageChanged);
        base.SetAgent(agent);
        if (agent == null)
            return;

        SetHeroName();
        RefreshSkills();
        translation.OnLanguageChanged.AddListener(OnLanguageChanged);
        agent.SkillController.OnSkillUpdate.AddListener(RefreshSkills);
    }

    /// <summary>
    /// Needs an agent, which is why SetAgent listens only while there is one.
    /// </summary>
    public void RefreshSkills() => bossSkills.SetSkills(Agent!.SkillController.Skills, canBeSelected: false);

    public void SetHeroName() => bossNameText.Text = Agent!.DataController.Hero.FullName;

    private void OnLanguageChanged(CQrTranslation _) => SetHeroName();
}
