/*
 * Claims a finished mission and brings back in one answer the state that the claim touches. The
 * request names the mission by type and id and adds the starter pack levels. The response holds a
 * mission, generated currencies and heroes, and data for the trader, quests, league, both passes
 * and shop packs.
 */
namespace ServerData;

/// <summary>Takes the rewards of the finished mission.</summary>
public sealed class CClaimMissionRewardsHitRequest(
    CStarterPackLevelTransportData[] starterPackLevels, EProgressionQuestType progressionQuestType,
    int progressionQuestId, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimMissionRewardsRequest, todayPlayTime), IAnsweredBy<CClaimMissionRewardsHitResponse>
{
    /// <summary>
    /// StarterPackLevels stays null, not empty, so set it before the request is used.
    /// </summary>
    public CClaimMissionRewardsHitRequest() : this(null!, default, 0, 0)
    {
    }

    public EProgressionQuestType ProgressionQuestType { get; private set; } = progressionQuestType;
    public CStarterPackLevelTransportData[] StarterPackLevels { get; private set; } = starterPackLevels;

    /// <summary>The place in the chain.</summary>
    public int ProgressionQuestId { get; private set; } = progressionQuestId;
}

/// <summary>Everything that the rewards and the next mission change.</summary>
public sealed class CClaimMissionRewardsHitResponse(
    CTaskTransportData playerMission, SCurrency[] serverGeneratedCurrencies,
    CHeroTransportData[] serverGeneratedHeroes, CPlayerTraderOffersTransportData playerTraderOffers,
    CPlayerQuestsTransportData playerQuests, CLeagueTransportData? league, CHeroPassQuestsTransportData heroPassQuests,
    CPassRewardsTransportData heroPassRewards, CPassRewardsTransportData leaguePassRewards,
    CShopPacksTransportData packsData)
    : CHitResponseBase(EHitId.ClaimMissionRewardsResponse)
{
    /// <summary>
    /// The ten nulls follow the constructor order. Only the sixth, the league, may stay null in a
    /// good answer; the other nine need null! to satisfy the compiler.
    /// </summary>
    public CClaimMissionRewardsHitResponse() : this(null!, null!, null!, null!, null!, null, null!, null!, null!, null!)
    {
    }

    /// <summary>
    /// The two arrays are null as well on this path, so check Error before looping over them.
    /// </summary>
    public CClaimMissionRewardsHitResponse(EErrorState pError) : this() => Error = pError;

    public CTaskTransportData PlayerMission { get; private set; } = playerMission;
    public SCurrency[] ServerGeneratedCurrencies { get; private set; } = serverGeneratedCurrencies;
    public CHeroTransportData[] ServerGeneratedHeroes { get; private set; } = serverGeneratedHeroes;
    public CPlayerTraderOffersTransportData PlayerTraderOffers { get; private set; } = playerTraderOffers;
    public CPlayerQuestsTransportData PlayerQuests { get; private set; } = playerQuests;
    public CLeagueTransportData? League { get; private set; } = league;
    /// <summary>
    /// Its Quests array may be null or empty, which means no change: keep the known quests instead
    /// of clearing them.
    /// </summary>
    public CHeroPassQuestsTransportData HeroPassQuests { get; private set; } = heroPassQuests;
    public CPassRewardsTransportData HeroPassRewards { get; private set; } = heroPassRewards;
    /// <summary>
    /// Has the same type as the hero pass track and follows it in the constructor, so swapped
    /// arguments compile and would show the progress of one pass on the other.
    /// </summary>
    public CPassRewardsTransportData LeaguePassRewards { get; private set; } = leaguePassRewards;
    public CShopPacksTransportData PacksData { get; private set; } = packsData;
}
