using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Takes the rewards of the mission, after which the next one is there at once.</summary>
public sealed class CMissionClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CQrFirebaseCrashlytics crashlytics)
{
    /// <summary>The server has told what the new level brings.</summary>
    public readonly CEvent OnAccepted = new();

    private readonly CServerWaitingScreenToken waitingScreenToken = new();

    /// <param name="rewards">Those of the mission, which may know where to fly from.</param>
    /// <param name="xpPosition">Where the experience flies from.</param>
    public bool TryClaim(IReadOnlyList<IReward> rewards, Transform? xpPosition)
    {
        var mission = player.ProgressionQuests.CurrentProgressionQuest;
        if (!mission.CanClaimRewards)
            return false;

        var oldLevel = player.LevelProgress.Level;
        player.LevelProgress.Refresh(mission.CountXp, xpPosition);
        mission.SetClaimRewardsStatus(true);
        foreach (var reward in rewards)
            reward.Claim(player, CAnalytics.ECurrencyChangedSource.Mission, null);

        // Quests and the trader come from the server.
        var mustWait = HasReached(CPlayerLevelConfig.QuestsUnlockedPlayerLevel) || HasReached(CPlayerLevelConfig.TraderUnlockedPlayerLevel);
        var request = new CClaimMissionRewardsHitRequest(
            player.ShopPacksManager.GetStarterPackLevels(), mission.Type, mission.Index, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CClaimMissionRewardsHitRequest, CClaimMissionRewardsHitResponse>(request, mustWait ? waitingScreenToken : null)
            .SuccessCallback(response => Accept(mission, response))
            .Go();
        return true;

        bool HasReached(int level) => oldLevel < level && player.LevelProgress.Level >= level;
    }

    private void Accept(CProgressionQuest mission, CClaimMissionRewardsHitResponse response)
    {
        player.ProgressionQuests.SendClaimedRewardsToAnalytics(mission.Index);
        player.ProgressionQuests.SendAvailableProgressionQuestToAnalytics();
        player.LevelProgress.SendDataToAnalytic();
        crashlytics.SetPlayerLevel(player.LevelProgress.Level);

        // What has not changed is not in the answer. Later parts rely on earlier ones.
        if (response.PlayerQuests is { } quests)
            player.Quests.SetupTransportData(quests);
        if (response.PlayerTraderOffers is { } offers)
            player.TraderOffers.SetupTransportData(offers);
        if (response.League is { } league)
            player.League.SetupTransportData(league);
        if (response.LeaguePassRewards is { } leaguePass)
            player.LeaguePassRewards.SetupTransportData(leaguePass);
        if (response.HeroPassQuests is { } heroPassQuests)
            player.BattlePass.HeroPassQuests.SetupTransportData(heroPassQuests);
        if (response.HeroPassRewards is { } heroPass)
            player.BattlePass.HeroPassRewards.SetupTransportData(heroPass);
        if (response.PacksData is { } packs)
        {
            player.ShopPacksManager.SetupTransportData(packs);
            foreach (var pack in packs.StarterPacks)
                player.ShopPacksManager.RefreshAutoOpenStarterPack(pack.Id);
        }
        OnAccepted.Invoke();
    }
}
