using Engine;

namespace Client;

/// <summary>A place for one reward in the offer of a premium pass.</summary>
public sealed class CPremiumHeroPassRewardItem : Component
{
    private CRewardView.Factory rewardViewFactory = null!;
    private CRewardView? rewardView;

    /// <summary>In place of the card's own; none leaves that.</summary>
    [Authored] private Sprite? frame;

    public void Setup(IReward reward)
    {
        Objects.Destroy(rewardView?.Object);
        rewardView = rewardViewFactory.Create(reward, Transform, CRewardView.ELocation.HeroPass);
        if (rewardView == null)
            return;

        (reward as ISetVfxPosition)?.SetVfxStartPosition(rewardView.GetRewardVfxStartPosition());
        if (frame != null && rewardView.Object.Get<Image>() is { } image)
            image.Sprite = frame;
    }

    private void Ctor(CRewardView.Factory rewardViewFactory) => this.rewardViewFactory = rewardViewFactory;
}
