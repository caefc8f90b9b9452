/*
 * Fills one slot of a pack's reward list, and can be run again on the same slot: Setup replaces
 * the previous view, and a null reward, passed for slots beyond the pack's last one, hides the
 * whole object.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>One of the things that a pack brings, with its name.</summary>
public sealed class CShopPackRewardContainer : Component
{
    private CRewardView.Factory rewardViewFactory = null!;
    private CQrTranslation translation = null!;
    private CRewardView? rewardView;

    [Authored] private Label rewardNameText = null!;
    [Authored] private Transform rewardRoot = null!;

    /// <summary>Behind what makes the pack worth its price.</summary>
    [Authored] private SceneObject decorImage = null!;

    /// <param name="reward">None leaves the place empty.</param>
    public void Setup(IReward? reward)
    {
        if (rewardView != null)
            Objects.Destroy(rewardView.Object);
        // Cleared before the early return; otherwise the next Setup would destroy the same object
        // again.
        rewardView = null;
        Object.SetActive(reward != null);
        if (reward == null)
            return;

        rewardView = rewardViewFactory.Create(reward, rewardRoot, CRewardView.ELocation.Shop);
        (reward as ISetVfxPosition)?.SetVfxStartPosition(rewardRoot);
        // Other kinds of reward show a view without a name.
        rewardNameText.Text = reward switch
        {
            CCurrencyReward currency => translation.GetCurrencyName(currency.Currency.Id),
            CNoAdsReward => translation.GetText("General.NoAds"),
            CHeroReward hero => translation.GetHeroName(hero.HeroTemplate.Id),
            _ => "",
        };
        // The range goes by enum value, both ends included, so a currency id inserted between
        // these two gets the decoration as well.
        decorImage.SetActive(reward is CHeroReward or CCurrencyReward { Currency.Id: >= ECurrencyId.ScrollCommon and <= ECurrencyId.ScrollEpic });
    }

    private void Ctor(CRewardView.Factory rewardViewFactory, CQrTranslation translation)
    {
        this.rewardViewFactory = rewardViewFactory;
        this.translation = translation;
    }
}
