using Client;
using ServerData;
using static Client.CAnalytics;

namespace Scripts.Tests;

/// <summary>
/// Does whatever a player could do at this moment, by chance. As in the game, everything counts at once, and the server is told
/// of it while the player goes on.
/// </summary>
internal sealed class RandomPlayer(OnlineGame game, int seed)
{
    private static readonly ECellType[] Cells =
        [ECellType.FrontRight, ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    private readonly Random random = new(seed);

    private CPlayer Player => game.Player;
    private CPlayerCurrencies Wallet => game.Player.PlayerCurrencies;
    private List<CHero> Heroes => game.Player.Heroes.HeroesList;
    private bool HasRoom => Heroes.Count < CHeroesConfig.MaxPlayerHeroesSlots;

    public void Act()
    {
        Func<bool>[] actions =
            [Fight, Fight, Fight, TakeGifts, TakeStarsReward, TakeDailyReward, Summon, LevelUp, RankUp, ImproveItem, ImproveItem, Shop, Trade, Trade, GainXp];
        while (!Pick(actions)())
        {
        }
    }

    /// <summary>The developer's way to a higher level. Both sides pay for each level.</summary>
    public bool GainXp(int xp)
    {
        Tell<CDebugHitRequest, CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.PlayerXp, xp), 0));
        var level = Player.LevelProgress.Level;
        Player.LevelProgress.Refresh(xp, null);
        while (level++ < Player.LevelProgress.Level)
        {
            foreach (var currency in CGameValuesConfig.PlayerLevelConfig.GetRewards(level) ?? [])
                Wallet.AddCurrency(currency, null, null, ECurrencyChangedSource.PlayerLevelUp);
        }
        return true;
    }

    private bool GainXp() => GainXp(random.Next(20, 200));

    private bool Fight()
    {
        var stage = Stages().Last(stage => stage.IsUnlocked && stage.CampaignChapter.IsUnlocked);
        if (random.Next(3) == 0)
            stage = Pick(Stages().Where(stage => stage.IsCompleted).ToArray());
        if (!Wallet.TryToSpendCurrencies(stage.EntryCosts, ECurrencyChangedSource.Fight))
            return false;

        var party = Heroes.OrderBy(_ => random.Next()).Take(random.Next(1, stage.UnitsCount + 1)).ToArray();
        var (difficulty, chapter) = (stage.CampaignChapter.Difficulty.Id, stage.CampaignChapter.Id);
        Ask<CStartFightHitRequest, CStartFightHitResponse>(new CStartFightHitRequest(
            EGameMode.Campaign, default, difficulty, chapter, default, stage.Index, [.. party.Zip(Cells, (hero, cell) => new CDungeonHero(hero.Uid, cell))],
            EMissionPayment.Energy, null, 0, Wallet.LastEnergyRefreshTimestamp, canSavePlayedHeroes: true));

        var enemies = stage.GetCountEnemies();
        var isWon = random.Next(4) > 0;
        var result = new CFightResultInfoTransportData(
            EGameMode.Campaign, default, difficulty, chapter, default, stage.Index, isWon ? EFightFinishType.Win : EFightFinishType.Lose,
            Array.ConvertAll(party, hero => hero.Uid), useAutoplay: true, speedIndex: 1, Array.ConvertAll(party, _ => isWon && random.Next(3) > 0),
            isWon ? enemies : random.Next(enemies), enemies, stageTime: random.Next(20, 200));
        foreach (var reward in stage.GetRewards(result.FinishType, enemies, result.CountDeadEnemies).Cast<Client.CCurrencyReward>())
        {
            reward.Claim(Player, ECurrencyChangedSource.Fight, null);
            if (reward.Currency.Id != ECurrencyId.HeroXp)
                continue;
            foreach (var hero in party)
                hero.AddXp((long)Math.Round((decimal)reward.Currency.Value / party.Length));
        }
        if (isWon)
            stage.Complete(Math.Max(stage.StarsCount, stage.Dungeon.GetFightStarsRating(result)), result.StageTime);

        var answer = Ask<CEndFightHitRequest, CEndFightHitResponse>(new CEndFightHitRequest(result, isRetry: false, 0));
        Player.SetStageRewardsGenerationSeed(answer.NewStageRewardsGenerationSeed);
        return true;
    }

    private bool TakeGifts()
    {
        if (Stages().FirstOrDefault(stage => stage.IsCompleted && stage.GetAvailableRewards() > 0) is not { } stage)
            return false;

        var index = Array.FindIndex(stage.FirstTimeCompleteRewards, reward => !reward.IsClaimed);
        stage.FirstTimeCompleteRewards[index].Claim(Player, ECurrencyChangedSource.CampaignProgressReward, null, null);
        var record = new CClaimStageFirstTimeCompleteRewardHitRecord(
            EGameMode.Campaign, default, stage.CampaignChapter.Difficulty.Id, stage.CampaignChapter.Id, stage.Index, index);
        Tell<CClaimStageFirstTimeCompleteRewardHitRequest, CClaimStageFirstTimeCompleteRewardHitResponse>(new CClaimStageFirstTimeCompleteRewardHitRequest(record, 0));
        return true;
    }

    private bool TakeStarsReward()
    {
        var chapters = Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters;
        var index = Array.FindIndex(chapters.RewardStars, tier => !tier.Reward.IsClaimed && tier.CountStars <= chapters.StarsCount);
        if (index < 0)
            return false;

        chapters.RewardStars[index].Reward.Claim(Player, ECurrencyChangedSource.CampaignStarsReward, null, null);
        var record = new CClaimGameModeRewardHitRecord(EGameMode.Campaign, ECampaignDifficultyId.Normal, index);
        Tell<CClaimGameModeStarsRewardHitRequest, CClaimGameModeStarsRewardHitResponse>(new CClaimGameModeStarsRewardHitRequest(record, 0));
        return true;
    }

    private bool TakeDailyReward() =>
        Player.DailyRewards.TryGetNextClaimableDailyReward(out var sequence)
        && Array.Exists(game.Resolve<CDailyReward.Factory>().Create(sequence), day => day.IsClaimable && day.TryClaim(0));

    private bool Summon()
    {
        var scroll = CGameValuesConfig.Scrolls.GetConfig(Pick([EScrollRarity.Common, EScrollRarity.Uncommon, EScrollRarity.Rare]));
        if (!HasRoom || !TryPay(scroll.SummonPrice, ECurrencyChangedSource.HeroSummon))
            return false;

        Player.Heroes.AddHero(game.Resolve<CHero.Factory>().Create(Player.GenerateNewHero(scroll).Id, Player.LeagueRespectLevels));
        Tell<CSummonHeroesHitRequest, CSummonHeroesHitResponse>(new CSummonHeroesHitRequest(scroll.Rarity, false, default, false, -1, 0));
        return true;
    }

    private bool LevelUp()
    {
        var hero = Pick(Heroes);
        var potions = random.Next(1, 4);
        if (!hero.CanLevelUp() || !TryPay(new ServerData.CCurrencyPrice(new SCurrency(ECurrencyId.HeroXpPotion, potions)), ECurrencyChangedSource.HeroLevelUp))
            return false;

        hero.AddXp((long)potions * CGameValuesConfig.XpPotionXp);
        Grow(hero, new CHeroUpgradeHitRequest(hero.Uid, [], potions, 0, false, EHeroUpgradeMode.LevelUp, 0));
        return true;
    }

    /// <summary>Gives away heroes of the same rank.</summary>
    private bool RankUp()
    {
        if (Heroes.Find(hero => hero.IsMaxLevel && hero.Rank < CHeroesConfig.MaxRank) is not { } hero)
            return false;

        var food = Heroes.Where(other => other != hero && other.Rank == hero.Rank && other.CanSacrifice()).Take(hero.Rank).ToArray();
        if (food.Length < hero.Rank || !hero.TryToRankUp())
            return false;

        Heroes.RemoveAll(food.Contains);
        Grow(hero, new CHeroUpgradeHitRequest(hero.Uid, Array.ConvertAll(food, eaten => eaten.Uid), 0, 0, false, EHeroUpgradeMode.RankUp, 0));
        return true;
    }

    private void Grow(CHero hero, CHeroUpgradeHitRequest request)
    {
        var answer = Ask<CHeroUpgradeHitRequest, CHeroUpgradeHitResponse>(request).SelectedHero;
        Assert.Equal((answer.Rank, answer.Level, answer.Xp), (hero.Rank, hero.Level, hero.Xp));
    }

    private bool ImproveItem()
    {
        var how = Pick([EItemUpgradeType.OneLevel, EItemUpgradeType.ToRankUp, EItemUpgradeType.ToMax, EItemUpgradeType.ToSpecificLevel]);
        return Player.LevelProgress.IsItemsUnlocked && Pick(Pick(Heroes).Equipment.Items).TryUpgrade(new CItem.SUpgradeSettings(how, random.Next(2, 20)), null, 0);
    }

    private bool Shop()
    {
        var offer = CGameValuesConfig.ShopOffers.ShopOffers[Pick(CGameValuesConfig.ShopOffers.GetShopTabOffers(EShopTab.CrystalShop))];
        if (offer.Id == EShopOfferId.CrystalShop_TreasureMap || Player.LevelProgress.Level < offer.UnlockOnPlayerLevel || !TryPay(offer.Price, ECurrencyChangedSource.Shop))
            return false;

        Claim(offer.Reward, ECurrencyChangedSource.Shop);
        Tell<CBuyShopOfferHitRequest, CBuyShopOfferHitResponse>(new CBuyShopOfferHitRequest(new CBuyShopOfferHitRecord(offer.Id), 0));
        return true;
    }

    /// <summary>Buys an offer. The first visit brings the offers.</summary>
    private bool Trade()
    {
        var (trader, rules) = (Player.TraderOffers, CGameValuesConfig.TraderOffersConfig);
        if (trader.CanGenerateOffersByTime())
            RefreshTrader(ETraderRefreshOffersMode.ByTime);
        else if (random.Next(4) == 0 && TryPay(new ServerData.CCurrencyPrice(rules.CurrencyRefreshCost), ECurrencyChangedSource.Trader))
            RefreshTrader(ETraderRefreshOffersMode.ByCurrency);

        var index = random.Next(trader.BuyOffersStatus!.Length);
        var offer = rules.GetRandomOffers(trader.GeneratedPlayerLevel, trader.GenerationSeed, trader.SpecialOffersId)[index];
        var isMystery = trader.SpecialOffersId == ETraderSpecialOffersId.None && index == 0;
        if (trader.BuyOffersStatus[index] || !HasRoom || !(isMystery || TryPay(offer.Price, ECurrencyChangedSource.Trader)))
            return false;

        trader.BuyItem(index, isMystery);
        var isFirst = isMystery && trader.PurchasedMysteryFirstTimeViewIndexOffers.Count > 0;
        Claim(isFirst ? rules.GetProfitableMysteryOffer(trader.StartCountPurchasedGeneratedMysteryOffersIndex) : offer.Reward, ECurrencyChangedSource.Trader);
        Tell<CTraderBuyOfferHitRequest, CTraderBuyOfferHitResponse>(new CTraderBuyOfferHitRequest(new CTraderBuyOfferHitRecord(index), 0));
        return true;
    }

    private void RefreshTrader(ETraderRefreshOffersMode mode)
    {
        var answer = Ask<CTraderRefreshOffersHitRequest, CTraderRefreshOffersHitResponse>(new CTraderRefreshOffersHitRequest(mode, 0));
        Player.TraderOffers.Setup(answer.GenerationSeed, answer.GenerationTimestampSeconds, answer.SpecialOffersId);
    }

    private IEnumerable<CCampaignStage> Stages() =>
        Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons.SelectMany(chapter => chapter.Stages);

    private bool TryPay(ServerData.IPrice price, ECurrencyChangedSource location) =>
        Wallet.TryToSpendCurrency(((ServerData.CCurrencyPrice)price).Currency, null, null, location);

    private void Claim(ServerData.IReward reward, ECurrencyChangedSource location) =>
        game.Resolve<Client.IReward.Factory>().Create(reward).Claim(Player, location, null);

    private T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>The player goes on at once.</summary>
    private void Tell<TRequest, TResponse>(TRequest request) where TRequest : CHitRequestBase where TResponse : CHitResponseBase =>
        game.Hits.Hit<TRequest, TResponse>(request).Go();

    /// <summary>The player waits for the answer.</summary>
    private TResponse Ask<TRequest, TResponse>(TRequest request) where TRequest : CHitRequestBase where TResponse : CHitResponseBase
    {
        TResponse? answer = null;
        game.Hits.Hit<TRequest, TResponse>(request).SuccessCallback(response => answer = response).Go();
        game.Await(() => answer != null || game.Dialog != null);
        Assert.Null(game.Dialog);
        return answer!;
    }
}
