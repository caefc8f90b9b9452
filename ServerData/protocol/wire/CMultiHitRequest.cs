namespace ServerData;

/// <summary>A request that reports one action or several, each with a record of its own.</summary>
/// <typeparam name="THit">The request itself.</typeparam>
/// <typeparam name="TRecord">One action of the player.</typeparam>
public abstract class CMultiHitRequest<THit, TRecord>(EHitId hitId, List<TRecord> records, long todayPlayTime)
    : CHitRequestTokenBased(hitId, todayPlayTime), IMultiHit<THit>
    where THit : CMultiHitRequest<THit, TRecord>
{
    /// <summary>In the order in which the player acted.</summary>
    public List<TRecord> Records { get; private set; } = records;

    public int MultiHitDelay => 2;

    public void MergeHits(THit hitDataToAdd) => Records.AddRange(hitDataToAdd.Records);
}
