using Engine;
using ServerData;

namespace Client;

/// <summary>What the fight has earned, and the same once more for a video.</summary>
public sealed partial class CFightResultMenu
{
    private const float CountSeconds = 0.2f;
    private const float LossSeconds = 1;

    private readonly Dictionary<ECurrencyId, CCurrencyRewardView> rewardViews = [];
    private readonly Dictionary<ECurrencyId, int> shownAmounts = [];
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    [Authored] private RectTransform rewardsContainer = null!;

    /// <summary>In place of the rewards when there are none.</summary>
    [Authored] private SceneObject noRewards = null!;

    /// <summary>Where the rewards are while heroes show no experience.</summary>
    [Authored] private float highRewardsPosition;

    private List<IReward> rewards = [];
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CAnalytics analytics = null!;
    private CRewardView.Factory rewardViewFactory = null!;
    private IReward.Factory rewardFactory = null!;

    /// <summary>A video doubles rewards once.</summary>
    private bool isDoubled;

    /// <summary>There is something that a video could double.</summary>
    private bool HasCurrencies => rewards.Exists(reward => reward is CCurrencyReward { Currency.Value: > 0 });

    private void ShowRewards(List<IReward> rewards)
    {
        this.rewards = rewards;
        if (!currentGameModeState.CanShowHeroXp)
            rewardsContainer.AnchoredPosition = rewardsContainer.AnchoredPosition with { Y = highRewardsPosition };
        ShareRewards();
        if (FightInfo.PlayerGameMode == EGameMode.Arena && !IsVictory)
            ShowLostPoints();
        noRewards.SetActive(rewardViews.Count == 0);
    }

    /// <summary>Gives the party its experience and shows all rewards. A second time adds the same once more.</summary>
    private void ShareRewards()
    {
        var gains = fightRewards.ShareHeroXp(rewards, dataHeroes);
        var next = 0;
        for (var i = 0; i < heroCards.Length; i++)
        {
            if (i < dataHeroes.Length && dataHeroes[i] != null)
                heroCards[i].Show(gains[next++], currentGameModeState.CanShowHeroXp);
            else
                heroCards[i].Hide();
        }

        // What heroes cannot learn any more is not shown.
        foreach (var sameCurrency in rewards.OfType<CCurrencyReward>().GroupBy(reward => reward.Currency.Id))
            ShowAmount([.. sameCurrency], sameCurrency.Key == ECurrencyId.HeroXp ? gains.Sum(gain => gain.UsedXp) : sameCurrency.Sum(reward => reward.Currency.Value));
    }

    /// <summary>Each currency has one card, from which its rewards fly into the currency bar.</summary>
    private void ShowAmount(CCurrencyReward[] sameCurrency, int amount)
    {
        var id = sameCurrency[0].Currency.Id;
        if (amount == 0 || !(rewardViews.ContainsKey(id) || TryAddView(sameCurrency[0])))
            return;

        shownAmounts[id] = shownAmounts.GetValueOrDefault(id) + amount;
        rewardViews[id].RefreshValue(shownAmounts[id], useAnimation: true, CountSeconds);
        foreach (var reward in sameCurrency)
            reward.SetVfxStartPosition(rewardViews[id].GetRewardVfxStartPosition());
    }

    private bool TryAddView(CCurrencyReward reward)
    {
        if (rewardViewFactory.Create(reward, rewardsContainer, CRewardView.ELocation.Quests) is not CCurrencyRewardView view)
            return false;

        rewardViews.Add(reward.Currency.Id, view);
        return true;
    }

    /// <summary>The league has taken them already.</summary>
    private void ShowLostPoints()
    {
        var points = (CCurrencyReward)rewardFactory.Create(new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.LeaguePoints, 0)));
        if (!TryAddView(points))
            return;

        rewardViews[ECurrencyId.LeaguePoints].RefreshValue(CLeaguesConfig.LossRewardCount, useAnimation: true, LossSeconds);
        rewardViews[ECurrencyId.LeaguePoints].SetColorText(CCurrencyConfig.InsufficientAmountTextColor);
    }

    /// <summary>After the video.</summary>
    private void GetDoubleFightRewards()
    {
        isDoubled = true;
        RefreshButtons();
        var request = new CDoubleFightRewardsHitRequest(FightInfo.PlayerGameMode, player.NoAdsManager.IsActive, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CDoubleFightRewardsHitRequest, CDoubleFightRewardsHitResponse>(request, serverWaitingScreenToken)
            .SuccessCallback(response =>
            {
                player.SetStageRewardsGenerationSeed(response.StageRewardsGenerationSeed);
                ShareRewards();
                rewards.ForEach(fightRewards.Claim);
                ReportDouble();
            })
            .Go();
    }

    private void ReportDouble()
    {
        if (currentStage is not CCampaignStage { CampaignChapter: var chapter } stage)
            return;

        var hasScroll = rewards.Exists(reward => reward is CCurrencyReward { Currency.Id: ECurrencyId.ScrollCommon });
        analytics.DoubleFightReward(chapter.Difficulty.Id, chapter.Id, stage.Index, stage.TotalIndex, hasScroll);
    }
}
