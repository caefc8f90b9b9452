namespace ServerData;

/// <summary>A dungeon that gives one or two kinds of ingots.</summary>
public sealed class CItemDungeonConfig(
    CGameModeConfig gameMode, EItemDungeonId id, ESceneId sceneId, ECurrencyId ingot1, ECurrencyId ingot2)
    : CDungeonConfig(gameMode, sceneId)
{
    public EItemDungeonId Id { get; } = id;
    public ECurrencyId Ingot1 { get; } = ingot1;

    /// <summary>None if the dungeon gives only one kind.</summary>
    public ECurrencyId Ingot2 { get; } = ingot2;
}
