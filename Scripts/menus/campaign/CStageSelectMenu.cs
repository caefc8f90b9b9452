using ServerData;

namespace Client;

/// <summary>The player picks one of an act's stages.</summary>
public sealed class CStageSelectMenu : CMenu
{
    /// <param name="activeStageIndex">The stage to show; -1 leaves the choice to the menu.</param>
    public void Initialize(EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int activeStageIndex)
    {
    }

    /// <summary>Points at the stage that comes next.</summary>
    public void ShowNavigateArrow()
    {
    }
}
