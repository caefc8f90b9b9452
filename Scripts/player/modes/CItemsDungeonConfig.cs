using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The pictures of a dungeon.</summary>
public sealed class CItemsDungeonConfig : CConfig<EItemDungeonId>
{
    [Authored] private Sprite icon = null!;
    [Authored] private Sprite background = null!;

    /// <summary>On its card, where the player chooses a dungeon.</summary>
    public Sprite Icon => icon;

    /// <summary>Behind its stages.</summary>
    public Sprite Background => background;
}

public sealed class CItemsDungeonConfigManager : CConfigManager<EItemDungeonId, CItemsDungeonConfig>;
