/*
 * Builds the tree of difficulties, chapters and stages once from the rules; SetupTransportData
 * then fills in what the player has done. Each difficulty is handed the one before it, and that
 * link decides whether it is open. The last played place is split in two: the difficulty is kept
 * here, the chapter and the stage index in the base class, and GetLastPlayedStage joins them
 * again.
 */
using ServerData;

namespace Client;

/// <summary>The player's way through the campaign. Each difficulty has the same chapters and opens after the one before it.</summary>
public sealed class CCampaign : CPlayerGameMode<ECampaignChapterId>
{
    private readonly CPlayer player;
    private readonly Dictionary<ECampaignDifficultyId, CCampaignDifficulty> difficultiesDictionary;
    /// <summary>
    /// The links to the previous difficulty turned round. The hardest has a key with a null value,
    /// so the lookup throws only for an id that is not in the campaign.
    /// </summary>
    private readonly Dictionary<ECampaignDifficultyId, CCampaignDifficulty?> nextDifficultiesDictionary = [];

    public CCampaign(CAnalytics analytics, IReward.Factory rewardFactory, CPlayer player)
    {
        this.player = player;
        var config = CGameValuesConfig.Campaign;
        Difficulties = new CCampaignDifficulty[config.DifficultiesCount];
        for (var i = 0; i < Difficulties.Length; i++)
        {
            // The loop has to run upwards, because each difficulty takes the finished one before
            // it: with i = 2 that is Difficulties[1]. The easiest gets null and is therefore open.
            var previous = i > 0 ? Difficulties[i - 1] : null;
            Difficulties[i] = new CCampaignDifficulty(config.GetDifficulty(ECampaignDifficultyId.Normal + i), previous, analytics, rewardFactory, player);
        }
        difficultiesDictionary = Difficulties.ToDictionary(difficulty => difficulty.Id);
        foreach (var difficulty in Difficulties)
            nextDifficultiesDictionary.Add(difficulty.Id, Array.Find(Difficulties, next => next.PreviousDifficulty == difficulty));
    }

    /// <summary>From the easiest to the hardest.</summary>
    public CCampaignDifficulty[] Difficulties { get; }

    /// <summary>Most lessons are given in it.</summary>
    public CCampaignChapter FirstChapter => Difficulties[0].Chapters.Get(ECampaignChapterId.Chapter1);

    public ECampaignDifficultyId LastPlayedDifficultyId { get; private set; }

    /// <returns>None for an unknown id.</returns>
    public CCampaignDifficulty? GetDifficulty(ECampaignDifficultyId difficultyId) => difficultiesDictionary.GetValueOrDefault(difficultyId);

    /// <returns>None after the hardest.</returns>
    public CCampaignDifficulty? GetNextDifficulty(ECampaignDifficultyId difficultyId) => nextDifficultiesDictionary[difficultyId];

    /// <returns>None before the easiest.</returns>
    public CCampaignDifficulty? GetPreviousDifficulty(ECampaignDifficultyId difficultyId) => difficultiesDictionary[difficultyId].PreviousDifficulty;

    /// <summary>Everything that the player can claim in the campaign.</summary>
    public int GetCountAvailableRewards() => Difficulties.TakeWhile(difficulty => difficulty.IsUnlocked).Sum(difficulty => difficulty.GetCountAvailableRewards());

    public void SetLastPlayedStage(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex)
    {
        LastPlayedDifficultyId = difficultyId;
        SetLastPlayedStage(chapterId, stageIndex);
    }

    public override CCampaignStage GetLastPlayedStage() => GetLastPlayedDungeon().Stages[LastPlayedStageIndex];

    /// <summary>
    /// Throws when LastPlayedDifficultyId is not one of the built difficulties, so a last played
    /// stage has to be set first.
    /// </summary>
    public override CCampaignChapter GetLastPlayedDungeon() => difficultiesDictionary[LastPlayedDifficultyId].Chapters.Get(LastPlayedDungeonId);

    public void SetupTransportData(CCampaignTransportData data)
    {
        // None has no entry in the dictionaries and would make the lookups of the last played
        // place throw, so it becomes the first difficulty or chapter.
        SetLastPlayedStage(
            data.LastPlayedDifficultyId == ECampaignDifficultyId.None ? ECampaignDifficultyId.Normal : data.LastPlayedDifficultyId,
            data.LastPlayedChapterId == ECampaignChapterId.None ? ECampaignChapterId.Chapter1 : data.LastPlayedChapterId,
            data.LastPlayedStageIndex);
        SetupMultiBattle(data.MultiBattleData, player);
        SetGameValues(data.UseAutoplay, data.SpeedIndex);
        SetMultiBattleValues(data.MultiBattleSpeedIndex);
        // Matched by id, so the order of the records does not matter. A difficulty without a
        // record gets null and goes back to its beginning.
        foreach (var difficulty in Difficulties)
            difficulty.SetupTransportData(Array.Find(data.Difficulties, record => record.Id == difficulty.Id));
    }
}
