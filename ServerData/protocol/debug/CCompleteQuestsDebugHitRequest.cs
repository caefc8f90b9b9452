namespace ServerData;

/// <summary>Finishes one quest of each list for a developer; none for a list that stays as it is.</summary>
public sealed class CCompleteQuestsDebugHitRequest(
    EDailyQuestId dailyQuestId, EWeeklyQuestId weeklyQuestId, EMonthlyQuestId monthlyQuestId,
    ESpecialQuestId specialQuestId, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.CompleteQuestsDebugRequest, todayPlayTime), IAnsweredBy<CCompleteQuestsDebugHitResponse>
{
    public CCompleteQuestsDebugHitRequest() : this(default, default, default, default, 0)
    {
    }

    public EDailyQuestId DailyQuestId { get; private set; } = dailyQuestId;
    public EWeeklyQuestId WeeklyQuestId { get; private set; } = weeklyQuestId;
    public EMonthlyQuestId MonthlyQuestId { get; private set; } = monthlyQuestId;
    public ESpecialQuestId SpecialQuestId { get; private set; } = specialQuestId;
}

public sealed class CCompleteQuestsDebugHitResponse() : CHitResponseBase(EHitId.CompleteQuestsDebugResponse);
