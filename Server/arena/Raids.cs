using ServerData;
using VornEngine;

namespace Server;

/// <summary>Attacks on the player's defence while the game was closed. The server plays the attackers.</summary>
public sealed class Raids(Player player) : PlayerPart(player)
{
    public const int PerDay = 6;

    private const int MaxDays = 7;
    private const int OffersPerRaid = 3;      // not everybody who is offered an opponent attacks it

    // Compared with the player's strongest heroes
    private const float MinPowerCoef = 0.6f;
    private const float MaxPowerCoef = 1.4f;

    /// <summary>When the last one was; before that, when the first defence was set.</summary>
    public long LastTime { get; private set; }

    /// <summary>The last one before the clock went back; 0 if it did not.</summary>
    public long LaterTime { get; private set; }

    public int Count { get; private set; }
    public int CountHeld { get; private set; }

    /// <summary>By <see cref="Moment.Day"/>.</summary>
    public Dictionary<int, RaidsOfDay> Days { get; } = [];

    public void BeginNow() => LastTime = Player.Now.Seconds;

    /// <summary>Plays what the time since the last attack has brought, but never more than a week of it.</summary>
    public void CatchUp()
    {
        if (Player.Arena.Defence.Count == 0)
            return;

        var now = Player.Now;
        var interval = Math.Max(1, now.SecondsPerDay / PerDay);
        var strength = PowerOfDefence / HeroPower.OfStrongest(Player, CGameValuesConfig.ArenaConfig.UnitCount);
        var random = new CSeededRandom(Seeds.New());
        foreach (var day in Days.Keys.Where(day => !IsOfLastWeek(day)).ToArray())
            Days.Remove(day);

        // A clock that was wrong must neither stop the attacks when it goes back nor repeat them when it is right again.
        if (LastTime > now.Seconds)
            LaterTime = LastTime;
        else if (LaterTime <= now.Seconds)
            LastTime = Math.Max(LastTime, LaterTime);
        LastTime = Math.Clamp(LastTime, now.AfterDays(-MaxDays), now.Seconds);
        while (LastTime + interval <= now.Seconds)
        {
            LastTime += interval;
            Play(strength >= CMath.Lerp(MinPowerCoef, MaxPowerCoef, (float)random.NextDouble()));
        }
    }

    public CArenaDefenceStatisticTransportData ToRecord()
    {
        var week = Days.Where(day => IsOfLastWeek(day.Key) && day.Key <= Player.Now.Day).Select(day => day.Value).ToArray();
        var countOfWeek = week.Sum(day => day.Count);
        return new CArenaDefenceStatisticTransportData(
            Count * OffersPerRaid, Count, CountHeld, countOfWeek * OffersPerRaid, countOfWeek, week.Sum(day => day.CountHeld));
    }

    private float PowerOfDefence => Player.Arena.Defence.Sum(place => HeroPower.Of(Player.Roster[place.HeroUid], Player.Respect));

    private bool IsOfLastWeek(int day) => day > Player.Now.Day - MaxDays;

    private void Play(bool isHeld)
    {
        var day = (int)(LastTime / Player.Now.SecondsPerDay);
        var before = Days.GetValueOrDefault(day);
        Days[day] = new RaidsOfDay(before.Count + 1, before.CountHeld + (isHeld ? 1 : 0));
        Count++;
        if (isHeld)
            CountHeld++;
        else if (LastTime >= Player.League.StartTime && Player.League.IsOpenAt(LastTime))
            Player.League.AddPoints(CLeaguesConfig.DefenceLossRewardCount, LastTime);
    }
}

public readonly record struct RaidsOfDay(int Count, int CountHeld);
