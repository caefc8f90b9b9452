namespace ServerData;

/// <summary>When a starter pack was first offered.</summary>
public sealed class CStarterPackTransportData(EPlayerPackId id, long unlockTimeInSeconds)
{
    public EPlayerPackId Id { get; private set; } = id;
    public long UnlockTimeInSeconds { get; private set; } = unlockTimeInSeconds;
}
