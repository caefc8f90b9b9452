/*
 * Drives the quests menu of a running game by clicks and checks what is paid, which cards are
 * shown and where the buttons lead. Start sets the player's level through experience; Complete and
 * WinStage then bring progress to the server by a hit and to the client by a direct call. Both are
 * needed, since the client decides what can be clicked and the server what is still there after a
 * restart. Tests let the game run after opening a menu and before they look for its buttons.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;
using static Client.CQuestsMenu;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class QuestsMenuTests
{
    [Fact]
    public void A_claimed_mission_makes_room_for_the_next_one_whose_button_leads_on_and_back()
    {
        using var game = Start(playerXp: 100);
        WinStage(game, 2);
        game.Click("mission");
        Assert.Equal("1/1", game.TextOf("count"));
        game.AnswerLater(seconds: 1);           // when another screen is open already
        game.Click("claim");

        Assert.Equal(1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);
        Assert.Equal(5, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion));
        game.Click("go");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.HeroesMenu));
        game.Click("back");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.QuestsMenu));
        game.Click("back");
        Assert.False(game.Menus.IsAnyMenuOpen);

        // After the restart the mission and the potions come from the server, so this shows that
        // it has booked the claim, and only once.
        game.Restart();
        Assert.Equal(1, game.Player.ProgressionQuests.CurrentProgressionQuest.Index);
        Assert.Equal(5, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion));
    }

    [Fact]
    public void Quests_open_with_the_level_that_a_mission_brings()
    {
        // The player is 100 experience short of level 4. The quests are therefore locked at first,
        // and only the claimed mission opens them.
        using var game = Start(playerXp: XpOfLevel(4) - 100);
        WinStage(game, 2);
        game.Click("mission");
        game.Click("weeklyTab/lock");
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.NotEnoughPlayerLevel));
        // Has to be closed before the claim, as it was opened on top of the quests menu.
        game.Menus.CloseMenu(EMenuId.NotEnoughPlayerLevel);
        game.Run.Run(1);

        game.Click("claim");
        game.Click("dailyTab");
        Assert.Equal(4, game.Player.LevelProgress.Level);
        Assert.NotEmpty(game.Player.Quests.DailyQuests);
        Assert.Equal(ETaskTabId.DailyQuests, game.Menus.GetMenu<CQuestsMenu>(EMenuId.QuestsMenu)!.CurrentTaskTabId);
    }

    [Fact]
    public void The_last_quest_of_a_week_brings_new_ones_also_when_another_claim_follows_at_once()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        var quests = game.Player.Quests;
        var claimer = game.Resolve<CQuestClaimer>();
        // The quest about all the others is left out here but claimed below, so it must have
        // filled up through them by the time its turn comes.
        foreach (var quest in quests.WeeklyQuests.Where(quest => !CPlayerQuests.IsAboutAll(quest)).ToArray())
            Complete(game, quest);
        Complete(game, quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!);
        game.Menus.OpenQuestsMenu(ETaskTabId.WeeklyQuests);
        game.Run.Run(1);

        // Holds on to the old list. The loop goes on over it even when the last claim brings a new
        // week, and NotSame below needs it for comparison.
        var week = quests.WeeklyQuests;
        // The daily quest comes last and no frame runs between the claims, so it follows while the
        // new week may still be on its way.
        foreach (var quest in week.Append<CQuest>(quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!))
            Assert.True(claimer.TryClaim(quest, quest.GetCurrencies(game.Player)), $"{quest.Type} {quest.IntId} {quest.DoneTasksCount}/{quest.MaxTasksCount} {quest.Claimed}");
        game.Run.Run(3);

        Assert.NotSame(week, quests.WeeklyQuests);
        Assert.All(quests.WeeklyQuests, quest => Assert.False(quest.Claimed));
        // A new week must not undo the claim of the daily quest that came right behind it.
        Assert.True(quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!.Claimed);
        Assert.Equal("0/8", game.TextOf("count"));
    }

    [Fact]
    public void A_month_has_a_quest_about_the_league_also_for_those_who_are_in_none_yet()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        // Makes sure of the condition this test is about: without a division the monthly quests
        // still have to be built and shown.
        Assert.Equal(EDivisionId.None, game.Player.League.Division);
        game.Menus.OpenQuestsMenu(ETaskTabId.MonthlyQuests);
        game.Run.Run(1);
        Assert.Equal("Monthly quests", game.TextOf("header"));
    }

    [Fact]
    public void A_daily_quest_pays_twice_and_then_moves_behind_the_others()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        var quest = game.Player.Quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!;
        Complete(game, quest);
        game.Menus.OpenQuestsMenu(ETaskTabId.DailyQuests);
        game.Run.Run(1);
        game.Run.Click("claim");
        // The second button refuses a click after 0.9 seconds and takes it after 1.1, so the wait
        // ends between the two.
        game.Run.Run(0.9f);
        Assert.Throws<GameRunException>(() => game.Run.Click("again"));         // a double click starts no video
        game.Run.Run(0.2f);
        game.Run.Click("again");
        // Long enough for the video to end and its reward to arrive.
        game.Run.Run(12);

        // One claim pays 2 potions, so the claim and the video make 4.
        Assert.Equal(4, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion));
        Assert.False(quest.CanClaimVideoRewards);
        var rows = game.Run.Find<Transform>("rows");
        Assert.Same(quest, rows.Child(rows.ChildCount - 1).Object.Get<CQuestCard>()!.Quest);
    }

    [Fact]
    public void Clicks_on_the_same_place_claim_one_daily_quest_after_the_other_and_start_no_video()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        var quests = game.Player.Quests.DailyQuests.Where(quest => !CPlayerQuests.IsAboutAll(quest)).Take(3).ToArray();
        Array.ForEach(quests, quest => Complete(game, quest));
        game.Menus.OpenQuestsMenu(ETaskTabId.DailyQuests);
        game.Run.Run(1);
        // Taken once and not looked up again: the clicks must hit whatever card has moved to this
        // place.
        var place = game.Run.Find<RectTransform>("claim").WorldArea.Center;
        // Three quests get six clicks, more than they need. The spare ones must not start a video,
        // which would use up CanClaimVideoRewards.
        for (var click = 0; click < 6; click++)
        {
            game.Run.Click(place);
            game.Run.Run(0.4f);
        }
        Assert.All(quests, quest => Assert.True(quest is { Claimed: true, CanClaimVideoRewards: true }));
    }

    [Fact]
    public void At_midnight_the_open_menu_shows_the_quests_of_the_new_day()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        var quest = game.Player.Quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!;
        Complete(game, quest);
        game.Menus.OpenQuestsMenu(ETaskTabId.DailyQuests);
        game.Run.Run(1);
        game.Click("claim");

        var (day, now) = (game.Player.EnterDay, UtcClock.Now);
        // The clock reads the variable, so it stands still from here and moves only when the loop
        // changes now.
        UtcClock.Use(() => now);
        // Goes on in steps of 15 minutes until the game itself has entered the new day, whatever
        // time the test was started.
        while (game.Player.EnterDay == day)
        {
            now = now.AddMinutes(15);
            Complete(game, quest);          // the server forgets players who are silent for long
            game.Run.Step();
        }
        Assert.NotSame(quest, game.Player.Quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes));
        // Only the claim of the old day has paid, 2 potions. The change of day adds nothing.
        Assert.Equal(2, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion));
        Assert.False(game.Run.Find<Transform>("rows").Child(0).Object.Get<CQuestCard>()!.Quest.IsComplete);
    }

    [Fact]
    public void A_video_that_ends_after_midnight_still_pays_for_the_quest_of_the_old_day()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        var (quest, day) = (game.Player.Quests.GetDailyQuest(EDailyQuestId.SummonHeroXTimes)!, game.Player.EnterDay);
        // Ten seconds before midnight. This clock does not follow the frames, so the runs below
        // leave the date alone.
        var now = CTime.GetTime().Date.AddDays(1).AddSeconds(-10);
        UtcClock.Use(() => now);
        Complete(game, quest);
        game.Menus.OpenQuestsMenu(ETaskTabId.DailyQuests);
        game.Run.Run(1);
        game.Click("claim");
        game.Run.Run(1);
        game.Run.Click("again");
        game.Run.Run(1);
        // Eleven seconds lead from ten before midnight to one after it, while the video is still
        // running.
        now = now.AddSeconds(11);
        game.Run.Run(12);

        // Twice 2 potions although the day has changed in between. The restart then shows that the
        // server paid the second half as well.
        Assert.Equal((4, day + 1), (game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion), game.Player.EnterDay));
        game.Restart();
        Assert.Equal(4, game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.HeroXpPotion));
    }

    [Fact]
    public void A_quest_done_in_the_shop_can_be_claimed_on_the_way_back_and_nothing_leads_to_the_quests_later()
    {
        using var game = Start(playerXp: XpOfLevel(5));
        // A day later they are chosen again, now at level 5, and SpendGemsAtShop has to be among
        // them.
        game.Restart(clockOffset: 24 * 60 * 60);          // the quests of the first day were chosen at level 4
        var quest = game.Player.Quests.GetDailyQuest(EDailyQuestId.SpendGemsAtShop)!;
        game.Menus.OpenQuestsMenu(ETaskTabId.DailyQuests);
        game.Run.Run(1);
        game.Resolve<CTaskGuide>().GoTo(quest);
        game.Run.Run(1);
        Complete(game, quest);
        game.Click("back");
        // A quest that can be claimed moves to the first row, also when it was completed while
        // another screen was open.
        Assert.Same(quest, game.Run.Find<Transform>("rows").Child(0).Object.Get<CQuestCard>()!.Quest);

        game.Click("back");
        // The way back from the shop has been used. Going back from a menu opened later must end
        // with no menu at all and not in the quests.
        game.Open(EMenuId.HeroesMenu);
        game.Click("back");
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    /// <summary>
    /// Chapter 1 is open up to stage 3, so that WinStage can fight there, and the energy pays for
    /// it. The level follows from playerXp alone.
    /// </summary>
    private static TestGame Start(int playerXp) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 3;
        player.defaultCurrencies = [new() { id = ECurrencyId.PlayerXp, value = playerXp }, new() { id = ECurrencyId.Energy, value = 50 }];
    });

    /// <summary>
    /// Adds what each level below the wanted one takes: level 4 needs the sum for 1, 2 and 3, level
    /// 1 needs 0. A level below 1 throws, because Range takes no negative count.
    /// </summary>
    private static int XpOfLevel(int level) => Enumerable.Range(1, level - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel);

    /// <summary>Both sides count as if the player had done it.</summary>
    private static void Complete(TestGame game, CQuest quest)
    {
        // At most one of the ids is set, the other stays at its default. For a quest that is
        // neither daily nor weekly both are, so the hit names no quest.
        var (daily, weekly) = ((quest as CDailyQuest)?.Id ?? default, (quest as CWeeklyQuest)?.Id ?? default);
        game.Resolve<CServerHits>().Hit<CCompleteQuestsDebugHitRequest, CCompleteQuestsDebugHitResponse>(new(daily, weekly, default, default, 0)).Go();
        // Adds the whole count and not the rest, which is enough from any progress.
        game.Player.Quests.AddDoneTaskCount(quest.Type, quest.IntId, quest.MaxTasksCount);
    }

    /// <summary>
    /// Wins a campaign stage without a fight. The server hears of its start and its end, in this
    /// order, and the client's stage is completed by hand. The index counts from zero, so 2 is the
    /// third stage. The player needs at least one hero and the Normal difficulty.
    /// </summary>
    internal static void WinStage(TestGame game, int index)
    {
        const ECampaignDifficultyId Normal = ECampaignDifficultyId.Normal;
        const ECampaignChapterId Chapter = ECampaignChapterId.Chapter1;
        var (player, hits) = (game.Player, game.Resolve<CServerHits>());
        var chapter = player.GameModes.Campaign.GetDifficulty(Normal)!.Chapters.Get(Chapter);
        var (stage, hero) = (chapter.Stages[index], player.Heroes.HeroesList[0]);
        hits.Hit<CStartFightHitRequest, CStartFightHitResponse>(new(
            EGameMode.Campaign, default, Normal, Chapter, default, index, [new CDungeonHero(hero.Uid, ECellType.Back)], EMissionPayment.Energy, null, 0, 0, true)).Go();
        var enemies = stage.GetCountEnemies();
        hits.Hit<CEndFightHitRequest, CEndFightHitResponse>(new(new CFightResultInfoTransportData(
            EGameMode.Campaign, default, Normal, Chapter, default, index, EFightFinishType.Win, [hero.Uid], false, 0, [true], enemies, enemies, 60), false, 0)).Go();
        stage.Complete(3, 60);
        // Comes after Complete, because the deed reads the stars of the stage and whether the
        // chapter is finished. This count is what moves the client's missions on.
        player.Count(CDeeds.CampaignStageWon(Normal, Chapter, index, stage.StarsCount, chapter.IsCompleted));
    }
}
