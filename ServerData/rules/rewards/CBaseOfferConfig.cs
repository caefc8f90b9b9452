namespace ServerData;

/// <summary>A step that gives something for its price.</summary>
public sealed class CBaseOfferConfig(IReward reward, IPrice price)
{
    public IReward Reward { get; } = reward;
    public IPrice Price { get; } = price;
}
