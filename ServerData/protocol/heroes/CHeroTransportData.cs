using VornEngine;

namespace ServerData;

/// <summary>One hero with its skills and items.</summary>
public sealed class CHeroTransportData
{
    public CHeroTransportData()
    {
    }

    public CHeroTransportData(
        int uid, EHeroId id, int rank, int level, long xp, CSkillTransportData[] skills, CEquipmentTransportData equipment)
    {
        Uid = uid;
        Id = id;
        Rank = rank;
        Level = level;
        Xp = xp;
        Skills = skills;
        Equipment = equipment;
    }

    /// <summary>A hero that belongs to nobody, such as an enemy. Its items are as good as the hero itself.</summary>
    /// <param name="skillLevels">One level for each skill that the rules give the hero, in their order.</param>
    public CHeroTransportData(EHeroId id, int level, int[] skillLevels)
    {
        Id = id;
        Level = level;
        Rank = (level / CHeroesConfig.LevelsPerRank) + 1;
        Skills = SkillsOf(id, skillLevels);
        Equipment = new CEquipmentTransportData(type => new CItemTransportData(type, Rank, Level));
    }

    public EHeroId Id { get; private set; }
    public int Rank { get; private set; }
    public int Level { get; private set; }
    public long Xp { get; private set; }

    /// <summary>Unique among the heroes of a player; 0 for a hero that belongs to nobody.</summary>
    public int Uid { get; private set; }

    /// <summary>Null after a wrong number of skill levels.</summary>
    public CSkillTransportData[]? Skills { get; private set; }

    public CEquipmentTransportData Equipment { get; private set; } = null!;

    private static CSkillTransportData[]? SkillsOf(EHeroId id, int[] levels)
    {
        var skills = CGameValuesConfig.Heroes.GetHeroConfig(id).Skills;
        if (skills.Length == levels.Length)
            return [.. skills.Zip(levels, (skill, level) => new CSkillTransportData(skill, level))];

        CDebug.LogError(
            $"CBaseHeroData pro postavu {id} má špatný počet levelů pro skilly. "
            + $"Očekáváno: {skills.Length}, Dodáno: {levels.Length}");
        return null;
    }
}
