using System.Security.Cryptography;
using Newtonsoft.Json;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>Everything that the server knows of a player. It is stored whole after every request that changes it.</summary>
public sealed class Player
{
    /// <summary>Everybody is asked for the full price.</summary>
    public const EContextualPriceTier PriceTier = EContextualPriceTier._100;

    private static readonly EHeroId[] FirstHeroes = [EHeroId.GuardianOfLight, EHeroId.MasterMeteorite, EHeroId.Marcigold];

    private const int MaxSuffixOfName = 10_000;

    public Player()
    {
        Wallet = new Wallet(this);
        Roster = new Roster(this);
        Stages = new Stages(this);
        Fights = new Fights(this);
        Quests = new Quests(this);
        Mission = new Mission(this);
        HeroPass = new HeroPass(this);
        LeaguePass = new LeaguePass(this);
        League = new League(this);
        Respect = new Respect(this);
        Arena = new Arena(this);
        Trader = new Trader(this);
        Shop = new Shop(this);
        Purchases = new Purchases(this);
        DailyRewards = new DailyRewards(this);
        PlayTime = new PlayTime(this);
        TreasureMap = new TreasureMap(this);
        GrandRitual = new GrandRitual(this);
    }

    /// <summary>The time of the present request, in the player's own time.</summary>
    [JsonIgnore]
    public Moment Now { get; set; }

    /// <summary>When the game made the present request, by its own clock, in unix seconds. The request may have waited since.</summary>
    [JsonIgnore]
    public long? AskedAt { get; set; }

    /// <summary>Whom the player signs in as. Never shown to others.</summary>
    public string UserId { get; set; } = "";

    /// <summary>The id that other players see.</summary>
    public string PublicUid { get; set; } = "";

    public string Name { get; set; } = "";

    /// <summary>Until the first fight has been fought.</summary>
    public bool IsNew { get; set; } = true;

    /// <summary>Nobody but this device knows who the player is.</summary>
    public bool IsAnonymous { get; set; }

    public long FirstEntryTime { get; set; }

    /// <summary>In seconds. A developer can send a player into the future.</summary>
    public long TimeOffset { get; set; }

    /// <summary>The last day whose gifts and quests the player has seen.</summary>
    public int Day { get; set; } = -1;

    /// <summary>See <see cref="Periods"/>.</summary>
    public HashSet<int> SameDays { get; } = [];

    public int Level { get; set; } = 1;
    public int Xp { get; set; }
    public EPlatform Platform { get; set; }

    /// <summary>No request names the lessons of the tutorial. Each is done when the player has done what it teaches.</summary>
    public HashSet<ETutorialSequenceId> DoneLessons { get; } = [];

    public int ReviewRating { get; set; }

    public Wallet Wallet { get; }
    public Roster Roster { get; }
    public Stages Stages { get; }
    public Fights Fights { get; }
    public Quests Quests { get; }
    public Mission Mission { get; }
    public HeroPass HeroPass { get; }
    public LeaguePass LeaguePass { get; }
    public League League { get; }
    public Respect Respect { get; }
    public Arena Arena { get; }
    public Trader Trader { get; }
    public Shop Shop { get; }
    public Purchases Purchases { get; }
    public DailyRewards DailyRewards { get; }
    public PlayTime PlayTime { get; }
    public TreasureMap TreasureMap { get; }
    public GrandRitual GrandRitual { get; }

    /// <summary>The heroes that come out of scrolls now are part of a lesson.</summary>
    public bool IsSummonOfTutorial => CFixedHeroes.IsLesson(Roster.CountTutorialHeroes, Stages.IsDungeonCompleted(StagePlace.First));

    public Pass PassOf(EPassRewardId id) => id == EPassRewardId.HeroPass ? HeroPass : LeaguePass;

    /// <summary>Makes a new player ready for the first fight, which is fought with strong heroes.</summary>
    public void Begin()
    {
        PublicUid = Guid.NewGuid().ToString("N")[..12];
        Name = $"Summoner{RandomNumberGenerator.GetInt32(MaxSuffixOfName)}";
        FirstEntryTime = Now.Seconds;
        foreach (var id in Enum.GetValues<ECurrencyId>().Where(id => id != ECurrencyId.None))
            Wallet.Set(id, 0);
        Wallet.RefillEnergy();
        LeaguePass.Reset();
        foreach (var hero in FirstHeroes)
        {
            var (_, rank, level) = Array.Find(CGameValuesConfig.Heroes.StartingHeroIds, start => start.Hero == hero);
            Roster.AddNew(hero, rank, level);
        }
    }

    /// <summary>After the first fight the player begins with nothing but a few scrolls.</summary>
    public void FinishFirstFight()
    {
        Roster.Heroes.Clear();
        foreach (var (id, amount) in CGameValuesConfig.TutorialFirstSummonCurrencies)
            Wallet.Set(id, amount);
        DoneLessons.Add(ETutorialSequenceId.FirstFight);
    }

    public void FinishFirstSummoning()
    {
        DoneLessons.Add(ETutorialSequenceId.FirstSummoning);
        Count(CDeeds.LessonDone(ETutorialSequenceId.FirstSummoning));
    }

    /// <summary>Hands out what is new each day. The game must ask for it: until then both sides stay on the old day.</summary>
    /// <param name="isPlaying">Midnight passes while the game runs. There the new day has begun already.</param>
    public void TryBeginDay(bool isPlaying = false)
    {
        MendTimes();
        var day = Now.Ahead.Day;
        if (day == Day)
            return;

        if (isPlaying)
            SameDays.Clear();
        var isNew = Periods.Begins(day, Day, SameDays);
        Day = day;
        HeroPass.FollowSeason();
        Quests.FollowCalendar();
        if (!isNew)
            return;

        Wallet.Renew();
        Quests.Renew();
        HeroPass.Renew();
        PlayTime.Renew();
        TreasureMap.Renew();
        GrandRitual.Renew();
    }

    /// <summary>Hands a reward out. The answer names what was drawn for it.</summary>
    public Gain Receive(IReward reward)
    {
        switch (reward)
        {
            case CRespectCurrencyReward respect:
                return Receive(new SCurrency(ECurrencyId.RespectPoint, respect.GetRespectValueByDivision(League.RewardDivision)));
            case CCurrencyReward currency:
                return Receive(currency.Currency);
            case CHeroReward hero:
                return new Gain(default, Roster.AddNew(hero.Hero).ToRecord());
            case CMultipleReward several:
                return several.Rewards.Select(Receive).Aggregate(default(Gain), (all, one) => all.And(one));
            case CNoAdsReward noAds:
                Shop.AddTimeWithoutAdverts(noAds.DurationInSecs);
                return default;
            case CPassPremiumReward premium:
                PassOf(premium.PassId).UnlockPremium(premium.IsExtraPremium);
                return default;
            default:
                throw new ArgumentException($"Nobody can receive a {reward.GetType().Name}");
        }
    }

    /// <summary>Counts what the player has done wherever it counts.</summary>
    public void Count(CDeed deed)
    {
        Quests.Count(deed);
        HeroPass.Count(deed);
        Mission.Count(deed);
    }

    public Gain Receive(SCurrency currency) => new(Wallet.Add(currency), null);

    /// <summary>Levels that are reached on the way give their own rewards.</summary>
    public void AddXp(int amount)
    {
        var levels = CGameValuesConfig.PlayerLevelConfig;
        (var level, Xp) = levels.AddXp(Level, Xp, amount);
        while (Level < level)
        {
            Level++;
            foreach (var currency in levels.GetRewards(Level) ?? [])
                Receive(currency);
            OpenFeatures();
        }
    }

    /// <summary>The whole state as the game needs it to go on.</summary>
    public CPlayerTransportData ToRecord() => new(
        UserId, PublicUid, Name, isTestPlayer: false, IsNew, refreshDayTime: (Day + 1L) * Now.SecondsPerDay, Now.Seconds, FirstEntryTime,
        PriceTier, Roster.ToRecord(), Wallet.ToRecord(), Quests.ToRecord(), PlayTime.ToRecord(), Trader.ToRecord(),
        new CPlayerLevelProgressTransportData(Level, Xp), new CPlayerProgressionQuestsTransportData(Mission.ToRecord(), isUnlock: true),
        new CPlayerTutorialTransportData([.. DoneLessons], Roster.CountTutorialHeroes), Stages.ToRecord(),
        new CReviewScreeningTransportData(ReviewRating),
        new CBattlePassTransportData(HeroPass.ToRecord(), HeroPass.ToQuestRecord()), DailyRewards.ToRecord(), League.ToRecord(), Respect.ToRecord(),
        LeaguePass.ToRecord(), HeroPass.ToSeasonRecord(), Shop.PacksToRecord(), TreasureMap.ToRecord(), GrandRitual.ToRecord(), Shop.NoAdsToRecord(),
        Fights.RewardsSeed, Purchases.ToRecord());

    /// <summary>What has happened later than now, by a clock that was ahead, counts as if it had happened now. Else the player would wait for it.</summary>
    private void MendTimes()
    {
        Trader.MendTime();
        Arena.MendTime();
        League.MendTimes();
        Purchases.MendTimes();
    }

    private void OpenFeatures()
    {
        switch (Level)
        {
            case CPlayerLevelConfig.QuestsUnlockedPlayerLevel:
                Quests.RenewAll();
                break;
            case CPlayerLevelConfig.ArenaUnlockedPlayerLevel:
                League.Begin(CDivisionsConfig.LowestDivision);
                break;
        }
    }
}

/// <summary>What somebody has got for a reward whose content the server decides.</summary>
public readonly record struct Gain(SCurrency Currency, CHeroTransportData? Hero)
{
    public Gain And(Gain other) => new(other.Currency.IsEmpty() ? Currency : other.Currency, other.Hero ?? Hero);
}
