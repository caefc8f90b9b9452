namespace ServerData;

/// <summary>Whether a starter pack is sold.</summary>
public sealed class CPlayerStarterPackPurchasesInfoTransportData(EPlayerPackId id, bool isPurchased)
{
    public EPlayerPackId Id { get; private set; } = id;
    public bool IsPurchased { get; private set; } = isPurchased;
}
