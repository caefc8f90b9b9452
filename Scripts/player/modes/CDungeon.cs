using ServerData;

namespace Client;

/// <summary>A dungeon or chapter with what the player has done in it.</summary>
public abstract class CDungeon
{
    protected CDungeon(CDungeonConfig config, CFixedStage[] stages)
    {
        Config = config;
        Stages = stages;
        foreach (var stage in stages)
            stage.SetDungeon(this);
    }

    public CDungeonConfig Config { get; }

    /// <summary>In the order in which they are played.</summary>
    public CFixedStage[] Stages { get; }

    /// <summary>The party that last fought here.</summary>
    public CDungeonHero[] Heroes { get; private set; } = [];

    /// <summary>The party that last fought here many times in a row.</summary>
    public CDungeonHero[] MultiBattleHeroes { get; private set; } = [];

    public abstract int IntId { get; }
    public abstract bool IsUnlocked { get; }

    public ESceneId SceneId => Config.SceneId;
    public bool IsCompleted => Stages.Length == 0 || Stages[^1].IsCompleted;

    /// <summary>What all its stages have at least.</summary>
    public int GetStarsCount() => Stages.Select(stage => stage.StarsCount).Append(CGameModeConfig.MaxStarsCount).Min();

    /// <summary>The gifts for first victories that wait for the player.</summary>
    public int GetCountAvailableRewards() => Stages.TakeWhile(stage => stage.IsCompleted).Sum(stage => stage.GetAvailableRewards());

    public bool IsLastStage(int currentStageIndex) => currentStageIndex + 1 >= Stages.Length;

    public void SetHeroes(CDungeonHero[] heroes) => Heroes = heroes;

    public void SetMultiBattleHeroes(CDungeonHero[] heroes) => MultiBattleHeroes = heroes;

    /// <inheritdoc cref="CGameModeConfig.GetFightStarsRating"/>
    public int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => Config.GetFightStarsRating(fightResultInfo);

    /// <summary>As if nobody had ever been here.</summary>
    public void Reset()
    {
        foreach (var stage in Stages)
            stage.Reset();
        (Heroes, MultiBattleHeroes) = ([], []);
    }

    /// <summary>By position. Stages that the rules do not know are passed over.</summary>
    public void SetupTransportData(CDungeonTransportData data)
    {
        foreach (var (stage, stageData) in Stages.Zip(data.Stages))
            stage.SetupTransportData(stageData);
        Heroes = ToHeroes(data.Heroes);
        MultiBattleHeroes = ToHeroes(data.MultiBattleHeroes);
    }

    private static CDungeonHero[] ToHeroes(CDungeonHeroTransportData[]? heroes) =>
        Array.ConvertAll(heroes ?? [], hero => new CDungeonHero(hero.HeroUid, hero.Cell));
}
