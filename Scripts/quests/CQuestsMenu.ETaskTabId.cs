/*
 * Numbers the menu's tabs from 1, because ShowQuests derives button indexes and quest types from
 * them.
 */
namespace Client;

public partial class CQuestsMenu
{
    public enum ETaskTabId
    {
        None = 0,
        Missions = 1,
        DailyQuests = 2,
        WeeklyQuests = 3,
        MonthlyQuests = 4,
        SpecialQuests = 5,
    }
}
