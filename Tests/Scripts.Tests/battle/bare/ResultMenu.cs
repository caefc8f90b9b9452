using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>Notes what the player is told at the end of a fight.</summary>
internal sealed class ResultMenu : CGameMenuManager
{
    public EFightFinishType FinishType { get; private set; }
    public int Stars { get; private set; }
    public List<Client.IReward> Rewards { get; private set; } = [];
    public bool IsNewCompletedStage { get; private set; }
    public bool IsOpen => FinishType != EFightFinishType.None;

    public override void Initialize()
    {
    }

    public override void OpenFightResultMenu(
        List<Client.IReward> rewards, ECampaignDifficultyId difficultyId, CCampaignChapter? campaignChapter, CDungeon? dungeon, int stageIndex, int countStars,
        EFightFinishType fightFinishType, CHero?[] heroes, CFightController fightController, bool isNewCompletedStage) =>
        (Rewards, Stars, FinishType, IsNewCompletedStage) = (rewards, countStars, fightFinishType, isNewCompletedStage);
}
