/*
 * Carries a hero upgrade and its answer. The request names the hero that grows, the heroes used up
 * for it, the counts of consumed items and the kind of upgrade. The response returns the hero as
 * the server computed it, together with a task, so the sender can replace its own copy.
 */
namespace ServerData;

/// <summary>Reports what a hero has consumed to grow.</summary>
public sealed class CHeroUpgradeHitRequest(
    int selectedHeroUid, int[] heroesUid, int countXpPotion, int countAmbrosiaItems, bool useXpNectar,
    EHeroUpgradeMode heroUpgradeMode, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.UpgradeHeroRequest, todayPlayTime), IAnsweredBy<CHeroUpgradeHitResponse>
{
    /// <summary>
    /// HeroesUid is null here, not empty, so it has to be filled before anyone loops over it.
    /// </summary>
    public CHeroUpgradeHitRequest() : this(0, null!, 0, 0, false, default, 0)
    {
    }

    public int SelectedHeroUid { get; private set; } = selectedHeroUid;

    /// <summary>The heroes that are gone.</summary>
    public int[] HeroesUid { get; private set; } = heroesUid;

    public int CountXpPotion { get; private set; } = countXpPotion;
    public int CountAmbrosiaItems { get; private set; } = countAmbrosiaItems;
    public bool UseXpNectar { get; private set; } = useXpNectar;
    public EHeroUpgradeMode HeroUpgradeMode { get; private set; } = heroUpgradeMode;
}

public sealed class CHeroUpgradeHitResponse(CHeroTransportData selectedHero, CTaskTransportData playerMissionTransportData)
    : CHitResponseBase(EHitId.UpgradeHeroResponse)
{
    public CHeroUpgradeHitResponse() : this(null!, null!)
    {
    }

    /// <summary>
    /// SelectedHero stays null on an error, so the caller has no hero to take over.
    /// </summary>
    public CHeroUpgradeHitResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>As the server has worked it out.</summary>
    public CHeroTransportData SelectedHero { get; private set; } = selectedHero;

    public CTaskTransportData PlayerMissionTransportData { get; private set; } = playerMissionTransportData;
}
