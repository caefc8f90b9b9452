/*
 * Plays the way from a campaign stage through the choice of a party to the fight, driven by clicks
 * in a running game. OpenStage brings up the party menu for a stage of the Normal difficulty, and
 * CountCards tells how many hero cards are still on offer in the grid. The tests compare what
 * CHeroesCollection holds as selected with what the player's data say once the party has set out,
 * such as the energy, the crystals and CurrentFightInfo. Each test starts a game of its own with
 * the player that CampaignPlayer.Prepare sets up.
 */
using Client;
using Engine;
using Server;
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
        // Tuples compare item by item, so rank decides and level only breaks a tie. The first card
        // of the grid has to show this same hero.
        var strongest = game.Player.Heroes.HeroesList.MaxBy(hero => (hero.Rank, hero.Level))!;

        var lastRound = game.TextOf("enemyPower");
        game.Click("round1");
        Assert.NotEqual(lastRound, game.TextOf("enemyPower"));

        var hint = game.Run.Find<Image>("choose").Object;
        Assert.True(hint.ActiveSelf);
        game.Click("hero1");
        Assert.False(hint.ActiveSelf);
        Assert.Same(strongest, grid.SelectedHeroes[ECellType.FrontRight]);
        game.Click("flankLeft");
        // The click on the empty flank before this makes it the cell that the next hero goes to. A
        // click on a cell that is taken, as below, sends its hero away instead.
        game.Click("hero1");
        Assert.NotNull(grid.SelectedHeroes[ECellType.FlankLeft]);
        game.Click("frontRight");
        Assert.DoesNotContain(strongest, grid.SelectedHeroes.Values);

        game.Click("auto");
        game.Run.Run(1.5f);
        Assert.Equal(5, grid.CountSelectedCards);
        // A chosen hero's card leaves the grid, so the cards on show and the five chosen must add
        // up to all heroes.
        Assert.Equal(game.Player.Heroes.HeroesList.Count - 5, CountCards(grid));

        // Copied before the party sets out, because the late click below aims at the selection
        // itself. As sets, the parties are compared by who is in them, not by where they stand.
        var party = grid.SelectedHeroes.Values.ToHashSet();
        var right = game.Run.Find<RectTransform>("frontRight").WorldArea.Center;
        game.Run.Click("large");
        game.Run.Click(right);          // comes too late to leave a hero at home
        Assert.Equal(0, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
        Assert.Equal(party, game.Player.CurrentFightInfo.Heroes!.ToHashSet());
        Assert.Equal(party, game.Player.CurrentFightInfo.HeroPositions.Values.ToHashSet());
        Assert.Same(stage, game.Player.GameModes.Campaign.GetLastPlayedStage());
    }

    [Fact]
    public void Whoever_was_chosen_just_before_the_screen_closed_is_free_again()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        OpenStage(game);
        game.Run.Click("hero1");
        // No time is run between the click and Escape, so the screen closes right upon the choice.
        // A hero who stayed marked as chosen would lack a card when the screen opens again.
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        OpenStage(game);
        Assert.Equal(game.Player.Heroes.HeroesList.Count, CountCards(game.Run.Find<CHeroesCollection>()));
    }

    [Fact]
    public void Whoever_is_chosen_in_the_frame_in_which_the_party_sets_out_stays_at_home()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        OpenStage(game);
        game.Click("hero1");
        game.Run.Click("hero1");
        game.Run.Find<CPartySelectMenu>().PlayStage(EMissionPayment.Energy);
        game.Run.Step(2);
        // Cells without a hero may be in HeroPositions as null, hence the filter. One hero is
        // left: the first, chosen before the start, and not the second.
        Assert.Single(game.Player.CurrentFightInfo.HeroPositions.Values, hero => hero != null);
    }

    [Fact]
    public void After_the_fight_the_stages_are_back_and_without_energy_crystals_begin_the_next_fight_once()
    {
        using var played = new PlayedFight(CampaignPlayer.Prepare, party: EHeroId.Samurai);
        var (game, stage) = (played.Game, OpenStage(played.Game));
        game.Player.GameModes.Campaign.SetGameValues(useAutoplay: true, speedIndex: 0);
        game.Click("auto");
        game.Run.Run(1.5f);
        game.Run.Click("large");
        Assert.Equal(0, Amount(ECurrencyId.Energy));
        played.Arrive(stage);
        played.AwaitMenu(EMenuId.FightResultMenu);

        game.Click("stages");
        // The scene alone is not enough: the stage menu must also be open in it before its buttons
        // can be clicked.
        game.Run.RunUntil(() => Scenes.Active.Name == "MainMenu" && game.Menus.IsCurrentMenu(EMenuId.StageSelectMenu), within: 60);
        game.Run.Run(1);
        game.Click("stage4/battle");
        game.Click("auto");
        game.Run.Run(1.5f);
        game.Click("large");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.NotEnoughEnergy));

        // Stages are counted from zero here, so index 3 is the one behind the button "stage4".
        var next = played.Stage(ECampaignChapterId.Chapter2, 3);
        game.Run.Click("refill/pay");
        Assert.Equal((10, 9), (Amount(ECurrencyId.Hc), Amount(ECurrencyId.Energy)));
        played.Arrive(next);

        game.Restart();
        // The same numbers after a restart show that the crystals were paid and the energy used
        // just once, and that both were kept.
        Assert.Equal((10, 9), (Amount(ECurrencyId.Hc), Amount(ECurrencyId.Energy)));

        int Amount(ECurrencyId id) => game.Player.PlayerCurrencies.GetValueCurrencyById(id);
    }

    [Fact]
    public void A_fight_that_the_server_refuses_goes_on_under_a_message_and_costs_nothing_in_the_end()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        OpenStage(game);
        game.Click("hero1");
        game.Run.Expect("InternalServerError");
        // Only the request that starts the fight fails; the rest of the traffic is answered as
        // usual.
        game.Faults = new ServerFaults { HitId = EHitId.StartFightRequest, Error = EErrorState.InternalServerError };

        game.Run.Click("large");
        game.Run.Find<CPartySelectMenu>().PlayStage(EMissionPayment.Energy);        // as a second click would
        game.Run.RunUntil(() => Scenes.Active.Name == "Brnovia", within: 60);
        game.Run.Run(1);
        // The fight's scene has loaded in spite of the refusal, and the message lies in the
        // persistent menus above it.
        Assert.True(game.Resolve<CPersistentMenuManager>().IsActive());

        game.Restart();
        // One energy is what the player had before, so neither the refused start nor the second
        // call of PlayStage has cost any.
        Assert.Equal(1, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Energy));
    }

    [Fact]
    public void The_best_party_is_chosen_by_power_role_and_what_the_enemies_are_weak_against()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        OpenStage(game, chapterIndex: 0, stageIndex: 9);        // only enemies of the water
        var grid = game.Run.Find<CHeroesCollection>();
        // The bonuses are percentages against water: fire loses half, air gains half, the other
        // two stay as they are.
        Assert.Equal([-50, 50, 0, 0], ((EAffinity[])[EAffinity.Fire, EAffinity.Air, EAffinity.Water, EAffinity.Aether]).Select(grid.GetAffinityBonus));

        var free = game.Player.Heroes.HeroesList;
        // Power is weighted by the affinity bonus and by 1.2 for the wanted role. With no bonus a
        // tank of power 100 counts 120 and goes before another hero of power 110.
        var tank = free.MaxBy(hero => hero.Power * (1 + grid.GetAffinityBonus(hero.Affinity.Id) / 100) * (hero.Role.Id == EHeroRole.Tank ? 1.2f : 1));
        Assert.Same(tank, grid.DefineHighHeroForCell(EHeroRole.Tank, ECellType.FrontLeft, canUseHeroWithMaxLvl: true, ignoreUsage: true));
    }

    /// <summary>
    /// Both indexes count from zero. The second that runs before the return gives the menu time to
    /// open, so that callers can click at once.
    /// </summary>
    private static CCampaignStage OpenStage(TestGame game, int chapterIndex = 1, int stageIndex = 2)
    {
        var difficulty = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!;
        var chapter = difficulty.Chapters.Get(chapterIndex);
        game.Menus.OpenPartySelectMenu(chapter.Stages[stageIndex], EGameMode.Campaign, chapter, difficulty);
        game.Run.Run(1);
        return chapter.Stages[stageIndex];
    }

    /// <summary>
    /// Rows resting in the pool and hidden cards within a row are left out, so only cards on show
    /// are counted.
    /// </summary>
    private static int CountCards(CHeroesCollection grid) =>
        grid.PoolableItemsPool.Where(row => !row.IsPooled).Sum(row => row.HeroCards.Count(card => card.Object.ActiveSelf));
}
