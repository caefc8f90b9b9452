/*
 * Plays fights to their end through the real menus and checks rewards, energy and the ways out.
 * PlayedFight supplies the game, the player and the party; a test enters a stage, wins or loses
 * it, waits for a menu and clicks on. Several tests describe the player's belongings, restart the
 * game and compare, so that what was shown has to agree with what was kept. The tests that replace
 * UtcClock put in a fixed moment, which then stands still while the game's frames run on.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>What a player gets out of a fight, and where he goes from there.</summary>
[Collection("Engine")]
public sealed class FightResultTests
{
    /// <summary>
    /// Starting currencies for tests that need them. Assigning defaultCurrencies replaces the list,
    /// so a test names all that it wants to give.
    /// </summary>
    private static readonly CConnectionData.SCurrencySettings Xp = new() { id = ECurrencyId.PlayerXp, value = 20_000 };
    private static readonly CConnectionData.SCurrencySettings Energy = new() { id = ECurrencyId.Energy, value = 100 };

    /// <summary>
    /// Follows one player through three wins: stage 5, stage 5 again, then stage 6 by the "next"
    /// button. Answers come 4 seconds late from the first fight on, so the menus have to cope with
    /// rewards that are still on their way.
    /// </summary>
    [Fact]
    public void What_a_won_fight_has_earned_is_the_players_also_after_a_restart()
    {
        using var played = new PlayedFight();
        var (first, second) = (played.Stage(ECampaignChapterId.Chapter2, 5), played.Stage(ECampaignChapterId.Chapter2, 6));
        played.Enter(first);
        played.Game.AnswerLater(seconds: 4);
        played.Win();

        // Escape leaves what explains a reward, and not the result.
        var explanations = played.Game.Resolve<CPersistentMenuManager>();
        played.Run.Run(3);
        played.Game.Click("rewards/Reward");
        Assert.True(explanations.IsActive());
        played.Run.Press(Key.Escape);
        played.Run.Run(1);
        Assert.False(explanations.IsActive());

        // A beginner plays again for nothing.
        var energy = played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy);
        played.Game.Click("again");
        played.ArriveAgain();
        Assert.Equal(energy, played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
        played.Win();
        played.Game.Click("next");
        played.Arrive(second);
        played.Win();
        played.Game.Click("stages");
        played.Run.RunUntil(() => played.Game.Resolve<CSceneManager>().IsMainMenuOpen, within: 60);

        // Described before the restart and again after it. A reward that was only shown, or kept
        // but not shown, makes the two texts differ.
        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
        Assert.True(played.Stage(ECampaignChapterId.Chapter2, 6).IsCompleted);
    }

    /// <summary>The server's wallet has the rewards some seconds before the game's.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_day_that_begins_at_the_end_of_a_fight_does_not_pay_it_twice(bool isResultComing)
    {
        // The new day begins either as soon as the fight's result is awaited or, in the second
        // case, while the result menu is already opening.
        using var played = new PlayedFight();
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.Hand.SetAutoplay(true);
        played.Fight.TimeController.SetTimescale(50);
        played.Run.RunUntil(() => played.Player.AwaitsFightResult, within: 200);
        if (isResultComing)
            played.Run.RunUntil(() => Objects.FindAll<CFightResultMenu>().Any(menu => menu.MenuState == EMenuState.Opening), within: 20);
        // Read before the clock is replaced, so the clock then stands at this one moment. The
        // window loses and regains the focus only after the date has changed.
        var tomorrow = UtcClock.Now.AddDays(1);
        UtcClock.Use(() => tomorrow);
        played.Run.Focus(false);
        played.Run.Focus(true);
        played.AwaitMenu(EMenuId.FightResultMenu);
        played.Game.Click("stages");
        played.Run.RunUntil(() => played.Game.Resolve<CSceneManager>().IsMainMenuOpen, within: 60);
        played.Run.Run(1);

        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
    }

    /// <summary>
    /// The player begins with full energy, pays for a stage and loses it. The answer takes 4
    /// seconds, and in that gap the clock jumps ten hours ahead. Energy grown in those hours and
    /// the energy given back must not add up to more than the full amount.
    /// </summary>
    [Fact]
    public void Energy_that_a_beginner_gets_back_leaves_no_room_for_more_to_grow()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = []);
        // Calls the local function at the end of the test, which hides the static field of the
        // same name here.
        var full = Energy();
        Assert.True(played.Player.PlayerCurrencies.IsEnergyFull());
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Game.AnswerLater(seconds: 4);
        played.Fight.LoseStage();
        played.Run.RunUntil(() => played.Player.AwaitsFightResult, within: 20);
        var later = UtcClock.Now.AddHours(10);          // the machine sleeps
        UtcClock.Use(() => later);
        played.AwaitMenu(EMenuId.DefeatStageHintMenu);
        Assert.Equal(full, Energy());

        int Energy() => played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy);
    }

    /// <summary>
    /// After the first defeat the hints come up by themselves, before the result. After the second
    /// the result comes at once, and the hints open only by their button; both closing them and
    /// Escape lead back to the result.
    /// </summary>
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
        played.ArriveAgain();
        played.AwaitTurn();
        played.Fight.LoseStage();
        played.AwaitMenu(EMenuId.FightResultMenu);
        played.Game.Click("defeatHint");
        played.AwaitMenu(EMenuId.DefeatStageHintMenu);
        played.Run.Press(Key.Escape);
        played.AwaitMenu(EMenuId.FightResultMenu);
    }

    /// <summary>
    /// A finished quest is announced by a banner that leads to the quest menu. It has to wait while
    /// the result is opening, and may appear only later.
    /// </summary>
    [Fact]
    public void A_quest_of_a_fight_leads_out_of_it_to_the_reward()
    {
        using var played = new PlayedFight(level: 14);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.AwaitTurn();
        played.Player.CompleteTasks.SetEnableTasks();       // as each step of a lesson does
        played.Fight.LoseStage();
        // The pattern asks for exactly one result menu, and for it to be opening; none or two
        // would keep the test waiting until the time is up.
        played.Run.RunUntil(() => Objects.FindAll<CFightResultMenu>() is [{ MenuState: EMenuState.Opening }], within: 60);
        played.Player.CompleteTasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        Assert.False(played.Run.Find<CCompleteTaskTable>().IsProgress, "whoever follows it now leaves without his rewards");
        played.Run.RunUntil(() => Objects.FindAll<CCompleteTaskTable>() is [{ IsProgress: true }], within: 60);
        played.Run.Run(0.5f);
        played.Game.Click("completedTask");
        played.Run.RunUntil(() => played.Game.Resolve<CSceneManager>().IsMainMenuOpen, within: 60);
        played.Run.Run(1);
        // Compares the whole list of open menus, so the quest menu must be open and no other
        // beside it.
        Assert.Equal([EMenuId.QuestsMenu], played.Game.Menus.OpenedMenus.Select(menu => (EMenuId)menu.GetMenuId()));
    }

    /// <summary>
    /// Once "again" has been clicked, the next fight is on its way, and a click on the quest banner
    /// must no longer lead elsewhere.
    /// </summary>
    [Fact]
    public void Nothing_leads_away_from_a_fight_that_has_just_been_paid_for()
    {
        using var played = new PlayedFight(level: 14);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        played.Player.CompleteTasks.AddCompleteTask(new CCompleteQuestData(EQuestType.Daily, 2));
        played.Fight.CompleteStage();
        played.Run.RunUntil(() => Objects.FindAll<CCompleteTaskTable>() is [{ IsProgress: true }], within: 60);
        played.Run.Run(0.5f);
        // The banner's place is read before "again" is clicked, so that the second click can
        // follow directly on the first.
        var banner = ((RectTransform)played.Run.Find<CCompleteTaskTable>().Transform).WorldArea.Center;
        played.Run.Click("again");
        played.Run.Click(banner);
        played.ArriveAgain();
    }

    /// <summary>
    /// If 100 gold becomes 130 by winning, it has to be 160 after the video: the reward is added
    /// once more, and the earlier gold is not doubled.
    /// </summary>
    [Fact]
    public void A_video_brings_the_rewards_once_more()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = [Xp, Energy]);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        var gold = played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold);
        played.Win();
        var won = played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold) - gold;
        played.Game.Click("double");
        played.Run.Run(seconds: 8);

        Assert.Equal(gold + 2 * won, played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));
        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
    }

    /// <summary>
    /// Doubles the rewards while the experience bars are still moving. No animation may be left
    /// running, and both prepared heroes must show that they were raised.
    /// </summary>
    [Fact]
    public void Rewards_that_are_doubled_at_once_leave_no_hero_half_way()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = [Xp, Energy], level: 1);
        played.Player.NoAdsManager.AddNoAdsTime(1000);
        played.Enter(played.Stage(ECampaignChapterId.Chapter2, 5));
        var (finished, raised) = (played.Party[0], played.Party[1]);
        // Leaves the first hero a single point short of the next rank, and gives the second all
        // but 280 points of its maximum, so that the fight's experience carries both over a
        // border.
        finished.AddXp(finished.GetRemainingXpToRankUp() - 1);
        raised.AddXp(raised.MaxXp - 280);
        played.Fight.CompleteStage();
        played.Run.RunUntil(() => Objects.FindAll<CFightResultMenu>() is [{ MenuState: EMenuState.Opened }], within: 60);
        played.Run.Run(seconds: 0.3f);      // the bars are filling
        played.Game.Click("double");
        played.Run.Run(seconds: 8);

        var heroes = played.Run.Find<CFightResultHeroes>().Object;
        Assert.DoesNotContain(heroes.GetAllInChildren<CTweener>(), tweener => tweener.IsTweening);
        Assert.Equal(2, heroes.GetAllInChildren<Image>().Count(image => image.Object.Name == "raised"));
    }

    /// <summary>
    /// Starts the fight through CFightStarter and stops at the first frame that has a fight
    /// controller. The loading screen must still be up then, or the test would not cover the case
    /// it is about.
    /// </summary>
    [Fact]
    public void A_fight_that_is_over_before_the_loading_screen_has_gone_has_a_result()
    {
        using var played = new PlayedFight();
        var party = new Dictionary<ECellType, CHero?> { [ECellType.FrontLeft] = played.Party[0] };
        Assert.True(played.Game.Resolve<CFightStarter>().TryStart(played.Stage(ECampaignChapterId.Chapter2, 5), party, EMissionPayment.Energy));
        played.Run.RunUntil(() => Objects.FindAll<CFightController>().Length == 1, within: 60);
        Assert.True(played.Game.Resolve<CLoadingScreen>().IsShown);
        played.Run.Find<CFightController>().CompleteStage();
        played.AwaitMenu(EMenuId.FightResultMenu);
    }

    /// <summary>
    /// Each expected text lists the footer's buttons from the left, with amber ones in capitals, so
    /// exactly one word in capitals stands for one main way on.
    /// </summary>
    [Fact]
    public void Each_result_has_one_main_way_on()
    {
        using var played = new PlayedFight(wishes =>
        {
            wishes.defaultCurrencies = [Xp, Energy];
            (wishes.unlockDifficulty, wishes.unlockChapter, wishes.unlockStage) = (ECampaignDifficultyId.Hell, 7, 9);      // the very last stage
        }, level: 60);
        // The last stage of the last chapter of the highest difficulty has nothing after it, so
        // even a win offers no "next" there.
        var last = played.Player.GameModes.Campaign.Difficulties[^1].Chapters.Dungeons[^1].Stages[^1];
        Expect("stages party TRYAGAIN", last, isWon: false);
        Expect("stages party double TRYAGAIN", last, isWon: true);
        var first = played.Player.GameModes.ItemDungeons.Dungeons.Dungeons[0].Stages[0];
        Expect("stages party again double NEXT", first, isWon: true);
        Expect("stages party otherStage TRYAGAIN", first, isWon: false);
        Expect("OPPONENTS", stage: null, isWon: true);
        // This line and the one after it ask for the same thing and expect different buttons. The
        // calls share one player, and the second defeat in the arena is answered differently from
        // the first, so their order matters.
        Expect("again otherOpponents PROTECT", stage: null, isWon: false);
        Expect("again OPPONENTS", stage: null, isWon: false);

        // Enters the given stage, or the arena if there is none, ends the fight at once and
        // compares the buttons of its result.
        void Expect(string buttons, CStage? stage, bool isWon)
        {
            if (stage == null)
                played.EnterArena();
            else
                played.Enter(stage);
            if (isWon)
                played.Fight.CompleteStage();
            else
                played.Fight.LoseStage();
            played.AwaitMenu(EMenuId.FightResultMenu);
            Assert.Equal(buttons, Buttons(played));
        }
    }

    /// <summary>
    /// Two fights are ordered and only the first is entered by the test; the second has to start by
    /// itself. Each costs one of the 5 MultiBattle points, which leaves 3.
    /// </summary>
    [Fact]
    public void Fights_in_a_row_go_on_by_themselves_until_all_are_done()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = [Xp, Energy, new() { id = ECurrencyId.MultiBattle, value = 5 }]);
        var stage = played.Stage(ECampaignChapterId.Chapter2, 4);
        var run = new CMultiBattleSettings(played.Player, stage, 2, false, true, false, played.Game.Resolve<Client.IReward.Factory>());
        var gold = played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold);
        played.Enter(stage, multiBattle: run);
        played.Win();
        played.ArriveAgain();
        played.Win();

        Assert.Equal((2, 2, 3), (run.CurrentCountFights, run.CountWinBattles, played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.MultiBattle)));
        played.Run.RunUntil(() => played.Run.Find<CMultiBattleCompleteSubMenu>().Object.ActiveInHierarchy, within: 60);
        var won = played.Run.Find<CMultiBattleCompleteSubMenu>().Object.GetAllInChildren<CCurrencyRewardView>().Single(card => card.CurrencyReward.Currency.Id == ECurrencyId.Gold);
        // The summary's gold card has to show the sum of both fights, measured as the difference
        // in the player's own gold.
        Assert.Equal(played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold) - gold, won.CurrencyReward.Currency.Value);
        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
    }

    /// <summary>
    /// One point of energy is not enough for two fights, so the run has to buy more: 10 of the 20
    /// Hc are gone when the second begins. By then the queued hero has to stand where the finished
    /// one stood.
    /// </summary>
    [Fact]
    public void A_run_through_a_dungeon_buys_energy_and_lets_others_take_over_from_those_who_have_learnt_all()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies =
        [
            Xp, new() { id = ECurrencyId.Energy, value = 1 }, new() { id = ECurrencyId.Hc, value = 20 }, new() { id = ECurrencyId.MultiBattle, value = 5 },
        ], level: 60);
        var stage = played.Player.GameModes.ItemDungeons.Dungeons.Dungeons[0].Stages[0];
        var run = new CMultiBattleSettings(played.Player, stage, 2, true, true, false, played.Game.Resolve<Client.IReward.Factory>());
        var (finished, next) = (played.Party[1], played.Player.Heroes.HeroesList.First(hero => !hero.IsMaxLevel));
        run.AddHeroToQueue(next);
        // Everyone but the finished hero is marked as static, which leaves that hero's place as
        // the one to be handed over.
        foreach (var hero in played.Party.Where(hero => hero != finished))
            run.AddStaticHero(hero);
        played.Enter(stage, multiBattle: run);
        var info = played.Player.CurrentFightInfo;
        // Remembered before the first win, because the finished hero can no longer be found by
        // value after the exchange.
        var place = info.HeroPositions.First(place => place.Value == finished).Key;
        played.Win();

        // The next point of energy is on the server already, and not yet in the game.
        var wallet = played.Player.PlayerCurrencies;
        // The moment when the next point is due, in Unix seconds: a last refresh at 1000 and 300
        // seconds per point give 1300. The clock is then set 3 seconds earlier, to 1297, and
        // stands there.
        var growth = wallet.LastEnergyRefreshTimestamp + CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(wallet.GetMaxEnergy());
        UtcClock.Use(() => DateTime.UnixEpoch.AddSeconds(growth - 3));
        played.ArriveAgain();
        Assert.Equal((next, 10), (info.HeroPositions[place], played.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc)));
        played.Win();

        var owned = Describe(played.Player);
        played.Game.Restart();
        Assert.Equal(owned, Describe(played.Player));
    }

    /// <summary>
    /// A run of five that the player stops in its first fight counts as "1/1", because the rest is
    /// called off. After a defeat the five stay in the count, as "1/5".
    /// </summary>
    [Theory]
    [InlineData(true, "1/1", "Stopped by you")]
    [InlineData(false, "1/5", "Stopped after a defeat")]
    public void Fights_in_a_row_end_early_and_say_why(bool isStopped, string fights, string reason)
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = [Xp, Energy, new() { id = ECurrencyId.MultiBattle, value = 5 }]);
        var stage = played.Stage(ECampaignChapterId.Chapter2, 4);
        played.Enter(stage, multiBattle: new(played.Player, stage, 5, false, true, false, played.Game.Resolve<Client.IReward.Factory>()));
        if (isStopped)
        {
            // Waits for the first round, so that Escape opens the pause menu of a running fight.
            // The fight itself is still won; stopping only keeps further ones from starting.
            played.Run.RunUntil(() => played.Fight.CurrentRound == 1, within: 60);
            played.Run.Press(Key.Escape);
            played.AwaitMenu(EMenuId.PauseMenu);
            played.Game.Click("stopMultiBattle");
            played.Win();
        }
        else
        {
            played.Fight.LoseStage();
        }

        played.Run.RunUntil(() => played.Run.Find<CMultiBattleCompleteSubMenu>().Object.ActiveInHierarchy, within: 60);
        played.Run.Run(1);
        Assert.Equal((fights, reason), (played.Game.TextOf("fights"), played.Game.TextOf("reason")));
    }

    /// <summary>
    /// The first click on "exit" ends the run and brings up the summary. The second falls on the
    /// same spot right after it and must not close that too; a click 0.6 seconds later has to work.
    /// </summary>
    [Fact]
    public void A_double_click_that_ends_a_run_does_not_leave_its_summary()
    {
        using var played = new PlayedFight(wishes => wishes.defaultCurrencies = [Xp, Energy, new() { id = ECurrencyId.MultiBattle, value = 5 }]);
        var stage = played.Stage(ECampaignChapterId.Chapter2, 4);
        played.Enter(stage, multiBattle: new(played.Player, stage, 5, false, true, false, played.Game.Resolve<Client.IReward.Factory>()));
        played.Win();
        // Kept as a point on the screen, because the later clicks are aimed at whatever lies there
        // by then.
        var exit = played.Run.Find<RectTransform>("exit").WorldArea.Center;
        played.Run.Click(exit);
        played.Run.Click(exit);
        Assert.False(played.Game.Resolve<CLoadingScreen>().IsShown);
        played.Run.Run(0.6f);
        played.Run.Click(exit);
        Assert.True(played.Game.Resolve<CLoadingScreen>().IsShown);
    }

    /// <summary>The ways on, from the left. Those in amber shout.</summary>
    private static string Buttons(PlayedFight played) => string.Join(' ',
        from button in played.Run.Find<CFightResultMenu>().Transform.Find("footer")!.Object.GetAllInChildren<Button>()
        let name = button.Object.Name
        select button.Image!.Sprite!.Name.EndsWith("ButtonAmber", StringComparison.Ordinal) ? name.ToUpperInvariant() : name);

    /// <summary>
    /// One line for each currency but the first value of the enum, then one for each hero with
    /// rank, level and experience. As text it can be compared in one step, and a failed test points
    /// to the line that differs.
    /// </summary>
    private static string Describe(CPlayer player) => string.Join('\n',
    [
        .. Enum.GetValues<ECurrencyId>().Skip(1).Select(id => $"{id} {player.PlayerCurrencies.GetValueCurrencyById(id)}"),
        .. player.Heroes.HeroesList.Select(hero => $"{hero.Uid} {hero.Id}: {hero.Rank} {hero.Level} {hero.Xp}"),
    ]);
}
