/*
 * Shows the fight's rewards, divides the experience among the party and repeats both after a
 * rewarded video. ShowRewards keeps the list, which the menu claims once it has finished opening.
 * The video's callback asks the server first, and only its answer shares and claims the same list
 * a second time.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>What the fight has earned, and the same once more for a video.</summary>
public sealed partial class CFightResultMenu
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    [Authored] private CFightResultHeroes heroes = null!;
    [Authored] private CFightResultRewards rewardCards = null!;

    private List<IReward> rewards = [];
    private CFightRewards fightRewards = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CAnalytics analytics = null!;

    /// <summary>A video doubles rewards once.</summary>
    private bool isDoubled;

    /// <summary>There is something that a video could double.</summary>
    private bool HasCurrencies => rewards.Exists(reward => reward is CCurrencyReward { Currency.Value: > 0 });

    private void ShowRewards(List<IReward> rewards)
    {
        this.rewards = rewards;
        // Experience is shared here, before the menu opens, while the rewards in the list are
        // claimed later in MenuOpenEnd.
        ShareRewards();
        if (FightInfo.PlayerGameMode == EGameMode.Arena && !IsVictory)
            rewardCards.ShowLostPoints();
    }

    /// <summary>Gives the party its experience and shows all rewards. A second time adds the same once more.</summary>
    private void ShareRewards()
    {
        var gains = fightRewards.ShareHeroXp(rewards, dataHeroes);
        heroes.Show(dataHeroes, gains, currentGameModeState.CanShowHeroXp);
        // The card for experience shows the sum of what the heroes could use according to their
        // gains, not the amount in the rewards.
        rewardCards.Show(rewards, gains.Sum(gain => gain.UsedXp));
    }

    /// <summary>After the video.</summary>
    private void GetDoubleFightRewards()
    {
        // Set before the refresh, because CanDouble reads it: the video button disappears before
        // the request is sent, so it cannot be used twice.
        isDoubled = true;
        RefreshButtons();
        var request = new CDoubleFightRewardsHitRequest(FightInfo.PlayerGameMode, player.NoAdsManager.IsActive, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CDoubleFightRewardsHitRequest, CDoubleFightRewardsHitResponse>(request, serverWaitingScreenToken)
            .SuccessCallback(response =>
            {
                // The seed from the response is stored before anything is given out, and nothing
                // in this callback happens without a successful answer.
                player.SetStageRewardsGenerationSeed(response.StageRewardsGenerationSeed);
                ShareRewards();
                rewards.ForEach(fightRewards.Claim);
                ReportDouble();
            })
            .Go();
    }

    private void ReportDouble()
    {
        // Only campaign stages have the chapter and difficulty that the report needs, so fights in
        // other modes are doubled without one.
        if (currentStage is not CCampaignStage { CampaignChapter: var chapter } stage)
            return;

        var hasScroll = rewards.Exists(reward => reward is CCurrencyReward { Currency.Id: ECurrencyId.ScrollCommon });
        analytics.DoubleFightReward(chapter.Difficulty.Id, chapter.Id, stage.Index, stage.TotalIndex, hasScroll);
    }
}
