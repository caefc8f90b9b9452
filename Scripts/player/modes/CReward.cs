using Engine;

namespace Client;

/// <summary>A reward that the player can claim once.</summary>
public sealed class CReward(IReward reward)
{
    public IReward Reward { get; } = reward;
    public bool IsClaimed { get; private set; }

    public void SetAsClaimed() => IsClaimed = true;

    /// <summary>Another progress is taken over.</summary>
    public void Reset() => IsClaimed = false;

    /// <param name="vfxStartPosition">Where it flies from, if it does.</param>
    public void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Transform? vfxStartPosition, Action? onComplete)
    {
        SetAsClaimed();
        (Reward as ISetVfxPosition)?.SetVfxStartPosition(vfxStartPosition);
        Reward.Claim(player, claimLocation, onComplete);
    }
}

/// <summary>A reward for all the stars that the player has earned in a mode.</summary>
public sealed class CRewardStars(int countStars, CReward reward)
{
    /// <summary>The stars that are needed.</summary>
    public int CountStars { get; } = countStars;

    public CReward Reward { get; } = reward;
}
