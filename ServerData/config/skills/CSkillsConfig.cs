/*
 * Gathers the skills of all groups into one dictionary while it is constructed, and afterwards
 * only looks them up by id. The move skill is added by itself; the groups arrive as arrays, and
 * each skill passes through AddSkillConfig.
 */
using VornEngine;

namespace ServerData;

/// <summary>Every skill of the game.</summary>
public sealed class CSkillsConfig
{
    private readonly Dictionary<ESkillId, CSkillConfig> skills = [];

    public CSkillsConfig()
    {
        AddSkillConfig(new CMoveSkillConfig());
        AddSkillConfigs(CHumanSkills.Create());
        AddSkillConfigs(CMonsterSkills.Create());
        AddSkillConfigs(CUndeadSkills.Create());
        AddSkillConfigs(CElfSkills.Create());
        AddSkillConfigs(CDemonSkills.Create());
        AddSkillConfigs(CBossSkills.Create());
    }

    /// <summary>Null, after a fatal line in the log, for an id that no skill has.</summary>
    public CSkillConfig? GetSkillConfig(ESkillId id)
    {
        if (skills.TryGetValue(id, out var skill))
            return skill;

        CDebug.LogFatal($"CSkillsConfig nemá config skillu {id}");
        return null;
    }

    private void AddSkillConfigs(CSkillConfig[] all)
    {
        foreach (var skill in all)
            AddSkillConfig(skill);
    }

    /// <summary>
    /// Add throws on an id that is already present, so a skill defined twice stops the constructor
    /// instead of replacing the earlier one.
    /// </summary>
    private void AddSkillConfig(CSkillConfig skill) => skills.Add(skill.Id, skill);
}
