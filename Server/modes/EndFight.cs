/*
 * Settles the fight that StartFight left in player.Fights.Started. End compares the report with
 * that fight, closes it, and hands over to the arena or the stage branch. For a stage the result
 * is stored first, then quests and lessons are counted from it, then the rewards are drawn and
 * given. The rewards depend on player.Fights.RewardsSeed, which is replaced only at the end.
 */
using ServerData;

namespace Server;

internal sealed class EndFight : PlayerHandler<CEndFightHitRequest>
{
    /// <summary>Developers have the most.</summary>
    private const int CountSpeeds = 5;

    protected override CHitResponseBase Answer(CEndFightHitRequest request, Player player)
    {
        // A repeated report of a fight that is over already gets the same answer once more, and nothing else.
        if (player.Fights.Started is { } fight)
            End(fight, request, player);
        else
            Refusal.Unless(request.IsRetry);
        // Read after End, so the answer to a fresh report carries the new seed, while a retry gets
        // the seed as it stands.
        return new CEndFightHitResponse(player.Mission.ToRecord(), player.League.ToRecord(), player.Fights.RewardsSeed);
    }

    private static void End(StartedFight fight, CEndFightHitRequest request, Player player)
    {
        var result = request.FightResultInfo;
        var place = new StagePlace(
            result.GameMode, result.ItemDungeonId, result.DifficultyId, result.ChapterId, result.TutorialChapterId, result.StageIndex);
        // Negative uids are left out and both sides are sorted, so the order does not matter: a
        // report of [7, -1, 3] fits a started party of [3, 7].
        Refusal.Unless(place == fight.Place && result.HeroUids.Where(uid => uid >= 0).Order().SequenceEqual(fight.Heroes.Order()));
        // EndArenaFight pairs the two arrays by position, and Zip would silently drop the tail of
        // the longer one.
        Refusal.Unless(result.IsAliveHeroes.Length == result.HeroUids.Length);
        Refusal.Unless(result.FinishType is EFightFinishType.Win or EFightFinishType.Lose or EFightFinishType.Leave);
        Refusal.Unless(result.StageTime >= 0 && result.SpeedIndex is >= 0 and < CountSpeeds);

        // From here on a second report finds no open fight and takes the retry path. LastRewards
        // is cleared as well, because arena fights and multi-battles set none, and DoubleRewards
        // would otherwise still find those of an earlier fight.
        player.Fights.Started = null;
        player.Fights.LastRewards = null;
        if (place.GameMode == EGameMode.Arena)
            EndArenaFight(result, player);
        else
            EndStage(fight, request, player);

        // Has to read IsNew before it is cleared below.
        if (place.GameMode == EGameMode.Tutorial && player.IsNew)
            player.FinishFirstFight();
        player.IsNew = false;
        if (player.Level >= CPlayerLevelConfig.AutoplayUnlockedPlayerLevel)
            player.DoneLessons.Add(ETutorialSequenceId.Autoplay);
        // Only now, because GiveRewards draws from the seed that was valid during the fight.
        player.Fights.RewardsSeed = Seeds.New();
    }

    private static void EndStage(StartedFight fight, CEndFightHitRequest request, Player player)
    {
        var result = request.FightResultInfo;
        var place = fight.Place;
        var isWon = result.FinishType == EFightFinishType.Win;
        // The expected count comes from the stage's rules, not from the report. With a boss worth
        // ten, a boss stage with three enemies must report 3 + 10 - 1 = 12.
        Refusal.Unless(result.CountAllEnemies == place.CountEnemies);
        Refusal.Unless(result.CountDeadEnemies >= 0 && result.CountDeadEnemies <= result.CountAllEnemies);

        if (place.GameMode != EGameMode.Tutorial)
            player.Stages.SettingsOf(place.GameMode).Follow(result, fight.IsMultiBattle);

        var newStars = isWon ? CompleteStage(fight, result, player) : 0;
        CountForQuests(place, isWon, newStars, player);
        LearnFrom(place, isWon, player);
        GiveRewards(fight, request, player);
        // Leaving counts as a defeat here. PaidEnergy is filled only when the entry was paid with
        // energy, so a fight entered by video, crystals or for free returns nothing.
        if (!isWon && player.Level < CPlayerLevelConfig.UseEnergyAfterDefeatStagePlayerLevel && !fight.PaidEnergy.IsEmpty())
            player.Receive(fight.PaidEnergy);
    }

    /// <returns>The stars that are new.</returns>
    private static int CompleteStage(StartedFight fight, CFightResultInfoTransportData result, Player player)
    {
        var place = fight.Place;
        // Must be asked before Complete, which adds the result that makes the stage count as
        // completed.
        var isFirstTime = !player.Stages.IsCompleted(place);
        var newStars = player.Stages.Complete(place, place.DungeonRules.GetFightStarsRating(result), result.StageTime);
        // A repeated stage or a multi-battle leaves the last played place where StartFight put it.
        if (isFirstTime && !fight.IsMultiBattle)
            player.Stages.GoOnAfter(place);
        return newStars;
    }

    private static void GiveRewards(StartedFight fight, CEndFightHitRequest request, Player player)
    {
        var result = request.FightResultInfo;
        // Runs after defeats too, with the finish type and the dead enemies as input. Cast throws
        // if a stage ever draws something other than currency.
        var drawn = fight.Place.Rules.GetRandomRewards(result.FinishType, result.CountAllEnemies, result.CountDeadEnemies, player.Fights.RewardsSeed)
            .Cast<CCurrencyReward>().Select(reward => reward.Currency).ToArray();
        // After an error the game goes on as if the fight had stood alone.
        var times = fight.IsMultiBattle && !request.IsRetry ? CGameValuesConfig.Currencies.MultibattleRewardCoef : 1;
        // One draw is repeated, not drawn anew: a coefficient of 2 turns [A, B] into [A, B, A, B].
        var given = new FightRewards([.. Enumerable.Repeat(drawn, times).SelectMany(draw => draw)], fight.Heroes);
        player.Fights.Give(given);
        if (!fight.IsMultiBattle)
            player.Fights.LastRewards = given;
    }

    private static void EndArenaFight(CFightResultInfoTransportData result, Player player)
    {
        var arena = player.Arena;
        (arena.UseAutoplay, arena.SpeedIndex) = (result.UseAutoplay, result.SpeedIndex);
        if (result.FinishType != EFightFinishType.Win)
        {
            arena.Lose();
            player.League.AddPoints(CLeaguesConfig.LossRewardCount, player.Now.Seconds);
            return;
        }

        // The points and the deed below both use the win streak as it was before this win, so they
        // have to come before arena.Win.
        var points = CGameValuesConfig.ArenaConfig.GetWinPoints(arena.WinStreak);
        player.Count(CDeeds.ArenaFightWon(CGameValuesConfig.ArenaConfig.WinStreaks[arena.WinStreak]));
        // An entry with a negative uid is passed over: uids [4, -1] with alive flags [true, false]
        // still count as a win without losses.
        if (result.HeroUids.Zip(result.IsAliveHeroes).All(hero => hero.First < 0 || hero.Second))
            player.Count(CDeeds.ArenaFightWonWithoutLosses());
        arena.Win(result.StageIndex);
        player.League.AddPoints(points, player.Now.Seconds);
        player.Receive(new SCurrency(ECurrencyId.LeaguePassPoint, points));
    }

    private static void CountForQuests(StagePlace place, bool isWon, int newStars, Player player)
    {
        player.Count(CDeeds.StarsEarned(place.GameMode, place.DifficultyId, newStars));
        if (!isWon)
            return;

        // Cannot be null after a victory, since CompleteStage has just stored the result. These
        // are the best stars so far, not those of this fight.
        var stars = player.Stages.ResultOf(place)!.Stars;
        var isDungeonCompleted = player.Stages.IsDungeonCompleted(place);
        if (place.GameMode == EGameMode.Campaign)
            player.Count(CDeeds.CampaignStageWon(place.DifficultyId, (ECampaignChapterId)place.DungeonId, place.Index, stars, isDungeonCompleted));
        if (place.GameMode == EGameMode.ItemDungeons)
            player.Count(CDeeds.ItemDungeonStageWon((EItemDungeonId)place.DungeonId, place.Index, stars, isDungeonCompleted));
    }

    private static void LearnFrom(StagePlace place, bool isWon, Player player)
    {
        // The records are equal only if mode, difficulty, chapter and index all match. Indexes
        // start at 0, so this is the second stage of the campaign and the next check is the
        // eighth.
        if (isWon && place == StagePlace.First with { Index = 1 })
            player.DoneLessons.Add(ETutorialSequenceId.AffinityTutorial);
        if (isWon && place == StagePlace.First with { Index = 7 })
            player.DoneLessons.Add(ETutorialSequenceId.ShowCompleteNotification);
    }
}
