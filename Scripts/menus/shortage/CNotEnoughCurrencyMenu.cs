using ServerData;

namespace Client;

/// <summary>Tells where to get a currency that the player lacks.</summary>
public sealed class CNotEnoughCurrencyMenu : CMenu
{
    /// <param name="lackingCurrency">A negative amount.</param>
    /// <param name="sourceMenu">Where the player goes back to.</param>
    public void Initialize(SCurrency lackingCurrency, EMenuId sourceMenu, bool isAddAction)
    {
    }
}
