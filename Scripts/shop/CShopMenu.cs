using ServerData;

namespace Client;

/// <summary>The player buys for crystals and money.</summary>
public sealed class CShopMenu : CMenu
{
    /// <param name="tabIndex">-1 for the usual tab.</param>
    public void OpenMenuWithForcedDefaultTab(int tabIndex, ECurrencyId scrollTo)
    {
    }
}
