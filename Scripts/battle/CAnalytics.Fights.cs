/*
 * Turns what happens in fights into named events with parameters and passes them to Send, which
 * another part of the class provides. Single fights and arena fights have an event each for start
 * and end. Series of fights share SendMultiBattle, which adds only the parameters that fit the
 * mode and the moment. Stages are counted from 0 in the game but from 1 in the events that have a
 * Stage parameter, so index 0 is sent as 1.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Fights, series of them, the arena and the league.</summary>
public partial class CAnalytics
{
    /// <summary>A series that has only begun has no result yet.</summary>
    private const decimal NoPercentage = -1;

    /// <summary>
    /// The parameters are the same in each mode, and those that do not fit are blanked: outside the
    /// campaign, chapter and difficulty go out as their enum defaults, and outside item dungeons
    /// the dungeon is an empty text. Describe is then not called at all, so no dungeon has to exist
    /// for the id.
    /// </summary>
    public void FightStart(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignChapterId chapter, ETutorialChapterId tutorialChapterId, int stageIndex,
        ECampaignDifficultyId difficulty, bool isAlreadyCompleted, bool isMultiBattle)
    {
        var isCampaign = gameMode == EGameMode.Campaign;
        Send(
            "FightStart", ("GameMode", gameMode), ("Tutorial", tutorialChapterId), ("ItemDungeon", gameMode == EGameMode.ItemDungeons ? Describe(itemDungeonId) : ""),
            ("Chapter", isCampaign ? chapter : default), ("Stage", stageIndex + 1), ("Difficulty", isCampaign ? difficulty : default),
            ("Completed", isAlreadyCompleted), ("IsMultiBattle", isMultiBattle));
    }

    /// <summary>
    /// Blanks chapter, difficulty and dungeon as FightStart does. CFightEnd passes
    /// percentDeadEnemies as a share from 0 upwards and not as a number out of a hundred: 7 of 12
    /// enemies arrive as 0.5833 and are sent as 0.6.
    /// </summary>
    public void FightEnd(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignChapterId chapter, int stageIndex, ECampaignDifficultyId difficulty,
        EFightFinishType fightFinishType, int time, float averageSpeed, bool isAutoPlayMode, bool isMultiBattle, decimal percentDeadEnemies)
    {
        var isCampaign = gameMode == EGameMode.Campaign;
        Send(
            "FightEnd", ("GameMode", gameMode), ("ItemDungeon", gameMode == EGameMode.ItemDungeons ? Describe(itemDungeonId) : ""),
            ("Chapter", isCampaign ? chapter : default), ("Stage", stageIndex + 1), ("Difficulty", isCampaign ? difficulty : default),
            ("State", fightFinishType), ("Time", (long)time), ("Speed", CMath.Round(averageSpeed, 1)), ("AutoPlay", isAutoPlayMode),
            ("IsMultiBattle", isMultiBattle), ("PercentDeadEnemies", Math.Round(percentDeadEnemies, 1)));
    }

    /// <param name="stageNumber">Counted from 0.</param>
    public void DoubleFightReward(ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageNumber, int totalStageIndex, bool rewardHasCommonScroll) => Send(
        "DoubleFightReward", ("Difficulty", difficultyId), ("Chapter", chapterId), ("Stage", stageNumber + 1), ("TotalStageIndex", totalStageIndex),
        ("CommonScroll", rewardHasCommonScroll));

    /// <summary>
    /// The skill goes out as its number, so renaming the enum member does not change the event, but
    /// renumbering it does.
    /// </summary>
    public void UsedSkillManually(ESkillId skillId) => Send("UsedSkillManually", ("SkillId", (int)skillId));

    /// <param name="dungeon">The chapter or the item dungeon.</param>
    public void MultiBattleStart(
        EGameMode gameMode, ECampaignDifficultyId difficultyId, CDungeon dungeon, int stageIndex, int countBattles, bool useCrystals, bool stopBattleWhenLoseFight,
        bool stopBattleWhenAllHeroesReachMaxLvl, int countQueuedHeroes) => SendMultiBattle(
        "MultiBattleStart", gameMode, difficultyId, dungeon, stageIndex, countBattles, useCrystals, stopBattleWhenLoseFight, stopBattleWhenAllHeroesReachMaxLvl,
        countQueuedHeroes, EFightFinishType.None, NoPercentage);

    /// <inheritdoc cref="MultiBattleStart"/>
    public void MultiBattleEnd(
        EGameMode gameMode, ECampaignDifficultyId difficultyId, CDungeon dungeon, int stageIndex, int countCompleteBattles, bool useCrystals,
        bool stopBattleWhenLoseFight, bool stopBattleWhenAllHeroesReachMaxLvl, int countQueuePlayedHeroes, EFightFinishType fightFinishType,
        decimal percentDeadEnemies) => SendMultiBattle(
        "MultiBattleEnd", gameMode, difficultyId, dungeon, stageIndex, countCompleteBattles, useCrystals, stopBattleWhenLoseFight,
        stopBattleWhenAllHeroesReachMaxLvl, countQueuePlayedHeroes, fightFinishType, percentDeadEnemies);

    public void ArenaFightStart(EDivisionId divisionId, float winStreak, int playerLeaguePosition, int leaguePassDay, bool isBotEnemy, int countRemainingStage) => Send(
        "ArenaStartFight", ("DivisionId", divisionId), ("FightStreak", winStreak), ("PlayerLeaguePosition", playerLeaguePosition), ("LeaguePassDay", leaguePassDay),
        ("IsBotEnemy", isBotEnemy), ("CountRemainingEnemy", countRemainingStage));

    /// <summary>
    /// CFightEnd calls this after the arena has taken in the result, so the streak and the
    /// remaining stages are those after the fight. For winStreak it passes the entry of the
    /// config's WinStreaks, not the count of wins. The share of dead enemies is sent unrounded
    /// here, unlike in FightEnd.
    /// </summary>
    public void ArenaFightEnd(
        EFightFinishType fightFinishType, EDivisionId divisionId, int playerLeaguePosition, int leaguePassDay, bool isBotEnemy, int time, bool isAutoPlayMode,
        float winStreak, decimal percentDeadEnemies, int countRemainingStage) => Send(
        "ArenaEndFight", ("FightFinishResult", fightFinishType), ("DivisionId", divisionId), ("FightStreak", winStreak), ("PlayerLeaguePosition", playerLeaguePosition),
        ("LeaguePassDay", leaguePassDay), ("IsBotEnemy", isBotEnemy), ("Time", (long)time), ("AutoPlay", isAutoPlayMode), ("PercentDeadEnemies", percentDeadEnemies),
        ("CountRemainingEnemy", countRemainingStage));

    /// <summary>
    /// A refresh paid with a currency is reported as that currency, any other as the kind of
    /// payment, both under the same key.
    /// </summary>
    public void RefreshArenaEnemies(int remainingFights, EArenaRefreshPayment payment, int currentStreak, ECurrencyId currencyId) => Send(
        "ArenaRefreshEnemies", ("RemainingFights", remainingFights), ("RefreshPayment", payment == EArenaRefreshPayment.Currency ? currencyId : payment),
        ("FightStreak", currentStreak));

    /// <param name="change">How many divisions up or down.</param>
    public void LeagueEnd(EDivisionId division, int rank, int change) => Send(
        "LeagueEnd", ("Division", division), ("Rank", rank), ("Result", change > 0 ? "Promoted" : change < 0 ? "Demoted" : "Same"));

    /// <summary>Names an item dungeon by what can be found there.</summary>
    private static string Describe(EItemDungeonId id)
    {
        // None has to be answered before the config is asked, as it stands for no dungeon.
        if (id == EItemDungeonId.None)
            return "None";

        var config = CGameValuesConfig.ItemDungeons.Dungeons.Get(id);
        // Ingots X and Y give "XAndY"; when the second is None, the name is just "X".
        return config.Ingot2 == ECurrencyId.None ? config.Ingot1.ToString() : $"{config.Ingot1}And{config.Ingot2}";
    }

    /// <summary>
    /// Leaves out what does not apply instead of blanking it, so the set of parameters differs
    /// between modes and between start and end.
    /// </summary>
    private void SendMultiBattle(
        string eventName, EGameMode gameMode, ECampaignDifficultyId difficultyId, CDungeon dungeon, int stageIndex, int count, bool useCrystals,
        bool stopWhenLoseFight, bool stopWhenAllHeroesReachMaxLvl, int countQueuedHeroes, EFightFinishType fightFinishType, decimal percentDeadEnemies)
    {
        var parameters = new List<(string, object?)> { ("GameMode", gameMode) };
        // The casts are only valid inside these checks: the class of the dungeon has to fit
        // gameMode, or the cast throws. In other modes the dungeon is not looked at.
        if (gameMode == EGameMode.ItemDungeons)
            parameters.Add(("ItemDungeon", ((CItemDungeon)dungeon).Id));
        if (gameMode == EGameMode.Campaign)
            parameters.AddRange([("Difficulty", difficultyId), ("Chapter", ((CCampaignChapter)dungeon).Id)]);
        parameters.AddRange(
        [
            ("Stage", stageIndex + 1), ("Count", count), ("UseCrystalsToAutoRefillEnergy", useCrystals), ("StopMultiBattleWhenLoseFight", stopWhenLoseFight),
            ("StopMultiBattleWhenAllHeroesReachMaxLvl", stopWhenAllHeroesReachMaxLvl), ("QueuedHeroesCount", countQueuedHeroes),
        ]);
        // MultiBattleStart passes None, so its event has no State.
        if (fightFinishType != EFightFinishType.None)
            parameters.Add(("State", fightFinishType));
        // NoPercentage is -1, which no share of dead enemies can be. A real 0 is therefore still
        // sent.
        if (percentDeadEnemies != NoPercentage)
            parameters.Add(("PercentDeadEnemies", Math.Round(percentDeadEnemies, 1)));
        Send(eventName, [.. parameters]);
    }
}
