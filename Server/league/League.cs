using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// The league in which the player competes. The server plays the other competitors: how many victories they have depends on the
/// time alone.
/// </summary>
public sealed class League(Player player) : PlayerPart(player)
{
    private const int LockTimesPerDay = 144;

    /// <summary>None before the arena opens.</summary>
    public EDivisionId Division { get; private set; }

    public EDivisionId HighestDivision { get; private set; }
    public string Id { get; private set; } = "";
    public long StartTime { get; private set; }
    public long EndTime { get; private set; }
    public int Points { get; private set; }

    /// <summary>The times before the clock went back behind the start, which count again from that start on. Null if it did not.</summary>
    public LeagueTimes? LaterTimes { get; private set; }

    /// <summary>When the points last changed.</summary>
    public long PointsTime { get; private set; }

    public int RivalsSeed { get; private set; }

    /// <summary>How many leagues the player has been in.</summary>
    public int Count { get; private set; }

    public int CountFirstPlaces { get; private set; }

    /// <summary>Decides over the amount of respect points in rewards.</summary>
    public EDivisionId RewardDivision => Division == EDivisionId.None ? CDivisionsConfig.LowestDivision : Division;

    /// <summary>
    /// The last ten minutes are for fights that have begun before; they still count. They are shorter if a developer makes the days so.
    /// </summary>
    public long LockTime => EndTime - (Player.Now.SecondsPerDay / LockTimesPerDay);

    public bool HasEnded => Division != EDivisionId.None && Player.Now.Ahead.Seconds >= EndTime;

    private static CDivisionsConfig Rules => CGameValuesConfig.Divisions;

    /// <summary>0 for the first.</summary>
    private int Place => Array.FindIndex(Standings, competitor => competitor.PublicUid == Player.PublicUid);

    /// <summary>Fights that begin then are for points.</summary>
    public bool IsOpenAt(long time) => Division != EDivisionId.None && time < LockTime;

    public void Begin(EDivisionId division)
    {
        // Another division can have room for more energy. The game lets that grow from now on.
        Player.Wallet.RegenerateEnergy();
        if (Player.Wallet.IsEnergyFull)
            Player.Wallet.LetEnergyGrowFromNow();

        Division = division;
        if (Rules.IsLeagueHigherThan(division, HighestDivision))
            HighestDivision = division;
        Id = Guid.NewGuid().ToString("N");
        StartTime = PointsTime = Player.Now.Seconds;
        EndTime = FindEnd(Rules.GetDivisionConfig(division).LeagueSetting);
        LaterTimes = null;
        Points = 0;
        RivalsSeed = Seeds.New();
        Count++;
        Player.LeaguePass.Reset();
        Player.Arena.ForgetOpponents();
    }

    /// <summary>A league that would begin later than now begins now, and the rivals with it.</summary>
    public void MendTimes()
    {
        if (LaterTimes is { } later && later.Start <= Player.Now.Seconds)
            (StartTime, EndTime, LaterTimes) = (later.Start, later.End, null);
        if (Division == EDivisionId.None || StartTime <= Player.Now.Seconds)
            return;

        LaterTimes ??= new LeagueTimes(StartTime, EndTime);
        StartTime = PointsTime = Player.Now.Seconds;
        EndTime = FindEnd(Rules.GetDivisionConfig(Division).LeagueSetting);
    }

    public void AddPoints(int points, long time)
    {
        var (pointsBefore, placeBefore) = (Points, Place);
        Points = Math.Max(0, Points + points);
        if (Points != pointsBefore)
            PointsTime = time;
        if (placeBefore - Place is > 0 and var placesGained)
            Player.Count(CDeeds.PlacesGainedInLeague(placesGained));
    }

    /// <summary>Who has come to the same points earlier is ahead.</summary>
    public CCompetitionPlayerTransportData[] Standings =>
    [
        .. Rivals.Select(rival => rival.Record)
            .Append(new CCompetitionPlayerTransportData(Player.Name, Points, PointsTime, Player.PublicUid, EAvatarId.Default, isOnline: true))
            .OrderByDescending(competitor => competitor.Points).ThenBy(competitor => competitor.PointsChangeTime),
    ];

    /// <summary>Pays for the place in the league that has ended, and begins the next one.</summary>
    /// <returns>The respect points.</returns>
    public int Finish()
    {
        Refusal.Unless(HasEnded);
        var place = Place;
        if (place == 0)
            CountFirstPlaces++;

        var reward = CGameValuesConfig.LeaguesConfig.GetLeagueRespectReward(place, Division);
        Player.Receive(new SCurrency(ECurrencyId.RespectPoint, reward));

        var next = FindNextDivision(place);
        if (Rules.IsLeagueHigherThan(next, Division) || next == CDivisionsConfig.HighestDivision)
            Player.Count(CDeeds.LeagueWon());
        Begin(next);
        return reward;
    }

    public void EndForDeveloper() => EndTime = Player.Now.Seconds;

    public CCompetitionPlayerDetailTransportData DetailOf(string publicUid)
    {
        var power = HeroPower.OfStrongest(Player, CArenaConfig.TopHeroesCount);
        if (publicUid == Player.PublicUid)
            return new CCompetitionPlayerDetailTransportData(
                "", Player.Platform, HighestDivision, power, HeroPower.OfStrongest(Player, int.MaxValue), Player.Roster.Heroes.Count,
                CountFirstPlaces);

        // The more zealous a rival is, the more heroes he has, up to twice as strong as those of the player.
        var rival = Rivals.FirstOrDefault(rival => rival.Record.PublicUid == publicUid) ?? throw new Refusal("Nobody of that name is in the league");
        var countHeroes = CArenaConfig.TopHeroesCount + (int)(rival.Zeal * (CHeroesConfig.MaxPlayerHeroesSlots - CArenaConfig.TopHeroesCount));
        power *= 2 * rival.Zeal;
        return new CCompetitionPlayerDetailTransportData(
            "", EPlatform.Standalone, Division, power, power * (1 + rival.Zeal), countHeroes, firstPlacesInLeague: 0);
    }

    /// <summary>Null for a player without a league.</summary>
    public CLeagueTransportData? ToRecord() => Division == EDivisionId.None
        ? null
        : new(Id, Division, HighestDivision, Points, EndTime, StartTime, LockTime, Standings, Count, Division, EndTime);

    private IEnumerable<Rival> Rivals
    {
        get
        {
            var random = new CSeededRandom(RivalsSeed);
            var names = new HashSet<string>();
            var fightsPerDay = CGameValuesConfig.Currencies.GetLimit(ECurrencyId.ArenaEnergy, Division);
            var points = CGameValuesConfig.LeaguesConfig.BotPoints;
            var elapsed = Math.Max(0, Math.Min(Player.Now.Seconds, LockTime) - StartTime);
            for (var i = 0; i < CLeaguesConfig.MaxPlayersInLeague - 1; i++)
            {
                string name;
                do
                    name = RivalNames.Draw(random);
                while (!names.Add(name));

                var zeal = 0.1f + (0.9f * (float)random.NextDouble());
                var secondsPerVictory = (long)(Player.Now.SecondsPerDay / (fightsPerDay * zeal));
                var victories = elapsed / secondsPerVictory;
                yield return new Rival(zeal, new CCompetitionPlayerTransportData(
                    name, (int)victories * points[i % points.Length], StartTime + (victories * secondsPerVictory), $"{Id}-{i}",
                    EAvatarId.Default, isOnline: false));
            }
        }
    }

    private long FindEnd(CLeagueSetting setting)
    {
        var now = Player.Now;
        if (now.DaysPerSeason != null || setting.CanEndAnytime)
            return now.AfterDays(now.DaysPerSeason ?? setting.DurationInDays);
        return now.EndOfWeek - now.Seconds >= setting.MinTimeInLeagueInSec ? now.EndOfWeek : now.After(now.EndOfWeek - now.Seconds).EndOfWeek;
    }

    private EDivisionId FindNextDivision(int place)
    {
        if (place < CLeaguesConfig.PlayersToPromote)
            return Rules.GetNextLeague(Division);
        return place >= CLeaguesConfig.MaxPlayersInLeague - CLeaguesConfig.PlayersToDemote
            && Rules.IsLeagueHigherThan(Division, CDivisionsConfig.LowestDivisionFromWhichPlayerCantDemote)
            ? Rules.GetPreviousLeague(Division)
            : Division;
    }

    /// <param name="Zeal">The part of all possible fights that the rival fights and wins.</param>
    private sealed record Rival(float Zeal, CCompetitionPlayerTransportData Record);
}

public readonly record struct LeagueTimes(long Start, long End);
