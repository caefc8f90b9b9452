using ServerData;

namespace Server;

/// <summary>The fight that is going on, and the luck of its rewards.</summary>
public sealed class Fights(Player player) : PlayerPart(player)
{
    /// <summary>Both sides draw the rewards of the next fight from it.</summary>
    public int RewardsSeed { get; set; } = Seeds.New();

    /// <summary>Null between fights.</summary>
    public StartedFight? Started { get; set; }

    /// <summary>A video can double what the last fight has given. Null if it cannot.</summary>
    public FightRewards? LastRewards { get; set; }

    /// <summary>Gives what a fight pays. Experience is shared among the party.</summary>
    public void Give(FightRewards rewards)
    {
        var xp = rewards.Currencies.Where(currency => currency.Id == ECurrencyId.HeroXp).Sum(currency => currency.Value);
        var party = Player.Roster.Heroes.FindAll(hero => rewards.Heroes.Contains(hero.Uid));
        foreach (var hero in party)
        {
            var oldLevel = hero.Level;
            hero.AddXp((long)Math.Round((decimal)xp / party.Count));
            if (xp > 0)
                Player.Count(CDeeds.HeroFought(hero.Id, oldLevel, hero.Level));
        }
        foreach (var currency in rewards.Currencies)
            Player.Receive(currency);
    }
}

/// <param name="Heroes">The uids of the party.</param>
public sealed record FightRewards(SCurrency[] Currencies, int[] Heroes);

/// <param name="Heroes">Their uids.</param>
/// <param name="PaidEnergy">Comes back after a defeat of a beginner.</param>
/// <param name="IsMultiBattle">One of several in a row, which pay more.</param>
public sealed record StartedFight(StagePlace Place, int[] Heroes, SCurrency PaidEnergy, bool IsMultiBattle);
