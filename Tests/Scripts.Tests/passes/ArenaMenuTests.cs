/*
 * Plays the arena through its menus in a headless game: setting a defence, refreshing opponents,
 * fighting, and buying back a lost streak. Each test starts a PlayedFight with the means from
 * Prepare, and most then call SetDefence, without which there are no opponents to choose from.
 * Fight leads from the opponents' menu into the battle, Lose goes on to the offer that protects
 * the streak, and the tests read the outcome from the player's arena and currencies. Clicks take
 * effect over time, so the game is run for a while before a result is checked.
 */
using Client;
using Engine;
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>The player sets a defence, chooses opponents, fights and protects what he has won.</summary>
[Collection("Engine")]
public sealed class ArenaMenuTests
{
    /// <summary>
    /// Counts seconds here, whatever the constant behind it is called: it goes into AddSeconds and
    /// into clockOffset.
    /// </summary>
    private const int Hour = CArenaConfig.RefreshTimeMinutes;

    [Fact]
    public void The_first_visit_leads_over_a_defence_to_opponents_who_are_the_same_after_a_restart()
    {
        using var played = new PlayedFight(Prepare);
        var game = played.Game;
        OpenDefence(game);
        // With no hero chosen, Escape must not leave the menu; the hint says why.
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ArenaDefenceMenu));
        Assert.Contains(Objects.FindAll<CSimpleTooltip>(), tooltip => tooltip.IsActive && tooltip.Content == "Choose heroes to guard your arena");

        game.Click("hero1");
        // The second click adds another hero and does not take the first one back, as the count of
        // two below shows.
        game.Click("hero1");
        game.Click("done");
        game.Run.Run(2);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu));
        Assert.Equal((2, 4), (Arena(game).Defense.Heroes.Count, Cards().Length));
        Assert.True(Cards()[0].Object.GetAllInChildren<Button>().Length > 0);

        // Kept as text, because a restart builds new objects and only their values can be
        // compared.
        var known = Describe(game);
        game.Restart();
        Assert.Equal(known, Describe(game));

        // What has not been changed is not sent again, and two heroes are still two.
        OpenDefence(game);
        Assert.Equal(2, game.Run.Find<CHeroesCollection>().CountSelectedCards);
        // This time Escape leaves an unchanged defence. Had it been sent as a new one, other
        // opponents might have come and the text would differ.
        game.Run.Press(Key.Escape);
        game.Run.Run(2);
        Assert.Equal(known, Describe(game));
    }

    [Fact]
    public void New_opponents_cost_crystals_or_a_video_and_nothing_once_an_hour()
    {
        using var played = new PlayedFight(Prepare);
        var game = played.Game;
        SetDefence(played);
        var crystals = Amount(game, ECurrencyId.Hc);

        // Compared by reference further down: a refresh puts a new collection in place of this
        // one, so the check holds even if some opponents come again.
        var first = Arena(game).Enemies;
        game.Click("refresh/now");
        // Goes through the run directly, so that the button can be checked straight after the
        // click, before more time passes. The price of 3 must be gone just once.
        game.Run.Click("currency/pay");
        Assert.False(game.Run.Find<Button>("currency/pay").Interactable);        // a second click pays nothing
        game.Run.Run(1);
        Assert.Equal(crystals - 3, Amount(game, ECurrencyId.Hc));
        Assert.NotSame(first, Arena(game).Enemies);

        game.Click("refresh/now");
        game.Click("video/watch");
        // Long enough for the video to end and the menu to close by itself. One of the day's
        // videos is then used up and 4 remain.
        game.Run.Run(8);
        Assert.Equal(4, game.Player.PlayerCurrencies.RemainingAds(ERewardedVideoPlacement.RefreshArenaEnemies));
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu));

        game.Click("refresh/now");
        // The clock jumps while the offer is open. The menu must close without a click, since the
        // refresh has become free in the meantime.
        var later = UtcClock.Now.AddSeconds(Hour);
        UtcClock.Use(() => later);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu));       // nobody pays for what is free by now

        game.Restart(clockOffset: Hour);
        var old = Arena(game).Enemies;
        game.Menus.OpenArenaEnemySelectMenu(EMenuId.GameModes);
        game.Run.Run(1);
        // The free refresh works once. The next click on the button leads to the paid offer again,
        // and the crystals are still only the 3 from the beginning down.
        game.Click("refresh/free");
        Assert.NotSame(old, Arena(game).Enemies);
        game.Click("refresh/now");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.RefreshArenaEnemiesMenu));
        Assert.Equal(crystals - 3, Amount(game, ECurrencyId.Hc));
    }

    [Fact]
    public void A_league_that_locks_while_the_party_is_chosen_costs_no_energy()
    {
        using var played = new PlayedFight(Prepare);
        var game = played.Game;
        SetDefence(played);
        // Starts the game 60 seconds before the league locks. The jump of 90 seconds further down
        // then puts the clock about 30 seconds past the lock, while the party is already chosen.
        game.Restart(clockOffset: game.Player.League.LockTime - CTime.UnixTimestamp() - 60);
        game.Menus.OpenArenaEnemySelectMenu(EMenuId.GameModes);
        game.Run.Run(1);
        game.Click("battle");
        game.Click("auto");
        game.Run.Run(1.5f);
        // Noted before the attempt, so that the check afterwards shows that the refused start took
        // nothing.
        var energy = Amount(game, ECurrencyId.ArenaEnergy);

        var later = UtcClock.Now.AddSeconds(90);
        UtcClock.Use(() => later);
        game.Click("large");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.PartySelect));
        Assert.Contains(Objects.FindAll<CSimpleTooltip>(), tooltip => tooltip.IsActive && tooltip.Content == "The league is over: have a look at it first");
        Assert.Equal(energy, Amount(game, ECurrencyId.ArenaEnergy));

        // Nor can energy be bought for it.
        game.Menus.OpenNotEnoughEnergyMenu(_ => { }, ECurrencyId.ArenaEnergy, ERewardedVideoPlacement.ArenaVideoEnter, isAdsAvailable: true);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.PartySelect));
    }

    [Fact]
    public void A_lost_streak_comes_back_for_nothing_then_for_crystals()
    {
        using var played = new PlayedFight(Prepare, level: 60);
        var game = played.Game;
        SetDefence(played);
        Fight(played);
        played.Win();
        game.Click("opponents");
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu" && game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu), within: 60);
        game.Run.Run(1);
        // One of the four opponents is beaten, so three remain.
        Assert.Equal((1, 3), (Arena(game).WinStreak, Arena(game).GetCountRemainingStage()));

        Lose(played);
        // The first protection is free and brings the streak back to 1. The second defeat
        // therefore has something to lose again, and this time it costs crystals.
        game.Click("free/pay");
        Assert.Equal(1, Arena(game).WinStreak);
        played.AwaitMenu(EMenuId.FightResultMenu);
        game.Click("opponents");
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu" && game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu), within: 60);
        game.Run.Run(1);

        // Closed once, the offer waits behind its button.
        Lose(played);
        Assert.False(IsHintShown());            // it would cover a corner of the offer
        game.Click("protection/close");
        // Closing the offer gives the streak up for now, but the hint keeps a way back to it.
        Assert.Equal(0, Arena(game).WinStreak);
        game.Run.Run(1);
        Assert.True(IsHintShown());
        game.Click("protect");
        played.AwaitMenu(EMenuId.StreakProtection);
        var crystals = Amount(game, ECurrencyId.Hc);
        game.Run.Click("currency/pay");
        game.Run.Run(2);
        // Paying 5 crystals restores the streak. The restart below shows that the server has heard
        // of both the payment and the streak.
        Assert.Equal((1, crystals - 5), (Arena(game).WinStreak, Amount(game, ECurrencyId.Hc)));

        game.Restart();
        Assert.Equal((1, crystals - 5), (Arena(game).WinStreak, Amount(game, ECurrencyId.Hc)));
    }

    [Fact]
    public void Won_trophies_join_those_of_this_league_and_no_others()
    {
        using var played = new PlayedFight(player =>
        {
            // Prepare assigns the whole array, so it has to run before the trophies are added; the
            // other way round they would be lost.
            Prepare(player);
            player.defaultCurrencies = [.. player.defaultCurrencies, new() { id = ECurrencyId.LeaguePoints, value = 500 }];
        });
        var game = played.Game;
        SetDefence(played);
        Fight(played);
        // The 500 trophies from the start do not belong to this league, so the count begins at 0.
        // A win brings 10, the defeat below takes 5, and the next win leads from 5 to 15.
        WinAndSeeTrophiesRise("0", "10");
        Leave("opponents");

        Lose(played);
        Assert.Equal(5, Amount(game, ECurrencyId.LeaguePoints));
        game.Click("protection/close");
        game.Run.Run(1);
        Leave("otherOpponents");

        Fight(played);
        WinAndSeeTrophiesRise("5", "15");
        game.Restart();
        Assert.Equal(15, Amount(game, ECurrencyId.LeaguePoints));

        // Whoever connects anew the next day has lost some to attacks, and new energy for the arena. The log calls neither a fault.
        var later = UtcClock.Now.AddHours(20);
        UtcClock.Use(() => later);
        game.Resolve<CSceneManager>().LoadGameRestart();
        // Waits for the loading scene first. The main menu may still be the active scene right
        // after the call, and waiting for it alone could end before the restart has begun.
        game.Run.RunUntil(() => Scenes.Active.Name == "GameLoad", within: 20);
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu", within: 20);
        // Attacks on the defence are not fixed in advance, so only the limits are checked: no more
        // than the 15 from before, and never below zero.
        Assert.InRange(Amount(game, ECurrencyId.LeaguePoints), 0, 15);

        void Leave(string button)
        {
            // Scene and menu are awaited together, because the main scene can be active before the
            // arena's menu has opened in it.
            game.Click(button);
            game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu" && game.Menus.IsCurrentMenu(EMenuId.ArenaEnemySelectMenu), within: 60);
            game.Run.Run(1);
        }

        void WinAndSeeTrophiesRise(string before, string after)
        {
            // Autoplay and fifty-fold speed bring the fight to its end without further input.
            played.Hand.SetAutoplay(true);
            played.Fight.TimeController.SetTimescale(50);
            played.Run.RunUntil(() => ShownTrophies() != null, within: 600);
            Assert.Equal(before, ShownTrophies());
            var last = before;
            // The number climbs on the screen, so it is read every tenth of a second until the
            // field disappears. The last value seen must be the final one, which also proves that
            // the climb is finished before the field goes.
            while (ShownTrophies() is { } shown)
            {
                last = shown;
                played.Run.Run(0.1f);
            }
            Assert.Equal(after, last);
        }

        // Gives null while no trophy field is visible, which both loops above rely on. Two visible
        // ones would throw.
        static string? ShownTrophies() => Objects.FindAll<CCurrencyField>()
            .SingleOrDefault(field => field.Object.ActiveInHierarchy && field.Id == ECurrencyId.LeaguePoints)?.Object.GetAllInChildren<Label>()[0].Text;
    }

    /// <summary>
    /// Replaces all starting currencies. The experience provides heroes, the arena energy pays for
    /// the fights, and the crystals cover refreshes and protection.
    /// </summary>
    private static void Prepare(CConnectionData player) => player.defaultCurrencies =
        [new() { id = ECurrencyId.PlayerXp, value = 20_000 }, new() { id = ECurrencyId.ArenaEnergy, value = 10 }, new() { id = ECurrencyId.Hc, value = 50 }];

    private static void OpenDefence(TestGame game)
    {
        game.Menus.OpenArenaDefenceMenu(canOpenArenaSelectMenuOnClosedMenu: true, closeCurrentMenu: true);
        game.Run.Run(1);
    }

    private static void SetDefence(PlayedFight played)
    {
        OpenDefence(played.Game);
        played.Game.Click("auto");
        played.Run.Run(1.5f);
        // With heroes chosen, Escape closes the menu and hands the defence in, and the answer
        // brings the opponents. The pauses leave time for the automatic choice and for that
        // answer.
        played.Run.Press(Key.Escape);
        played.Run.Run(2);
        Assert.NotEmpty(Arena(played.Game).Enemies!);
    }

    /// <summary>Against the weakest who is left.</summary>
    private static void Fight(PlayedFight played)
    {
        // Takes the first who is not beaten yet and throws when none is left, so a test can win
        // only as many fights as there are opponents.
        var opponent = Arena(played.Game).Enemies!.First(enemy => !enemy.IsWon).Index;
        played.Run.Find<CArenaEnemySelectMenu>().OpenPartySelectMenu(opponent);
        played.Run.Run(1);
        // An earlier fight may have left its party selected. The automatic choice is used only
        // when there is none, so that it does not disturb that party.
        if (!played.Run.Find<CPartySelectMenu>().IsSelectedHeroesForFight)
        {
            played.Game.Click("auto");
            played.Run.Run(1.5f);
        }
        played.Run.Click("large");
        played.Run.RunUntil(() => Objects.FindAll<CFightController>().Length == 1, within: 60);
        // Hands over the stage that the scene manager has loaded, so that played.Fight, which the
        // callers use next, belongs to this battle.
        played.Arrive(played.Game.Resolve<CSceneManager>().CurrentStage!);
    }

    private static void Lose(PlayedFight played)
    {
        // Must come before the fight starts, or the heroes would play by themselves and might win
        // before LoseStage is called.
        Arena(played.Game).SetGameValues(useAutoplay: false, speedIndex: 0);
        Fight(played);
        played.AwaitTurn();
        played.Fight.LoseStage();
        // The offer appears because there is a streak to protect: callers have won before, or have
        // had their streak restored.
        played.AwaitMenu(EMenuId.StreakProtection);
    }

    private static CArena Arena(TestGame game) => game.Player.GameModes.Arena;

    private static bool IsHintShown() => Objects.FindAll<CDefeatTableHint>().Any(hint => hint.Object.ActiveInHierarchy);

    private static CArenaStageCard[] Cards() => [.. Objects.FindAll<CArenaStageCard>().Where(card => card.Object.ActiveSelf)];

    private static int Amount(TestGame game, ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);

    /// <summary>
    /// Covers the place and identity of the defenders and the index, name and power of the
    /// opponents. The opponents must have been loaded already.
    /// </summary>
    private static string Describe(TestGame game) => string.Join('\n',
    [
        .. Arena(game).Defense.GetDefenceHeroes().Select(hero => $"{hero.Cell} {hero.HeroUid}"),
        .. Arena(game).Enemies!.Select(enemy => $"{enemy.Index} {enemy.Username} {enemy.Power}"),
    ]);
}
