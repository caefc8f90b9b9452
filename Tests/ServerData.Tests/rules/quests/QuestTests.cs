/*
 * Checks the finished quest tables: the daily, weekly, monthly and special quests that are looked
 * up by id, and the progression missions that form one chain looked up by index. The tutorial
 * refers to places in that chain, so its constants are compared as well. Inserting, removing or
 * moving a mission shifts the indexes after it and has to be matched here.
 */
using static ServerData.CGameValuesConfig;

namespace ServerData.Tests;

public class QuestTests
{
    [Fact]
    public void Periodic_quests_are_found_by_their_ids()
    {
        // The special quests are empty, which is why looking one up below throws.
        Assert.Equal((10, 10, 6, 0), (Quests.DailyQuestConfigs.Count, Quests.WeeklyQuestConfigs.Count, Quests.MonthlyQuestConfigs.Count, Quests.SpecialQuestConfigs.Count));

        var gems = Quests.GetDailyQuestConfig(EDailyQuestId.SpendGemsAtShop);
        Assert.Equal((1, 5, 25, 1), (gems.Count, gems.MinPlayerLevel, gems.MaxPlayerLevel, gems.Rewards.Length));
        Assert.Equal(2, Quests.GetMonthlyQuestConfig(EMonthlyQuestId.RankUpHeroToRank5).Rewards.Length);
        Assert.Throws<KeyNotFoundException>(() => Quests.GetSpecialQuestConfig(ESpecialQuestId.Test1));
    }

    [Fact]
    public void Missions_form_one_chain()
    {
        var chain = ProgressionQuestsConfig;

        // Each mission's index equals its place in the list, from 0 to 63 without gaps.
        Assert.Equal(Enumerable.Range(0, 64), chain.ProgressionQuests.Select(mission => mission.Index));
        // One past the end gives null, unlike the lookup of periodic quests, which throws for an
        // unknown id.
        Assert.Null(chain.GetProgressionQuest(64));
        Assert.Equal([45], chain.ProgressionQuests.Where(mission => mission.HasOverrideHint).Select(mission => mission.Index));
        // The last mission, index 63, completes a dungeon, so that type is the last one and
        // CompleteStage is not.
        Assert.True(chain.IsLastProgressionQuest(EProgressionQuestType.CompleteDungeon));
        Assert.False(chain.IsLastProgressionQuest(EProgressionQuestType.CompleteStage));

        // IsType fails unless the mission has exactly this class, and returns it cast, so the
        // fields of that class can be read.
        var hell = Assert.IsType<CCompleteDungeonProgressionQuestConfig>(chain.GetProgressionQuest(63));
        Assert.Equal((ECampaignDifficultyId.Hell, ECampaignChapterId.Chapter7), (hell.DifficultyId, hell.CampaignChapterId));
        var dungeon = Assert.IsType<CCompleteItemDungeonsStageProgressionQuestConfig>(chain.GetProgressionQuest(41));
        Assert.Equal((EItemDungeonId.Dungeon4, 2), (dungeon.DungeonId, dungeon.StageIndex));
        var hero = Assert.IsType<CLevelUpHeroXTimesProgressionQuestConfig>(chain.GetProgressionQuest(9));
        Assert.Equal((25, EHeroRole.DamageDealer, EAffinity.Fire, EHeroRarity.None), (hero.Level, hero.HeroRole, hero.Affinity, hero.HeroRarity));
    }

    [Fact]
    public void The_tutorial_finds_its_missions_in_the_chain()
    {
        // Some steps share a mission: index 1 both follows the first level-up and comes after it
        // as a step of its own, and index 2 serves the second level-up and the notification.
        Assert.Equal((0, 1, 1, 2, 3, 2, 10, 11), (
            CTutorialConfig.FirstLevelUpProgressionQuestIndex,
            CTutorialConfig.FirstLevelUpNextProgressionQuestIndex,
            CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex,
            CTutorialConfig.SecondLevelUpProgressionQuestIndex,
            CTutorialConfig.SecondLevelUpNextProgressionQuestIndex,
            CTutorialConfig.ShowNotificationProgressionQuestIndex,
            CTutorialConfig.RankUpStartProgressionQuestIndex,
            CTutorialConfig.RankUpGoToHeroesMenuProgressionQuestIndex));

        // The third mission pays for the potions that the fourth one asks the player to buy.
        var reward = Assert.IsType<CCurrencyReward>(Assert.Single(ProgressionQuestsConfig.SecondLevelUpProgressionQuest.Rewards));
        // Single also fails if the mission gains a second reward, so the gold must stay its sole
        // one.
        Assert.Equal(new SCurrency(ECurrencyId.Gold, 50_000), reward.Currency);
    }
}
