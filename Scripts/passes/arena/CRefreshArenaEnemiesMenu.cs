using ServerData;

namespace Client;

/// <summary>The player chooses how to pay for new opponents.</summary>
public sealed class CRefreshArenaEnemiesMenu : CMenu
{
    public void Setup(Action<EArenaRefreshPayment> onPayment)
    {
    }
}
