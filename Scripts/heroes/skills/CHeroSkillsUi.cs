/*
 * Fills a fixed row of skill buttons from a hero's skill data and explains the one that is
 * clicked. Ctor gives each button OnSkillButtonClicked as its listener, so a click comes back
 * here, moves the mark to that button and hands its config and level to the description. Opening
 * the tab page takes the mark away.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>The skills of a hero, and what the chosen one does.</summary>
public sealed class CHeroSkillsUi : Component
{
    private CSkillConfigManager skillConfigManager = null!;
    private CSkillButtonUi? currSelectedSkillButton;

    /// <summary>As many as a hero can have.</summary>
    [Authored] private CSkillButtonUi[] skillButtons = [];

    [Authored] private CSkillDescriptionUI skillDescription = null!;

    /// <summary>The page that shows the skills.</summary>
    [Authored] private CTabContent? tabContent;

    /// <summary>Every hero can move, so nobody needs to be told.</summary>
    public void SetSkills(CSkillTransportData[] skills)
    {
        // Counts the buttons filled, not the skills read, so a skipped skill leaves no gap: Move
        // and two others fill buttons 0 and 1, and the rest go inactive from 2 on. There has to be
        // a button for each skill that is kept.
        var count = 0;
        foreach (var skill in skills)
        {
            if (skill.Id == ESkillId.Move || skillConfigManager.GetConfig(skill.Id) is not { } config)
                continue;

            skillButtons[count].SetSkill(config, skill.Level);
            skillButtons[count++].SetActive(true);
        }
        for (var i = count; i < skillButtons.Length; i++)
            skillButtons[i].SetActive(false);
        skillDescription.SetActive(false);
    }

    public void OnSkillButtonClicked(CSkillButtonUi button)
    {
        UnselectCurrSelectedSkillButton();
        currSelectedSkillButton = button;
        button.SetSelected(true);
        skillDescription.SetDescription(button.SkillConfig, button.SkillLevel);
    }

    public void UnselectCurrSelectedSkillButton()
    {
        currSelectedSkillButton?.SetSelected(false);
        currSelectedSkillButton = null;
    }

    protected override void OnCreate()
    {
        if (tabContent != null)
            Listen(tabContent.OnOpen, UnselectCurrSelectedSkillButton);
    }

    private void Ctor(CSkillConfigManager skillConfigManager)
    {
        this.skillConfigManager = skillConfigManager;
        foreach (var button in skillButtons)
            button.Init(OnSkillButtonClicked);
    }
}
