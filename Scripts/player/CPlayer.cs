using ServerData;

namespace Client;

/// <summary>
/// The player as the game knows them. There is one for the whole run; every connection fills it anew from the server's record,
/// and in between the game changes its parts at once and tells the server.
/// </summary>
public sealed partial class CPlayer
{
    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();
    private readonly CServerHits serverHits;
    private readonly CPlayTimeCounter playTimeCounter;
    private readonly CAnalytics analytics;
    private readonly CQrFirebase firebase;
    private readonly CQrPurchasing purchasing;
    private readonly CSaveController saveController;
    private readonly CQrAdsManager adsManager;
    private readonly IReward.Factory rewardFactory;
    private int stageRewardsGenerationSeed;

    /// <summary>The parts get the unfinished player. They keep it and ask it nothing yet.</summary>
    public CPlayer(
        CCloudDiagnostics cloudDiagnostics, CHero.Factory heroFactory, CServerHits serverHits, CPlayTimeCounter playTimeCounter,
        CAnalytics analytics, ILessons lessons, CSaveController saveController, CQrTranslation translation,
        IReward.Factory rewardFactory, CServerTime serverTime, CQrPurchasing purchasing, CSettings settings, CQrFirebase firebase, CQrAdsManager adsManager)
    {
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.analytics = analytics;
        this.firebase = firebase;
        this.purchasing = purchasing;
        this.saveController = saveController;
        this.rewardFactory = rewardFactory;
        this.adsManager = adsManager;

        League = new CPlayerLeague(this, serverTime, analytics);
        HeroPassSeason = new CHeroPassSeason(this);
        PlayerCurrencies = new CPlayerCurrencies(this);
        CurrentFightInfo = new CFightInfo(translation, this, settings);
        LeaguePassRewards = new CLeaguePassRewards(this, rewardFactory);
        BaseInfo = new CPlayerBaseInfo(firebase.Crashlytics, cloudDiagnostics);
        saveController.Initialize(BaseInfo.LastKnownPublicUid);
        playTimeCounter.SetDependencies(this);
        NoticeMarkerController = new CNoticeMarkerController(saveController, this);
        TraderOffers = new CPlayerTraderOffers(this, NoticeMarkerController);
        ProgressionQuests = new CProgressionQuests(this, analytics, rewardFactory, lessons, firebase);
        LevelProgress = new CPlayerLevelProgress(this, firebase, analytics);
        PlayTimeRewards = new CPlayTimeRewards(playTimeCounter, translation, rewardFactory);
        GameModes = new CPlayerGameModes(this, analytics, rewardFactory, heroFactory, serverHits, playTimeCounter);
        Quests = new CPlayerQuests(this, analytics, rewardFactory);
        PlayerPurchases = new CPlayerPurchases(serverHits, purchasing, this, playTimeCounter);
        DailyRewards = new CPlayerDailyRewards(this);
        Heroes = new CPlayerHeroes(analytics, heroFactory);
    }

    public CPlayerBaseInfo BaseInfo { get; }
    public CPlayerLevelProgress LevelProgress { get; }
    public CPlayerCurrencies PlayerCurrencies { get; }
    public CPlayerPurchases PlayerPurchases { get; }
    public CPlayerNoAdsManager NoAdsManager { get; } = new();

    public CPlayerHeroes Heroes { get; }
    public CPlayerRespectLevels LeagueRespectLevels { get; } = new();

    public CPlayerGameModes GameModes { get; }
    public CPlayerLeague League { get; }

    /// <summary>What the next fight is.</summary>
    public CFightInfo CurrentFightInfo { get; }

    public CPlayerDailyRewards DailyRewards { get; }
    public CPlayTimeRewards PlayTimeRewards { get; }
    public CPlayerTraderOffers TraderOffers { get; }
    public CPlayerGrandRitual GrandRitual { get; } = new();
    public CPlayerTreasureMap TreasureMap { get; } = new();

    public CPlayerQuests Quests { get; }
    public CProgressionQuests ProgressionQuests { get; }
    public CHeroPassSeason HeroPassSeason { get; }
    public CLeaguePassRewards LeaguePassRewards { get; }
    public CNoticeMarkerController NoticeMarkerController { get; }
    public CReviewsState ReviewsState { get; } = new();

    // Each connection replaces these three, so ask for them anew. They are null before the first one.
    public CBattlePass BattlePass { get; private set; } = null!;
    public CShopPacksManager ShopPacksManager { get; private set; } = null!;
    public CHeroGenerator HeroGenerator { get; private set; } = null!;

    /// <summary>From 1 to 5; -1 if the player did not want to say.</summary>
    public int LastReviewScreeningRating { get; private set; }

    /// <summary>Everything that the server knows of the player. Later parts rely on earlier ones, so the order counts.</summary>
    /// <param name="newlyGeneratedEnergyCount">What has grown while the player was away. It is in the record already.</param>
    public void SetupTransportData(CPlayerTransportData data, int newlyGeneratedEnergyCount)
    {
        isWaitingForRefreshMidnightTime = AwaitsFightResult = false;
        if (BaseInfo.UserId != null && BaseInfo.UserId != data.UserId)
            Forget();
        ShopPacksManager = new CShopPacksManager(this, firebase, purchasing, rewardFactory);
        BaseInfo.SetupTransportData(data.UserId, data.PublicUid, data.IsNewPlayer, data.Name, data.FirstEntryTime, data.PriceTier);
        HeroPassSeason.SetupTransportData(data.HeroPassSeason);
        BattlePass = new CBattlePass(this, analytics, rewardFactory);
        PlayerCurrencies.SetupDependencies(analytics, BattlePass.HeroPassRewards);
        saveController.Initialize(BaseInfo.LastKnownPublicUid);
        CompleteTasks.RegisterHeroPassQuests();
        playTimeCounter.SetupPlayTime(data.PlayTimeRewards.PlayTime);
        EnterDay = CTime.EpochDays(data.RefreshDayTime - 1, 0);     // some seconds before midnight it is tomorrow already
        PlayerCurrencies.SetupTransportData(data.Currencies, CAnalytics.ECurrencyChangedSource.ConnectRefreshCurrencies, newlyGeneratedEnergyCount);
        PlayTimeRewards.SetupTransportData(data.PlayTimeRewards);
        TraderOffers.SetupTransportData(data.PlayerTraderOffers);
        LevelProgress.SetupTransportData(data.PlayerLevelProgress);
        Tutorial.SetupDoneSequences(data.Tutorial.DoneTutorialSequenceIds);
        Tutorial.SetupSummonedHeroesCount(data.Tutorial.SummonedHeroesCount);
        ShopPacksManager.SetupTransportData(data.ShopPacksData);
        TreasureMap.SetupTransportData(data.TreasureMap);
        GrandRitual.SetupTransportData(data.GrandRitual);
        NoAdsManager.SetupTransportData(data.NoAdsData);
        stageRewardsGenerationSeed = data.StageRewardsGenerationSeed;
        HeroGenerator = CHeroGenerator.Restore(data.Heroes.RarityRandoms, data.Heroes.GenerationSeed);
        LastReviewScreeningRating = data.ReviewScreening.Rating;
        DailyRewards.SetupTransportData(data.DailyRewards.LastDailyRewardClaimed, data.DailyRewards.LastDailyRewardClaimedDate);
        LeagueRespectLevels.SetupTransportData(data.LeagueRespectLevels);
        Heroes.SetupTransportData(data.Heroes, LeagueRespectLevels, BattlePass);
        Quests.SetupTransportData(data.PlayerQuests);
        PlayerPurchases.SetupTransportData(data.PurchasesTransportData);
        ProgressionQuests.SetupTransportData(data.PlayerProgressionQuestsTransportData);
        GameModes.SetupTransportData(data.GameModes);
        BattlePass.SetupTransportData(data.BattlePass);
        League.SetupTransportData(data.League);
        LeaguePassRewards.SetupTransportData(data.LeaguePassRewards);
        if (BaseInfo.IsNewPlayer)
            ProgressionQuests.SendAvailableProgressionQuestToAnalytics();
        NoticeMarkerController.Initialize();
        Tutorial.TryRevertCurrentSequence();
    }

    /// <summary>Somebody else plays from now on. What the records of the server leave out must not stay from the one before.</summary>
    private void Forget()
    {
        PlayerCurrencies.Forget();
        NoticeMarkerController.Forget();
        LeagueRespectLevels.Forget();
        League.Forget();
        LeaguePassRewards.Forget();
        PlayerPurchases.SeenNotification = false;
        popupAvailableTime = 0;
    }

    /// <summary>Counts a deed for all quests and missions that ask for it. The server counts the same by the same table.</summary>
    /// <returns>Whether this has completed the mission.</returns>
    public bool Count(CDeed deed)
    {
        Quests.Count(deed);
        BattlePass.HeroPassQuests.Count(deed);
        return ProgressionQuests.Count(deed);
    }

    /// <summary>Tells the statistics when a counted deed has completed the mission. Most deeds wait for the server's answer first.</summary>
    public void ReportMission(bool isCompleted)
    {
        if (isCompleted)
            ProgressionQuests.SendCompletedProgressionQuestToAnalytics();
    }

    /// <summary>What the rewards of the next fight are drawn from. The server gives a new one after each fight.</summary>
    public int GetStageRewardsGenerationSeed() => stageRewardsGenerationSeed;

    public void SetStageRewardsGenerationSeed(int seed) => stageRewardsGenerationSeed = seed;

    public void SetLastReviewScreeningRating(int rating) => LastReviewScreeningRating = rating;

    /// <summary>Draws whom a scroll brings. The server draws the same.</summary>
    public ServerData.CHeroConfig GenerateNewHero(CScrollConfig scroll) => HeroGenerator.GetRandomHero(scroll, LevelProgress.Level);
}
