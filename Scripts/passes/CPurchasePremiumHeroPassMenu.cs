using ServerData;

namespace Client;

/// <summary>Offers a pass's premium rewards.</summary>
public sealed class CPurchasePremiumHeroPassMenu : CMenu
{
    public void SetPassId(EPassRewardId passRewardId)
    {
    }
}
