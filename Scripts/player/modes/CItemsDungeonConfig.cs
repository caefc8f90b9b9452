using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The pictures of a dungeon.</summary>
public sealed class CItemsDungeonConfig : CConfig<EItemDungeonId>
{
    [Authored] private Sprite icon = null!;
    [Authored] private string background = "";

    /// <summary>On its card, where the player chooses a dungeon.</summary>
    public Sprite Icon => icon;

    /// <summary>Behind its stages. It is large, so it is loaded when somebody shows it.</summary>
    public Sprite Background => Content.Find<Sprite>(background)!;
}

public sealed class CItemsDungeonConfigManager : CConfigManager<EItemDungeonId, CItemsDungeonConfig>;
