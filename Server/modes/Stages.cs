/*
 * Stores stage results per dungeon and derives from them what is unlocked, how many stars a player
 * has and which star rewards can be claimed. StartFight asks IsUnlocked before a fight, and
 * EndFight calls Complete and then GoOnAfter when one is won. Results form a list without gaps, so
 * its length alone tells how far a player has come. The ToRecord methods turn this state, together
 * with the configured rules, into what the client receives.
 */
using ServerData;

namespace Server;

/// <summary>How far a player has come in the campaign, the item dungeons and the tutorial.</summary>
public sealed class Stages(Player player) : PlayerPart(player)
{
    /// <summary>
    /// Campaign tracks are named after their difficulty. Claiming and reporting must use the same
    /// name, or claimed rewards would show as open.
    /// </summary>
    private const string StarsTrackOfItemDungeons = nameof(EGameMode.ItemDungeons);

    /// <summary>
    /// Keyed by StagePlace.Dungeon, in the form mode.difficulty.id. CountStars relies on that form.
    /// </summary>
    public Dictionary<string, DungeonProgress> Dungeons { get; } = [];

    /// <summary>The claimed rewards for stars, by the name of their track.</summary>
    public Dictionary<string, HashSet<int>> ClaimedStars { get; } = [];

    public ModeSettings Campaign { get; set; } = new();
    public ModeSettings ItemDungeons { get; set; } = new();

    /// <summary>
    /// Reading a dungeon that has no progress yet adds an empty one, so this must not be used while
    /// Dungeons is being enumerated.
    /// </summary>
    public DungeonProgress this[StagePlace place]
    {
        get
        {
            if (!Dungeons.TryGetValue(place.Dungeon, out var progress))
                Dungeons.Add(place.Dungeon, progress = new DungeonProgress());
            return progress;
        }
    }

    public ModeSettings SettingsOf(EGameMode gameMode) => gameMode == EGameMode.ItemDungeons ? ItemDungeons : Campaign;

    /// <summary>
    /// An index below zero or past the last result gives null, not an error.
    /// </summary>
    public StageResult? ResultOf(StagePlace place) => this[place].Results.ElementAtOrDefault(place.Index);

    public bool IsCompleted(StagePlace place) => ResultOf(place) != null;

    public bool IsDungeonCompleted(StagePlace place) => this[place].Results.Count >= place.DungeonRules.StagesCount;

    /// <summary>
    /// The next stage after the completed ones is open as well: with three results, indexes 0 to 3
    /// can be played. A mode without fixed stages is refused by DungeonRules.
    /// </summary>
    public bool IsUnlocked(StagePlace place) =>
        place.Index >= 0 && place.Index < place.DungeonRules.StagesCount && place.Index <= this[place].Results.Count && IsDungeonUnlocked(place);

    /// <summary>
    /// The dot at the end of the prefix keeps one difficulty from matching another whose name
    /// merely begins the same way.
    /// </summary>
    public int CountStars(EGameMode gameMode, ECampaignDifficultyId difficultyId) =>
        Dungeons.Where(dungeon => dungeon.Key.StartsWith($"{gameMode}.{difficultyId}.", StringComparison.Ordinal))
            .Sum(dungeon => dungeon.Value.Results.Sum(result => result.Stars));

    /// <summary>Keeps the better of the old and the new result.</summary>
    /// <returns>The stars that are new.</returns>
    public int Complete(StagePlace place, int stars, int seconds)
    {
        var results = this[place].Results;
        // Keeps the list free of gaps: an index either replaces an existing result or is the very
        // next one.
        Refusal.Unless(place.Index <= results.Count);
        if (place.Index == results.Count)
            results.Add(new StageResult());

        var result = results[place.Index];
        // With 2 stars stored, a run with 3 adds 1, and a run with 1 adds 0 and leaves the 2.
        var newStars = Math.Max(0, stars - result.Stars);
        result.Stars += newStars;
        // Zero means that no time is stored yet. Time and stars improve independently, so they may
        // come from different fights.
        if (result.FastestTime <= 0 || result.FastestTime > seconds)
            result.FastestTime = seconds;
        return newStars;
    }

    public Gain ClaimStars(EGameMode gameMode, ECampaignDifficultyId difficultyId, int tier)
    {
        var isCampaign = gameMode == EGameMode.Campaign;
        // The campaign needs a real difficulty, because it selects both the rules and the track.
        // For item dungeons the given difficulty is ignored.
        Refusal.Unless(isCampaign ? difficultyId != ECampaignDifficultyId.None && Enum.IsDefined(difficultyId) : gameMode == EGameMode.ItemDungeons);
        var rules = isCampaign
            ? CGameValuesConfig.Campaign.GetDifficulty(difficultyId).Chapters.StarsRewards
            : CGameValuesConfig.ItemDungeons.Dungeons.StarsRewards;
        Refusal.Unless(tier >= 0 && tier < rules.Count);

        var track = isCampaign ? difficultyId.ToString() : StarsTrackOfItemDungeons;
        if (!ClaimedStars.TryGetValue(track, out var claimed))
            ClaimedStars.Add(track, claimed = []);
        // Stars are a threshold and are not spent, so the same stars can open several tiers. Item
        // dungeons are counted under None, as StagePlace stores them.
        Refusal.Unless(CountStars(gameMode, isCampaign ? difficultyId : ECampaignDifficultyId.None) >= rules.Get(tier).CountStars);
        // Comes after the star check, so that a tier still out of reach is not marked as claimed.
        // Add refuses a second claim.
        Refusal.Unless(claimed.Add(tier));
        return Player.Receive(rules.Get(tier).Reward);
    }

    /// <summary>Makes the stage behind a place the last played one. Each difficulty begins after the one below it.</summary>
    public void GoOnAfter(StagePlace place)
    {
        var next = place with { Index = place.Index + 1 };
        if (next.Index >= place.DungeonRules.StagesCount)
        {
            if (place.GameMode != EGameMode.Campaign)
                return;
            // After the last stage of chapter 2 comes the first stage of chapter 3; after the last
            // chapter comes chapter 1 of the next difficulty.
            next = place.DungeonId < CCampaignConfig.ChaptersCount
                ? place with { DungeonId = place.DungeonId + 1, Index = 0 }
                : place with { DifficultyId = place.DifficultyId + 1, DungeonId = (int)ECampaignChapterId.Chapter1, Index = 0 };
            // Difficulty ids count from 1, so an id above the count means that the campaign is
            // finished, and the last played place stays.
            if ((int)next.DifficultyId > CGameValuesConfig.Campaign.DifficultiesCount)
                return;
        }
        SettingsOf(place.GameMode).LastPlayed = next;
    }

    public CPlayerGameModesTransportData ToRecord() => new(
        new CTutorialTransportData(ToRecords(EGameMode.Tutorial, ECampaignDifficultyId.None, CGameValuesConfig.TutorialConfig.Chapters)),
        CampaignToRecord(), ItemDungeonsToRecord(), Player.Arena.ToRecord());

    private CCampaignTransportData CampaignToRecord()
    {
        var rules = CGameValuesConfig.Campaign;
        var difficulties = Enumerable.Range(1, rules.DifficultiesCount).Select(id => (ECampaignDifficultyId)id).Select(id =>
        {
            var chapters = rules.GetDifficulty(id).Chapters;
            return new CCampaignDifficultyTransportData(id, ToRecords(EGameMode.Campaign, id, chapters), ToRecords(id.ToString(), chapters.StarsRewards));
        });
        var last = Campaign.LastPlayed;
        return new CCampaignTransportData(
            Campaign.UseAutoplay, Campaign.SpeedIndex, [.. difficulties], last.DifficultyId, (ECampaignChapterId)last.DungeonId, last.Index,
            Campaign.MultiBattle?.ToRecord(), Campaign.MultiBattleSpeedIndex);
    }

    private CItemDungeonsTransportData ItemDungeonsToRecord()
    {
        var dungeons = CGameValuesConfig.ItemDungeons.Dungeons;
        var last = ItemDungeons.LastPlayed;
        return new CItemDungeonsTransportData(
            ItemDungeons.UseAutoplay, ItemDungeons.SpeedIndex, ToRecords(EGameMode.ItemDungeons, ECampaignDifficultyId.None, dungeons),
            ToRecords(StarsTrackOfItemDungeons, dungeons.StarsRewards), (EItemDungeonId)last.DungeonId, last.Index,
            ItemDungeons.MultiBattle?.ToRecord(), ItemDungeons.MultiBattleSpeedIndex);
    }

    /// <summary>
    /// Item dungeons open by player level alone. In the campaign a chapter needs the one before it,
    /// and chapter 1 of a higher difficulty needs the last chapter of the difficulty below.
    /// </summary>
    private bool IsDungeonUnlocked(StagePlace place)
    {
        if (place.GameMode != EGameMode.Campaign)
            return place.GameMode == EGameMode.Tutorial || Player.Level >= CPlayerLevelConfig.ItemDungeonsUnlockedPlayerLevel;
        if (place.DungeonId > (int)ECampaignChapterId.Chapter1)
            return IsDungeonCompleted(place with { DungeonId = place.DungeonId - 1 });
        return place.DifficultyId == ECampaignDifficultyId.Normal
            || IsDungeonCompleted(place with { DifficultyId = place.DifficultyId - 1, DungeonId = CCampaignConfig.ChaptersCount });
    }

    /// <summary>
    /// Dungeon ids count from 1 but positions in the rules from 0, hence i + 1 beside Get(i). Going
    /// through the indexer also creates empty progress for dungeons that were never played.
    /// </summary>
    private CDungeonTransportData[] ToRecords<TId, TDungeon>(
        EGameMode gameMode, ECampaignDifficultyId difficultyId, CDungeonsConfig<TId, TDungeon> dungeons)
        where TId : struct, Enum
        where TDungeon : CDungeonConfig =>
        [.. Enumerable.Range(0, dungeons.Count).Select(i => this[new StagePlace(gameMode, difficultyId, i + 1, 0)].ToRecord(i + 1, dungeons.Get(i)))];

    private CRewardTransportData[] ToRecords(string track, CStarsRewardsConfig tiers)
    {
        // A track without claims is not added here; the null simply reports all its tiers as
        // unclaimed.
        var claimed = ClaimedStars.GetValueOrDefault(track);
        return [.. Enumerable.Range(0, tiers.Count).Select(tier => new CRewardTransportData(claimed?.Contains(tier) == true))];
    }
}
