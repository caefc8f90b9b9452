/*
 * Finds the screen on which a mission goes on, from the type of its config. GoTo hands the ids in
 * the config to the To methods, which check the needed level, arrange the way back to the quests
 * and open the menu. Campaign and item dungeon ids are first turned into the dungeon and
 * difficulty objects that ToStage and ToStages expect.
 */
using ServerData;
using static Client.CQuestsMenu;

namespace Client;

public partial class CTaskGuide
{
    public void GoTo(CProgressionQuest mission)
    {
        // There is no default, so a config without a case leads nowhere and nothing is said. A new
        // kind of mission needs its own case here.
        switch (mission.Config)
        {
            case CCompleteCampaignStageProgressionQuestConfig stage:
                // The default stands for the item dungeon, which ToStage does not read in campaign
                // mode.
                ToStage(EGameMode.Campaign, stage.DifficultyId, stage.DungeonId, default, stage.StageIndex);
                break;
            case CCompleteItemDungeonsStageProgressionQuestConfig stage:
                // Here difficulty and chapter are the unused ones.
                ToStage(EGameMode.ItemDungeons, default, default, stage.DungeonId, stage.StageIndex);
                break;
            case CCompleteStageOnMaxStarsProgressionQuestConfig stage:
                // This config carries the ids of both modes, and its GameMode decides which of
                // them count.
                ToStage(stage.GameMode, stage.CampaignDifficultyId, stage.CampaignChapterId, stage.ItemDungeonId, stage.StageIndex);
                break;
            // Must stay above the next case, which takes the same type without looking at the
            // mode.
            case CCompleteDungeonProgressionQuestConfig { GameMode: EGameMode.Campaign } chapter:
                ToStages(EGameMode.Campaign, DifficultyOf(chapter.DifficultyId).Chapters.Get(chapter.CampaignChapterId), DifficultyOf(chapter.DifficultyId));
                break;
            case CCompleteDungeonProgressionQuestConfig dungeon:
                // Item dungeons are opened without a difficulty, hence the null.
                ToStages(EGameMode.ItemDungeons, player.GameModes.ItemDungeons.Dungeons.Get(dungeon.ItemDungeonId), null);
                break;
            case CCompleteDifficultyProgressionQuestConfig or CSpendEnergyProgressionQuestConfig:
                ToCampaign();
                break;
            case CGetXStarsProgressionQuestConfig stars:
                // The stars may come from any stage of the mode, so the way leads to the dungeon
                // played last.
                ToStages(stars.GameMode, player.GameModes.GetLastPlayedDungeon(stars.GameMode)!, player.GameModes.GetLastPlayedDifficulty(stars.GameMode));
                break;

            case CUseHeroXpPotionsXTimesProgressionQuestConfig or CLevelUpHeroXTimesProgressionQuestConfig or CRankUpHeroXTimesProgressionQuestConfig:
                ToHeroes(mission.TryGetHero());
                break;
            case CLevelUpItemXTimesProgressionQuestConfig item:
                ToItems(item.ItemType);
                break;
            case CRankUpItemXTimesProgressionQuestConfig item:
                ToItems(item.ItemType);
                break;
            case CUseXScrollsProgressionQuestConfig scroll:
                // A ScrollId of None ends at the common scroll, as ToSummoning replaces it.
                ToSummoning(scroll.ScrollId);
                break;
            // Only the tutorials named here and in the next case have a way. Other sequences match
            // nothing.
            case CSummonXHeroesProgressionQuestConfig or CCompleteTutorialSequenceProgressionQuestConfig { TutorialSequenceId: ETutorialSequenceId.FirstSummoning }:
                ToSummoning();
                break;
            case CCompleteTutorialSequenceProgressionQuestConfig { TutorialSequenceId: ETutorialSequenceId.FirstFight }:
                ToStages(EGameMode.Campaign, DifficultyOf(ECampaignDifficultyId.Normal).Chapters.Get(0), DifficultyOf(ECampaignDifficultyId.Normal));
                break;

            case CCompleteAllDailyQuestsProgressionQuestConfig:
                // Goes through ToQuests and not straight to ToTab, because a mission can ask for
                // quests before they are available.
                ToQuests(ETaskTabId.DailyQuests);
                break;
            case CCompleteAllWeeklyQuestsProgressionQuestConfig:
                ToQuests(ETaskTabId.WeeklyQuests);
                break;
            case CBuyAnyTraderOfferXTimesProgressionQuestConfig or CBuyCurrencyTraderOfferXTimesProgressionQuestConfig or CBuyHeroTraderOfferXTimesProgressionQuestConfig:
                ToTrader();
                break;
            case CCollectAllPlaytimeRewardsProgressionQuestConfig:
                // No level guards this menu, so TryLeave is not involved and the way back has to
                // be noted here, before the menu opens.
                ComeBackLater();
                menus.OpenPlayTimeRewardsMenu();
                break;
            case CCompleteMultiBattleProgressionQuestConfig:
                // With 3 of 8 fights done, the menu is offered the 5 that are missing.
                ToMultiBattle(MissingIn(mission));
                break;
            case CPlayArenaBattlesProgressionQuestConfig or CRefreshArenaEnemiesProgressionQuestConfig:
                ToArena();
                break;
            case CUpdateArenaDefenceProgressionQuestConfig:
                ToArenaDefence();
                break;
            case CSignInProgressionQuestConfig:
                ComeBackLater();
                menus.OpenProfile();
                break;
            case CCompleteAllHeroPassQuestsProgressionQuestConfig:
                ToHeroPass(EHeroPassMenuTab.PassQuests);
                break;
            case CFinishGrandRitualProgressionQuestConfig:
                ToRitual();
                break;
            case CFinishTreasureJourneyProgressionQuestConfig:
                ToTreasureMap();
                break;
            case CUnlockLeaguePassRewardProgressionQuestConfig:
                // All league tabs share the level check of the arena, which ToLeague makes.
                ToLeague(ELeagueMenuTabId.LeaguePass);
                break;
            case CUpgradeRespectProgressionQuestConfig:
                ToLeague(ELeagueMenuTabId.Respect);
                break;
            case CAdvanceToHigherLeagueDivisionProgressionQuestConfig:
                ToLeague(ELeagueMenuTabId.Division);
                break;
        }
    }

    /// <summary>
    /// Callers fill only the ids that belong to their mode and pass default for the rest. Any mode
    /// but Campaign is looked up among the item dungeons.
    /// </summary>
    private void ToStage(
        EGameMode gameMode, ECampaignDifficultyId difficulty, ECampaignChapterId chapter, EItemDungeonId itemDungeon, int stageIndex)
    {
        if (gameMode == EGameMode.Campaign)
            ToStage(gameMode, DifficultyOf(difficulty).Chapters.Get(chapter), DifficultyOf(difficulty), stageIndex);
        else
            ToStage(gameMode, player.GameModes.ItemDungeons.Dungeons.Get(itemDungeon), null, stageIndex);
    }

    private void ToQuests(ETaskTabId tab)
    {
        // ToTab changes the tab within the quests menu, so no way back is needed. Otherwise
        // TryLeave gets false and only tells the missing level.
        if (player.Quests.IsAvailable)
            ToTab(tab);
        else
            TryLeave(false, CPlayerLevelConfig.QuestsUnlockedPlayerLevel);
    }

    /// <summary>
    /// The id must belong to an existing difficulty, as callers use the result without a null
    /// check.
    /// </summary>
    private CCampaignDifficulty DifficultyOf(ECampaignDifficultyId id) => player.GameModes.Campaign.GetDifficulty(id)!;
}
