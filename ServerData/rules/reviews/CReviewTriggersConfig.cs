/*
 * Keeps four lookup tables, for campaign stages, item dungeon stages, summonings and missions, and
 * answers whether a given moment is in them. Derived classes fill the tables through the Add
 * methods, usually in their constructors; the IsReviewTriggered methods then only read. The Add
 * methods end in one generic helper that keeps the first entry for a key and logs a repeat. The
 * returned bool is the answer, since a placement of None can belong to a real match.
 */
using VornEngine;

namespace ServerData;

/// <summary>
/// Moments of play after which the player is asked for a rating. The tables of this kind differ in who asks and when; a
/// table without placements gives <see cref="EReviewScreeningPlacement.None"/> for every moment.
/// </summary>
public abstract class CReviewTriggersConfig
{
    /// <summary>
    /// The outer key is a difficulty with a chapter, the inner one a stage index.
    /// </summary>
    private readonly Dictionary<(ECampaignDifficultyId, ECampaignChapterId), Dictionary<int, EReviewScreeningPlacement>> campaignReviews = [];
    private readonly Dictionary<EItemDungeonId, Dictionary<int, EReviewScreeningPlacement>> dungeonReviews = [];
    private readonly Dictionary<(EScrollRarity, EHeroRarity), EReviewScreeningPlacement> summoningReviews = [];
    private readonly Dictionary<int, EReviewScreeningPlacement> missionReviews = [];

    /// <param name="chapterOrDungeonId">Belongs to the enumeration of the game mode.</param>
    public bool IsReviewTriggeredByPlayedStage(
        EGameMode gameMode, ECampaignDifficultyId difficulty, int chapterOrDungeonId, int stageIndex, out EReviewScreeningPlacement placement)
    {
        // Needed because TryGetValue is not run when no table is found, and the out parameter must
        // still have a value.
        placement = EReviewScreeningPlacement.None;
        // The integer becomes a chapter or a dungeon depending on the mode, and difficulty is
        // ignored for dungeons. Other modes have no table, so they never trigger.
        var stages = gameMode switch
        {
            EGameMode.Campaign => campaignReviews.GetValueOrDefault((difficulty, (ECampaignChapterId)chapterOrDungeonId)),
            EGameMode.ItemDungeons => dungeonReviews.GetValueOrDefault((EItemDungeonId)chapterOrDungeonId),
            _ => null,
        };
        // A missing table gives false. A missing stage gives false too and resets placement to its
        // default, None. With only stage 8 registered for a chapter, 8 gives true and 7 false.
        return stages?.TryGetValue(stageIndex, out placement) ?? false;
    }

    /// <inheritdoc cref="IsReviewTriggeredByPlayedStage(EGameMode, ECampaignDifficultyId, int, int, out EReviewScreeningPlacement)"/>
    public bool IsReviewTriggeredByPlayedStage(EGameMode gameMode, ECampaignDifficultyId difficulty, int chapterOrDungeonId, int stageIndex) =>
        IsReviewTriggeredByPlayedStage(gameMode, difficulty, chapterOrDungeonId, stageIndex, out _);

    /// <summary>
    /// Both rarities must match exactly. On a miss the placement is None, because None is the
    /// enumeration's zero value.
    /// </summary>
    public bool IsReviewTriggeredBySummoning(EScrollRarity scrollRarity, EHeroRarity heroRarity, out EReviewScreeningPlacement placement) =>
        summoningReviews.TryGetValue((scrollRarity, heroRarity), out placement);

    public bool IsReviewTriggeredBySummoning(EScrollRarity scrollRarity, EHeroRarity heroRarity) =>
        IsReviewTriggeredBySummoning(scrollRarity, heroRarity, out _);

    public bool IsReviewTriggeredByMission(int missionIndex, out EReviewScreeningPlacement placement) =>
        missionReviews.TryGetValue(missionIndex, out placement);

    public bool IsReviewTriggeredByMission(int missionIndex) => IsReviewTriggeredByMission(missionIndex, out _);

    /// <summary>
    /// Pass all stages of a chapter in one call: a second call for the same difficulty and chapter
    /// is logged and dropped, not merged.
    /// </summary>
    public void AddCampaignReviews(
        ECampaignDifficultyId difficulty, ECampaignChapterId chapterId, params (int StageIndex, EReviewScreeningPlacement Placement)[] stages) =>
        Add(campaignReviews, (difficulty, chapterId), ByIndex(stages), nameof(campaignReviews), $"difficulty_chapterId={difficulty}_{chapterId}");

    /// <summary>
    /// Wraps plain indexes with None and goes on to the overload above, so both forms obey the same
    /// rules.
    /// </summary>
    public void AddCampaignReviews(ECampaignDifficultyId difficulty, ECampaignChapterId chapterId, params int[] stages) =>
        AddCampaignReviews(difficulty, chapterId, WithoutPlacement(stages));

    public void AddDungeonReviews(EItemDungeonId itemDungeonId, params (int StageIndex, EReviewScreeningPlacement Placement)[] stages) =>
        Add(dungeonReviews, itemDungeonId, ByIndex(stages), nameof(dungeonReviews), $"itemDungeonId={itemDungeonId}");

    public void AddDungeonReviews(EItemDungeonId itemDungeonId, params int[] stages) =>
        AddDungeonReviews(itemDungeonId, WithoutPlacement(stages));

    public void AddSummoningReviews(
        EScrollRarity scrollRarity, EHeroRarity heroRarity, EReviewScreeningPlacement placement = EReviewScreeningPlacement.None) =>
        Add(summoningReviews, (scrollRarity, heroRarity), placement, nameof(summoningReviews),
            $"scrollRarity_heroRarity={scrollRarity}_{heroRarity}");

    public void AddMissionReviews(int missionIndex, EReviewScreeningPlacement placement = EReviewScreeningPlacement.None) =>
        Add(missionReviews, missionIndex, placement, nameof(missionReviews), $"missionIndex={missionIndex}");

    /// <summary>
    /// The table and entry names serve only the log message, which also names the derived class
    /// through GetType.
    /// </summary>
    private void Add<TKey, TValue>(Dictionary<TKey, TValue> reviews, TKey key, TValue value, string table, string entry) where TKey : notnull
    {
        // TryAdd leaves an existing value untouched, so the first registration wins and
        // construction goes on.
        if (!reviews.TryAdd(key, value))
            CDebug.LogError($"{GetType().Name}.{table} jiz obsahuje reviews pro {entry}!");
    }

    /// <summary>
    /// A stage index given twice in one call makes ToDictionary throw, unlike a repeated key in
    /// Add, which is only logged.
    /// </summary>
    private static Dictionary<int, EReviewScreeningPlacement> ByIndex((int StageIndex, EReviewScreeningPlacement Placement)[] stages) =>
        stages.ToDictionary(stage => stage.StageIndex, stage => stage.Placement);

    private static (int, EReviewScreeningPlacement)[] WithoutPlacement(int[] stages) =>
        [.. stages.Select(stage => (stage, EReviewScreeningPlacement.None))];
}
