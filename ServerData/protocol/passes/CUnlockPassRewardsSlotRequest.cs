namespace ServerData;

/// <summary>Opens the next tier of a pass, for which the player has paid.</summary>
public sealed class CUnlockPassRewardsSlotRequest(
    EPassRewardId rewardId, int slotIndex, int actualSeason, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.UnlockPassRewardsSlotRequest, todayPlayTime), IAnsweredBy<CUnlockPassRewardsSlotResponse>
{
    public CUnlockPassRewardsSlotRequest() : this(default, 0, 0, 0)
    {
    }

    public int SlotIndex { get; private set; } = slotIndex;

    /// <summary>0 for the league pass.</summary>
    public int ActualSeason { get; private set; } = actualSeason;

    public EPassRewardId RewardId { get; private set; } = rewardId;
}

public sealed class CUnlockPassRewardsSlotResponse() : CHitResponseBase(EHitId.UnlockPassRewardsSlotResponse)
{
    public CUnlockPassRewardsSlotResponse(EErrorState pError) : this() => Error = pError;
}
