/*
 * Plays the first missions of the progression list against a real local server, each in its turn,
 * and claims its reward before going on to the next. The test loops over the missions, and Do
 * chooses by the type of a mission the helper that gives the player what is needed and sends the
 * requests. All helpers share the player field, which the test sets first. They read player.State,
 * which is only as new as the last connection, so the test connects again after each attempt and
 * each claim.
 */
using ServerData;

namespace Server.Tests;

/// <summary>Plays one mission after the other, and so comes through most of what the server answers.</summary>
public sealed class MissionChainTests
{
    /// <summary>
    /// Counted from the front of the list. Raising it can bring in a type of mission that Do has no
    /// case for, and the test then fails there.
    /// </summary>
    private const int CountMissions = 30;
    /// <summary>
    /// Per mission, not in all. It must exceed the highest count of a mission that gains one task
    /// per attempt, and it ends a loop that would otherwise run forever.
    /// </summary>
    private const int MaxAttempts = 20;

    /// <summary>
    /// Stays null until the test has a server to connect to; no helper can run before that.
    /// </summary>
    private TestPlayer player = null!;

    [Fact]
    public void Every_mission_can_be_done_in_its_turn()
    {
        // Play.Give needs a developer server. TestServer replaces the empty folder with a
        // temporary one and hands DoCrypt on to its players, so both sides agree on it.
        using var server = new TestServer(new ServerOptions { Folder = "", IsDeveloper = true, DoCrypt = false });
        player = server.Connect(Play.BeginAt(
            ETutorialSequenceId.SecondSummoning, new StagePlace(EGameMode.Campaign, ECampaignDifficultyId.Hell, CCampaignConfig.ChaptersCount, 0)));
        // Gives Strongest a hero of high level to find. This form of Give connects again, so she
        // is already in the state when the loop begins.
        player.Give(EHeroId.Witch, 6, 60);
        foreach (var mission in CGameValuesConfig.ProgressionQuestsConfig.ProgressionQuests.Take(CountMissions))
        {
            // Shows that the last claim moved the player on to just this mission; a skipped or
            // repeated one is caught here and not by a puzzling failure later.
            Assert.Equal(mission.Index, Current.Id);
            // A mission that is already fulfilled skips the loop and goes straight to the claim.
            // With a count of 3 and one task per attempt, Do runs for attempts 0, 1 and 2.
            for (var attempts = 0; Current.DoneTasksCount < mission.Count; attempts++)
            {
                Assert.True(attempts < MaxAttempts, $"Mission {mission.Index}, {mission.Id}, does not get on");
                Do(mission);
                player.Connect();
            }
            // Sent once the count is full; Ask fails the test if the server refuses.
            player.Ask<CClaimMissionRewardsHitResponse>(new CClaimMissionRewardsHitRequest([], mission.Id, mission.Index, 0));
            player.Connect();
        }
        // Strictly above the level that unlocks multi battles; merely reaching it would not do.
        Assert.True(player.State.PlayerLevelProgress.Level > CPlayerLevelConfig.MultiBattleUnlockedPlayerLevel);
    }

    private CTaskTransportData Current => player.State.PlayerProgressionQuestsTransportData.CurrentProgressionQuest;

    /// <summary>
    /// By level alone, without regard to rank or items; among equals the first one is taken. The
    /// player must own at least one hero.
    /// </summary>
    private int Strongest => player.State.Heroes.Heroes.MaxBy(hero => hero.Level)!.Uid;

    /// <summary>
    /// One call is one attempt and need not finish the mission, as the loop of the test comes back
    /// until the count is reached.
    /// </summary>
    private void Do(CProgressionQuestConfig mission)
    {
        switch (mission)
        {
            case CCompleteCampaignStageProgressionQuestConfig stage:
                WinUpTo(Mission.PlaceOf(stage));
                break;
            case CCompleteStageOnMaxStarsProgressionQuestConfig stage:
                Win(Mission.PlaceOf(stage));
                break;
            case CCompleteItemDungeonsStageProgressionQuestConfig stage:
                WinUpTo(Mission.PlaceOf(stage));
                break;
            // Has to stand before the case for the bare star type, which would otherwise take the
            // campaign's stars as well and send them to the item dungeons.
            case CCompleteDungeonProgressionQuestConfig or CGetXStarsProgressionQuestConfig { GameMode: EGameMode.Campaign }:
                WinNextStageOfCampaign();
                break;
            case CGetXStarsProgressionQuestConfig:
                WinNextStageOfItemDungeons();
                break;
            case CUseHeroXpPotionsXTimesProgressionQuestConfig:
                DrinkPotions(mission.Count);
                break;
            case CLevelUpHeroXTimesProgressionQuestConfig level:
                DrinkNectar(level);
                break;
            // The mission names the rank to reach, so the hero starts one below it: for rank 3 he
            // is given with rank 2.
            case CRankUpHeroXTimesProgressionQuestConfig rank:
                RankUpFrom(rank.Rank - 1);
                break;
            // Rank and level are targets. Rank 1 with level 10 raises only the level, while the
            // next case goes to rank 2 and its first level.
            case CLevelUpItemXTimesProgressionQuestConfig level:
                UpgradeItem(level.ItemType, rank: 1, level: 10);
                break;
            case CRankUpItemXTimesProgressionQuestConfig rank:
                UpgradeItem(rank.ItemType, rank: 2, level: 1);
                break;
            case CBuyCurrencyTraderOfferXTimesProgressionQuestConfig offer:
                BuyFromTrader(offer.CurrencyId);
                break;
            case CCompleteAllDailyQuestsProgressionQuestConfig:
                CompleteDailyQuests();
                break;
            case CSignInProgressionQuestConfig:
                SignIn();
                break;
            case CPlayArenaBattlesProgressionQuestConfig:
                WinInArena();
                break;
            case CCompleteMultiBattleProgressionQuestConfig:
                WinMultiBattle();
                break;
            // Fails at once with the id of the mission, instead of using up all attempts without
            // progress.
            default:
                Assert.Fail($"Nobody plays {mission.Id} yet");
                break;
        }
    }

    /// <summary>
    /// Indices begin at zero and the last is included: for index 2 the stages 0, 1 and 2 are
    /// fought, even those that were won before.
    /// </summary>
    private void WinUpTo(StagePlace place)
    {
        for (var index = 0; index <= place.Index; index++)
            Win(place with { Index = index });
    }

    /// <summary>
    /// Play.Begin pays with energy by default, so each fight gets its own supply and the long chain
    /// does not run dry.
    /// </summary>
    private void Win(StagePlace place)
    {
        player.Give(ECurrencyId.Energy, 10);
        player.Win(place, Strongest);
    }

    /// <summary>
    /// A difficulty or chapter counts as finished once its last stage is completed. The search
    /// takes the first unfinished chapter of the first unfinished difficulty, and First throws when
    /// none is left.
    /// </summary>
    private void WinNextStageOfCampaign()
    {
        var difficulty = player.State.GameModes.Campaign.Difficulties.First(difficulty => !difficulty.Chapters[^1].Stages[^1].Completed);
        var chapter = difficulty.Chapters.First(chapter => !chapter.Stages[^1].Completed);
        // Stages are won in order, so the number of completed ones is the index of the next: with
        // 0 to 3 completed, the count of 4 points at the fifth.
        Win(new StagePlace(EGameMode.Campaign, difficulty.Id, chapter.Id, chapter.Stages.Count(stage => stage.Completed)));
    }

    /// <summary>
    /// Same search as in the campaign, but one level less deep, as dungeons are not grouped by
    /// difficulty.
    /// </summary>
    private void WinNextStageOfItemDungeons()
    {
        var dungeon = player.State.GameModes.ItemDungeons.ItemDungeons.First(dungeon => !dungeon.Stages[^1].Completed);
        Win(new StagePlace(EGameMode.ItemDungeons, default, dungeon.Id, dungeon.Stages.Count(stage => stage.Completed)));
    }

    private void WinInArena()
    {
        // Needed for the first battle only; later attempts find the defence in the state, because
        // the test has connected in between.
        if (player.State.GameModes.Arena.Defense.Heroes.Length == 0)
            player.Ask<CArenaSetupDefenceResponse>(new CArenaSetupDefenceRequest([new CDungeonHero(Strongest, ECellType.Back)], 0));
        // An arena fight names its opponent by the position in this list; the result is -1 when
        // all are beaten.
        var opponent = Array.FindIndex(player.State.GameModes.Arena.Enemies, enemy => !enemy.IsWon);
        if (opponent < 0)
        {
            player.Give(ECurrencyId.Hc, 3);
            player.Ask<CArenaGenerateEnemiesResponse>(new CArenaGenerateEnemiesRequest(EArenaRefreshPayment.Currency, 0));
            // The state still holds the old list, so it can't be searched again; in the new one
            // nobody is beaten yet and the first will do.
            opponent = 0;
        }
        player.Give(ECurrencyId.ArenaEnergy, 1);
        player.Win(new StagePlace(EGameMode.Arena, default, 0, opponent), Strongest);
    }

    /// <summary>
    /// Sends both halves of the fight itself, because Play.Win can't pass on the settings of a
    /// multi battle. Only the start carries them; the end is an ordinary one.
    /// </summary>
    private void WinMultiBattle()
    {
        player.Give(ECurrencyId.Energy, 10);
        player.Ask<CStartFightHitResponse>(Play.Begin(StagePlace.First, [Strongest], multiBattle: new(1, false, false, false)));
        player.Ask<CEndFightHitResponse>(Play.End(StagePlace.First, [Strongest]));
    }

    /// <summary>
    /// The debug requests complete the quests one by one; the reward for having done them all can
    /// be claimed only after that, so it comes last.
    /// </summary>
    private void CompleteDailyQuests()
    {
        foreach (var quest in player.State.PlayerQuests.DailyQuests)
            player.Ask<CCompleteQuestsDebugHitResponse>(new CCompleteQuestsDebugHitRequest((EDailyQuestId)quest.Id, default, default, default, 0));
        player.Ask<CQuestHitResponse>(new CQuestHitRequest(
            new CClaimQuestRewardsHitRecord(EQuestType.Daily, (int)EDailyQuestId.CompleteAllDailyQuests, default), 0));
    }

    /// <summary>
    /// Migrates to the player's own ticket and keeps the current progress, so the same user goes on
    /// afterwards. Only then is the mission reported.
    /// </summary>
    private void SignIn()
    {
        player.Ask<CMigrateResponse>(new CMigrateRequest(useCurrent: true, player.Ticket, 0));
        player.Ask<CCompleteSignInProgressionQuestHitResponse>(new CCompleteSignInProgressionQuestHitRequest(0));
    }

    private void BuyFromTrader(ECurrencyId currency)
    {
        player.Give(ECurrencyId.Gold, 100_000);
        var trader = player.State.PlayerTraderOffers;
        // The state holds no offers, just the level, seed and special id that they are made from.
        // The same call with these values gives the list whose positions the server expects.
        var offers = CGameValuesConfig.TraderOffersConfig.GetRandomOffers(trader.GeneratedPlayerLevel, trader.GenerationSeed, trader.SpecialOffersId);
        // Looks for an offer that is not bought yet and pays out the wanted currency. The default
        // is -1 because 0 is a valid position.
        var index = Enumerable.Range(0, offers.Count).FirstOrDefault(
            i => !trader.BuyOffersStatus[i] && offers[i].Reward is CCurrencyReward { Currency.Id: var id } && id == currency, defaultValue: -1);
        // Without a fitting offer this attempt only refreshes the trader and buys nothing; the
        // next one searches the new offers. Such missions can therefore need more attempts than
        // their count.
        if (index >= 0)
            player.Ask<CTraderBuyOfferHitResponse>(new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(index), 0));
        else
            player.Ask<CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode.ByCurrency, 0));
    }

    /// <summary>
    /// One request uses up the whole count. The Knight is new each time, so what earlier missions
    /// did to other heroes does not matter.
    /// </summary>
    private void DrinkPotions(int count)
    {
        player.Give(ECurrencyId.HeroXpPotion, count);
        Upgrade(player.Give(EHeroId.Knight), EHeroUpgradeMode.LevelUp, countPotions: count);
    }

    /// <summary>Takes a hero as the mission wants it to the last level of the rank in which the wanted level lies.</summary>
    private void DrinkNectar(CLevelUpHeroXTimesProgressionQuestConfig wanted)
    {
        player.Give(ECurrencyId.HeroXpNectar, 1);
        // Rounds up to the rank in whose ten levels the wanted one lies: level 20 gives 29 / 10 =
        // 2, and level 21 gives 30 / 10 = 3.
        Upgrade(player.Give(FindHero(wanted), rank: (wanted.Level + 9) / 10), EHeroUpgradeMode.LevelUp, useNectar: true);
    }

    /// <summary>
    /// The Knight comes with the last level of his rank, such as 20 for rank 2. The ambrosia given
    /// and spent is as many pieces as the rank; any rank but 2 uses the kind for rank 3.
    /// </summary>
    private void RankUpFrom(int rank)
    {
        player.Give(rank == 2 ? ECurrencyId.Ambrosia2Rank : ECurrencyId.Ambrosia3Rank, rank);
        Upgrade(player.Give(EHeroId.Knight, rank, rank * 10), EHeroUpgradeMode.RankUp, countAmbrosia: rank);
    }

    private void Upgrade(int hero, EHeroUpgradeMode mode, int countPotions = 0, int countAmbrosia = 0, bool useNectar = false) =>
        player.Ask<CHeroUpgradeHitResponse>(new CHeroUpgradeHitRequest(hero, [], countPotions, countAmbrosia, useNectar, mode, 0));

    /// <summary>Takes an item of a new hero from the first rank and level to these.</summary>
    private void UpgradeItem(EItemType type, int rank, int level)
    {
        player.Give(ECurrencyId.Ore, 10_000);
        // Runs over neighbouring values of the enum, so ingots for all types of items are there,
        // whichever the mission asks for.
        for (var ingot = ECurrencyId.IngotWeapon; ingot <= ECurrencyId.IngotAmulet; ingot++)
            player.Give(ingot, 10_000);
        var hero = player.Give(EHeroId.Knight);
        player.Ask<CUpgradeItemHitResponse>(
            new CUpgradeItemHitRequest(new CUpgradeItemHitRecord(hero, default, type, default, rank, 0, level, 0), 0));
    }

    /// <summary>
    /// The first hero in the configuration that fits role, affinity and rarity at once; First
    /// throws if there is none.
    /// </summary>
    private static EHeroId FindHero(CLevelUpHeroXTimesProgressionQuestConfig wanted) => CGameValuesConfig.Heroes.GetAllSummonableHeroes().First(
        hero => wanted.HeroRole.Takes(hero.Role) && wanted.Affinity.Takes(hero.Affinity) && wanted.HeroRarity.Takes(hero.Rarity)).Id;
}
