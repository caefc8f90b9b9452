namespace Client;

// What the battle asks of the menus and the sound before they are there. Whoever brings one of these classes
// deletes it here. None of them is meant to stay.

public sealed class CFightResultMenu : CMenu;

/// <summary>Many fights in a row.</summary>
public sealed class CMultiBattleSettings
{
    public int MaxCountFights { get; set; }
    public bool UseCrystalsToAutoRefillEnergy { get; set; }
    public bool StopMultiBattleWhenYouLoseFight { get; set; }
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; set; }
    public bool UseSaveBatteryMode { get; private set; }
    public int CurrentCountFights { get; private set; } = 1;
    public int PlayTimeSeconds { get; private set; }
    public decimal PercentDeathEnemies { get; private set; }

    public void SetSaveBatteryMode(bool isSaveMode) => UseSaveBatteryMode = isSaveMode;

    /// <summary>No other fight follows.</summary>
    public void Stop() => MaxCountFights = CurrentCountFights;

    public void AddPlayTimeSeconds(int seconds) => PlayTimeSeconds += seconds;

    public void SetPercentDeathEnemies(decimal ratio) => PercentDeathEnemies = ratio;
}
