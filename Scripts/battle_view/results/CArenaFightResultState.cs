namespace Client;

/// <summary>An opponent who has won can be fought again. Whoever is beaten is gone, and the next one has to be chosen.</summary>
public sealed class CArenaFightResultState(CPlayer player) : CBaseFightResultState(player)
{
    public override bool CanShowNextStageButton => false;
    public override bool CanShowReplyStageButton => !IsVictoryStage;
    public override bool CanShowEditPartyButton => false;
    public override bool CanShowDoubleVideoRewardButton => false;

    public override EMenuId[] StageMenus => [EMenuId.ArenaEnemySelectMenu];
}
