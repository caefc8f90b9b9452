using static ServerData.EDailyQuestId;

namespace ServerData;

// What is done in fights, and around them.
public static partial class CDeeds
{
    /// <summary>What a victory must be worth for the quests about win streaks, which follow each other in every list.</summary>
    private static readonly float[] WinStreaks = [1, 1.5f, 2, 2.5f, 3];

    public static CDeed EnergySpent(int count) => For<CSpendEnergyProgressionQuestConfig>(count);

    public static CDeed FightStarted(EGameMode gameMode) => new()
    {
        Daily = gameMode switch
        {
            EGameMode.Campaign => [PlayCampaignGamesXTimes],
            EGameMode.Arena => [PlayXTimesArenaBattle],
            _ => [],
        },
        Weekly = gameMode == EGameMode.Arena ? [EWeeklyQuestId.PlayXTimesArenaBattle] : [],
        Monthly = gameMode == EGameMode.Arena ? [EMonthlyQuestId.PlayXTimesArenaBattle] : [],
        Mission = mission => gameMode == EGameMode.Arena && mission is CPlayArenaBattlesProgressionQuestConfig ? 1 : null,
        HeroPass = quest => quest is CPlayStageHeroPassQuestConfig wanted && wanted.GameMode == gameMode ? 1 : 0,
    };

    /// <summary>The fight is one of several in a row. It counts as a fight besides.</summary>
    public static CDeed MultiBattleFightStarted() => new()
    {
        Daily = [PlayMultiBattle],
        Weekly = [EWeeklyQuestId.PlayMultiBattle],
        Monthly = [EMonthlyQuestId.PlayMultiBattle],
        Mission = mission => mission is CCompleteMultiBattleProgressionQuestConfig ? 1 : null,
    };

    /// <param name="worth">The multiplier of the win streak.</param>
    public static CDeed ArenaFightWon(float worth)
    {
        var steps = Enumerable.Range(0, WinStreaks.Count(streak => streak <= worth)).ToArray();
        return new()
        {
            Daily = Array.ConvertAll(steps, step => WinPvpBattleInArenaWithLeastStreak1x + step),
            Weekly = Array.ConvertAll(steps, step => EWeeklyQuestId.WinPvpBattleInArenaWithLeastStreak1x + step),
            Monthly = Array.ConvertAll(steps, step => EMonthlyQuestId.WinPvpBattleInArenaWithLeastStreak1x + step),
            HeroPass = quest => quest is CWinPvpBattleInArenaWithLeastStreak wanted && wanted.WinStreak <= worth ? 1 : 0,
        };
    }

    /// <summary>Every hero of the party stood at the end of a won arena fight.</summary>
    public static CDeed ArenaFightWonWithoutLosses() => ForHeroPass(EHeroPassQuestId.WinPvpBattleWithoutLosses);

    public static CDeed PlacesGainedInLeague(int places) => new()
    {
        HeroPass = quest => quest.Id == EHeroPassQuestId.GetHigherPlaceInLeagueRanking ? places : 0,
    };

    public static CDeed ArenaDefenceSet() => For<CUpdateArenaDefenceProgressionQuestConfig>();

    public static CDeed ArenaOpponentsRefreshed() => For<CRefreshArenaEnemiesProgressionQuestConfig>();

    /// <param name="difficulty">None outside the campaign.</param>
    /// <param name="newStars">How many more than the stage had before.</param>
    public static CDeed StarsEarned(EGameMode gameMode, ECampaignDifficultyId difficulty, int newStars) => new()
    {
        Mission = mission => mission is CGetXStarsProgressionQuestConfig wanted && (wanted.GameMode, wanted.DifficultyId) == (gameMode, difficulty)
            ? newStars
            : null,
        HeroPass = quest => quest is CGetCountStarsInGameModeHeroPassQuestConfig wanted && wanted.GameMode == gameMode ? newStars : 0,
    };

    /// <param name="stars">The stars that the stage has now.</param>
    /// <param name="isChapterCompleted">Every stage of the chapter has been won.</param>
    public static CDeed CampaignStageWon(
        ECampaignDifficultyId difficulty, ECampaignChapterId chapter, int stageIndex, int stars, bool isChapterCompleted) => new()
        {
            Mission = mission => mission switch
            {
                CCompleteDifficultyProgressionQuestConfig wanted when wanted.DifficultyId == difficulty => 1,
                CCompleteCampaignStageProgressionQuestConfig wanted
                    when (wanted.DifficultyId, wanted.DungeonId, wanted.StageIndex) == (difficulty, chapter, stageIndex) => 1,
                CCompleteStageOnMaxStarsProgressionQuestConfig { GameMode: EGameMode.Campaign } wanted
                    when stars == CGameModeConfig.MaxStarsCount
                    && (wanted.CampaignDifficultyId, wanted.CampaignChapterId, wanted.StageIndex) == (difficulty, chapter, stageIndex) => 1,
                CCompleteDungeonProgressionQuestConfig { GameMode: EGameMode.Campaign } wanted
                    when isChapterCompleted && (wanted.DifficultyId, wanted.CampaignChapterId) == (difficulty, chapter) => 1,
                _ => null,
            },
        };

    /// <param name="stars">The stars that the stage has now.</param>
    /// <param name="isDungeonCompleted">Every stage of the dungeon has been won.</param>
    public static CDeed ItemDungeonStageWon(EItemDungeonId dungeon, int stageIndex, int stars, bool isDungeonCompleted) => new()
    {
        Mission = mission => mission switch
        {
            CCompleteItemDungeonsStageProgressionQuestConfig wanted when (wanted.DungeonId, wanted.StageIndex) == (dungeon, stageIndex) => 1,
            CCompleteStageOnMaxStarsProgressionQuestConfig { GameMode: EGameMode.ItemDungeons } wanted
                when stars == CGameModeConfig.MaxStarsCount && (wanted.ItemDungeonId, wanted.StageIndex) == (dungeon, stageIndex) => 1,
            CCompleteDungeonProgressionQuestConfig { GameMode: EGameMode.ItemDungeons } wanted
                when isDungeonCompleted && wanted.ItemDungeonId == dungeon => 1,
            _ => null,
        },
    };
}
