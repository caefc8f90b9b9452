/*
 * Reports one or more item upgrades in a single request and returns those that were accepted. Each
 * record names the hero, the item type and the kind of upgrade, with the new rank and level and
 * their differences. The response uses the same record type, so accepted upgrades can be compared
 * with those sent.
 */
namespace ServerData;

/// <summary>Reports improved equipment.</summary>
public sealed class CUpgradeItemHitRequest(List<CUpgradeItemHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CUpgradeItemHitRequest, CUpgradeItemHitRecord>(EHitId.UpgradeItemRequest, records, todayPlayTime), IAnsweredBy<CUpgradeItemHitResponse>
{
    /// <summary>
    /// An empty list lets records be added later.
    /// </summary>
    public CUpgradeItemHitRequest() : this([], 0)
    {
    }

    /// <summary>
    /// Wraps a single upgrade in a list of one, so the base class handles it like a batch.
    /// </summary>
    public CUpgradeItemHitRequest(CUpgradeItemHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>
/// Holds the result and the step side by side. Both are stored as given and neither is derived
/// here, so whoever creates a record must keep them in agreement: an item going from level 4 to 6
/// has NewLevel 6 and LevelDiff 2.
/// </summary>
public sealed class CUpgradeItemHitRecord(
    int heroUid, EHeroId heroId, EItemType itemType, EItemUpgradeType upgradeType, int newRank, int rankDiff,
    int newLevel, int levelDiff)
{
    public int HeroUid { get; private set; } = heroUid;
    public EHeroId HeroId { get; private set; } = heroId;
    public EItemType ItemType { get; private set; } = itemType;
    public EItemUpgradeType UpgradeType { get; private set; } = upgradeType;
    public int NewRank { get; private set; } = newRank;
    public int RankDiff { get; private set; } = rankDiff;
    public int NewLevel { get; private set; } = newLevel;
    public int LevelDiff { get; private set; } = levelDiff;
}

public sealed class CUpgradeItemHitResponse(
    CPlayerProgressionQuestsTransportData playerProgressionQuestsTransportData, List<CUpgradeItemHitRecord> upgrades,
    bool canSendCompleteProgressionQuestToAnalytics)
    : CHitResponseBase(EHitId.UpgradeItemResponse)
{
    /// <summary>
    /// Unlike the request's records, Upgrades is null here and not an empty list.
    /// </summary>
    public CUpgradeItemHitResponse() : this(null!, null!, false)
    {
    }

    /// <summary>
    /// Nothing counts as accepted on an error: Upgrades is null, so check Error before looping over
    /// it.
    /// </summary>
    public CUpgradeItemHitResponse(EErrorState pError) : this() => Error = pError;

    public CPlayerProgressionQuestsTransportData PlayerProgressionQuestsTransportData { get; private set; } = playerProgressionQuestsTransportData;

    /// <summary>What the server has accepted.</summary>
    public List<CUpgradeItemHitRecord> Upgrades { get; private set; } = upgrades;

    public bool CanSendCompleteProgressionQuestToAnalytics { get; private set; } = canSendCompleteProgressionQuestToAnalytics;
}
