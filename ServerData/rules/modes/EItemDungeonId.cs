namespace ServerData;

/// <summary>The dungeons that give ingots.</summary>
public enum EItemDungeonId
{
    None = 0,
    Dungeon1 = 1,
    Dungeon2 = 2,
    Dungeon3 = 3,
    Dungeon4 = 4,
    Dungeon5 = 5,
}
