using ServerData;

namespace Server;

/// <summary>What a player owns amounts of, and how often something may still be had today for a video or for nothing.</summary>
public sealed class Wallet(Player player) : PlayerPart(player)
{
    public Dictionary<ECurrencyId, int> Amounts { get; } = [];

    /// <summary>Energy grows from this time on.</summary>
    public long LastEnergyTime { get; private set; }

    public int RandomIngotSeed { get; private set; }
    public int CountRandomIngots { get; private set; }

    /// <summary>How many videos are left today.</summary>
    public Dictionary<ERewardedVideoPlacement, int> Videos { get; } = [];

    /// <summary>How many uses are left today.</summary>
    public Dictionary<EFreePriceId, int> FreePrices { get; } = [];

    public int this[ECurrencyId id] => Amounts.GetValueOrDefault(id);

    public int MaxEnergy => LimitOf(ECurrencyId.Energy);

    public bool IsEnergyFull => this[ECurrencyId.Energy] >= MaxEnergy;

    public void Set(ECurrencyId id, int amount) => Amounts[id] = amount;

    /// <returns>What has been added: a random ingot becomes one of its kinds.</returns>
    public SCurrency Add(SCurrency currency)
    {
        switch (currency.Id)
        {
            case ECurrencyId.None or ECurrencyId.HeroXp or ECurrencyId.PlayerXp:
                return currency;
            case ECurrencyId.HeroPassPoint:
                Player.HeroPass.AddPoints(currency.Value);
                return currency;
            case ECurrencyId.LeaguePassPoint:
                Player.LeaguePass.AddPoints(currency.Value);
                return currency;
            case ECurrencyId.IngotRandom:
                currency = new SCurrency(DrawIngot(), currency.Value);
                break;
            case ECurrencyId.Energy:
                RegenerateEnergy(Player.AskedAt);       // above the limit nothing grows, so what the game had when it asked comes first
                break;
        }
        Amounts[currency.Id] = this[currency.Id] + currency.Value;
        return currency;
    }

    public void Pay(params IEnumerable<SCurrency> prices)
    {
        foreach (var price in prices)
        {
            Refusal.Unless(price.Value >= 0 && this[price.Id] >= price.Value);
            if (price.Id == ECurrencyId.Energy && IsEnergyFull)
                LastEnergyTime = Player.Now.Seconds;
            Amounts[price.Id] = this[price.Id] - price.Value;
        }
    }

    public void Pay(IPrice price)
    {
        switch (price)
        {
            case CCurrencyPrice currency:
                Pay(currency.Currency);
                break;
            case CFreePrice free:
                UseFreePrice(free.Id);
                break;
            case CRewardedVideoPrice video:
                UseVideo(video.RewardedVideoPlacement);
                break;
            default:
                throw new Refusal($"Nobody can pay a {price.GetType().Name} here");
        }
    }

    public void UseVideo(ERewardedVideoPlacement placement)
    {
        Refusal.Unless(Videos.GetValueOrDefault(placement) > 0);
        Videos[placement]--;
        Player.Count(CDeeds.VideoWatched());
    }

    public void UseFreePrice(EFreePriceId id)
    {
        Refusal.Unless(FreePrices.GetValueOrDefault(id) > 0);
        FreePrices[id]--;
    }

    /// <param name="time">Until when, by the game's clock, which is believed as far as it can be right; null for now.</param>
    /// <returns>How much has grown since the last time.</returns>
    public int RegenerateEnergy(long? time = null)
    {
        var now = Player.Now.Ahead.Seconds;
        var until = Math.Min(Math.Max(time ?? now, LastEnergyTime), now);
        (var grown, LastEnergyTime) = CGameValuesConfig.Currencies.GrowEnergy(this[ECurrencyId.Energy], MaxEnergy, LastEnergyTime, until);
        Amounts[ECurrencyId.Energy] = this[ECurrencyId.Energy] + grown;
        return grown;
    }

    public void LetEnergyGrowFromNow() => LastEnergyTime = Player.Now.Seconds;

    /// <summary>Both sides must let energy grow from the same second on. The game's clock decides, as far as it can be right.</summary>
    public void FollowEnergyTime(long time)
    {
        if (Math.Abs(time - LastEnergyTime) <= Moment.MaxSecondsAhead)
            LastEnergyTime = time;
    }

    /// <summary>Gifts can have brought more than the limit; that stays.</summary>
    public void RefillEnergy() => Refill(ECurrencyId.Energy);

    /// <summary>Begins a new day.</summary>
    public void Renew()
    {
        Refill(ECurrencyId.MultiBattle);
        Refill(ECurrencyId.ArenaEnergy, Player.LeaguePass.MaxArenaEnergyBonus);

        foreach (var (placement, count) in DailyLimits.Videos)
            Videos[placement] = count;
        foreach (var (id, count) in DailyLimits.FreePrices)
            FreePrices[id] = count;
    }

    /// <summary>The game makes its generator of random ingots anew with every record.</summary>
    public CPlayerCurrenciesTransportData ToRecord()
    {
        RandomIngotSeed = Seeds.New();
        CountRandomIngots = 0;
        Amounts[ECurrencyId.LeaguePoints] = Player.League.Points;       // the league counts them, and also takes some
        return new CPlayerCurrenciesTransportData(
            [.. Amounts.Select(entry => new CPlayerCurrencyTransportData(entry.Key, entry.Value))],
            [.. Videos.Select(entry => new CDailyAdsTransportData(entry.Key, entry.Value))],
            [.. FreePrices.Select(entry => new CDailyFreePriceTransportData(entry.Key, entry.Value))],
            LastEnergyTime, RandomIngotSeed);
    }

    private void Refill(ECurrencyId id, int bonus = 0) => Amounts[id] = Math.Max(this[id], LimitOf(id) + bonus);

    private int LimitOf(ECurrencyId id) => CGameValuesConfig.Currencies.GetLimit(id, Player.League.Division);

    private ECurrencyId DrawIngot()
    {
        var generator = new CRandomIngotGenerator();
        generator.SetSeed(RandomIngotSeed);
        for (var i = 0; i < CountRandomIngots; i++)
            generator.GetRandomIngot();
        CountRandomIngots++;
        return generator.GetRandomIngot();
    }
}
