using Engine;

namespace Client;

/// <summary>Something that the player can be given. Whoever offers it notes whether it has been taken.</summary>
public interface IReward
{
    /// <param name="claimLocation">Why the player gets it.</param>
    void Claim(CPlayer player, CAnalytics.ECurrencyChangedSource claimLocation, Action? onComplete);

    /// <summary>Makes the rewards of the rules claimable.</summary>
    public sealed class Factory : Factory<ServerData.IReward, IReward>;

    public sealed class CustomFactory(Container container) : IMaker<ServerData.IReward, IReward>
    {
        public IReward Make(ServerData.IReward reward) => reward switch
        {
            ServerData.CRespectCurrencyReward => container.Make<CRespectCurrencyReward>(reward),
            ServerData.CCurrencyReward => container.Make<CCurrencyReward>(reward),
            ServerData.CHeroReward => container.Make<CHeroReward>(reward),
            ServerData.CMultipleReward => container.Make<CMultipleReward>(reward),
            ServerData.CPassPremiumReward => container.Make<CPassPremiumReward>(reward),
            ServerData.CNoAdsReward => container.Make<CNoAdsReward>(reward),
            _ => throw new ArgumentOutOfRangeException(nameof(reward), reward?.GetType().Name, "the player cannot claim such a reward"),
        };
    }
}

/// <summary>A reward that flies over the screen.</summary>
public interface ISetVfxPosition
{
    void SetVfxStartPosition(Transform? transform);
}
