using Engine;
using ServerData;

namespace Client;

/// <summary>Takes rewards from the track of a pass, and buys its tiers. The player has everything at once, while the server is told.</summary>
public sealed class CPassClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    /// <param name="index">The tier, from 0.</param>
    /// <param name="start">Where the reward flies from.</param>
    public bool TryClaimFree(CPassRewards pass, int index, bool byVideo, Transform? start)
    {
        var tier = pass.GetPassReward(index);
        if (!tier.IsComplete || (byVideo ? tier.IsClaimedVideoReward || !tier.IsClaimedFreeReward : tier.IsClaimedFreeReward))
            return false;

        tier.Claim(player, isPremium: false, byVideo, start);
        Tell(pass, index, EPassRewardType.Free, byVideo);
        return true;
    }

    /// <inheritdoc cref="TryClaimFree"/>
    public bool TryClaimPremium(CPassRewards pass, int index, Transform? start)
    {
        var tier = pass.GetPassReward(index);
        if (!tier.IsComplete || tier.IsClaimedPremiumReward || !pass.HasAnyPremium)
            return false;

        tier.Claim(player, isPremium: true, isVideoReward: false, start);
        Tell(pass, index, EPassRewardType.Premium);
        return true;
    }

    /// <summary>Turns points behind the last tier into the reward that repeats.</summary>
    public bool TryClaimInfinity(CPassRewards pass, Transform? start)
    {
        if (!pass.InfinityReward.CanBeClaimed)
            return false;

        pass.InfinityReward.Claim(player, start);
        Tell(pass, 0, EPassRewardType.Infinity);
        return true;
    }

    /// <summary>Opens the present tier for crystals.</summary>
    /// <returns>False if the player cannot pay, or if there is nothing to buy.</returns>
    public bool TryBuyTier(CPassRewards pass, Transform? start)
    {
        var index = pass.CurrentActiveRewardIndex;
        if (pass.IsLastRewardCompleted || !pass.IsRunning
            || !player.PlayerCurrencies.TryToSpendCurrencies(CAnalytics.ECurrencyChangedSource.HeroPassRewards, start, null, [pass.GetUnlockPrice()]))
            return false;

        var isMissionComplete = pass.UnlockCurrentPassReward();
        var season = pass.PassId == EPassRewardId.HeroPass ? player.HeroPassSeason.ActualSeason : 0;
        serverHits.Hit<CUnlockPassRewardsSlotRequest, CUnlockPassRewardsSlotResponse>(
                new CUnlockPassRewardsSlotRequest(pass.PassId, index, season, playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(_ =>
            {
                player.ReportMission(isMissionComplete);
            })
            .Go();
        return true;
    }

    private void Tell(CPassRewards pass, int index, EPassRewardType type, bool byVideo = false)
    {
        var record = new CClaimPassRewardRecord(pass.PassId, index, type, new SRewardedVideoInfo(byVideo, player.NoAdsManager.IsActive));
        serverHits.Hit<CClaimPassRewardRequest, CClaimPassRewardResponse>(new CClaimPassRewardRequest(record, playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response => response.Records.ForEach(Report))
            .Go();
    }

    /// <summary>Of claims that travel as one only the last one hears of it, so they can belong to either pass.</summary>
    private void Report(CClaimPassRewardRecord record)
    {
        CPassRewards pass = record.PassRewardId == EPassRewardId.HeroPass ? player.BattlePass.HeroPassRewards : player.LeaguePassRewards;
        var isPremium = record.RewardType == EPassRewardType.Premium;
        var (tier, reward) = record.RewardType == EPassRewardType.Infinity
            ? (pass.InfinityReward.GetTier(), pass.InfinityReward.Reward)
            : (record.IndexPass + 1, isPremium ? pass.GetPassReward(record.IndexPass).PremiumReward : pass.GetPassReward(record.IndexPass).FreeReward);
        analytics.PassClaimedReward(pass.PassId, tier, record.RewardedVideoInfo.UseRewardedVideo, isPremium, reward, pass.GetPassDay());
    }
}
