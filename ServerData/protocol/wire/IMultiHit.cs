namespace ServerData;

/// <summary>A request that waits a little for others of its kind, so that they travel as one.</summary>
public interface IMultiHit
{
    /// <summary>In seconds.</summary>
    int MultiHitDelay { get; }
}

/// <inheritdoc/>
public interface IMultiHit<in T> : IMultiHit
{
    /// <summary>Takes over what the other request reports, behind what this one reports already.</summary>
    void MergeHits(T hitDataToAdd);
}
