/*
 * Adds to the common task what quests of the server share: a type, a number for the id, a second
 * claim by video and reports to the analytics. The generic class below ties the id to the
 * enumeration of its config, and the sealed classes fix the type and whether a video is offered.
 * CPlayerQuests creates them from records and finds them by IntId.
 */
using ServerData;

namespace Client;

/// <summary>A quest that the server hands out for a while.</summary>
public abstract class CQuest : CBaseTask
{
    protected CQuest(int count, ServerData.IReward[] rewards, IReward.Factory rewardFactory, CTaskTransportData data) : base(count, rewards, rewardFactory)
    {
        // A quest takes its progress while it is being built, so there is none without a record.
        SetupTransportData(data);
        IsClaimedVideoRewards = data.IsClaimedVideoRewards;
    }

    public abstract EQuestType Type { get; }

    /// <summary>Belongs to the enumeration of the type.</summary>
    public abstract int IntId { get; }

    /// <summary>A video pays the same once more.</summary>
    public abstract bool IsAvailableClaimRewardsByVideo { get; }

    public bool IsClaimedVideoRewards { get; private set; }

    /// <summary>Not before the usual claim.</summary>
    public bool CanClaimVideoRewards => Claimed && IsAvailableClaimRewardsByVideo && !IsClaimedVideoRewards;

    /// <summary>
    /// Just sets the mark and checks nothing. The caller has to ask CanClaimVideoRewards first.
    /// </summary>
    public void ClaimVideoRewards() => IsClaimedVideoRewards = true;

    public abstract void ReportGenerated(CAnalytics analytics);
    public abstract void ReportRewardAvailable(CAnalytics analytics);
    public abstract void ReportRewardClaimed(CAnalytics analytics, bool isVideo);

    public override string GetDescription(CQrTranslation translation) => translation.GetQuestDescription((int)Type, IntId);
}

/// <inheritdoc/>
public abstract class CQuest<TId, TQuestConfig>(TQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest(config.Count, config.Rewards, rewardFactory, data)
    where TId : struct, Enum
    where TQuestConfig : CTaskConfig<TId>
{
    /// <summary>
    /// The initializer runs before the base constructor, so Id and IntId are already valid while
    /// CQuest takes the record.
    /// </summary>
    public TQuestConfig Config { get; } = config;
    public TId Id => Config.Id;
    /// <summary>
    /// A generic enumeration cannot be cast to int directly, hence the conversion. A value beyond
    /// the range of int would throw.
    /// </summary>
    public override int IntId => Convert.ToInt32(Id, null);

    public override void ReportGenerated(CAnalytics analytics) => analytics.QuestGenerated(Type, Id);
    public override void ReportRewardAvailable(CAnalytics analytics) => analytics.QuestRewardAvailable(Type, Id);
    public override void ReportRewardClaimed(CAnalytics analytics, bool isVideo) => analytics.QuestRewardClaimed(Type, Id, isVideo);
}

/// <summary>
/// The one kind that offers the video, so CanClaimVideoRewards can become true here after the usual
/// claim.
/// </summary>
public sealed class CDailyQuest(CDailyQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest<EDailyQuestId, CDailyQuestConfig>(config, rewardFactory, data)
{
    public override EQuestType Type => EQuestType.Daily;
    public override bool IsAvailableClaimRewardsByVideo => true;
}

public sealed class CWeeklyQuest(CWeeklyQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest<EWeeklyQuestId, CWeeklyQuestConfig>(config, rewardFactory, data)
{
    public override EQuestType Type => EQuestType.Weekly;
    public override bool IsAvailableClaimRewardsByVideo => false;
}

public sealed class CMonthlyQuest(CMonthlyQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest<EMonthlyQuestId, CMonthlyQuestConfig>(config, rewardFactory, data)
{
    public override EQuestType Type => EQuestType.Monthly;
    public override bool IsAvailableClaimRewardsByVideo => false;
}

/// <summary>Belongs to an event. Only the server counts it.</summary>
public sealed class CSpecialQuest(CSpecialQuestConfig config, IReward.Factory rewardFactory, CTaskTransportData data)
    : CQuest<ESpecialQuestId, CSpecialQuestConfig>(config, rewardFactory, data)
{
    /// <summary>
    /// CPlayerQuests.AddDoneTaskCount turns this type away, so progress changes there only with a
    /// new record.
    /// </summary>
    public override EQuestType Type => EQuestType.Special;
    public override bool IsAvailableClaimRewardsByVideo => false;
}
