/*
 * Plans several fights in a row in the multi-battle menu and checks what they cost, what is summed
 * up and what limits their number. One test plays two fights to the end in a window; the other two
 * stay in the menu, where tickets are bought or come with time. Each starts with its own
 * currencies, from which the expected numbers follow.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class MultiBattleTests
{
    [WindowFact]
    public void A_planned_run_is_fought_to_its_end_and_summed_up()
    {
        using var played = new PlayedFight(Prepare, window: true);
        var (game, run) = (played.Game, played.Run);
        var stage = played.Stage(ECampaignChapterId.Chapter1, 2);
        game.Menus.OpenMultiBattleMenu(stage, EGameMode.Campaign, stage.Dungeon, stage.CampaignChapter.Difficulty, countTasks: 0);
        run.Run(seconds: 1);
        // Ten tickets allow ten fights, and the menu proposes all of them, although the energy is
        // only enough for two.
        Assert.Equal(("/ 10", "10", "Front"), (game.TextOf("maxCount"), game.TextOf("dynamicCount"), game.TextOf("frontLeft/hint")));
        game.Click("heroes/auto");
        run.Run(seconds: 5);
        run.Shot("MultiBattle planned");

        // A fifth of ten makes two fights, just what the energy allows.
        run.Find<Slider>("fights").Value = 0.2f;
        Assert.Equal(("2", "Play 2×"), (game.TextOf("dynamicCount"), game.TextOf("playText")));
        // Planning is free: energy is taken only once the fights are under way.
        Assert.Equal(2, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
        game.Click("play");
        // Each planned fight has its own arrival and victory; the second begins without a return
        // to the menu.
        played.Arrive(stage);
        played.Win();
        played.ArriveAgain();
        played.Win();
        run.RunUntil(() => run.Find<CMultiBattleCompleteSubMenu>().Object.ActiveInHierarchy, within: 60);
        run.Run(seconds: 1);
        run.Shot("MultiBattle summary");

        Assert.Equal(("2/2", "2/2", "As many as you wanted"), (game.TextOf("fights"), game.TextOf("victories"), game.TextOf("reason")));
        var (tickets, energy) = (game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle), game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
        // Two fights took one ticket and one energy each: 10 - 2 = 8 and 2 - 2 = 0.
        Assert.Equal((8, 0), (tickets, energy));
        // What was spent and how many fights were planned must be stored, not just kept in memory.
        game.Restart();
        Assert.Equal((8, 0), (game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle), game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy)));
        Assert.Equal(2, game.Player.GameModes.Campaign.MultiBattleData!.CountFights);
    }

    [Fact]
    public void Whoever_buys_tickets_on_the_way_can_use_them_for_the_planned_party()
    {
        using var game = new TestGame(player => player.defaultCurrencies =
            [new() { id = ECurrencyId.MultiBattle }, new() { id = ECurrencyId.Hc, value = 10 }, new() { id = ECurrencyId.PlayerXp, value = 2500 }]);
        var stage = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(0).Stages[0];
        // The menu needs a stage and a mode, so it is opened by this delegate and not by its id
        // alone.
        game.Open(EMenuId.MultiBattleMenu, _ => game.Menus.OpenMultiBattleMenu(stage, EGameMode.Campaign, stage.Dungeon, stage.CampaignChapter.Difficulty, countTasks: 0));
        game.Click("heroes/auto");
        game.Run.Run(5);
        game.Click("play");
        // Without a ticket, play leads to the places where tickets can be had instead of into a
        // fight.
        game.Click("sources/shop");
        game.Click("CrystalShop_Multibattle/buy");
        game.Click("back");
        Assert.Equal(("/ 10", "Play 10×"), (game.TextOf("maxCount"), game.TextOf("playText")));
        // The party was picked before the way to the shop and must still be selected afterwards.
        Assert.NotEqual(0, game.Menus.GetMenu<CMenu>(EMenuId.MultiBattleMenu)!.Object.GetInChildren<CHeroesCollection>()!.CountSelectedCards);
    }

    [Fact]
    public void Energy_and_tickets_that_come_with_time_count_at_once()
    {
        using var game = new TestGame(player => player.defaultCurrencies =
            [new() { id = ECurrencyId.MultiBattle, value = 1 }, new() { id = ECurrencyId.Energy }, new() { id = ECurrencyId.PlayerXp, value = 2500 }]);
        var stage = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(0).Stages[0];
        game.Open(EMenuId.MultiBattleMenu, _ => game.Menus.OpenMultiBattleMenu(stage, EGameMode.Campaign, stage.Dungeon, stage.CampaignChapter.Difficulty, countTasks: 0));
        var price = game.Run.Find<Label>("energy");
        // With no energy at all, the price is shown in the colour for what cannot be paid.
        Assert.Equal(CCurrencyConfig.InsufficientAmountTextColor, price.Color);

        // An hour brings enough energy for a fight. The open menu must notice this by itself, as
        // nothing is clicked. The clock reads the variable, so the assignment further down moves
        // it again.
        var now = UtcClock.Now.AddHours(1);
        UtcClock.Use(() => now);
        game.Run.Run(1);
        Assert.Equal(Color.White, price.Color);

        // Date drops the time of day, so 15:20 becomes midnight at the start of the next day. That
        // brings new tickets and raises the maximum to 30, while the planned number stays at one.
        now = now.Date.AddDays(1);
        game.Run.Run(1);
        Assert.Equal(("/ 30", "Play 1×"), (game.TextOf("maxCount"), game.TextOf("playText")));
    }

    /// <summary>
    /// Energy for exactly two fights but tickets for ten, so the test can tell the two limits
    /// apart.
    /// </summary>
    private static void Prepare(CConnectionData wishes) => wishes.defaultCurrencies =
    [
        new CConnectionData.SCurrencySettings { id = ECurrencyId.MultiBattle, value = 10 },
        new CConnectionData.SCurrencySettings { id = ECurrencyId.Energy, value = 2 },
        new CConnectionData.SCurrencySettings { id = ECurrencyId.PlayerXp, value = 2500 },
    ];
}
