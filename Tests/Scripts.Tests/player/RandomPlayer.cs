/*
 * Drives a running game with random but seeded actions and owns the clock that the game and its
 * server read. Act draws actions until one reports success; the other parts of the class supply
 * fights and passes, this one the rest along with the shared tools. Actions change the game at
 * once, while requests travel on their own; Settle waits for them, and Ask waits for a single
 * answer. All waiting runs through Await, which also fails the test when a dialog appears.
 */
using Client;
using ServerData;
using VornEngine;
using static Client.CAnalytics;

namespace Scripts.Tests;

/// <summary>
/// Does whatever a player could do at this moment, by chance. As in the game, everything counts at once, and the server is told
/// of it while the player goes on.
/// </summary>
internal sealed partial class RandomPlayer
{
    private readonly OnlineGame game;
    private readonly Random random;
    private DateTime now = new(2031, 5, 14, 21, 0, 0, DateTimeKind.Utc);

    /// <summary>The clock of the game and its server stands still unless this player waits.</summary>
    public RandomPlayer(OnlineGame game, int seed)
    {
        this.game = game;
        random = new Random(seed);
        // The lambda reads the field at each call, so changing now is enough to move the clock.
        UtcClock.Use(() => now);
    }

    private CPlayer Player => game.Player;
    private CPlayerCurrencies Wallet => game.Player.PlayerCurrencies;
    private List<CHero> Heroes => game.Player.Heroes.HeroesList;
    private bool HasRoom => Heroes.Count < CHeroesConfig.MaxPlayerHeroesSlots;
    private long PlayTime => game.Resolve<CPlayTimeCounter>().GetTotalPlayTimeSeconds();

    /// <summary>Waits until the server knows everything.</summary>
    public void Settle()
    {
        // A request that waits for a new token is nowhere to be seen for a frame.
        var quietFrames = 0;
        // Two quiet checks in a row are needed: idle, busy, idle leaves the counter at 1 and waits
        // on. Collected hits are pushed out at each check, or they could wait for their own time
        // to be sent.
        Await(() =>
        {
            game.Hits.TryExecuteMultiHit();
            quietFrames = game.Hits.IsAnyHitProcessing ? 0 : quietFrames + 1;
            return quietFrames == 2;
        });
    }

    /// <summary>Stops the game and the server, and starts both again.</summary>
    public void Restart()
    {
        game.StopServer();
        game.StartServer();
        game.Restart();
        // The clock has to be this player's before Connect, so that the game signs in at the same
        // time at which it stopped.
        UtcClock.Use(() => now);
        Assert.True(game.Connect());
    }

    public void Act()
    {
        // An action listed twice is drawn twice as often: a campaign fight has 2 chances in 32, a
        // summoning 1.
        Func<bool>[] actions =
        [
            FightInCampaign, FightInCampaign, FightInDungeon, FightInArena, FightInArena, EndLeague, TakeGifts, TakeStarsReward, TakeDailyReward, TakePlayTimeReward, FollowTreasureMap,
            ClaimQuest, ClaimMission, ClaimMission, SignIn, ClaimPassQuest, ClaimPassReward, ClaimPassReward, BuyPassTier, BuyPremiumPass, BuyRespect,
            Summon, PerformRitual, LevelUp, RankUp, ImproveItem, ImproveItem, Shop, Trade, Trade, GainXp, Wait,
        ];
        // False makes it draw again. The loop comes to an end because GainXp and Wait return true
        // whenever they are drawn.
        while (!Pick(actions)())
        {
        }
    }

    /// <summary>The developer's way to a higher level. Both sides pay for each level.</summary>
    public bool GainXp(int xp)
    {
        // Read before Refresh raises it, so that CelebrateLevels knows which levels are new.
        var level = Player.LevelProgress.Level;
        Tell<CDebugHitRequest, CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.PlayerXp, xp), PlayTime));
        Player.LevelProgress.Refresh(xp, null);
        CelebrateLevels(level);
        return true;
    }

    private void CelebrateLevels(int oldLevel)
    {
        // Gifts belong to single levels: a jump from 4 to 6 claims those of 5 and 6, and without a
        // new level nothing happens.
        for (var level = oldLevel + 1; level <= Player.LevelProgress.Level; level++)
            Player.LevelProgress.ClaimGifts(level);
    }

    private bool ClaimQuest()
    {
        CQuest[] quests = [.. Player.Quests.DailyQuests, .. Player.Quests.WeeklyQuests, .. Player.Quests.MonthlyQuests];
        // Takes the first quest with anything to claim. If its plain reward is already claimed,
        // only the one for a video can be left, and that one counts as a watched video.
        return Array.Find(quests, quest => quest.CanClaimRewards || quest.CanClaimVideoRewards) is { } quest
            && (quest.Claimed
                ? WatchVideo(game.Resolve<CQuestClaimer>().TryClaim(quest, quest.GetCurrencies(Player), byVideo: true))
                : game.Resolve<CQuestClaimer>().TryClaim(quest, quest.GetCurrencies(Player), byVideo: false));
    }

    private bool ClaimMission()
    {
        var level = Player.LevelProgress.Level;
        var isClaimed = game.Resolve<CMissionClaimer>().TryClaim(Player.ProgressionQuests.CurrentProgressionQuest.GetCurrencies(Player), null);
        CelebrateLevels(level);
        if (Player.LevelProgress.Level > level)
            Settle();       // the game waits for what the level brings
        return isClaimed;
    }

    private bool SignIn()
    {
        // Signing in makes sense only while the mission that asks for it is open, so this action
        // succeeds rarely.
        if (Player.ProgressionQuests.CurrentProgressionQuest is not { Config: CSignInProgressionQuestConfig, IsComplete: false })
            return false;

        game.Resolve<CQrFirebaseMigrationHandler>().SignIn(() => { });
        Settle();
        return true;
    }

    private bool GainXp() => GainXp(random.Next(20, 200));

    /// <summary>Leaves the game open until the next morning.</summary>
    public void Sleep() => Wait(until: now.Date.AddDays(1).AddMinutes(random.Next(5, 600)));

    private bool Wait() => Wait(until: now.AddMinutes(random.Next(5, 90)));

    /// <summary>Lets the game run. Energy grows, and a new day may begin.</summary>
    private bool Wait(DateTime until)
    {
        // What was done before must reach the server before the time moves, or it could be booked
        // on another day.
        Settle();
        // The result is not needed; asking at every minute lets the counter see small steps
        // instead of one leap over hours.
        for (; now < until; now = now.AddMinutes(1))
            game.Resolve<CPlayTimeCounter>().GetTotalPlayTimeSeconds();
        Wallet.TryToRegenerateEnergy();
        var isDone = false;
        // The callback can be expected only if a refresh has begun; waiting without one would not
        // end.
        if (Player.TryRefreshMidnightTime(() => isDone = true))
            Await(() => isDone);
        return true;
    }

    private bool TakeDailyReward() =>
        Player.DailyRewards.TryGetNextClaimableDailyReward(out var sequence)
        && (HasRoom || sequence.FinalReward is not ServerData.CHeroReward)
        && Array.Exists(
            [.. game.Resolve<CDailyReward.Factory>().Create(sequence), game.Resolve<CDailyReward.Factory>().CreateFinal(sequence)],
            day => day.IsClaimable && day.TryClaim(PlayTime));

    private bool TakePlayTimeReward()
    {
        var (claimer, index) = (game.Resolve<CGiftClaimer>(), random.Next(CGameValuesConfig.PlayTimeRewardsConfig.CountRewards));
        return claimer.TryClaimPlayTimeReward(index, byVideo: false) || WatchVideo(claimer.TryClaimPlayTimeReward(index, byVideo: true));
    }

    private bool FollowTreasureMap()
    {
        var map = Player.TreasureMap;
        var offer = map.GetOffers()[map.CurrentOfferIndex];
        // Only a free offer is paid here, which uses up its daily count. An offer for a video is
        // counted by WatchVideo after the claim.
        if (map.IsAllRewardsClaimed || (offer.Price is ServerData.CFreePrice && !TryPay(offer.Price, ECurrencyChangedSource.TreasureMap)))
            return false;

        game.Resolve<CGiftClaimer>().ClaimFromTreasureMap(game.Resolve<Client.IReward.Factory>().Create(offer.Reward));
        WatchVideo(offer.Price is ServerData.CRewardedVideoPrice);
        return true;
    }

    private bool Summon()
    {
        var scroll = Pick(CGameValuesConfig.Scrolls.GetAllConfigs());
        // Room is checked before the payment, so a full list costs no scroll. The same order holds
        // in PerformRitual.
        if (!HasRoom || !TryPay(scroll.SummonPrice, ECurrencyChangedSource.HeroSummon))
            return false;

        game.Resolve<CSummoner>().Summon(scroll);
        return true;
    }

    private bool PerformRitual()
    {
        var ritual = Player.GrandRitual;
        if (!HasRoom || ritual.IsAllOffersBought || !TryPay(ritual.GetOffers()[ritual.CurrentOfferIndex].Price, ECurrencyChangedSource.HeroSummon))
            return false;

        game.Resolve<CSummoner>().SummonByRitual();
        return true;
    }

    private bool LevelUp() =>
        Pick(Heroes) is var hero && hero.CanLevelUp() && Grow(hero, EHeroUpgradeMode.LevelUp, new CHeroFood { XpPotions = random.Next(1, 4), XpNectar = random.Next(10) == 0 });

    /// <summary>Gives away heroes of the same rank.</summary>
    private bool RankUp()
    {
        if (Heroes.Find(hero => hero.IsMaxLevel && hero.Rank < CHeroesConfig.MaxRank) is not { } hero)
            return false;

        var defence = Player.GameModes.Arena.Defense;
        // A hero of rank 3 takes up to three others of rank 3, leaving out the arena defence. Take
        // may find fewer; TryRankUp then decides whether they suffice.
        var food = Heroes.Where(other => other != hero && other.Rank == hero.Rank && other.CanSacrifice() && !defence.IsExistsHeroInDefence(other)).Take(hero.Rank);
        return Grow(hero, EHeroUpgradeMode.RankUp, new CHeroFood { Heroes = [.. food] });
    }

    /// <summary>The server must come to the same hero.</summary>
    private bool Grow(CHero hero, EHeroUpgradeMode mode, CHeroFood food)
    {
        var upgrader = game.Resolve<CHeroUpgrader>();
        if ((mode == EHeroUpgradeMode.LevelUp ? upgrader.TryLevelUp(hero, food) : upgrader.TryRankUp(hero, food)) != EHeroUpgradeResult.Done)
            return false;

        // These are the values the game worked out by itself. If an answer that arrives during
        // Settle changes the hero, the comparison fails.
        var expected = (hero.Rank, hero.Level, hero.Xp);
        Settle();
        Assert.Equal(expected, (hero.Rank, hero.Level, hero.Xp));
        return true;
    }

    private bool ImproveItem()
    {
        var how = Pick([EItemUpgradeType.OneLevel, EItemUpgradeType.ToRankUp, EItemUpgradeType.ToMax, EItemUpgradeType.ToSpecificLevel]);
        var hero = Pick(Heroes);
        // The drawn level from 2 to 19 matters only for ToSpecificLevel. TryUpgrade may refuse it,
        // for instance when the item is there already.
        if (!Player.LevelProgress.IsItemsUnlocked || !Pick(hero.Equipment.Items).TryUpgrade(new CItem.SUpgradeSettings(how, random.Next(2, 20)), null, PlayTime))
            return false;

        // The item was upgraded on its own, and Progress compares the hero's power, so the stats
        // have to follow.
        hero.RefreshStats();
        return true;
    }

    private bool Shop()
    {
        var offer = CGameValuesConfig.ShopOffers.ShopOffers[Pick(CGameValuesConfig.ShopOffers.GetShopTabOffers(EShopTab.CrystalShop))];
        // The treasure map has its own action. The level is checked before TryPay, so nothing is
        // spent on an offer that is still locked.
        if (offer.Id == EShopOfferId.CrystalShop_TreasureMap || Player.LevelProgress.Level < offer.UnlockOnPlayerLevel || !TryPay(offer.Price, ECurrencyChangedSource.Shop))
            return false;

        game.Resolve<CShopSales>().HandOut(offer.Id, game.Resolve<Client.IReward.Factory>().Create(offer.Reward));
        return true;
    }

    /// <summary>Buys an offer. The first visit brings the offers.</summary>
    private bool Trade()
    {
        var deals = game.Resolve<CTraderDeals>();
        var areNew = false;
        // A refresh by time is tried first, one for gold only one time in four. If either begins,
        // Tell reports its end; the offers are read only afterwards, so that index and price
        // belong to the new ones.
        if (deals.TryRefreshByTime(Tell) || (random.Next(4) == 0 && deals.TryRefreshForGold(onDone: Tell)))
            Await(() => areNew);

        var offers = deals.GetOffers();
        var index = random.Next(offers.Length);
        // A mystery offer skips TryPay and is paid with a video, which is counted below. The
        // checks for bought offers and for room come first, so a refusal costs nothing.
        if (deals.IsBought(index) || !HasRoom || !(deals.IsMystery(index) || TryPay(offers[index].Price, ECurrencyChangedSource.Trader)))
            return false;

        WatchVideo(deals.IsMystery(index));
        deals.Buy(index, offers[index]);
        return true;

        void Tell() => areNew = true;
    }

    /// <summary>The button that shows a video counts it, whoever gets something for it.</summary>
    private bool WatchVideo(bool isPaid)
    {
        // Passes its argument on, so it can wrap a claim or payment and count the video only when
        // that succeeded.
        if (isPaid)
            Player.Count(CDeeds.VideoWatched());
        return isPaid;
    }

    /// <summary>
    /// Free and video prices draw on daily limits, all others on the wallet. The cast throws for a
    /// price that is not a plain currency price, such as a combined one.
    /// </summary>
    private bool TryPay(ServerData.IPrice price, ECurrencyChangedSource location) => price switch
    {
        ServerData.CFreePrice free => Wallet.TrySpendFreePrice(free.Id),
        ServerData.CRewardedVideoPrice video => WatchVideo(Wallet.TrySpendDailyAd(video.RewardedVideoPlacement)),
        _ => Wallet.TryToSpendCurrency(((ServerData.CCurrencyPrice)price).Currency, null, null, location),
    };

    private void Claim(ServerData.IReward reward, ECurrencyChangedSource location) =>
        game.Resolve<Client.IReward.Factory>().Create(reward).Claim(Player, location, null);

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and the access then throws.
    /// </summary>
    private T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>The player goes on at once.</summary>
    private void Tell<TRequest, TResponse>(TRequest request) where TRequest : CHitRequestBase, IAnsweredBy<TResponse> where TResponse : CHitResponseBase =>
        game.Hits.Hit<TRequest, TResponse>(request).Go();

    /// <summary>The player waits for the answer.</summary>
    private TResponse Ask<TRequest, TResponse>(TRequest request) where TRequest : CHitRequestBase, IAnsweredBy<TResponse> where TResponse : CHitResponseBase
    {
        TResponse? answer = null;
        game.Hits.Hit<TRequest, TResponse>(request).SuccessCallback(response => answer = response).Go();
        // The game has to keep running meanwhile, since the callback that sets the answer comes
        // from there.
        Await(() => answer != null);
        return answer!;
    }

    private void Await(Func<bool> condition)
    {
        // A dialog ends the wait too, so an error shown by the game fails at once instead of
        // leaving the test waiting for a condition that may not come.
        game.Await(() => condition() || game.Dialog != null);
        Assert.Null(game.Dialog);
    }
}
