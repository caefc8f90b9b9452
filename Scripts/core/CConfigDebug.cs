using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What developer tools are set to. The game itself does not read it.</summary>
[CAssetPath("Configs")]
public sealed class CConfigDebug : CScriptableSingleton<CConfigDebug>
{
    [Authored] public EHeroId heroId;
    [Authored] public int rank;
    [Authored] public int level;
    [Authored] public ECurrencyId currencyId;
    [Authored] public int amount;

    /// <summary>In percent.</summary>
    [Authored] public int dropChance;

    /// <summary>From 0 to 1.</summary>
    [Authored] public float accumulatedDropChancePityThreshold;

    [Authored] public bool showRollCountInExport;
    [Authored] public EDailyQuestId dailyQuestId;
    [Authored] public EWeeklyQuestId weeklyQuestId;
    [Authored] public EMonthlyQuestId monthlyQuestId;
    [Authored] public ESpecialQuestId specialQuestId;
}
