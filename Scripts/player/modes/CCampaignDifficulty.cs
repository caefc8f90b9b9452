/*
 * Builds the chapters of one difficulty in order, chains each to the one before it and gathers
 * them with the star rewards in Chapters. Unlocking runs along these chains: the last chapter
 * completes the difficulty, and that opens the next one. The constructor leaves everything
 * unplayed until SetupTransportData brings the player's record.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player's way through the chapters of one difficulty.</summary>
public sealed class CCampaignDifficulty
{
    private readonly CCampaignDifficultyConfig config;

    public CCampaignDifficulty(
        CCampaignDifficultyConfig config, CCampaignDifficulty? previousDifficulty, CAnalytics analytics, IReward.Factory rewardFactory, CPlayer player)
    {
        this.config = config;
        PreviousDifficulty = previousDifficulty;

        var chapters = new CCampaignChapter[config.Chapters.Count];
        for (var i = 0; i < chapters.Length; i++)
        {
            var chapter = config.Chapters.Get(i);
            var stages = CStages.Build(chapter, (CCampaignStage? previous, CStageConfig stage) => new CCampaignStage(stage, rewardFactory, previous, analytics, player));
            chapters[i] = new CCampaignChapter(chapter, i > 0 ? chapters[i - 1] : null, stages);
            // The chapter asks its difficulty whether it is open, so IsUnlocked would fail on a
            // chapter without this link.
            chapters[i].SetDifficulty(this);
        }
        Chapters = new CDungeons<ECampaignChapterId, CCampaignChapter>(chapters, CStages.BuildRewardStars(config.Chapters.StarsRewards, rewardFactory));
        Chapters.UpdateStarsCount();
        // MarkerKey reads the id from config, which therefore has to be assigned earlier. A
        // missing key counts as not told. Setting the property later does not write to the
        // preferences.
        WasMarkered = CPlayerPrefsX.HasKey(MarkerKey) && CPlayerPrefsX.GetBool(MarkerKey);
    }

    public ECampaignDifficultyId Id => config.Id;

    /// <summary>None before the easiest.</summary>
    public CCampaignDifficulty? PreviousDifficulty { get; }

    public CDungeons<ECampaignChapterId, CCampaignChapter> Chapters { get; }

    /// <summary>The player has been told that it is open. Kept under <see cref="MarkerKey"/>.</summary>
    public bool WasMarkered { get; set; }

    /// <summary>
    /// The name of the enum member is the key in the preferences, so renaming a member loses the
    /// mark that was saved.
    /// </summary>
    public string MarkerKey => Id.ToString();
    public bool IsUnlocked => PreviousDifficulty?.IsCompleted ?? true;
    public bool IsCompleted => Chapters.Dungeons[^1].IsCompleted;

    /// <summary>Everything that the player can claim here.</summary>
    public int GetCountAvailableRewards() => IsUnlocked
        ? Chapters.GetCountAvailableRewards() + Chapters.Dungeons.TakeWhile(chapter => chapter.IsUnlocked).Sum(chapter => chapter.GetCountAvailableRewards())
        : 0;

    /// <param name="data">None for a difficulty that the player has never seen.</param>
    public void SetupTransportData(CCampaignDifficultyTransportData? data)
    {
        // Without a record both lists are empty, and the call then only resets chapters and star
        // rewards.
        Chapters.SetupTransportData(data?.Chapters ?? [], data?.StarsRewards ?? []);
        // Loading does not touch the stored sum of stars. Left old, it would make the next victory
        // compare against the wrong reward tier.
        Chapters.UpdateStarsCount();
    }
}
