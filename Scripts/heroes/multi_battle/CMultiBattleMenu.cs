using ServerData;

namespace Client;

/// <summary>The player plans many fights in a row.</summary>
public sealed class CMultiBattleMenu : CMenu
{
    /// <param name="countTasks">How many fights to suggest; 0 leaves it to the menu.</param>
    public void InitData(CStage stage, EGameMode gameMode, CDungeon? dungeon, CCampaignDifficulty? difficulty, int countTasks)
    {
    }
}
