using Engine;
using ServerData;
using VornEngine;
using static Client.CAnalytics;

namespace Client;

/// <summary>
/// The player's wallet. Everything that is gained or paid goes through it at once, while the request that causes it is on its
/// way to the server.
/// </summary>
public sealed partial class CPlayerCurrencies(CPlayer player)
{
    /// <summary>Just before an amount changes, with the amount that is gained or spent.</summary>
    public readonly CEvent<SCurrency> OnBeforeCurrencyChanged = new();

    /// <summary>With the amount that the player has now.</summary>
    public readonly CEvent<ECurrencyId, int> OnCurrencyChanged = new();

    public readonly CEvent<SCurrencySourceData> OnCollectCurrency = new();
    public readonly CEvent<SCurrencySourceData> OnSpendCurrency = new();

    private readonly Dictionary<ECurrencyId, int> currencies = [];
    private CHeroPassRewards heroPassRewards = null!;
    private CAnalytics analytics = null!;
    private CRandomIngotGenerator randomIngotGenerator = new();

    public void SetupDependencies(CAnalytics analytics, CHeroPassRewards heroPassRewards)
    {
        this.analytics = analytics;
        this.heroPassRewards = heroPassRewards;
    }

    /// <summary>Somebody else plays.</summary>
    public void Forget() => currencies.Clear();

    /// <summary>Takes what the server knows. What it does not mention stays.</summary>
    /// <param name="newlyGeneratedEnergyCount">What has grown while the player was away. It is in the amount already.</param>
    public void SetupTransportData(CPlayerCurrenciesTransportData data, ECurrencyChangedSource source, int newlyGeneratedEnergyCount)
    {
        randomIngotGenerator = new CRandomIngotGenerator();
        randomIngotGenerator.SetSeed(data.RandomIngotGeneratorSeed);
        var energySince = LastEnergyRefreshTimestamp;
        LastEnergyRefreshTimestamp = data.LastEnergyRefreshTimestamp;

        foreach (var currency in data.Currencies)
        {
            var id = currency.CurrencyId;
            if (currencies.TryGetValue(id, out var amount) && currency.Value != Expect(currency, amount, energySince))
                CDebug.LogError($"Currency: {id} ma spatnu hodnotu, client: {amount},server: {currency.Value}, source: {source}", ELogCategory.Osk);
            currencies[id] = currency.Value;
        }

        // Whoever hears of one of them may ask for another.
        foreach (var currency in data.Currencies)
            OnCurrencyChanged.Invoke(currency.CurrencyId, currency.Value);
        SetupDailyCounters(data);

        if (newlyGeneratedEnergyCount > 0)
            analytics.CurrencyChanged(ECurrencyId.Energy, newlyGeneratedEnergyCount, GetValueCurrencyById(ECurrencyId.Energy), ECurrencyChangedSource.RegenerateEnergy);
    }

    /// <returns>0 for a currency that the wallet does not know.</returns>
    public int GetValueCurrencyById(out bool isSuccess, ECurrencyId id)
    {
        isSuccess = currencies.TryGetValue(id, out var amount);
        return amount;
    }

    /// <inheritdoc cref="GetValueCurrencyById(out bool, ECurrencyId)"/>
    public int GetValueCurrencyById(ECurrencyId id) => GetValueCurrencyById(out _, id);

    /// <param name="startPosition">Where it flies from, if it does.</param>
    /// <param name="endPosition">By default it flies to its place in the currency bar.</param>
    public void AddCurrency(SCurrency currency, Transform? startPosition, Transform? endPosition, ECurrencyChangedSource source)
    {
        if (currency.Id == ECurrencyId.IngotRandom)
            currency = new SCurrency(randomIngotGenerator.GetRandomIngot(), currency.Value);

        switch (currency.Id)
        {
            case ECurrencyId.None or ECurrencyId.HeroXp or ECurrencyId.PlayerXp:
                return;
            case ECurrencyId.LeaguePassPoint:
                player.LeaguePassRewards.AddPoints(currency.Value);
                return;
            case ECurrencyId.HeroPassPoint:
                heroPassRewards.AddPoints(currency.Value);
                break;
            case ECurrencyId.LeaguePoints:
                Change(currency.Id, -currency.Value);       // they are here since the league has them, and only now fly into the bar
                goto default;
            default:
                OnBeforeCurrencyChanged.Invoke(currency);
                var amount = Change(currency.Id, currency.Value);
                SendChangeCurrencyToAnalytic(currency, amount, source);
                OnCurrencyChanged.Invoke(currency.Id, amount);
                break;
        }
        OnCollectCurrency.Invoke(new SCurrencySourceData(currency, startPosition, endPosition));
    }

    /// <summary>The league counts its points itself: it also takes some, and begins anew. The wallet only has what it says.</summary>
    public void FollowLeague(int points) => currencies[ECurrencyId.LeaguePoints] = points;

    /// <summary>Heroes hold their experience themselves. This only reports it.</summary>
    public void AddHeroXpProgress(int countXp, ECurrencyChangedSource source)
    {
        if (countXp != 0)
            SendChangeCurrencyToAnalytic(new SCurrency(ECurrencyId.HeroXp, countXp), 0, source);
    }

    /// <summary>Gives the player exactly what the tutorial's first summoning needs.</summary>
    public void SetFirstSummonCurrencies()
    {
        foreach (var (id, amount) in CGameValuesConfig.TutorialFirstSummonCurrencies)
            currencies[id] = amount;
    }

    /// <summary>A currency that is listed twice is needed twice.</summary>
    public bool HasEnoughCurrencies(SCurrency[] needed)
    {
        foreach (var currency in needed)
        {
            var sum = 0L;
            foreach (var other in needed)
                sum += other.Id == currency.Id ? other.Value : 0;
            if (!currencies.TryGetValue(currency.Id, out var amount) || amount < sum)
                return false;
        }
        return true;
    }

    /// <summary>Says what is missing. A currency that the wallet does not know is not asked for.</summary>
    public EHasCurrencyResult HasEnoughCurrencies(IReadOnlyList<SCurrency> needed)
    {
        var result = EHasCurrencyResult.HasEnough;
        foreach (var currency in needed)
        {
            if (!currencies.TryGetValue(currency.Id, out var amount) || amount >= currency.Value)
                continue;

            result = currency.Id switch
            {
                ECurrencyId.HeroPassPoint => heroPassRewards.CountPoints < currency.Value ? EHasCurrencyResult.MissingArenaBattleMedal : result,
                ECurrencyId.Energy => result == EHasCurrencyResult.HasEnough ? EHasCurrencyResult.MissingEnergy : result,
                _ => EHasCurrencyResult.MissingOther,
            };
        }
        return result;
    }

    /// <inheritdoc cref="AddCurrency"/>
    /// <returns>False if the player cannot pay. Then nothing has changed.</returns>
    public bool TryToSpendCurrency(SCurrency currency, Transform? startPosition, Transform? endPosition, ECurrencyChangedSource source)
    {
        if (!currencies.TryGetValue(currency.Id, out var owned))
            return false;

        if (currency.Id == ECurrencyId.HeroPassPoint)
        {
            if (heroPassRewards.CountPoints < currency.Value)
                return false;

            heroPassRewards.SpendPoints(currency.Value);
            return true;
        }
        if (owned < currency.Value)
            return false;

        var wasEnergyFull = IsEnergyFull();
        OnBeforeCurrencyChanged.Invoke(currency);
        var amount = Spend(currency, wasEnergyFull);
        SendChangeCurrencyToAnalytic(new SCurrency(currency.Id, -currency.Value), amount, source);
        OnCurrencyChanged.Invoke(currency.Id, amount);
        OnSpendCurrency.Invoke(new SCurrencySourceData(currency, startPosition, endPosition));
        return true;
    }

    /// <inheritdoc cref="TryToSpendCurrency"/>
    public bool TryToSpendCurrencies(ECurrencyChangedSource source, Transform? startPosition, Transform? endPosition, SCurrency[] price)
    {
        if (!HasEnoughCurrencies(price))
            return false;

        var wasEnergyFull = IsEnergyFull();
        foreach (var currency in price)
        {
            OnBeforeCurrencyChanged.Invoke(currency);
            var amount = Spend(currency, wasEnergyFull);
            OnCurrencyChanged.Invoke(currency.Id, amount);
            OnSpendCurrency.Invoke(new SCurrencySourceData(currency, startPosition, endPosition));
            SendChangeCurrencyToAnalytic(new SCurrency(currency.Id, -currency.Value), amount, source);
        }
        return true;
    }

    /// <summary>Pays without anything flying over the screen.</summary>
    /// <returns>False if the player cannot pay. Then nothing has changed.</returns>
    public bool TryToSpendCurrencies(IReadOnlyList<SCurrency> price, ECurrencyChangedSource source)
    {
        // The second check also knows currencies that the wallet lacks.
        if (HasEnoughCurrencies(price) != EHasCurrencyResult.HasEnough || !HasEnoughCurrencies([.. price]))
            return false;

        var wasEnergyFull = IsEnergyFull();
        foreach (var currency in price)
        {
            var amount = Spend(currency, wasEnergyFull);
            SendChangeCurrencyToAnalytic(new SCurrency(currency.Id, -currency.Value), amount, source);
            OnCurrencyChanged.Invoke(currency.Id, amount);
        }
        return true;
    }

    /// <summary>The best scroll that the player can summon with, counting those that the grand ritual still offers today.</summary>
    /// <returns><see cref="ECurrencyId.None"/> and -1 without any.</returns>
    public SCurrency TryToGetBestSummonScroll()
    {
        for (var rarity = EScrollRarity.Epic; rarity >= EScrollRarity.Common; rarity--)
        {
            var scroll = CGameValuesConfig.Scrolls.GetConfig(rarity).GetScrollCurrencyId;
            var count = GetValueCurrencyById(scroll) + player.GrandRitual.GetCountNotClaimedScrolls(rarity);
            if (count > 0)
                return new SCurrency(scroll, count);
        }
        return new SCurrency(ECurrencyId.None, -1);
    }

    /// <param name="currency">The change; negative for what was spent.</param>
    public void SendChangeCurrencyToAnalytic(SCurrency currency, int totalAmount, ECurrencyChangedSource source)
    {
        if (source != ECurrencyChangedSource.None)
            analytics.CurrencyChanged(currency.Id, currency.Value, totalAmount, source);
    }

    /// <summary>
    /// Only the server fills up what comes back each day, and plays the attacks that take trophies. Energy grows on both sides, but not in
    /// the same second.
    /// </summary>
    /// <param name="energySince">From when on the next point counted here.</param>
    private int Expect(CPlayerCurrencyTransportData told, int amount, long energySince) => told.CurrencyId switch
    {
        ECurrencyId.Energy => amount + CountPointsOfEnergy(amount, energySince, LastEnergyRefreshTimestamp),
        ECurrencyId.ArenaEnergy when told.Value > amount => GetMaxArenaEnergy(),
        ECurrencyId.MultiBattle when told.Value > amount => GetMaxMultiBattles(),
        ECurrencyId.LeaguePoints when told.Value < amount => told.Value,
        _ => amount,
    };

    /// <returns>The new amount.</returns>
    private int Change(ECurrencyId id, int change) => currencies[id] = currencies.GetValueOrDefault(id) + change;

    private int Spend(SCurrency currency, bool wasEnergyFull)
    {
        // A full bar does not refill, so its clock starts with the first point that is taken.
        if (currency.Id == ECurrencyId.Energy && wasEnergyFull)
            RefreshLastEnergyTimeStamp();
        return Change(currency.Id, -currency.Value);
    }
}
