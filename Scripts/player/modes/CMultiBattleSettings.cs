/*
 * Tracks a run of fights on one stage, from the player's settings to the totals won. After a
 * fight, CanContinueMultiBattle decides whether another follows and gives the reason if not; it
 * only looks, while TryRefillEnergy does the buying and CompleteFight moves the count on. Ask
 * before calling CompleteFight, because the count of the fight just ended is compared with the
 * maximum. The queue of waiting heroes feeds TryToReplaceHeroesWithMaxLevel through GetNextHero,
 * which takes out each hero it hands over.
 */
using ServerData;

namespace Client;

/// <summary>A run of fights on one stage: how the player wants it, what it has brought so far, and whether another fight follows.</summary>
public sealed class CMultiBattleSettings(
    CPlayer player, CStage currentStage, int maxCountFights, bool useCrystalsToAutoRefillEnergy, bool stopMultiBattleWhenYouLoseFight,
    bool stopMultiBattleWhenAllHeroesReachMaxLevel, IReward.Factory rewardFactory)
{
    /// <summary>They wait to take the places of those who cannot learn any more.</summary>
    private readonly List<CHero> heroes = [];

    /// <summary>They could not learn anything when the run began, and stay all the same.</summary>
    private readonly List<CHero> staticHeroes = [];

    private readonly List<IReward> totalRewards = [];
    private EMultiBattleStoppedId multiBattleStoppedId;

    public int MaxCountFights { get; private set; } = maxCountFights;
    public bool UseCrystalsToAutoRefillEnergy { get; private set; } = useCrystalsToAutoRefillEnergy;
    public bool StopMultiBattleWhenYouLoseFight { get; private set; } = stopMultiBattleWhenYouLoseFight;
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; private set; } = stopMultiBattleWhenAllHeroesReachMaxLevel;
    public bool UseSaveBatteryMode { get; private set; }

    /// <summary>From 1 on.</summary>
    public int CurrentCountFights { get; private set; } = 1;

    public int CountWinBattles { get; private set; }
    public int CountEarnedHeroXp { get; private set; }
    /// <summary>
    /// The first fight's cost is counted from the start, and AddUsageEnergy adds the later ones.
    /// Only the first entry cost is read; a stage without costs starts at 0.
    /// </summary>
    public int CountEnergyUsed { get; private set; } = currentStage.EntryCosts.Count > 0 ? currentStage.EntryCosts[0].Value : 0;
    public int CountQueuePlayedHeroes { get; private set; }
    public long TotalPlayTimeSeconds { get; private set; }

    /// <summary>The share of enemies that fell, from 0 to 1.</summary>
    public decimal PercentDeathEnemiesOfLastFight { get; private set; }

    public int CountQueueHeroes => heroes.Count;
    public bool IsFirstBattle => CurrentCountFights == 1;

    /// <summary>
    /// The refill offer must be priced in a currency, or the cast throws.
    /// </summary>
    private SCurrency RefillPrice =>
        ((ServerData.CCurrencyPrice)CGameValuesConfig.ShopOffers.ShopOffers[EShopOfferId.CrystalShop_EnergyRefill].Price).Currency;

    public void SetMaxCountFights(int count) => MaxCountFights = count;

    public void UseCrystals(bool status) => UseCrystalsToAutoRefillEnergy = status;

    public void StopBattleWhenLoseFight(bool status) => StopMultiBattleWhenYouLoseFight = status;

    public void StopBattleIfHeroesReachMaxLevel(bool status) => StopMultiBattleWhenAllHeroesReachMaxLevel = status;

    public void SetSaveBatteryMode(bool state) => UseSaveBatteryMode = state;

    public void AddHeroToQueue(CHero hero) => heroes.Add(hero);

    public void AddStaticHero(CHero hero) => staticHeroes.Add(hero);

    public void AddUsageEnergy(int count) => CountEnergyUsed += count;

    public void AddCountEarnedHeroXp(int count) => CountEarnedHeroXp += count;

    public void AddPlayTimeSeconds(long playTimeSeconds) => TotalPlayTimeSeconds += playTimeSeconds;

    /// <summary>
    /// Keeps one decimal, and a value exactly halfway goes to the even digit: 0.25 becomes 0.2 and
    /// 0.35 becomes 0.4.
    /// </summary>
    public void SetPercentDeathEnemies(decimal percent) => PercentDeathEnemiesOfLastFight = Math.Round(percent, 1);

    public void SetSuccessStatusFight(bool isSuccess) => CountWinBattles += isSuccess ? 1 : 0;

    /// <summary>
    /// The count starts at 1 and only grows, so there is no division by zero. Whole seconds are
    /// returned: 100 seconds over 3 fights give 33.
    /// </summary>
    public long GetAverageTimeSeconds() => TotalPlayTimeSeconds / CurrentCountFights;

    /// <summary>Amounts of one currency add up.</summary>
    public void AddReward(IReward reward)
    {
        // Since each currency reward is merged as it arrives, the list holds at most one entry per
        // currency. With 50 of a currency known and 30 won, the old entry goes and a new one of 80
        // joins the end of the list. Other rewards are simply appended.
        if (reward is CCurrencyReward { Currency: var won }
            && totalRewards.Find(old => old is CCurrencyReward currency && currency.Currency.Id == won.Id) is CCurrencyReward known)
        {
            totalRewards.Remove(known);
            reward = rewardFactory.Create(new ServerData.CCurrencyReward(new SCurrency(won.Id, won.Value + known.Currency.Value)));
        }
        totalRewards.Add(reward);
    }

    /// <summary>
    /// Hands out the list itself, so later calls of AddReward show up in it.
    /// </summary>
    public List<IReward> GetTotalRewards() => totalRewards;

    /// <summary>The player has had enough. The fight that is under way is the last one.</summary>
    public void Stop() => (multiBattleStoppedId, MaxCountFights) = (EMultiBattleStoppedId.Manually, CurrentCountFights);

    /// <summary>The next fight begins. It costs a ticket.</summary>
    public void CompleteFight()
    {
        CurrentCountFights++;
        player.PlayerCurrencies.TryToSpendCurrency(new SCurrency(ECurrencyId.MultiBattle, 1), null, null, CAnalytics.ECurrencyChangedSource.Fight);
    }

    /// <summary>Buys energy for the next fight if it lacks and the player wants it so.</summary>
    public void TryRefillEnergy()
    {
        if (HasEnergy || !UseCrystalsToAutoRefillEnergy)
            return;

        // Paying comes first, so energy is filled up only when the crystals were really spent.
        if (player.PlayerCurrencies.TryToSpendCurrency(RefillPrice, null, null, CAnalytics.ECurrencyChangedSource.MultiBattleFight))
            player.PlayerCurrencies.RefillEnergy(CAnalytics.ECurrencyChangedSource.MultiBattleFight);
    }

    /// <param name="activeHeroes">The party, with empty places.</param>
    /// <param name="multiBattleStoppedId">Why not.</param>
    public bool CanContinueMultiBattle(bool isVictory, CHero?[] activeHeroes, out EMultiBattleStoppedId multiBattleStoppedId)
    {
        // The field stays None until Stop sets it. The checks run in order and the first that
        // applies gives the reason: if the third of 3 fights is lost, the answer is
        // SuccessComplete, not LoseFight. The level check covers the party and the queue, so one
        // waiting hero who can still learn keeps the run going.
        multiBattleStoppedId = this.multiBattleStoppedId;
        if (CurrentCountFights >= MaxCountFights)
            multiBattleStoppedId = multiBattleStoppedId == EMultiBattleStoppedId.Manually ? multiBattleStoppedId : EMultiBattleStoppedId.SuccessComplete;
        else if (!isVictory && StopMultiBattleWhenYouLoseFight)
            multiBattleStoppedId = EMultiBattleStoppedId.LoseFight;
        else if (!HasEnergy && !(UseCrystalsToAutoRefillEnergy && player.PlayerCurrencies.HasEnoughCurrencies([RefillPrice])))
            multiBattleStoppedId = EMultiBattleStoppedId.NotEnoughEnergy;
        else if (StopMultiBattleWhenAllHeroesReachMaxLevel && activeHeroes.OfType<CHero>().Concat(heroes).All(hero => hero.IsMaxLevel))
            multiBattleStoppedId = EMultiBattleStoppedId.AllHeroesReachMaxLevel;
        else
            return true;

        return false;
    }

    /// <summary>Whoever cannot learn any more makes room for the next in the queue, and so do empty places.</summary>
    public void TryToReplaceHeroesWithMaxLevel(CFightInfo fightInfo)
    {
        var party = fightInfo.Heroes ?? [];
        for (var i = 0; i < party.Length; i++)
        {
            // GetNextHero must stay last in this condition, because it removes a hero from the
            // queue. Asked earlier, it would use up heroes for places that need no change.
            if (party[i] is not { IsMaxLevel: true } hero || staticHeroes.Exists(known => known.Uid == hero.Uid) || !GetNextHero(out var next))
                continue;

            // The cells are copied into an array first, so that SetHeroOnPosition can change the
            // positions while the loop runs.
            foreach (var cell in fightInfo.HeroPositions.Where(place => place.Value == hero).Select(place => place.Key).ToArray())
                fightInfo.SetHeroOnPosition(cell, next);
            party[i] = next;
        }

        // Empty cells are filled after the swaps, so heroes at their maximum level have the first
        // claim on the queue.
        foreach (var cell in fightInfo.HeroPositions.Where(place => place.Value == null).Select(place => place.Key).ToArray())
        {
            if (GetNextHero(out var next))
                fightInfo.SetHeroOnPosition(cell, next);
        }
    }

    public bool GetNextHero([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out CHero? hero)
    {
        // Takes the first in queue order who can still learn. Those at their maximum level are
        // passed over but stay in the list, and so in CountQueueHeroes.
        hero = heroes.Find(waiting => !waiting.IsMaxLevel);
        if (hero == null)
            return false;

        heroes.Remove(hero);
        CountQueuePlayedHeroes++;
        return true;
    }

    private bool HasEnergy => player.PlayerCurrencies.HasEnoughCurrencies(currentStage.EntryCosts) == EHasCurrencyResult.HasEnough;
}
