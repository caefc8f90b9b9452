using ServerData;

namespace Client;

/// <summary>Shows players who cannot pay where to get what they lack. Fights have nothing like that.</summary>
public interface IShortageMenus
{
    /// <param name="currency">A negative amount.</param>
    /// <param name="sourceMenu">Where the player goes back to.</param>
    /// <param name="isAddAction">The player lacks nothing and only wants more.</param>
    void OpenNotEnoughCurrencyMenu(SCurrency currency, EMenuId sourceMenu, bool isAddAction);
}
