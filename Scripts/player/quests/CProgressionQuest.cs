/*
 * Joins a mission's config with the player's progress, and lets the class of the config decide
 * what to look at. CProgressionQuests creates the mission and then either fills it from the
 * server's record or, for the next in the chain, asks CheckProgressionQuestCompleted whether it is
 * done already. TryGetHero suggests a hero for missions about levels and ranks. A claim ends in
 * ProgressionQuestClaimed, which puts the next mission in place, so a caller that still needs this
 * one must hold its own reference.
 */
using ServerData;

namespace Client;

/// <summary>A mission of the chain. What it asks for stands in its config, whose class is its kind.</summary>
public sealed class CProgressionQuest(CPlayer player, IReward.Factory rewardFactory, CProgressionQuestConfig config, CQrFirebase firebase)
    : CBaseTask(config.Count, config.Rewards, rewardFactory)
{
    public CProgressionQuestConfig Config { get; } = config;
    public EProgressionQuestType Type => Config.Id;

    /// <summary>The place in the chain, from 0.</summary>
    public int Index => Config.Index;

    public int CountXp => Config.CountXp;

    public bool CheckMissionConfig<TConfig>() where TConfig : CProgressionQuestConfig => Config is TConfig;

    /// <summary>
    /// Hides the base method and passes the record on. CProgressionQuests calls it after
    /// construction, because the constructor takes no record.
    /// </summary>
    public new void SetupTransportData(CTaskTransportData data) => base.SetupTransportData(data);

    /// <summary>The chain goes on, so this is the last that happens to the mission.</summary>
    public override void SetClaimRewardsStatus(bool status)
    {
        base.SetClaimRewardsStatus(status);
        if (status)
            player.ReviewsState.TrySetReviewRequest(Index);
        // Must come last: the chain first tells its listeners about the claim while this mission
        // is still the current one, and by then the status has to be set. After that it moves to
        // the next mission.
        player.ProgressionQuests.ProgressionQuestClaimed();
    }

    /// <summary>
    /// The text needs the config and the player, so it comes from
    /// CQrTranslation.GetProgressionQuestDescription instead.
    /// </summary>
    public override string GetDescription(CQrTranslation translation) => "";

    /// <summary>Whether the player has done before what the mission asks for. Stars that are there already count in any case.</summary>
    public bool CheckProgressionQuestCompleted()
    {
        var modes = player.GameModes;
        switch (Config)
        {
            case CCompleteItemDungeonsStageProgressionQuestConfig stage:
                return modes.ItemDungeons.Dungeons.Get(stage.DungeonId).Stages[stage.StageIndex].IsCompleted;
            case CCompleteCampaignStageProgressionQuestConfig stage:
                return ChapterOf(stage.DifficultyId, stage.DungeonId).Stages[stage.StageIndex].IsCompleted;
            // DungeonOf gives null for a game mode without such a dungeon, and the pattern takes
            // that as not completed.
            case CCompleteDungeonProgressionQuestConfig dungeon:
                return DungeonOf(dungeon.GameMode, dungeon.DifficultyId, dungeon.CampaignChapterId, dungeon.ItemDungeonId) is { IsCompleted: true };
            case CCompleteStageOnMaxStarsProgressionQuestConfig stage:
                return DungeonOf(stage.GameMode, stage.CampaignDifficultyId, stage.CampaignChapterId, stage.ItemDungeonId) is { } place
                    && place.Stages[stage.StageIndex].StarsCount >= CGameModeConfig.MaxStarsCount;
            case CGetXStarsProgressionQuestConfig stars:
                // This changes the mission and does not just look at it. With 40 stars of 50 it
                // returns false but leaves 40 done. It is therefore meant for a fresh mission and
                // a single call, or the stars would be added again.
                AddDoneTasksCount(CountStars(stars));
                return IsComplete;
            case CCollectAllPlaytimeRewardsProgressionQuestConfig:
                return player.PlayTimeRewards.IsAllRewardsClaimed();
            case CCompleteTutorialSequenceProgressionQuestConfig lesson:
                return player.Tutorial.IsSequenceDone(lesson.TutorialSequenceId);
            // A mission without a level does not match and falls to the default, so what the
            // player did earlier does not complete it.
            case CLevelUpHeroXTimesProgressionQuestConfig { Level: > 0 } level:
                return player.Heroes.HeroesList.Exists(hero => hero.Level >= level.Level && Fits(level, hero));
            case CCompleteAllDailyQuestsProgressionQuestConfig:
                return player.Quests.IsAllDailyQuestsCompleted();
            case CCompleteAllHeroPassQuestsProgressionQuestConfig:
                return player.BattlePass.HeroPassQuests.IsAllHeroPassQuestsComplete();
            case CSignInProgressionQuestConfig:
                return firebase.Auth is { IsSignedIn: true, IsAnonymous: false };
            // The other kinds start with nothing done and wait for deeds.
            default:
                return false;
        }
    }

    /// <summary>The hero that the player would best work on for the mission.</summary>
    /// <returns>None for a mission that any hero fits, or no hero of the player.</returns>
    public CHero? TryGetHero()
    {
        var usable = player.Heroes.HeroesList.Where(hero => hero.CanBeUsed);
        // Nothing is sorted here yet. The query runs only in those arms below that use it.
        var strongest = usable.OrderByDescending(hero => hero.Level).ThenByDescending(hero => hero.Rank).ThenByDescending(hero => hero.Xp);
        // The first arm must stay first, since a mission without filters would also match the next
        // ones. Without a level, the first fitting hero below the maximum is taken in list order.
        // With a level, it is the strongest who is still short of it: for level 20 and fitting
        // heroes at 25, 18 and 12, the one at 18. For a rank, the affinity settles what level,
        // rank and experience leave equal.
        return Config switch
        {
            CLevelUpHeroXTimesProgressionQuestConfig
            { HeroId: EHeroId.None, Affinity: EAffinity.None, HeroRarity: EHeroRarity.None, HeroRole: EHeroRole.None } => null,
            CLevelUpHeroXTimesProgressionQuestConfig { Level: <= 0 } mission => usable.FirstOrDefault(hero => Fits(mission, hero) && !hero.IsMaxLevel),
            CLevelUpHeroXTimesProgressionQuestConfig mission => strongest.FirstOrDefault(hero => Fits(mission, hero) && hero.Level < mission.Level),
            CRankUpHeroXTimesProgressionQuestConfig mission => strongest.ThenBy(hero => hero.Affinity.Id).FirstOrDefault(hero => hero.Rank < mission.Rank),
            _ => null,
        };
    }

    /// <summary>
    /// A named hero decides alone, and the three filters are then not looked at. Otherwise all
    /// three must take the hero.
    /// </summary>
    private static bool Fits(CLevelUpHeroXTimesProgressionQuestConfig mission, CHero hero) =>
        mission.HeroId != EHeroId.None
            ? mission.HeroId == hero.Id
            : mission.HeroRole.Takes(hero.Role.Id) && mission.HeroRarity.Takes(hero.Rarity.Id) && mission.Affinity.Takes(hero.Affinity.Id);

    private int CountStars(CGetXStarsProgressionQuestConfig mission) => mission.GameMode switch
    {
        EGameMode.ItemDungeons => player.GameModes.ItemDungeons.Dungeons.GetCompleteStarsCount(),
        EGameMode.Campaign => player.GameModes.Campaign.GetDifficulty(mission.DifficultyId)!.Chapters.GetCompleteStarsCount(),
        _ => 0,
    };

    /// <summary>
    /// Uses just the ids that belong to the game mode: the item dungeon, or the difficulty with the
    /// chapter. Callers must expect null for other modes.
    /// </summary>
    private CDungeon? DungeonOf(EGameMode gameMode, ECampaignDifficultyId difficulty, ECampaignChapterId chapter, EItemDungeonId itemDungeon) => gameMode switch
    {
        EGameMode.ItemDungeons => player.GameModes.ItemDungeons.Dungeons.Get(itemDungeon),
        EGameMode.Campaign => ChapterOf(difficulty, chapter),
        _ => null,
    };

    private CCampaignChapter ChapterOf(ECampaignDifficultyId difficulty, ECampaignChapterId chapter) =>
        player.GameModes.Campaign.GetDifficulty(difficulty)!.Chapters.Get(chapter);
}
