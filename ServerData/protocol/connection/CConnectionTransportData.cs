using VornEngine;

namespace ServerData;

/// <summary>
/// Who connects, and what a developer wants to try. The server heeds the latter only with its developer switch on.
/// </summary>
public sealed class CConnectionTransportData(
    EPlatform platform, string? overrideUid, bool copyFromMaster, bool likeABoss, ETutorialSequenceId skipTutorial,
    long clientTimeZoneOffset, string? playerPreset, int fakeDelayTimeInMs, SCurrency[]? defaultCurrencies,
    CDebugHeroTransportData[]? defaultHeroes, ECampaignDifficultyId unlockDifficulty, int unlockChapter,
    int unlockStage)
{
    public CConnectionTransportData() : this(default, null, false, false, default, 0, null, 0, null, null, default, 0, 0)
    {
    }

    public EPlatform Platform { get; private set; } = platform;

    /// <summary>The account to act as in place of the signed-in one.</summary>
    public string? OverrideUid { get; set; } = overrideUid;

    /// <summary>The package that installed the game, once the platform has told it.</summary>
    public string? InstallerName { get; set; }

    public bool CopyFromMaster { get; set; } = copyFromMaster;
    public bool LikeABoss { get; private set; } = likeABoss;

    /// <summary>The lesson to start at; none for a normal start.</summary>
    public ETutorialSequenceId SkipTutorial { get; private set; } = skipTutorial;

    /// <summary>In seconds from UTC, without daylight saving.</summary>
    public long ClientTimeZoneOffset { get; set; } = clientTimeZoneOffset;

    /// <summary>-1 leaves the delay to the server.</summary>
    public int FakeDelayTimeInMs { get; private set; } = fakeDelayTimeInMs;

    /// <summary>The name of a stored progress to start from.</summary>
    public string? PlayerPreset { get; private set; } = playerPreset;

    public SCurrency[]? DefaultCurrencies { get; private set; } = defaultCurrencies;
    public CDebugHeroTransportData[]? DefaultHeroes { get; private set; } = defaultHeroes;
    public ECampaignDifficultyId UnlockDifficulty { get; private set; } = unlockDifficulty;
    public int UnlockChapter { get; private set; } = unlockChapter;
    public int UnlockStage { get; private set; } = unlockStage;
}
