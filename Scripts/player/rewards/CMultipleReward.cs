/*
 * Makes the claimable form of each inner reward once, at construction; a claim then passes its own
 * arguments to them in array order.
 */
namespace Client;

/// <summary>Several rewards at once.</summary>
public sealed class CMultipleReward(ServerData.CMultipleReward serverReward, IReward.Factory rewardFactory) : IReward
{
    public IReward[] Rewards { get; } = Array.ConvertAll(serverReward.Rewards, rewardFactory.Create);

    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete)
    {
        foreach (var reward in Rewards)
            reward.Claim(player, claimLocation, onComplete);
    }
}
