/*
 * Levels heroes up with food, potions and nectar, and ranks them up with food and ambrosia.
 * TryLevelUp and TryRankUp first check everything, then pay, change the hero, refresh its stats
 * and report to analytics and missions. Both end in Finish, which removes the eaten heroes and
 * sends the request. When the answer comes, the hero takes the server's values, unless another
 * upgrade of it is still waiting in unanswered.
 */
using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

/// <summary>Raises heroes by levels and ranks. The hero grows and its food is gone at once; the server hears of it afterwards.</summary>
public sealed class CHeroUpgrader(CPlayer player, CServerHits serverHits, CAnalytics analytics, CPlayTimeCounter playTimeCounter)
{
    /// <summary>Heroes whose upgrades are still on their way, each as often as it has grown.</summary>
    private readonly List<CHero> unanswered = [];

    private CPlayerCurrencies Wallet => player.PlayerCurrencies;

    public EHeroUpgradeResult TryLevelUp(CHero hero, CHeroFood food)
    {
        var xp = food.GetXpFor(hero);
        if (!hero.CanBeUsed)
            return EHeroUpgradeResult.HeroCannotBeUsed;
        if (xp <= 0)
            return EHeroUpgradeResult.NothingGiven;

        var potions = new SCurrency(ECurrencyId.HeroXpPotion, food.XpPotions);
        var nectar = new SCurrency(ECurrencyId.HeroXpNectar, food.XpNectar ? 1 : 0);
        // Both currencies are checked before either is paid, so a refusal costs nothing.
        if (!CanPay(potions) || !CanPay(nectar))
            return EHeroUpgradeResult.CannotPay;

        Pay(potions, food.PotionsPlace, ECurrencyChangedSource.HeroLevelUp, food);
        Pay(nectar, food.NectarPlace, ECurrencyChangedSource.HeroLevelUp, food);

        // The missing experience and the old level must be read before AddXp changes them, as the
        // steps below compare against them.
        var missing = hero.GetRemainingXpToRankUp();
        var level = hero.Level;
        hero.AddXp(xp);
        hero.RefreshStats();
        // One event for each level gained: from level 3 to 6 it reports 4, 5 and 6.
        for (var reached = level + 1; reached <= hero.Level; reached++)
            analytics.HeroLevelUp(hero.Id, hero.Rarity.Id, reached, EHeroLevelUpPlace.HeroesMenu);

        var isMissionDone = player.Count(CDeeds.HeroTrained(hero.Id, level, hero.Level, food.XpPotions));
        // Splits the experience into a used and a lost part. With 500 given and 300 missing, 300
        // are used and 200 lost; with 200 given, all are used and 0 lost.
        var xpData = new CHeroXpUpgradeData(xp, Math.Min(xp, missing), Math.Max(0, xp - missing));
        Finish(hero, food, EHeroUpgradeMode.LevelUp, isMissionDone, xpData);
        return EHeroUpgradeResult.Done;
    }

    public EHeroUpgradeResult TryRankUp(CHero hero, CHeroFood food)
    {
        if (!hero.CanBeUsed)
            return EHeroUpgradeResult.HeroCannotBeUsed;
        if (!player.LevelProgress.CanHeroRankUp)
            return EHeroUpgradeResult.PlayerLevelTooLow;
        // Heroes and ambrosia count alike: if 3 are needed, 2 heroes and 1 ambrosia will do.
        if (food.Heroes.Count + food.Ambrosia < hero.CountFoodToRankUp)
            return EHeroUpgradeResult.NotEnoughGiven;

        // The kind of ambrosia depends on the rank before the rise, so this has to come before
        // TryToRankUp.
        var ambrosia = new SCurrency(CHeroesConfig.GetAmbrosia(hero.Rank), food.Ambrosia);
        if (!CanPay(ambrosia))
            return EHeroUpgradeResult.CannotPay;
        // The last check and the change are one step. Payment follows only on success, so a hero
        // that cannot rise costs nothing.
        if (!hero.TryToRankUp())
            return EHeroUpgradeResult.CannotRankUp;

        Pay(ambrosia, food.AmbrosiaPlace, ECurrencyChangedSource.HeroRankUp, food);
        hero.RefreshStats();
        analytics.HeroRankUp(hero.Id, hero.Rarity.Id, hero.Rank);
        var isMissionDone = player.Count(CDeeds.HeroRankedUp(hero.Id, hero.Rank));
        Finish(hero, food, EHeroUpgradeMode.RankUp, isMissionDone, xpData: null);
        return EHeroUpgradeResult.Done;
    }

    /// <summary>
    /// An amount of 0 passes without asking the wallet.
    /// </summary>
    private bool CanPay(SCurrency currency) => currency.Value == 0 || Wallet.GetValueCurrencyById(currency.Id) >= currency.Value;

    /// <summary>
    /// Does not report whether spending worked, so callers ask CanPay first.
    /// </summary>
    private void Pay(SCurrency currency, Transform? from, ECurrencyChangedSource source, CHeroFood food)
    {
        if (currency.Value > 0)
            Wallet.TryToSpendCurrency(currency, from, food.Target, source);
    }

    private void Finish(CHero hero, CHeroFood food, EHeroUpgradeMode mode, bool isMissionDone, CHeroXpUpgradeData? xpData)
    {
        // The uids are collected once, for the removal and for the request. Owned heroes are
        // matched by uid, not by reference.
        int[] eaten = [.. food.Heroes.Select(other => other.Uid)];
        player.Heroes.HeroesList.RemoveAll(owned => eaten.Contains(owned.Uid));
        unanswered.Add(hero);
        var request = new CHeroUpgradeHitRequest(
            hero.Uid, eaten, food.XpPotions, food.Ambrosia, food.XpNectar, mode, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CHeroUpgradeHitRequest, CHeroUpgradeHitResponse>(request).SuccessCallback(OnAnswer).Go();

        void OnAnswer(CHeroUpgradeHitResponse response)
        {
            unanswered.Remove(hero);

            // An answer to the first of two upgrades knows nothing of the second one yet.
            if (!unanswered.Contains(hero))
                hero.SetupTransportData(response.SelectedHero);
            Report(xpData);
            player.ReportMission(isMissionDone);
            analytics.SetHeroesPowerUserProperty(player.Heroes.HeroesList);
        }
    }

    private void Report(CHeroXpUpgradeData? xp)
    {
        if (xp == null)
            return;

        // The three bookings add up to 0: 500 given, 300 used and 200 lost are booked as +500,
        // -300 and -200. A rank up brings no data and books nothing.
        Wallet.AddHeroXpProgress(xp.TotalHeroXp, ECurrencyChangedSource.HeroLevelUp);
        Wallet.AddHeroXpProgress(-xp.UsageHeroXp, ECurrencyChangedSource.HeroLevelUp);
        Wallet.AddHeroXpProgress(-xp.LostHeroXp, ECurrencyChangedSource.HeroLevelUpXpLost);
    }
}
