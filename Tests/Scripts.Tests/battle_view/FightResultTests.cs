using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>What a player gets out of a fight, and where he goes from there.</summary>
[Collection("Engine")]
public sealed class FightResultTests
{
    [Fact]
    public void A_first_defeat_leads_to_the_hints_and_back()
    {
        using var played = new PlayedFight(level: 14);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Fight.LoseStage();
        played.AwaitMenu(EMenuId.DefeatStageHintMenu);
        played.Game.Click("table/close");
        played.AwaitMenu(EMenuId.FightResultMenu);
        played.Game.Click("tryAgain");
        played.Arrive(played.Stage(ECampaignChapterId.Chapter2, 5));
    }
}
