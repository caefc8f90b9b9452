/*
 * Follows one player through a chain of missions, one at a time, with Index choosing the rules.
 * Deeds raise Done through Count until the goal is reached; Claim then pays and hands over to
 * GoOn, which steps to the next index and sets Done from what the player has already achieved.
 * GoOn can also be called alone, and moves only from a claimed mission that is not the last. The
 * PlaceOf methods turn stage missions into the places by which the player's stages are looked up.
 */
using ServerData;

namespace Server;

/// <summary>The player's place in the chain of missions.</summary>
public sealed class Mission(Player player) : PlayerPart(player)
{
    public int Index { get; private set; }
    public int Done { get; private set; }
    public bool IsClaimed { get; private set; }

    /// <summary>
    /// Looked up anew at each use, so the result changes as soon as Index does.
    /// </summary>
    public CProgressionQuestConfig Rules => CGameValuesConfig.ProgressionQuestsConfig.GetProgressionQuest(Index)!;
    public bool IsComplete => Done >= Rules.Count;

    public void Count(CDeed deed)
    {
        // A deed that does not concern this mission gives null. A complete mission takes no more,
        // so MissionCompleted is reported at most once from here.
        if (IsComplete || deed.Mission(Rules) is not { } count)
            return;

        // With a goal of 5 and 4 done, a count of 3 gives 5, not 7.
        Done = Math.Min(Done + count, Rules.Count);
        if (IsComplete)
            Player.Count(CDeeds.MissionCompleted());
    }

    /// <summary>Gives what the mission pays, and goes on to the next one. The last one stays.</summary>
    public Gain[] Claim()
    {
        Refusal.Unless(IsComplete && !IsClaimed);
        // Kept before GoOn raises Index; otherwise the rewards of the next mission would be paid.
        var rules = Rules;
        // Must be set before GoOn, which does nothing for an unclaimed mission.
        IsClaimed = true;
        Player.AddXp(rules.CountXp);
        GoOn();
        return [.. rules.Rewards.Select(reward => Player.Receive(reward))];
    }

    /// <summary>From a claimed mission to the next one. What was the last one may be so no more in a later version.</summary>
    public void GoOn()
    {
        if (!IsClaimed || Index >= CGameValuesConfig.ProgressionQuestsConfig.GetLastProgressionQuest().Index)
            return;

        Index++;
        IsClaimed = false;
        // Index has moved by now, so these are the new mission's rules. The new mission may be
        // complete from the start.
        Done = CountWhatIsDoneAlready(Rules);
    }

    public CTaskTransportData ToRecord() => new(Index, Done, IsClaimed, false, null);

    /// <summary>
    /// Kinds that are not listed start from 0, as does a hero level mission whose Level is not
    /// above 0.
    /// </summary>
    private int CountWhatIsDoneAlready(CProgressionQuestConfig rules) => rules switch
    {
        CCompleteCampaignStageProgressionQuestConfig stage => All(Player.Stages.IsCompleted(PlaceOf(stage))),
        CCompleteItemDungeonsStageProgressionQuestConfig stage => All(Player.Stages.IsCompleted(PlaceOf(stage))),
        CCompleteDungeonProgressionQuestConfig dungeon => All(Player.Stages.IsDungeonCompleted(PlaceOf(dungeon))),
        CCompleteStageOnMaxStarsProgressionQuestConfig stage => All(Player.Stages.ResultOf(PlaceOf(stage))?.Stars == CGameModeConfig.MaxStarsCount),
        CGetXStarsProgressionQuestConfig stars => Math.Min(Player.Stages.CountStars(stars.GameMode, stars.DifficultyId), stars.CountStars),
        CCollectAllPlaytimeRewardsProgressionQuestConfig => All(Player.PlayTime.AreAllClaimed),
        CCompleteTutorialSequenceProgressionQuestConfig lesson => All(Player.DoneLessons.Contains(lesson.TutorialSequenceId)),
        CLevelUpHeroXTimesProgressionQuestConfig { Level: > 0 } level =>
            All(Player.Roster.Heroes.Exists(hero => hero.Level >= level.Level && Fits(level, hero))),
        CCompleteAllDailyQuestsProgressionQuestConfig => All(Player.Quests.IsDayComplete),
        CCompleteAllHeroPassQuestsProgressionQuestConfig => All(Player.HeroPass.AreAllQuestsComplete),
        CSignInProgressionQuestConfig => All(!Player.IsAnonymous),
        _ => 0,
    };

    /// <summary>
    /// Turns yes or no into progress: the full goal or nothing.
    /// </summary>
    private int All(bool isDone) => isDone ? Rules.Count : 0;

    private static bool Fits(CLevelUpHeroXTimesProgressionQuestConfig mission, Hero hero) =>
        mission.HeroId.Takes(hero.Id) && mission.HeroRole.Takes(hero.Role)
        && mission.HeroRarity.Takes(hero.Rarity) && mission.Affinity.Takes(hero.Affinity);

    public static StagePlace PlaceOf(CCompleteCampaignStageProgressionQuestConfig mission) =>
        Place(EGameMode.Campaign, mission.DifficultyId, mission.DungeonId, default, mission.StageIndex);

    public static StagePlace PlaceOf(CCompleteItemDungeonsStageProgressionQuestConfig mission) =>
        Place(EGameMode.ItemDungeons, default, default, mission.DungeonId, mission.StageIndex);

    public static StagePlace PlaceOf(CCompleteStageOnMaxStarsProgressionQuestConfig mission) =>
        Place(mission.GameMode, mission.CampaignDifficultyId, mission.CampaignChapterId, mission.ItemDungeonId, mission.StageIndex);

    /// <summary>The first stage of the dungeon.</summary>
    public static StagePlace PlaceOf(CCompleteDungeonProgressionQuestConfig mission) =>
        Place(mission.GameMode, mission.DifficultyId, mission.CampaignChapterId, mission.ItemDungeonId, 0);

    /// <summary>
    /// Takes the dungeon last of the three ids, while StagePlace wants it first.
    /// </summary>
    private static StagePlace Place(
        EGameMode gameMode, ECampaignDifficultyId difficulty, ECampaignChapterId chapter, EItemDungeonId dungeon, int stage) =>
        new(gameMode, dungeon, difficulty, chapter, default, stage);
}
