using ServerData;

namespace Client;

/// <summary>What the trader's present offers are drawn from, and which of them the player has bought.</summary>
public sealed class CPlayerTraderOffers(CPlayer player, CNoticeMarkerController noticeMarkerController)
{
    public int GenerationSeed { get; private set; }

    /// <summary>The player's level when the offers were drawn.</summary>
    public int GeneratedPlayerLevel { get; private set; }

    /// <summary>Over all generations, while the profitable mystery offers last.</summary>
    public int CountPurchasedMysteryOffers { get; private set; }

    /// <summary>The same count when the present offers were drawn.</summary>
    public int StartCountPurchasedGeneratedMysteryOffersIndex { get; private set; }

    /// <summary>By position.</summary>
    public bool[]? BuyOffersStatus { get; private set; }

    /// <summary>Positions at which a profitable mystery offer was bought from the present offers, in the order of buying.</summary>
    public List<int> PurchasedMysteryFirstTimeViewIndexOffers { get; private set; } = [];

    /// <summary>In unix seconds.</summary>
    public long GenerationTimestampSeconds { get; private set; }

    public bool CanGenerateOffersByVideoReward { get; private set; }
    public ETraderSpecialOffersId SpecialOffersId { get; private set; }
    public bool IsAllOffersBought => BuyOffersStatus != null && Array.TrueForAll(BuyOffersStatus, isBought => isBought);

    public void SetupTransportData(CPlayerTraderOffersTransportData data)
    {
        GenerationSeed = data.GenerationSeed;
        GeneratedPlayerLevel = data.GeneratedPlayerLevel;
        CountPurchasedMysteryOffers = data.CountPurchasedMysteryOffers;
        StartCountPurchasedGeneratedMysteryOffersIndex = data.StartCountPurchasedGeneratedMysteryOffersIndex;
        BuyOffersStatus = data.BuyOffersStatus;
        CanGenerateOffersByVideoReward = data.CanGenerateOffersByVideoReward;
        GenerationTimestampSeconds = data.GenerationTimestampSeconds;
        SpecialOffersId = data.SpecialOffersId;
        PurchasedMysteryFirstTimeViewIndexOffers = [.. data.PurchasedMysteryFirstTimeViewIndexOffers];
        if (data.IsGeneratedNewOffers)
            noticeMarkerController.ShowMarker(EMenuMarkerId.FreeTraderOffersRefresh);
    }

    /// <summary>New offers take the place of the present ones.</summary>
    public void Setup(int seed, long time, ETraderSpecialOffersId specialOffersId)
    {
        if (BuyOffersStatus != null)
            Array.Clear(BuyOffersStatus);
        SpecialOffersId = specialOffersId;
        GenerationTimestampSeconds = time;
        GenerationSeed = seed;
        GeneratedPlayerLevel = player.LevelProgress.Level;
        PurchasedMysteryFirstTimeViewIndexOffers.Clear();
        StartCountPurchasedGeneratedMysteryOffersIndex = CountPurchasedMysteryOffers;
    }

    public void SetNewStatusCanGenerateOffersByVideoReward(bool canGenerate) => CanGenerateOffersByVideoReward = canGenerate;

    public void SetVideoRewardAsComplete() => CanGenerateOffersByVideoReward = false;

    /// <summary>New offers are free once an hour.</summary>
    public bool CanGenerateOffersByTime() =>
        CTime.UnixTimestamp() - GenerationTimestampSeconds >= CTraderOffersConfig.OffersRegenerationTimePeriodSeconds;

    public void BuyItem(int offerIndex, bool isMystery)
    {
        BuyOffersStatus![offerIndex] = true;
        if (!isMystery || CountPurchasedMysteryOffers >= CGameValuesConfig.TraderOffersConfig.CountFirstTimeProfitableMysteryOffers)
            return;

        PurchasedMysteryFirstTimeViewIndexOffers.Add(offerIndex);
        CountPurchasedMysteryOffers++;
    }

    /// <summary>Higher levels see more offers.</summary>
    public bool IsAvailableOffer(int offerIndex) =>
        offerIndex < CGameValuesConfig.TraderOffersConfig.GetMaxCountOffersByLevel(player.LevelProgress.Level);
}
