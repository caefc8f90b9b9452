/*
 * Checks how far a deed, something a player has done, advances a mission or a periodic quest. Each
 * row of Cases pairs a deed from CDeeds with a mission config, and one theory asks the deed what
 * it is worth to that mission. The helpers at the end build missions directly with neutral values
 * for whatever a row does not test. Periodic quests are checked apart, by the ids the deed
 * carries.
 */
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;

namespace ServerData.Tests;

public sealed class DeedTests
{
    /// <summary>
    /// Used merely to create missions through its Add methods; the rows don't look anything up in
    /// it.
    /// </summary>
    private static readonly CProgressionQuestsConfig Missions = new();

    /// <summary>
    /// A null means that the deed has nothing to do with the mission, while 0 means that it fits
    /// but brings no progress. For a fight with a level goal of 20, both 18 to 21 and 20 to 21
    /// count once, because 20 lies between the levels, but 21 to 22 does not. Without a goal each
    /// gained level counts, so 10 to 13 gives 3, and potions count even when the level stays at 10.
    /// </summary>
    public static TheoryData<string, CDeed, CProgressionQuestConfig, int?> Cases => new()
    {
        { "a hero reaches the level", CDeeds.HeroFought(EHeroId.Yeti, 18, 21), HeroTo(level: 20), 1 },
        { "a hero leaves the level", CDeeds.HeroFought(EHeroId.Yeti, 20, 21), HeroTo(level: 20), 1 },
        { "a hero was beyond the level", CDeeds.HeroFought(EHeroId.Yeti, 21, 22), HeroTo(level: 20), null },
        { "every level counts without a goal", CDeeds.HeroTrained(EHeroId.Yeti, 10, 13, 5), HeroTo(level: 0), 3 },
        { "another hero", CDeeds.HeroTrained(EHeroId.Yeti, 10, 13, 5), HeroTo(level: 0, EHeroId.Peasant), null },
        { "potions count by themselves", CDeeds.HeroTrained(EHeroId.Yeti, 10, 10, 5), Missions.AddUseHeroXpPotionsXTimesProgressionQuest(5), 5 },
        { "the stage of another chapter", CDeeds.CampaignStageWon(Normal, Chapter3, 3, 3, false), AllStarsOf(Chapter2, 3), null },
        { "two stars are not all", CDeeds.CampaignStageWon(Normal, Chapter2, 3, 2, false), AllStarsOf(Chapter2, 3), null },
        { "all stars", CDeeds.CampaignStageWon(Normal, Chapter2, 3, 3, false), AllStarsOf(Chapter2, 3), 1 },
        { "a stage is no chapter", CDeeds.CampaignStageWon(Normal, Chapter2, 3, 3, false), Missions.AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter2), null },
        { "the last stage of a chapter", CDeeds.CampaignStageWon(Normal, Chapter2, 3, 3, true), Missions.AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter2), 1 },
        { "only rare heroes", CDeeds.HeroesSummoned([EHeroRarity.Rare, EHeroRarity.Common, EHeroRarity.Rare], default), Summon(EHeroRarity.Rare), 2 },
        { "none of them is rare", CDeeds.HeroesSummoned([EHeroRarity.Common], default), Summon(EHeroRarity.Rare), 0 },      // but the mission was asked for
        { "any hero", CDeeds.HeroesSummoned([EHeroRarity.Rare, EHeroRarity.Common], default), Summon(EHeroRarity.None), 2 },
        { "another kind", CDeeds.MissionCompleted(), Summon(EHeroRarity.None), null },
    };

    /// <summary>
    /// Comparing nullable numbers keeps null and 0 apart. The text in the first column names the
    /// failing row in the message.
    /// </summary>
    [Theory, MemberData(nameof(Cases))]
    public void A_deed_counts_for_the_missions_that_ask_for_it(string why, CDeed deed, CProgressionQuestConfig mission, int? expected) =>
        Assert.True(expected == deed.Mission(mission), $"{why}: {deed.Mission(mission)}");

    [Fact]
    public void A_victory_in_the_arena_counts_for_every_streak_up_to_its_own()
    {
        var deed = CDeeds.ArenaFightWon(worth: 2);

        // A worth of 2 gives three ids in each period, one after another. The numbers are fixed,
        // so inserting an enum value before them breaks this test.
        Assert.Equal([9, 10, 11], deed.Daily.Select(id => (int)id));
        Assert.Equal([11, 12, 13], deed.Weekly.Select(id => (int)id));
        Assert.Equal([11, 12, 13], deed.Monthly.Select(id => (int)id));
    }

    /// <summary>
    /// The defaults for role, affinity and rarity set no condition, so just the hero and the level
    /// decide; a level of 0 is no goal and a default hero fits any.
    /// </summary>
    private static CLevelUpHeroXTimesProgressionQuestConfig HeroTo(int level, EHeroId hero = default) =>
        new(level, hero, default, default, default, count: 5, [], countXp: 0, index: 0, hasOverrideHint: false);

    /// <summary>
    /// EHeroRarity.None accepts every rarity.
    /// </summary>
    private static CSummonXHeroesProgressionQuestConfig Summon(EHeroRarity rarity) => new(rarity, 10, [], countXp: 0, index: 0, hasOverrideHint: false);

    /// <summary>
    /// The difficulty is fixed to Normal, so the deeds in the rows differ from it in chapter or
    /// stars alone.
    /// </summary>
    private static CCompleteStageOnMaxStarsProgressionQuestConfig AllStarsOf(ECampaignChapterId chapter, int stageIndex) =>
        new(EGameMode.Campaign, Normal, chapter, default, stageIndex, [], countXp: 0, index: 0, hasOverrideHint: false);
}
