using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>What comes back by itself, and how much of it the player can have.</summary>
public sealed partial class CPlayerCurrencies
{
    /// <summary>The next point of energy counts from this unix second.</summary>
    public long LastEnergyRefreshTimestamp { get; set; }

    public bool IsEnergyFull() => GetValueCurrencyById(ECurrencyId.Energy) >= GetMaxEnergy();

    public int GetMaxEnergy() => LimitOf(ECurrencyId.Energy);

    public int GetMaxMultiBattles() => LimitOf(ECurrencyId.MultiBattle);

    public int GetMaxArenaEnergy() => LimitOf(ECurrencyId.ArenaEnergy) + player.LeaguePassRewards.GetMaxArenaEnergyBonus();

    public void RefreshLastEnergyTimeStamp() => LastEnergyRefreshTimestamp = CTime.UnixTimestamp();

    /// <summary>Called every frame.</summary>
    public void TryToRegenerateEnergy()
    {
        // The clock goes first: whoever hears of the new energy reckons with it.
        // The server has given that of new levels already, and nothing grows above the limit.
        var energy = GetValueCurrencyById(ECurrencyId.Energy) + player.LevelProgress.AwaitedEnergy;
        (var grown, LastEnergyRefreshTimestamp) = CGameValuesConfig.Currencies.GrowEnergy(energy, GetMaxEnergy(), LastEnergyRefreshTimestamp, CTime.UnixTimestamp());
        if (grown > 0)
            AddEnergy(grown, ECurrencyChangedSource.RegenerateEnergy);
    }

    /// <summary>Adds up to the maximum and never above.</summary>
    public void AddEnergy(int count, ECurrencyChangedSource source)
    {
        if (!IsEnergyFull())
            AddCurrency(new SCurrency(ECurrencyId.Energy, Math.Min(count, GetMaxEnergy() - GetValueCurrencyById(ECurrencyId.Energy))), null, null, source);
    }

    /// <summary>Rewards can have brought more than the maximum; that stays.</summary>
    public void RefillEnergy(ECurrencyChangedSource source)
    {
        var max = GetMaxEnergy();
        FillUp(ECurrencyId.Energy, max);
        SendChangeCurrencyToAnalytic(new SCurrency(ECurrencyId.Energy, max), GetValueCurrencyById(ECurrencyId.Energy), source);
    }

    public void RefillMultiBattleEnergy() => FillUp(ECurrencyId.MultiBattle, GetMaxMultiBattles());

    /// <summary>How much has grown when the next point counted from the one second, and now counts from the other. Another clock may have told that.</summary>
    private int CountPointsOfEnergy(int energy, long from, long to)
    {
        var (rules, max) = (CGameValuesConfig.Currencies, GetMaxEnergy());
        return rules.GrowEnergy(energy, max, from, to + rules.GetEnergyRefreshSeconds(max) / 2).Grown;
    }

    private void FillUp(ECurrencyId id, int max) => currencies[id] = Math.Max(currencies.GetValueOrDefault(id), max);

    private int LimitOf(ECurrencyId id) => CGameValuesConfig.Currencies.GetLimit(id, player.League.Division);
}
