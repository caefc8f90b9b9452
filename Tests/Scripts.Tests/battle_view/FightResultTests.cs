using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>What a player gets out of a fight, and where he goes from there.</summary>
[Collection("Engine")]
public sealed class FightResultTests
{
    [Fact]
    public void What_a_won_fight_has_earned_is_the_players_also_after_a_restart()
    {
        using var played = new PlayedFight(level: 14);
        var (first, second) = (played.Stage(ECampaignChapterId.Chapter2, 5), played.Stage(ECampaignChapterId.Chapter2, 6));
        played.Enter(first);
        Win(played);
        played.Game.Click("next");
        played.Arrive(second);
        Win(played);
        played.Game.Click("stages");
        played.Run.RunUntil(() => played.Game.Resolve<CSceneManager>().IsMainMenuOpen, within: 60);

        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
        Assert.True(played.Stage(ECampaignChapterId.Chapter2, 6).IsCompleted);
    }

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

    [Fact]
    public void A_quest_of_a_fight_leads_out_of_it_to_the_reward()
    {
        using var played = new PlayedFight(level: 14);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Player.CompleteTasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        played.Fight.LoseStage();
        played.Run.RunUntil(() => Objects.FindAll<CCompleteTaskTable>() is [{ IsProgress: true }], within: 60);
        played.Run.Run(0.5f);
        played.Game.Click("completedTask");
        played.Run.RunUntil(() => played.Game.Resolve<CSceneManager>().IsMainMenuOpen, within: 60);
        played.Run.Run(1);
        Assert.Equal([EMenuId.QuestsMenu], played.Game.Menus.OpenedMenus.Select(menu => (EMenuId)menu.GetMenuId()));
    }

    private static void Win(PlayedFight played)
    {
        played.Hand.SetAutoplay(true);
        played.Fight.TimeController.SetTimescale(50);
        played.AwaitMenu(EMenuId.FightResultMenu);
        Assert.True(played.Fight.IsSuccess);
    }

    private static string Describe(CPlayer player) => string.Join('\n',
    [
        .. Enum.GetValues<ECurrencyId>().Skip(1).Select(id => $"{id} {player.PlayerCurrencies.GetValueCurrencyById(id)}"),
        .. player.Heroes.HeroesList.Select(hero => $"{hero.Uid} {hero.Id}: {hero.Rank} {hero.Level} {hero.Xp}"),
    ]);
}
