using Engine;
using ServerData;

namespace Client;

/// <summary>Offers a pack.</summary>
public sealed class CShopPackMenu : CMenu
{
    /// <param name="closingTarget">The button to which the window flies when it closes; none lets it go where it is.</param>
    public void Setup(EPlayerPackId packId, RectTransform? closingTarget)
    {
    }
}
