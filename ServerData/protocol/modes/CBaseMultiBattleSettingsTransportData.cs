/*
 * Carries the settings of a multi-battle inside a start-fight request: how many fights, the energy
 * refill and two stop conditions. The values are stored as given, with no range check here.
 */
namespace ServerData;

/// <summary>How the player wants to run several fights in a row.</summary>
public sealed class CBaseMultiBattleSettingsTransportData(
    int countFights, bool useCrystalsToAutoRefillEnergy, bool stopMultiBattleWhenYouLoseFight,
    bool stopMultiBattleWhenAllHeroesReachMaxLevel)
{
    public int CountFights { get; private set; } = countFights;
    /// <summary>
    /// This and the next two are neighbouring bools in the constructor, so swapped arguments still
    /// compile.
    /// </summary>
    public bool UseCrystalsToAutoRefillEnergy { get; private set; } = useCrystalsToAutoRefillEnergy;
    public bool StopMultiBattleWhenYouLoseFight { get; private set; } = stopMultiBattleWhenYouLoseFight;
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; private set; } = stopMultiBattleWhenAllHeroesReachMaxLevel;
}
