using ServerData;

namespace Client;

/// <summary>Whether the player has bought a pack that is sold once.</summary>
public sealed class CPlayerStarterPackPurchasesInfo(EPlayerPackId id, bool isPurchased)
{
    public EPlayerPackId Id { get; } = id;
    public bool IsPurchased { get; private set; } = isPurchased;

    public void SetAsPurchased() => IsPurchased = true;
}
