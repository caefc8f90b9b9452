using Engine;
using ServerData;

namespace Client;

/// <summary>What a fight has earned. Each currency has one card, from which its rewards fly into the currency bar.</summary>
public sealed class CFightResultRewards : Component
{
    private const float CountSeconds = 0.2f;
    private const float LossSeconds = 1;

    private readonly Dictionary<ECurrencyId, CCurrencyRewardView> rewardViews = [];
    private readonly Dictionary<ECurrencyId, int> shownAmounts = [];

    /// <summary>In place of the rewards when there are none.</summary>
    [Authored] private SceneObject noRewards = null!;

    private CRewardView.Factory rewardViewFactory = null!;
    private IReward.Factory rewardFactory = null!;

    /// <summary>One for each card.</summary>
    public IEnumerable<CCurrencyReward> Shown => rewardViews.Values.Select(view => view.CurrencyReward);

    /// <summary>A second time adds to what is there.</summary>
    /// <param name="usedXp">What heroes cannot learn any more is not shown.</param>
    public void Show(IEnumerable<IReward> rewards, int usedXp)
    {
        foreach (var sameCurrency in rewards.OfType<CCurrencyReward>().GroupBy(reward => reward.Currency.Id))
            ShowAmount([.. sameCurrency], sameCurrency.Key == ECurrencyId.HeroXp ? usedXp : sameCurrency.Sum(reward => reward.Currency.Value));
        noRewards.SetActive(rewardViews.Count == 0);
    }

    /// <summary>A defeat in the arena costs points. The league has taken them already.</summary>
    public void ShowLostPoints()
    {
        var points = (CCurrencyReward)rewardFactory.Create(new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.LeaguePoints, 0)));
        if (!TryAddView(points))
            return;

        noRewards.SetActive(false);
        rewardViews[ECurrencyId.LeaguePoints].RefreshValue(CLeaguesConfig.LossRewardCount, useAnimation: true, LossSeconds);
        rewardViews[ECurrencyId.LeaguePoints].SetColorText(CCurrencyConfig.InsufficientAmountTextColor);
    }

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
        if (rewardViewFactory.Create(reward, (RectTransform)Transform, CRewardView.ELocation.Quests) is not CCurrencyRewardView view)
            return false;

        rewardViews.Add(reward.Currency.Id, view);
        return true;
    }

    private void Ctor(CRewardView.Factory rewardViewFactory, IReward.Factory rewardFactory) =>
        (this.rewardViewFactory, this.rewardFactory) = (rewardViewFactory, rewardFactory);
}
