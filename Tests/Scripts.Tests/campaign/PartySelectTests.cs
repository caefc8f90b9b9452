/*
 * Covers the party menu between a campaign stage and its fight. Both tests open it through
 * OpenStage; one then chooses heroes by click and by the auto button and checks what the started
 * fight has received, the other only takes pictures.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>From a stage to the fight.</summary>
[Collection("Engine")]
public sealed class PartySelectTests
{
    [Fact]
    public void Two_heroes_are_chosen_by_click_the_rest_by_itself_and_the_fight_begins_with_all_of_them()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        var stage = OpenStage(game);
        var grid = game.Run.Find<CHeroesCollection>();
        // Compares rank first and level only among equal ranks, the order in which the first card
        // is expected to show the strongest hero.
        var strongest = game.Player.Heroes.HeroesList.MaxBy(hero => (hero.Rank, hero.Level))!;

        game.Click("hero1");
        Assert.Same(strongest, grid.SelectedHeroes[ECellType.FrontRight]);
        // Clicking an empty cell makes it the target of the next hero, who would otherwise land in
        // a cell chosen by the menu.
        game.Click("flankLeft");
        game.Click("hero1");
        Assert.NotNull(grid.SelectedHeroes[ECellType.FlankLeft]);
        // Clicking an occupied cell frees it, so one hero is left and the auto button has four
        // places to fill.
        game.Click("frontRight");
        Assert.DoesNotContain(strongest, grid.SelectedHeroes.Values);

        game.Click("auto");
        game.Run.Run(1.5f);
        Assert.Equal(5, grid.CountSelectedCards);
        // Chosen heroes leave the grid, so the cards still shown are all heroes minus the five.
        Assert.Equal(game.Player.Heroes.HeroesList.Count - 5, CountCards(grid));

        // Copied before the fight starts and compared as a set, so the cells do not matter.
        var party = grid.SelectedHeroes.Values.ToHashSet();
        game.Click("large");
        Assert.Equal(0, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
        Assert.Equal(party, game.Player.CurrentFightInfo.Heroes!.ToHashSet());
        Assert.Same(stage, game.Player.GameModes.Campaign.GetLastPlayedStage());
    }

    [WindowFact]
    public void Pictures()
    {
        using var game = new TestGame(CampaignPlayer.Prepare, window: true);
        OpenStage(game);
        game.Run.Shot("party-1");
        game.Click("auto");
        game.Run.Shot("party-2");
        game.Run.Run(1);
        game.Run.Shot("party-3");
    }

    private static CCampaignStage OpenStage(TestGame game)
    {
        var difficulty = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!;
        var chapter = difficulty.Chapters.Get(1);
        game.Menus.OpenPartySelectMenu(chapter.Stages[2], EGameMode.Campaign, chapter, difficulty);
        game.Run.Run(1);
        return chapter.Stages[2];
    }

    /// <summary>
    /// Rows given back to the pool stay in the list and must be skipped, and a used row can hold
    /// cards that are switched off.
    /// </summary>
    private static int CountCards(CHeroesCollection grid) =>
        grid.PoolableItemsPool.Where(row => !row.IsPooled).Sum(row => row.HeroCards.Count(card => card.Object.ActiveSelf));
}
