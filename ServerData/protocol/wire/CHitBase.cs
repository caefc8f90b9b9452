namespace ServerData;

/// <summary>
/// A message between client and server. Its properties are the keys of its JSON; the writer also takes those that cannot be
/// set, and the reader also sets those that are private to set.
/// </summary>
public abstract class CHitBase(EHitId pHitId)
{
    public EHitId HitId { get; internal set; } = pHitId;

    /// <summary>Called when the message has been read.</summary>
    public virtual void OnDeserialize(string pJson)
    {
    }
}
