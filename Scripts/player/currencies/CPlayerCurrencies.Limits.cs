using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>What comes back by itself, and how much of it the player can have.</summary>
public sealed partial class CPlayerCurrencies
{
    /// <summary>The next point of energy counts from this unix second.</summary>
    public long LastEnergyRefreshTimestamp { get; set; }

    public bool IsEnergyFull() => GetValueCurrencyById(ECurrencyId.Energy) >= GetMaxEnergy();

    public int GetMaxEnergy() => CGameValuesConfig.Currencies.MaxEnergy + DivisionBonus(ECurrencyId.Energy);

    public int GetMaxMultiBattles() => CGameValuesConfig.Currencies.MaxMultibattleCount + DivisionBonus(ECurrencyId.MultiBattle);

    public int GetMaxArenaEnergy() =>
        CGameValuesConfig.Currencies.MaxArenaEnergy + DivisionBonus(ECurrencyId.ArenaEnergy) + player.LeaguePassRewards.GetMaxArenaEnergyBonus();

    public void RefreshLastEnergyTimeStamp() => LastEnergyRefreshTimestamp = CTime.UnixTimestamp();

    /// <summary>Called every frame. The clock moves on by whole intervals, so that no second is lost.</summary>
    public void TryToRegenerateEnergy()
    {
        var interval = CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(GetMaxEnergy());
        LastEnergyRefreshTimestamp = Math.Min(LastEnergyRefreshTimestamp, CTime.UnixTimestamp());
        var seconds = CTime.UnixTimestamp() - LastEnergyRefreshTimestamp;
        if (interval == 0 || seconds < interval || IsEnergyFull())
            return;

        // The clock goes first: whoever hears of the new energy reckons with it.
        var points = (int)(seconds / interval);
        LastEnergyRefreshTimestamp += (long)points * interval;
        AddEnergy(points, ECurrencyChangedSource.RegenerateEnergy);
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

    private void FillUp(ECurrencyId id, int max) => currencies[id] = Math.Max(currencies.GetValueOrDefault(id), max);

    private int DivisionBonus(ECurrencyId id) => CGameValuesConfig.Divisions.GetDivisionMaxCurrencyBonus(player.League.Division, id);
}
