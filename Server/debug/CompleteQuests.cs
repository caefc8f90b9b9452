/*
 * Completes one daily, one weekly and one monthly quest for a developer. The three ids are cast to
 * int because the same method serves every kind, told apart by the quest type.
 */
using ServerData;

namespace Server;

internal sealed class CompleteQuests : PlayerHandler<CCompleteQuestsDebugHitRequest>, IDeveloperHandler
{
    protected override CHitResponseBase Answer(CCompleteQuestsDebugHitRequest request, Player player)
    {
        player.Quests.CompleteForDeveloper(EQuestType.Daily, (int)request.DailyQuestId);
        player.Quests.CompleteForDeveloper(EQuestType.Weekly, (int)request.WeeklyQuestId);
        player.Quests.CompleteForDeveloper(EQuestType.Monthly, (int)request.MonthlyQuestId);
        return new CCompleteQuestsDebugHitResponse();
    }
}
