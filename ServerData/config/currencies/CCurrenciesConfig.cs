namespace ServerData;

/// <summary>The limits of currencies and what one <see cref="ECurrencyId.Hc"/> is worth.</summary>
public sealed class CCurrenciesConfig
{
    /// <summary>Six hours fill the energy from nothing to the top, however high that is.</summary>
    private const int FullEnergyRefreshSeconds = 21600;

    public int MaxEnergy { get; } = 15;
    public int PlayMissionRewardedVideoMaxCount { get; } = 10;

    /// <summary>How many times a fight of a multi-battle pays the rewards of its stage.</summary>
    public int MultibattleRewardCoef { get; } = 2;

    public int MaxMultibattleCount { get; } = 30;
    public int MaxArenaEnergy { get; } = 20;
    public int GoldPerHc { get; } = 10000;
    public int HeroXpPerHc { get; } = 10000;
    public int OrePerHc { get; } = 1000;
    public int IngotPerHc { get; } = 100;

    /// <summary>The seconds in which one point of energy comes back.</summary>
    public int GetEnergyRefreshSeconds(int maxEnergy) => maxEnergy == 0 ? 0 : FullEnergyRefreshSeconds / maxEnergy;
}
