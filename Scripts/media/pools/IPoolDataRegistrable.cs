namespace Client;

/// <summary>Something that is seen in fights and knows how many objects that takes.</summary>
public interface IPoolDataRegistrable
{
    /// <param name="maxEnemyTargetCount">The most enemies that it can act on at once.</param>
    void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount);
}
