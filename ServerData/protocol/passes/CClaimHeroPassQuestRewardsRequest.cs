namespace ServerData;

/// <summary>Takes the rewards of finished quests of the hero pass.</summary>
public sealed class CClaimHeroPassQuestRewardsRequest(List<CClaimHeroPassQuestRewardsRecord> records, long todayPlayTime)
    : CMultiHitRequest<CClaimHeroPassQuestRewardsRequest, CClaimHeroPassQuestRewardsRecord>(
        EHitId.ClaimHeroPassQuestRewardsRequest, records, todayPlayTime), IAnsweredBy<CClaimHeroPassQuestRewardsResponse>
{
    public CClaimHeroPassQuestRewardsRequest() : this([], 0)
    {
    }

    public CClaimHeroPassQuestRewardsRequest(CClaimHeroPassQuestRewardsRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>One quest, by its text id and by its kind.</summary>
public sealed class CClaimHeroPassQuestRewardsRecord(EHeroPassQuestId enumId, string stringId)
{
    public EHeroPassQuestId EnumId { get; private set; } = enumId;
    public string StringId { get; private set; } = stringId;
}

public sealed class CClaimHeroPassQuestRewardsResponse(
    List<CClaimHeroPassQuestRewardsRecord> records, SCurrency serverGeneratedCurrency)
    : CHitResponseBase(EHitId.ClaimHeroPassQuestRewardsResponse)
{
    public CClaimHeroPassQuestRewardsResponse() : this(null!, default)
    {
    }

    public CClaimHeroPassQuestRewardsResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>What the server has accepted.</summary>
    public List<CClaimHeroPassQuestRewardsRecord> Records { get; private set; } = records;

    /// <summary>What the server has drawn for random rewards.</summary>
    public SCurrency ServerGeneratedCurrency { get; private set; } = serverGeneratedCurrency;
}
