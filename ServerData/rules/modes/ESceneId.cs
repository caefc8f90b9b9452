namespace ServerData;

/// <summary>Every scene of the game. From 100 on they are places to fight.</summary>
public enum ESceneId
{
    None = 0,
    Blank = 1,
    Start = 2,
    GameLoad = 3,
    MainMenu = 4,
    Tutorial = 5,
    ScrollMenu = 6,
    Manor = 7,
    HumanFactionScene = 10,
    MonsterFactionScene = 11,
    UndeadFactionScene = 12,
    DemonFactionScene = 13,
    ElfFactionScene = 14,
    ForestOfNoReturn = 100,
    Brnovia = 101,
    ForbiddenCity = 102,
    EtherealDimension = 103,
    PiercingPeeks = 104,
    UnchartedIsland = 105,
    RealmOfDemons = 106,
    SanctuaryOfSinfulSummoners = 107,
    Mineria = 108,
}
