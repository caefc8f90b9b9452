/*
 * Registers the factory that screens ask for cards, the authored templates, and CustomFactory as
 * the maker with the same parameters, which chooses among those templates.
 */
using Engine;

namespace Client;

/// <summary>Binds the cards of all rewards.</summary>
public sealed class CRewardsInstaller : Installer
{
    [Authored] private List<CRewardViewTemplates.SSet> rewardViews = [];

    public override void InstallBindings()
    {
        Container.Bind<CRewardView.Factory>();
        Container.Bind<CRewardViewTemplates>().Given(new CRewardViewTemplates(rewardViews));
        Container.Bind<IMaker<IReward, Transform, CRewardView.ELocation, CRewardView?>>().New<CRewardView.CustomFactory>();
    }
}
