/*
 * Bundles the player's state into one object, which CConnectHitResponse hands over as Player. The
 * constructor stores each argument as it is, without a check or a copy, so arrays and nested
 * objects stay shared with whoever passed them in. The setters are private, so outside code cannot
 * swap a part, though it can still change what lies inside one. Only League and NoAdsData are
 * declared as possibly null.
 */
namespace ServerData;

/// <summary>The player's whole state as the server keeps it. It arrives with every connection.</summary>
public sealed class CPlayerTransportData(
    string userId, string publicUid, string name, bool isTestPlayer, bool isNewPlayer, long refreshDayTime,
    long serverTime, long firstEntryTime, EContextualPriceTier priceTier, CHeroesTransportData heroes,
    CPlayerCurrenciesTransportData currencies, CPlayerQuestsTransportData playerQuestsTransportData,
    CPlayTimeRewardsTransportData playTimeRewards, CPlayerTraderOffersTransportData playerTraderOffers,
    CPlayerLevelProgressTransportData playerLevelProgress,
    CPlayerProgressionQuestsTransportData playerProgressionQuestsTransportData, CPlayerTutorialTransportData tutorial,
    CPlayerGameModesTransportData gameModes, CReviewScreeningTransportData reviewScreening,
    CBattlePassTransportData battlePass, CDailyRewardsTransportData dailyRewards, CLeagueTransportData? league,
    CPlayerAffinityRespectStateTransportData[] leagueRespectLevels, CPassRewardsTransportData leaguePassRewards,
    CSeasonTransportData heroPassSeason, CShopPacksTransportData shopPacksData, CTreasureMapTransportData treasureMap,
    CGrandRitualTransportData grandRitual, CPlayerNoAdsTransportData? noAdsData, int stageRewardsGenerationSeed,
    CPlayerPurchasesTransportData purchasesTransport)
{
    /// <summary>Known to the player and the server only.</summary>
    public string UserId { get; private set; } = userId;

    /// <summary>The id that other players see.</summary>
    public string PublicUid { get; private set; } = publicUid;

    /// <summary>
    /// The third of three strings in a row in the constructor, after userId and publicUid. Swapped
    /// arguments would still compile, so check their order at each call.
    /// </summary>
    public string Name { get; private set; } = name;
    /// <summary>
    /// Stands next to isNewPlayer in the constructor; both are bool, so the compiler does not
    /// notice a swap.
    /// </summary>
    public bool IsTestPlayer { get; private set; } = isTestPlayer;

    /// <summary>True on the first connection.</summary>
    public bool IsNewPlayer { get; private set; } = isNewPlayer;

    /// <summary>
    /// The first of three long arguments in a row, before serverTime and firstEntryTime. Only their
    /// order tells them apart.
    /// </summary>
    public long RefreshDayTime { get; private set; } = refreshDayTime;

    /// <summary>In unix seconds.</summary>
    public long ServerTime { get; private set; } = serverTime;

    /// <summary>In unix seconds.</summary>
    public long FirstEntryTime { get; private set; } = firstEntryTime;

    public EContextualPriceTier PriceTier { get; private set; } = priceTier;
    public CHeroesTransportData Heroes { get; private set; } = heroes;
    /// <summary>
    /// The private setter guards the reference only: DailyAds and DailyFreePrices inside have
    /// public setters and can be replaced in place. CMidnightTimeInfoResponse brings the same type.
    /// </summary>
    public CPlayerCurrenciesTransportData Currencies { get; private set; } = currencies;
    /// <summary>
    /// Filled from playerQuestsTransportData, whose name differs from that of the property.
    /// CMidnightTimeInfoResponse carries this type as well.
    /// </summary>
    public CPlayerQuestsTransportData PlayerQuests { get; private set; } = playerQuestsTransportData;
    public CBattlePassTransportData BattlePass { get; private set; } = battlePass;
    /// <summary>
    /// Holds the play time in seconds beside the state of each reward.
    /// </summary>
    public CPlayTimeRewardsTransportData PlayTimeRewards { get; private set; } = playTimeRewards;
    public CPlayerTraderOffersTransportData PlayerTraderOffers { get; private set; } = playerTraderOffers;
    public CPlayerLevelProgressTransportData PlayerLevelProgress { get; private set; } = playerLevelProgress;
    public CPlayerProgressionQuestsTransportData PlayerProgressionQuestsTransportData { get; private set; } = playerProgressionQuestsTransportData;
    public CPlayerTutorialTransportData Tutorial { get; private set; } = tutorial;
    public CPlayerGameModesTransportData GameModes { get; private set; } = gameModes;
    /// <summary>
    /// Holds the rating that CReviewScreeningHitRequest sends.
    /// </summary>
    public CReviewScreeningTransportData ReviewScreening { get; private set; } = reviewScreening;
    /// <summary>
    /// A LastDailyRewardClaimed of 0 inside means that no reward has been taken yet, so a new
    /// player needs no null here.
    /// </summary>
    public CDailyRewardsTransportData DailyRewards { get; private set; } = dailyRewards;

    /// <summary>Null while the player is in no league.</summary>
    public CLeagueTransportData? League { get; private set; } = league;

    public CSeasonTransportData HeroPassSeason { get; private set; } = heroPassSeason;
    /// <summary>
    /// Not nullable, unlike League: a player without a league still needs an object here. The
    /// constructor takes it before heroPassSeason, the reverse of the order here.
    /// </summary>
    public CPassRewardsTransportData LeaguePassRewards { get; private set; } = leaguePassRewards;

    /// <summary>One entry per affinity.</summary>
    public CPlayerAffinityRespectStateTransportData[] LeagueRespectLevels { get; private set; } = leagueRespectLevels;

    public CShopPacksTransportData ShopPacksData { get; private set; } = shopPacksData;
    public CTreasureMapTransportData TreasureMap { get; private set; } = treasureMap;
    public CGrandRitualTransportData GrandRitual { get; private set; } = grandRitual;

    /// <summary>Null for a player who never had a time without adverts.</summary>
    public CPlayerNoAdsTransportData? NoAdsData { get; private set; } = noAdsData;

    /// <summary>Client and server draw the rewards of the next fight from it.</summary>
    public int StageRewardsGenerationSeed { get; private set; } = stageRewardsGenerationSeed;

    /// <summary>
    /// Filled from purchasesTransport, the last constructor argument, whose name is shorter than
    /// that of the property.
    /// </summary>
    public CPlayerPurchasesTransportData PurchasesTransportData { get; private set; } = purchasesTransport;
}
