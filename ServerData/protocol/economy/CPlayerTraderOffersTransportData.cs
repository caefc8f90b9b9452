namespace ServerData;

/// <summary>What the trader's offers are drawn from, and which of them are sold.</summary>
public sealed class CPlayerTraderOffersTransportData(
    int generationSeed, int generatedPlayerLevel, int countPurchasedMysteryOffers,
    int startCountPurchasedGeneratedMysteryOffersIndex, bool[] buyOffersStatus, long generationTimestampSeconds,
    bool canGenerateOffersByVideoReward, bool isGeneratedNewOffers, ETraderSpecialOffersId specialOffersId,
    int[] purchasedMysteryFirstTimeViewIndexOffers)
{
    public int GenerationSeed { get; private set; } = generationSeed;
    public int GeneratedPlayerLevel { get; private set; } = generatedPlayerLevel;

    /// <summary>Over all generations, while the first mystery offers last.</summary>
    public int CountPurchasedMysteryOffers { get; private set; } = countPurchasedMysteryOffers;

    /// <summary>The same count when the current offers were drawn.</summary>
    public int StartCountPurchasedGeneratedMysteryOffersIndex { get; private set; } = startCountPurchasedGeneratedMysteryOffersIndex;

    /// <summary>True for each position that is sold.</summary>
    public bool[] BuyOffersStatus { get; private set; } = buyOffersStatus;

    public bool CanGenerateOffersByVideoReward { get; private set; } = canGenerateOffersByVideoReward;

    /// <summary>New since the player last looked.</summary>
    public bool IsGeneratedNewOffers { get; private set; } = isGeneratedNewOffers;

    public long GenerationTimestampSeconds { get; private set; } = generationTimestampSeconds;
    public ETraderSpecialOffersId SpecialOffersId { get; private set; } = specialOffersId;
    public int[] PurchasedMysteryFirstTimeViewIndexOffers { get; private set; } = purchasedMysteryFirstTimeViewIndexOffers;
}
