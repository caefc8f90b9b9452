using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The pictures of a chapter.</summary>
public sealed class CCampaignChapterConfig : CConfig<ECampaignChapterId>
{
    [Authored] private Sprite icon = null!;
    [Authored] private Sprite background = null!;

    /// <summary>On its card, where the player chooses a chapter.</summary>
    public Sprite Icon => icon;

    /// <summary>Behind its stages.</summary>
    public Sprite Background => background;
}

public sealed class CCampaignChapterConfigManager : CConfigManager<ECampaignChapterId, CCampaignChapterConfig>;
