namespace Client;

/// <summary>A gift for the time that the player has played today.</summary>
public sealed class CCompletePlayTimeData(CPlayTimeRewards.CPlayTimeReward reward) : CCompleteTaskData
{
    /// <summary>False after midnight, when the time has begun anew.</summary>
    public bool CanShow => reward.IsComplete;

    protected override EMenuId Menu => EMenuId.PlayTimeRewards;

    public override string GetName(CQrTranslation translation) => translation.GetText("PlaytimeRewardAvailable");

    public override string GetDescription(CQrTranslation translation) =>
        translation.GetText("PlayTimeRewardsMenu.RewardReached", reward.TotalSeconds / 60);

    protected override void Open(CMainMenuManager mainMenu) => mainMenu.OpenPlayTimeRewardsMenu();
}
