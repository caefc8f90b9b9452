/*
 * Starts one fight or a series of them. The request names the place by mode and ids, and adds the
 * party, the payment and, for a series, its settings. The play time goes only to the base class,
 * while the other arguments land in properties here. The response brings an energy count and the
 * mission, or an error.
 */
namespace ServerData;

/// <summary>Begins a fight. The ids of other game modes than its own are none.</summary>
public sealed class CStartFightHitRequest(
    EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId,
    ETutorialChapterId tutorialChapterId, int stageNumber, CDungeonHero[] heroes, EMissionPayment paymentMethod,
    CBaseMultiBattleSettingsTransportData? baseMultiBattleSettingsTransportData, long todayPlayTimeSeconds,
    long lastEnergyRefreshTimeStamp, bool canSavePlayedHeroes)
    : CHitRequestTokenBased(EHitId.StartFightRequest, todayPlayTimeSeconds), IAnsweredBy<CStartFightHitResponse>
{
    /// <summary>
    /// Leaves two references null with different meanings: Heroes must still be set, whereas null
    /// multi-battle settings are valid.
    /// </summary>
    public CStartFightHitRequest() : this(default, default, default, default, default, 0, null!, default, null, 0, 0, false)
    {
    }

    public EGameMode GameMode { get; private set; } = gameMode;
    public EItemDungeonId ItemDungeonId { get; private set; } = itemDungeonId;
    public ECampaignDifficultyId DifficultyId { get; private set; } = difficultyId;
    public ECampaignChapterId ChapterId { get; private set; } = chapterId;
    public ETutorialChapterId TutorialChapterId { get; private set; } = tutorialChapterId;
    /// <summary>
    /// Called a number here but an index in CFightResultInfoTransportData, so check where each
    /// counts from before copying one into the other.
    /// </summary>
    public int StageNumber { get; private set; } = stageNumber;
    /// <summary>
    /// Not the CDungeonHeroTransportData of the saved parties, so a saved party cannot be passed on
    /// as it is.
    /// </summary>
    public CDungeonHero[] Heroes { get; private set; } = heroes;
    public EMissionPayment PaymentMethod { get; private set; } = paymentMethod;

    /// <summary>Null for a single fight.</summary>
    public CBaseMultiBattleSettingsTransportData? BaseMultiBattleSettingsTransportData { get; private set; } = baseMultiBattleSettingsTransportData;

    /// <summary>In unix seconds.</summary>
    public long LastEnergyRefreshTimeStamp { get; private set; } = lastEnergyRefreshTimeStamp;

    public bool CanSavePlayedHeroes { get; private set; } = canSavePlayedHeroes;
}

public sealed class CStartFightHitResponse(int newlyGeneratedEnergyCount, CTaskTransportData playerMissionTransportData)
    : CHitResponseBase(EHitId.StartFightResponse)
{
    public CStartFightHitResponse() : this(0, null!)
    {
    }

    /// <summary>
    /// The mission is null and the energy count 0 on this path; without a look at Error, a failure
    /// reads like a start that generated no energy.
    /// </summary>
    public CStartFightHitResponse(EErrorState pError) : this() => Error = pError;

    public CTaskTransportData PlayerMissionTransportData { get; private set; } = playerMissionTransportData;
    public int NewlyGeneratedEnergyCount { get; private set; } = newlyGeneratedEnergyCount;
}
