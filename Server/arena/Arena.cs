/*
 * Keeps a player's arena state: defence, attackers, opponents and win streak. A defence has to be
 * set first, because RefreshOpponents refuses without one. The refresh fills Opponents, CanAttack
 * tells which of them can still be fought, and Win or Lose notes the result. Checks and payments
 * come before changes, so a refusal by them leaves the state here as it was.
 */
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>The player's teams and opponents in the arena.</summary>
public sealed class Arena(Player player) : PlayerPart(player)
{
    public List<CDungeonHeroTransportData> Defence { get; } = [];
    public List<CDungeonHeroTransportData> Attackers { get; } = [];
    public List<Opponent> Opponents { get; } = [];
    public Raids Raids { get; } = new(player);

    /// <summary>When the opponents were chosen; 0 for never.</summary>
    public long OpponentsTime { get; private set; }

    public int CountRefreshes { get; private set; }

    /// <summary>How many victories there have been in a row, up to the highest step.</summary>
    public int WinStreak { get; private set; }

    /// <summary>What the last defeat has ended.</summary>
    public int LostWinStreak { get; private set; }

    public bool UseAutoplay { get; set; }
    public int SpeedIndex { get; set; }

    private static CArenaConfig Rules => CGameValuesConfig.ArenaConfig;

    /// <summary>
    /// Win does not check its index, so the index has to pass here first.
    /// </summary>
    public bool CanAttack(int opponent) => opponent >= 0 && opponent < Opponents.Count && !Opponents[opponent].IsBeaten;

    public void SetAttackers(CDungeonHeroTransportData[] party)
    {
        Attackers.Clear();
        Attackers.AddRange(party);
    }

    public void Win(int opponent)
    {
        Opponents[opponent].IsBeaten = true;
        WinStreak = Rules.GetNextWinStreak(WinStreak);
    }

    public void Lose()
    {
        // Has to be saved before it is cleared. After a streak of 5 the first defeat saves 5, and
        // a second one in a row saves 0.
        LostWinStreak = WinStreak;
        WinStreak = 0;
    }

    public void ProtectWinStreak(EStreakProtectionTypePayment payment)
    {
        // An unknown way of paying throws inside the switch, before Pay is called. Both kinds of
        // video cost the same.
        Player.Wallet.Pay(payment switch
        {
            EStreakProtectionTypePayment.Free => Rules.ProtectStreakFreePrice,
            EStreakProtectionTypePayment.Currency => Rules.ProtectStreakCurrencyCost,
            EStreakProtectionTypePayment.VideoReward or EStreakProtectionTypePayment.NoAdsVideoReward => Rules.ProtectStreakVideoRewardCost,
            _ => throw new Refusal($"Nobody can pay with {payment} here"),
        });
        WinStreak = LostWinStreak;
    }

    public void SetDefence(CDungeonHero[] party)
    {
        Refusal.Unless(Player.League.Division != EDivisionId.None);
        Player.Roster.CheckParty(party, Rules.UnitCount);
        // Raids begin when a defence is set where there was none, so this has to look before Clear
        // empties the list.
        if (Defence.Count == 0)
            Raids.BeginNow();
        Defence.Clear();
        Defence.AddRange(party.Select(place => new CDungeonHeroTransportData(place.HeroUid, place.Cell)));
        Player.Count(CDeeds.ArenaDefenceSet());
        if (Defence.Count > 0)
            Player.DoneLessons.Add(ETutorialSequenceId.ArenaDefence);
    }

    public void RefreshOpponents(EArenaRefreshPayment payment)
    {
        Refusal.Unless(Defence.Count > 0);
        // An empty list, as before the first refresh or after ForgetOpponents, allows a free
        // refresh without waiting.
        if (payment == EArenaRefreshPayment.Free)
            Refusal.Unless(Opponents.Count == 0 || Player.Now.Ahead.Seconds >= OpponentsTime + CArenaConfig.RefreshTimeMinutes);
        else
            Player.Wallet.Pay(payment == EArenaRefreshPayment.Currency ? Rules.RefreshCurrencyCost : Rules.RefreshVideoRewardCost);

        Player.Count(CDeeds.ArenaOpponentsRefreshed());
        // Looks at the count before it goes up: if FirstRefreshCount were 3, the refreshes with
        // counts 0, 1 and 2 would be first ones. Only after those does the division decide.
        var generation = CountRefreshes < CArenaConfig.FirstRefreshCount ? EArenaGeneration.FirstRefresh
            : CGameValuesConfig.Divisions.IsLeagueLowerThan(Player.League.Division, EDivisionId.Bronze3) ? EArenaGeneration.FirstDivision
            : EArenaGeneration.Default;
        CountRefreshes++;
        OpponentsTime = Player.Now.Seconds;
        Opponents.Clear();
        // Make yields its teams one by one, so the drawing happens while AddRange runs through
        // them.
        Opponents.AddRange(OpponentMaker.Make(Player, Rules.ArenaGeneration[generation], new CSeededRandom(Seeds.New())));
    }

    /// <summary>
    /// Brings a time that is ahead of the clock back to now, for example 500 to 200 when it is 200.
    /// Otherwise the free refresh would also have to wait for the difference. Earlier times stay.
    /// </summary>
    public void MendTime() => OpponentsTime = Math.Min(OpponentsTime, Player.Now.Seconds);

    public void ForgetOpponents() => Opponents.Clear();

    public CArenaEnemyTransportData[] OpponentsToRecord() => [.. Opponents.Select(opponent => opponent.ToRecord())];

    /// <summary>
    /// The defence holds uids and cells, so each hero is looked up in the roster and goes out as he
    /// is now.
    /// </summary>
    public CArenaTransportData ToRecord() => new(
        UseAutoplay, SpeedIndex,
        new CArenaDefenseTransportData(
            [.. Defence.Select(place => new CArenaDefenceHeroTransportData(place.Cell, Player.Roster[place.HeroUid].ToRecord()))],
            Player.PublicUid, Player.Name),
        Raids.ToRecord(), OpponentsToRecord(), WinStreak, OpponentsTime, [.. Attackers]);
}
