/*
 * Reports a summon by its inputs: scroll rarity, single or multiple, video information and the
 * grand ritual. The response holds no heroes either, only quest progress and the ritual's state.
 * Since both sides draw for themselves, they must start from the same state and handle summons in
 * the same order, or their heroes differ.
 */
namespace ServerData;

/// <summary>Reports a summon. It names no heroes: both sides draw the same ones.</summary>
public sealed class CSummonHeroesHitRequest(
    EScrollRarity scrollRarity, bool isMultiSummon, SRewardedVideoInfo rewardedVideoInfo, bool isGrandRitual,
    int grandRitualIndex, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.SummonHeroesRequest, todayPlayTime), IAnsweredBy<CSummonHeroesHitResponse>
{
    public CSummonHeroesHitRequest() : this(default, false, default, false, 0, 0)
    {
    }

    public EScrollRarity ScrollRarity { get; private set; } = scrollRarity;
    public bool IsMultiSummon { get; private set; } = isMultiSummon;
    public SRewardedVideoInfo RewardedVideoInfo { get; private set; } = rewardedVideoInfo;
    public bool IsGrandRitual { get; private set; } = isGrandRitual;
    /// <summary>
    /// Stored whatever IsGrandRitual says, so read the flag along with it.
    /// </summary>
    public int GrandRitualIndex { get; private set; } = grandRitualIndex;
}

public sealed class CSummonHeroesHitResponse(
    CTaskTransportData playerProgressionQuest, bool isGrandRitual, int grandRitualIndex)
    : CHitResponseBase(EHitId.SummonHeroesResponse)
{
    public CSummonHeroesHitResponse() : this(null!, false, 0)
    {
    }

    /// <summary>
    /// Leaves the quest null and the ritual fields at false and 0, which are no news about the
    /// ritual.
    /// </summary>
    public CSummonHeroesHitResponse(EErrorState pError) : this() => Error = pError;

    public CTaskTransportData PlayerProgressionQuest { get; private set; } = playerProgressionQuest;
    public bool IsGrandRitual { get; private set; } = isGrandRitual;
    public int GrandRitualIndex { get; private set; } = grandRitualIndex;
}
