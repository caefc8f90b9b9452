using ServerData;

namespace Client;

/// <summary>The enemies that a party meets at once.</summary>
public interface IRound
{
    /// <summary>One for each cell; null for an empty one.</summary>
    CHeroTransportData?[] Enemies { get; }

    EBossSetup BossSetup { get; }
    bool IsBossRound { get; }
}

/// <summary>A round that the rules describe.</summary>
public sealed class CFixedRound(CRoundConfig config) : IRound
{
    public CHeroTransportData?[] Enemies => config.Enemies;
    public EBossSetup BossSetup => config.BossSetup;
    public bool IsBossRound => config.IsBossRound;
}

/// <summary>A round that is put together while the game runs.</summary>
public abstract class CGeneratedRound(CHeroTransportData?[] enemies) : IRound
{
    public virtual CHeroTransportData?[] Enemies { get; } = enemies;
    public abstract EBossSetup BossSetup { get; }
    public abstract bool IsBossRound { get; }
}
