namespace ServerData;

/// <summary>Numbers the player's new heroes one after the other, as the server does.</summary>
public sealed class CHeroUidGenerator
{
    private int lastHeroUid = -1;

    public int GetNextHeroUid() => ++lastHeroUid;

    public void SetLastUid(int uid) => lastHeroUid = uid;

    public int GetLastHeroUid() => lastHeroUid;
}
