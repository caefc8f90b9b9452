/*
 * Runs the daily quests and the seasons of the hero pass on top of the reward track in Pass. Renew
 * draws the quests of a day, and FollowSeason works out the season from the clock and resets the
 * track when a new one begins. Count moves quests forward by deeds, and Claim pays them. The two
 * record methods also clear the flags for new quests and a new season, so each is reported once.
 */
using ServerData;
using VornEngine;

namespace Server;

/// <summary>The hero pass: a track for each season, and quests for each day.</summary>
public sealed class HeroPass(Player player) : Pass(player)
{
    public List<QuestTask> Quests { get; } = [];
    public bool AreQuestsNew { get; private set; }
    public int Season { get; private set; }
    public long SeasonEndTime { get; private set; }
    public bool IsSeasonNew { get; private set; }

    /// <summary>See <see cref="Periods"/>.</summary>
    public HashSet<int> SameSeasons { get; } = [];

    public bool AreAllQuestsComplete => QuestAboutAllOthers is { } all && all.Done >= GoalOf(all);

    public override bool IsOver => SeasonEndTime <= Player.Now.Seconds;

    private protected override EPassRewardId Id => EPassRewardId.HeroPass;
    private protected override CPassRewardsConfig Rules => CGameValuesConfig.BattlePassConfig.HeroPassRewards;

    private QuestTask? QuestAboutAllOthers => Quests.Find(quest => quest.Id == (int)EHeroPassQuestId.CompleteAllQuests);

    private static CHeroPassQuestsConfig QuestRules => CGameValuesConfig.BattlePassConfig.HeroPassQuests;

    /// <summary>Begins a new day.</summary>
    public void Renew()
    {
        // Has to come before the draw below, so that the quests follow from a fresh seed.
        CWeightedProbability.SetSeed(Seeds.New());
        Quests.Clear();
        Quests.AddRange(QuestRules.GetRandomGeneratedQuests(Player.Level)
            .Select(quest => new QuestTask { Id = (int)quest.Id, StringId = quest.GetId() }));
        AreQuestsNew = true;
    }

    /// <summary>Begins a new season, if there is one. Seasons are the same for all players, however long one was away.</summary>
    public void FollowSeason()
    {
        var now = Player.Now.Ahead;
        var length = (now.DaysPerSeason ?? CSeasonsConfig.HERO_PASS_SEASON_DURATION_IN_DAYS) * (long)now.SecondsPerDay;
        // Whole seasons since the start are counted, then one is added: with a length of 100, a
        // time 250 after the start lies in season 3, which ends at 300.
        var start = CTime.UnixTimestamp(CSeasonsConfig.StartFirstSeasonTime, includeOffset: false);
        // A clock from before the first season is wrong.
        var season = Math.Max(1, (int)((now.Seconds - start) / length) + 1);
        var isNew = Periods.Begins(season, Season, SameSeasons);
        if (isNew)
        {
            // Season still holds the old number here. It is 0 before the first season, which is
            // therefore not announced as new.
            IsSeasonNew = Season > 0;
            Reset();
        }
        Season = season;

        // The running game begins the next season by itself, and must not do so while the same one goes on.
        while (SameSeasons.Contains(season + 1))
            season++;
        // The loop may have moved the local number on while Season stays: in season 3, with 4 in
        // SameSeasons, the end is that of season 4.
        SeasonEndTime = start + season * length;
    }

    public void Count(CDeed deed)
    {
        foreach (var quest in Quests)
            if (RulesOf(quest) is var rules && deed.HeroPass(rules) is > 0 and var count)
                Count(quest, rules, count);
    }

    public Gain Claim(CClaimHeroPassQuestRewardsRecord record)
    {
        var quest = Quests.Find(quest => quest.StringId == record.StringId) ?? throw new Refusal($"The player has no quest {record.StringId}");
        var rules = RulesOf(quest);
        // A paid quest cannot be claimed without a premium pass, just as it makes no progress
        // without one.
        Refusal.Unless(rules.IsFree || HasAnyPremium);
        quest.Claim(GoalOf(quest), byVideo: false);
        // Aggregate pulls the rewards through Receive one at a time, so each is paid once; without
        // rewards the gain is the default.
        return rules.Rewards.Select(Player.Receive).Aggregate(default(Gain), (all, one) => all.And(one));
    }

    public CHeroPassQuestsTransportData ToQuestRecord()
    {
        var record = new CHeroPassQuestsTransportData([.. Quests.Select(quest => quest.ToRecord())], AreQuestsNew);
        AreQuestsNew = false;
        return record;
    }

    public CSeasonTransportData ToSeasonRecord()
    {
        var record = new CSeasonTransportData(Season, SeasonEndTime, IsSeasonNew);
        IsSeasonNew = false;
        return record;
    }

    private void Count(QuestTask quest, CBaseHeroPassQuestConfig rules, int count)
    {
        var isOpen = Player.Level >= CPlayerLevelConfig.HeroPassUnlockPlayerLevel || rules.CountsBeforeHeroPass;
        // Below the unlock level, only quests whose rules allow it make progress. When Add returns
        // true, the quest about all others moves on by one step.
        if (!isOpen || !(rules.IsFree || HasAnyPremium) || !quest.Add(count, GoalOf(quest)))
            return;

        // That quest must not count itself.
        if (QuestAboutAllOthers is { } all && all != quest)
        {
            all.Add(1, GoalOf(all));
            if (AreAllQuestsComplete)
                Player.Count(CDeeds.AllHeroPassQuestsCompleted());
        }
    }

    /// <summary>
    /// The 1 taken off is the quest about all others itself. With six quests, four of them free
    /// including that one, the goal is 3 without premium and 5 with it, so buying premium raises
    /// it.
    /// </summary>
    private int GoalOf(QuestTask quest) =>
        quest.Id == (int)EHeroPassQuestId.CompleteAllQuests
            ? Quests.Count(other => HasAnyPremium || RulesOf(other).IsFree) - 1
            : RulesOf(quest).Count;

    private static CBaseHeroPassQuestConfig RulesOf(QuestTask quest) => QuestRules.GetHeroPassQuestById(quest.StringId!)!;
}
