using ServerData;

namespace Client;

/// <summary>The player travels over the map from act to act, or from dungeon to dungeon.</summary>
public sealed class CActSelectMenuView : CMenu
{
    public void Initialize(EGameMode gameMode, CDungeon? activeDungeon, CCampaignDifficulty? activeDifficulty)
    {
    }
}
