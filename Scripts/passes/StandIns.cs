using ServerData;
using VornEngine;

namespace Client;

// What the player asks of the passes, before they are there. Whoever brings one of these classes deletes it here.

/// <summary>A track of rewards without tiers: it only keeps the points.</summary>
public abstract class CPassRewards
{
    public readonly CEvent<CCompleteTaskData> OnTaskComplete = new();

    public int CountPoints { get; private set; }
    public bool HasExtraPremium { get; private set; }

    public void SetupTransportData(CPassRewardsTransportData data) => (CountPoints, HasExtraPremium) = (data.CountMedals, data.HasExtraPremium);

    public void AddPoints(int count) => CountPoints += count;

    public void SpendPoints(int count) => CountPoints -= count;
}

public sealed class CHeroPassRewards : CPassRewards;

public sealed class CHeroPassQuests
{
    public readonly CEvent<CCompleteTaskData> OnTaskComplete = new();

    public void SetupTransportData(CHeroPassQuestsTransportData data)
    {
    }

    public void Count(CDeed deed)
    {
    }

    public bool IsAllHeroPassQuestsComplete() => false;
}

public sealed class CBattlePass
{
    public CBattlePass(CPlayer player, CAnalytics analytics, IReward.Factory rewardFactory)
    {
    }

    public CHeroPassRewards HeroPassRewards { get; } = new();
    public CHeroPassQuests HeroPassQuests { get; } = new();

    public void SetupTransportData(CBattlePassTransportData data)
    {
        HeroPassRewards.SetupTransportData(data.PassRewards);
        HeroPassQuests.SetupTransportData(data.HeroPassQuests);
    }
}

public sealed class CHeroPassSeason
{
    public CHeroPassSeason(CPlayer player)
    {
    }

    public void SetupTransportData(CSeasonTransportData data)
    {
    }
}

public sealed class CLeaguePassRewards : CPassRewards
{
    public CLeaguePassRewards(CPlayer player, IReward.Factory rewardFactory)
    {
    }

    /// <summary>The rewards stay those of this division until the pass ends.</summary>
    public EDivisionId CreationDivision { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long EndTime { get; private set; }

    public void SetupLeaguePassData(EDivisionId creationDivision, long endTime) => (CreationDivision, EndTime) = (creationDivision, endTime);
}
