using ServerData;

namespace Client;

/// <summary>The player puts the party together and starts the fight.</summary>
public sealed class CPartySelectMenu : CMenu
{
    public void InitData(CStage stage, EGameMode gameMode, CDungeon? dungeon, ECampaignDifficultyId difficultyId)
    {
    }

    public void InitArenaData(CStage stage, CDungeonHero[] enemies)
    {
    }
}
