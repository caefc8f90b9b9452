using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The pictures of a chapter.</summary>
public sealed class CCampaignChapterConfig : CConfig<ECampaignChapterId>
{
    [Authored] private Sprite icon = null!;
    [Authored] private string background = "";

    /// <summary>On its card, where the player chooses a chapter.</summary>
    public Sprite Icon => icon;

    /// <summary>Behind its stages. It is large, so it is loaded when somebody shows it.</summary>
    public Sprite Background => Content.Find<Sprite>(background)!;
}

public sealed class CCampaignChapterConfigManager : CConfigManager<ECampaignChapterId, CCampaignChapterConfig>;
