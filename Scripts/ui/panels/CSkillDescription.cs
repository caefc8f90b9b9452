using System.Collections;
using System.Globalization;
using Engine;

namespace Client;

/// <summary>Explains a skill of a hero.</summary>
public abstract class CSkillDescription : Component
{
    /// <summary>Icons of this kind lie behind the text, all others over it.</summary>
    private const string BackgroundIconEnding = "BgIcon";

    private CQrTranslation translation = null!;
    private ILessons lessons = null!;

    /// <summary>Shown for passive skills.</summary>
    [Authored] private SceneObject passiveObject = null!;

    [Authored] private Label skillNameText = null!;
    [Authored] private Label levelText = null!;
    [Authored] private Label cooldownLabel = null!;
    [Authored] private Label cooldownText = null!;
    [Authored] private Label descriptionText = null!;

    public abstract void SetActive(bool state);

    /// <summary>Does nothing during a lesson, which explains things in its own order.</summary>
    public void SetDescription(CSkillConfig skill, int level)
    {
        if (lessons.IsActive)
            return;

        skillNameText.Text = skill.GetName(translation);
        levelText.Text = string.Create(CultureInfo.InvariantCulture, $"{level}/{skill.MaxLevel}");
        var cooldown = skill.ServerDataConfig.Cooldown;
        cooldownLabel.Enabled = cooldownText.Enabled = cooldown > 0;
        if (cooldown > 0)
            cooldownText.Text = translation.GetText("Skill.Cooldown.Rounds.Dynamic", cooldown);
        passiveObject.SetActive(skill is CPassiveSkillConfig);
        descriptionText.Text = skill.GetDescription(level, translation);
        SetActive(true);
        if (Object.ActiveInHierarchy)
            Run(OrderIcons());
    }

    /// <summary>The label makes its icons when it is drawn.</summary>
    private IEnumerator OrderIcons()
    {
        yield return null;
        foreach (var icon in descriptionText.Object.GetAllInChildren<LabelIcon>())
        {
            if (icon.IconName.EndsWith(BackgroundIconEnding, StringComparison.Ordinal))
                icon.Transform.SetFirst();
            else
                icon.Transform.SiblingIndex = 2;
        }
    }

    private void Ctor(CQrTranslation translation, ILessons lessons)
    {
        this.translation = translation;
        this.lessons = lessons;
    }
}
