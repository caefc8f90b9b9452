using ServerData;

namespace Client;

/// <summary>Gives a party and its player what a fight has earned. The server gives the same by itself.</summary>
public sealed class CFightRewards(CPlayer player, CAnalytics analytics)
{
    /// <summary>Experience goes to the party in equal shares. What a hero cannot use any more is lost.</summary>
    /// <returns>One for each hero, in the party's order.</returns>
    public SHeroGain[] ShareHeroXp(IEnumerable<IReward> rewards, IEnumerable<CHero?> party)
    {
        var heroes = party.OfType<CHero>().ToArray();
        var total = rewards.OfType<CCurrencyReward>().Where(IsHeroXp).Sum(reward => reward.Currency.Value);
        var share = heroes.Length == 0 ? 0 : (int)Math.Round((decimal)total / heroes.Length);
        var gains = Array.ConvertAll(heroes, hero => Train(hero, share));

        var wallet = player.PlayerCurrencies;
        wallet.AddHeroXpProgress(total, CAnalytics.ECurrencyChangedSource.Fight);
        wallet.AddHeroXpProgress(-gains.Sum(gain => gain.UsedXp), CAnalytics.ECurrencyChangedSource.Fight);
        wallet.AddHeroXpProgress(-gains.Sum(gain => gain.LostXp), CAnalytics.ECurrencyChangedSource.FightXpLost);
        player.CurrentFightInfo.MultiBattleSettings?.AddCountEarnedHeroXp(gains.Sum(gain => gain.UsedXp));
        return gains;
    }

    /// <summary>Gives the player a reward, unless his heroes have it already.</summary>
    public void Claim(IReward reward)
    {
        if (reward is CCurrencyReward currency && (IsHeroXp(currency) || currency.Currency.Value == 0))
            return;

        reward.Claim(player, CAnalytics.ECurrencyChangedSource.Fight, null);
        player.CurrentFightInfo.MultiBattleSettings?.AddReward(reward);
    }

    public static bool IsHeroXp(CCurrencyReward reward) => reward.Currency.Id == ECurrencyId.HeroXp;

    private SHeroGain Train(CHero hero, int xp)
    {
        var used = Math.Min(xp, hero.GetRemainingXpToRankUp());
        var gain = new SHeroGain(hero, hero.Level, hero.Xp, used, xp - used);
        hero.AddXp(xp);
        hero.RefreshStats();
        if (xp > 0)
            player.Count(CDeeds.HeroFought(hero.Id, gain.OldLevel, hero.Level));
        for (var level = gain.OldLevel + 1; level <= hero.Level; level++)
            analytics.HeroLevelUp(hero.Id, hero.Rarity.Id, level, CAnalytics.EHeroLevelUpPlace.FightResultMenu);
        return gain;
    }

    /// <summary>What one hero has learnt. The hero itself has grown already.</summary>
    public readonly record struct SHeroGain(CHero Hero, int OldLevel, long OldXp, int UsedXp, int LostXp);
}
