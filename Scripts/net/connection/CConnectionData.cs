using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A stored progress from which a developer's player can start.</summary>
public enum EPresetId
{
    None = 0,
    FirstSummoningDone = 1,
    SecondSummoningDone = 2,
    NormalDifficultyDone = 3,
}

/// <summary>What a developer wants of the server for the own player. Only a server for developers heeds it.</summary>
public sealed class CConnectionData
{
    /// <summary>The account to play as.</summary>
    [Authored] public string OverrideUid = "";

    [Authored] public bool CopyFromMaster;
    [Authored] public bool LikeABoss;
    [Authored] public ETutorialSequenceId SkipTutorial;

    /// <summary>In seconds, for machines that cannot tell theirs.</summary>
    [Authored] public long ClientTimeZoneOffset;

    /// <summary>By how much the server holds its answers back; -1 leaves that to the server.</summary>
    [Authored] public int FakeDelayTimeMs = -1;

    [Authored] public EPresetId PlayerPreset;

    /// <summary>The name of a preset that is none of the usual ones.</summary>
    [Authored] public string ManualPlayerPreset = "";

    [Authored] public SCurrencySettings[] defaultCurrencies = [];
    [Authored] public SHeroSettings[] defaultHeroes = [];
    [Authored] public ECampaignDifficultyId unlockDifficulty;
    [Authored] public int unlockChapter;
    [Authored] public int unlockStage;

    public string GetPresset() => PlayerPreset == EPresetId.None ? ManualPlayerPreset : PlayerPreset.ToString();

    public CConnectionTransportData GetTransportData() => new(
        CPlatform.Platform,
        OverrideUid,
        CopyFromMaster,
        LikeABoss,
        SkipTutorial,
        ClientTimeZoneOffset,
        GetPresset(),
        FakeDelayTimeMs,
        [.. defaultCurrencies.Select(currency => new SCurrency(currency.id, currency.value))],
        [.. defaultHeroes.Select(hero => new CDebugHeroTransportData(hero.id, hero.rank, hero.level, addAllHeroes: false))],
        unlockDifficulty,
        unlockChapter,
        unlockStage);

    public struct SCurrencySettings
    {
        [Authored] public ECurrencyId id;
        [Authored] public int value;
    }

    public struct SHeroSettings
    {
        [Authored] public EHeroId id;
        [Authored] public int rank;
        [Authored] public int level;
    }
}
