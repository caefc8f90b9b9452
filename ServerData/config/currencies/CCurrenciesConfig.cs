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

    /// <summary>Lets energy grow up to its maximum.</summary>
    /// <param name="since">The next point counts from this time on. It moves by whole intervals, so that no second is lost.</param>
    public (int Grown, long Since) GrowEnergy(int energy, int maxEnergy, long since, long now)
    {
        if (energy >= maxEnergy)
            return (0, since);

        // A clock that was wrong and has been set back must not stop the energy.
        since = Math.Min(since, now);
        var interval = GetEnergyRefreshSeconds(maxEnergy);
        var points = (now - since) / interval;
        return ((int)Math.Min(points, maxEnergy - energy), since + points * interval);
    }

    /// <summary>Up to this amount a currency comes back by itself. A high division has room for more.</summary>
    public int GetLimit(ECurrencyId id, EDivisionId division) =>
        CGameValuesConfig.Divisions.GetDivisionMaxCurrencyBonus(division, id) + id switch
        {
            ECurrencyId.Energy => MaxEnergy,
            ECurrencyId.MultiBattle => MaxMultibattleCount,
            ECurrencyId.ArenaEnergy => MaxArenaEnergy,
            _ => throw new ArgumentException($"{id} does not come back by itself"),
        };
}
