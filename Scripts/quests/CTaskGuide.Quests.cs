/*
 * Finds the screen on which a daily, weekly or monthly quest goes on. The public GoTo splits by
 * the quest's class, since each period has its own enum of ids, and a private overload then maps
 * the id to one of the To methods. MissingIn and ToCampaign also serve the missions.
 */
using ServerData;
using static Client.CQuestsMenu;

namespace Client;

public partial class CTaskGuide
{
    /// <summary>Quests of events lead nowhere.</summary>
    public void GoTo(CQuest quest)
    {
        // Other classes of quests match no case, so the call ends without effect.
        switch (quest)
        {
            // The quest goes along with its id, because the fights in a row depend on its
            // progress.
            case CDailyQuest daily: GoTo(daily.Id, quest); break;
            case CWeeklyQuest weekly: GoTo(weekly.Id, quest); break;
            case CMonthlyQuest monthly: GoTo(monthly.Id, quest); break;
        }
    }

    private void GoTo(EDailyQuestId id, CQuest quest)
    {
        // An id that is not listed does nothing, here and in the two overloads below.
        switch (id)
        {
            case EDailyQuestId.SummonHeroXTimes: ToSummoning(); break;
            case EDailyQuestId.LevelUpHeroXTimes: ToHeroes(); break;
            case EDailyQuestId.LevelUpItemXTimes: ToItems(); break;
            case EDailyQuestId.PlayCampaignGamesXTimes: ToCampaign(); break;
            case EDailyQuestId.PlayMultiBattle: ToMultiBattle(MissingIn(quest)); break;
            case EDailyQuestId.BuyXTimesOfferInTrader or EDailyQuestId.SpendXGoldInTrader: ToTrader(); break;
            case EDailyQuestId.IncreaseAnyBonusInRespectMenu: ToLeague(ELeagueMenuTabId.Respect); break;
            case EDailyQuestId.UnlockHeroPassReward: ToHeroPass(EHeroPassMenuTab.PassRewards); break;
            case EDailyQuestId.SpendGemsAtShop: ToShop(); break;
            // Compares the numbers of the enum, so every id between the two ends leads to the
            // arena. An id placed in between later would do so too.
            case >= EDailyQuestId.WinPvpBattleInArenaWithLeastStreak1x and <= EDailyQuestId.PlayXTimesArenaBattle: ToArena(); break;
        }
    }

    private void GoTo(EWeeklyQuestId id, CQuest quest)
    {
        switch (id)
        {
            // Stays in the quests menu and only changes the tab, so there is no return to arrange.
            case EWeeklyQuestId.CompleteAllDailyQuestsXTimes: ToTab(ETaskTabId.DailyQuests); break;
            case EWeeklyQuestId.CompleteProgressionQuestXTimes: ToTab(ETaskTabId.Missions); break;
            case EWeeklyQuestId.SummonHeroXTimes: ToSummoning(); break;
            case EWeeklyQuestId.RankUpHeroToRank4 or EWeeklyQuestId.LevelUpHeroXTimes: ToHeroes(); break;
            case EWeeklyQuestId.RankUpItemXTimes: ToItems(); break;
            case EWeeklyQuestId.PlayMultiBattle: ToMultiBattle(MissingIn(quest)); break;
            case EWeeklyQuestId.BuyXTimesOfferInTrader or EWeeklyQuestId.SpendXGoldInTrader: ToTrader(); break;
            case EWeeklyQuestId.IncreaseAnyBonusInRespectMenu: ToLeague(ELeagueMenuTabId.Respect); break;
            case EWeeklyQuestId.UnlockHeroPassReward: ToHeroPass(EHeroPassMenuTab.PassRewards); break;
            // The same kind of range as for the daily ids, but over the numbers of EWeeklyQuestId.
            case >= EWeeklyQuestId.WinPvpBattleInArenaWithLeastStreak1x and <= EWeeklyQuestId.PlayXTimesArenaBattle: ToArena(); break;
        }
    }

    private void GoTo(EMonthlyQuestId id, CQuest quest)
    {
        // Mostly follows the weekly ids, with its own ranks and the league division added.
        switch (id)
        {
            case EMonthlyQuestId.CompleteAllDailyQuestsXTimes: ToTab(ETaskTabId.DailyQuests); break;
            case EMonthlyQuestId.CompleteProgressionQuestXTimes: ToTab(ETaskTabId.Missions); break;
            case EMonthlyQuestId.SummonHeroXTimes: ToSummoning(); break;
            case EMonthlyQuestId.RankUpHeroToRank5 or EMonthlyQuestId.LevelUpHeroXTimes: ToHeroes(); break;
            case EMonthlyQuestId.RankUpItemToRank6: ToItems(); break;
            case EMonthlyQuestId.PlayMultiBattle: ToMultiBattle(MissingIn(quest)); break;
            case EMonthlyQuestId.BuyXTimesOfferInTrader or EMonthlyQuestId.SpendXGoldInTrader: ToTrader(); break;
            case EMonthlyQuestId.IncreaseAnyBonusInRespectMenu: ToLeague(ELeagueMenuTabId.Respect); break;
            case EMonthlyQuestId.AdvanceOrKeepHighestDivision: ToLeague(ELeagueMenuTabId.Division); break;
            // Depends on the order within EMonthlyQuestId, as the ranges above do on theirs.
            case >= EMonthlyQuestId.WinPvpBattleInArenaWithLeastStreak1x and <= EMonthlyQuestId.PlayXTimesArenaBattle: ToArena(); break;
        }
    }

    /// <summary>
    /// Takes the common base, so it works for quests and missions alike: 10 wanted and 7 done gives
    /// 3. It is not held at 0, so it suits tasks that are still open.
    /// </summary>
    private static int MissingIn(CBaseTask task) => task.MaxTasksCount - task.DoneTasksCount;

    protected void ToCampaign()
    {
        var campaign = player.GameModes.Campaign;
        // Goes back to where the player fought last, with that stage passed on. If the dungeon is
        // locked, ToStages opens the map instead and drops the stage.
        ToStages(EGameMode.Campaign, campaign.GetLastPlayedDungeon(), campaign.GetDifficulty(campaign.LastPlayedDifficultyId), campaign.LastPlayedStageIndex);
    }
}
