/*
 * Lets the random player fight in the campaign, the item dungeons, the arena and the league, and
 * collect the rewards for it. A fight picks a stage, pays and starts through Begin, makes up a
 * result, applies rewards and deeds to the game at once and then sends the result with Report,
 * whose answer brings new league data and the next reward seed. The actions return false when
 * there is nothing to do or to pay with, and Act then draws another.
 */
using Client;
using ServerData;
using static Client.CAnalytics;

namespace Scripts.Tests;

internal sealed partial class RandomPlayer
{
    private static readonly ECellType[] Cells =
        [ECellType.FrontRight, ECellType.FrontLeft, ECellType.FlankRight, ECellType.FlankLeft, ECellType.Back];

    private CFightRewards Spoils => game.Resolve<CFightRewards>();

    private IEnumerable<CFixedStage> CampaignStages =>
        Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Dungeons.SelectMany(chapter => chapter.Stages);

    private IEnumerable<CFixedStage> DungeonStages => Player.GameModes.ItemDungeons.Dungeons.Dungeons.SelectMany(dungeon => dungeon.Stages);

    private bool FightInCampaign() => FightOneOf(CampaignStages);

    private bool FightInDungeon() => Player.GameModes.ItemDungeons.IsUnlocked && FightOneOf(DungeonStages);

    private bool FightOneOf(IEnumerable<CFixedStage> stages)
    {
        var unlocked = stages.Where(stage => stage.IsUnlocked && stage.Dungeon.IsUnlocked).ToArray();
        // One time in three any unlocked stage is taken, otherwise the last unlocked one, so that
        // the player gets ahead. At least one stage has to be unlocked, or both choices throw.
        var stage = random.Next(3) == 0 ? Pick(unlocked) : unlocked[^1];
        if (Begin(stage) is not { } party)
            return false;

        var enemies = stage.GetCountEnemies();
        var isWon = random.Next(4) > 0;
        // A lost fight leaves at least one enemy alive, because Next excludes its upper bound:
        // with 5 enemies 0 to 4 are dead.
        var result = ResultOf(PlaceOf(stage), stage.Index, party, isWon, isWon ? enemies : random.Next(enemies), enemies);
        var rewards = stage.GetRewards(result.FinishType, enemies, result.CountDeadEnemies).ToList();
        // Must come before the claims, since it works on the same list that is claimed next.
        Spoils.ShareHeroXp(rewards, party);
        rewards.ForEach(Spoils.Claim);
        // Kept from before the fight, because only newly earned stars count as a deed: going from
        // 1 to 3 counts 2. Math.Max below keeps the best result, so a poorer repeat counts 0.
        var stars = stage.StarsCount;
        if (isWon)
            stage.Complete(Math.Max(stage.StarsCount, stage.Dungeon.GetFightStarsRating(result)), result.StageTime);
        Player.Count(CDeeds.StarsEarned(result.GameMode, result.DifficultyId, stage.StarsCount - stars));
        if (isWon)
        {
            Player.Count(result.GameMode == EGameMode.Campaign
                ? CDeeds.CampaignStageWon(result.DifficultyId, result.ChapterId, stage.Index, stage.StarsCount, stage.Dungeon.IsCompleted)
                : CDeeds.ItemDungeonStageWon(result.ItemDungeonId, stage.Index, stage.StarsCount, stage.Dungeon.IsCompleted));
        }
        // The game has applied everything by now; only the league data is taken from the server's
        // answer.
        Player.League.SetupTransportData(Report(result).LeagueTransportData);
        return true;
    }

    private bool FightInArena()
    {
        var arena = Player.GameModes.Arena;
        // New opponents are sought only when no arena stage remains, so payment for them is tried
        // only then.
        if (!Player.League.IsValid || (arena.GetCountRemainingStage() == 0 && !FindOpponents()))
            return false;

        var stage = arena.GetStage(Pick(arena.Enemies!.Where(enemy => !enemy.IsWon).ToArray()).Index);
        if (Begin(stage) is not { } party)
            return false;

        var isWon = random.Next(4) > 0;
        if (isWon)
        {
            // The streak is read before Complete has touched the arena, so the deed is counted
            // with the value from before this win.
            Player.Count(CDeeds.ArenaFightWon(CGameValuesConfig.ArenaConfig.WinStreaks[arena.WinStreak]));
            stage.Complete();
        }
        else
            arena.LostStage();
        if (isWon)
            stage.GetRewards().ForEach(Spoils.Claim);
        Player.League.SetupTransportData(Report(ResultOf(new Place(EGameMode.Arena), stage.Index, party, isWon, 0, 0)).LeagueTransportData);
        return true;
    }

    /// <summary>The developer's way to the next league, unless this one has ended by itself.</summary>
    private bool EndLeague()
    {
        if (Player.League.Division == EDivisionId.None)
            return false;

        // Lets the server hear of everything done so far before the league is closed there.
        Settle();
        if (!Player.League.IsEnded)
            Player.League.SetupTransportData(Ask<CEndLeagueDebugRequest, CEndLeagueDebugResponse>(new(PlayTime)).NewLeagueData);
        var isNext = false;
        game.Resolve<CLeagueClaimer>().Claim(Player.League.GetPlayerPosition(), null, (_, _) => isNext = true);
        // The claim ends in a callback, and the next action must not start before it has run.
        Await(() => isNext);
        return true;
    }

    /// <summary>The first ones cost nothing.</summary>
    private bool FindOpponents()
    {
        var arena = Player.GameModes.Arena;
        // Without enemies the refresh is free. Once there are some, it costs a video, which TryPay
        // has to grant first.
        var payment = arena.Enemies is { Length: > 0 } ? EArenaRefreshPayment.RewardedVideo : EArenaRefreshPayment.Free;
        if (payment != EArenaRefreshPayment.Free && !TryPay(CGameValuesConfig.ArenaConfig.RefreshVideoRewardCost, ECurrencyChangedSource.ArenaRefreshEnemies))
            return false;

        // Zip stops at the shorter side, so three heroes fill the first three cells and the others
        // stay out of the dictionary.
        if (!arena.Defense.IsSet)
            arena.SetupNewDefence(Heroes.Take(Cells.Length).Zip(Cells).ToDictionary(at => at.Second, at => (CHero?)at.First));
        var isDone = false;
        arena.GenerateNewEnemies(null!, payment, () => isDone = true);
        Await(() => isDone);
        return true;
    }

    private bool TakeGifts()
    {
        // Looks through the campaign first and takes one reward for each action, so several open
        // rewards need several turns.
        if (CampaignStages.Concat(DungeonStages).FirstOrDefault(stage => stage.IsCompleted && stage.GetAvailableRewards() > 0) is not { } stage)
            return false;

        var index = Array.FindIndex(stage.FirstTimeCompleteRewards, reward => !reward.IsClaimed);
        return game.Resolve<CStageRewardClaimer>().TryClaim(stage, index, null);
    }

    private bool TakeStarsReward()
    {
        var normal = Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!;
        // The dungeons get their turn only if the campaign yields nothing. A null difficulty
        // stands for them.
        return TakeStarsReward(normal, normal.Chapters.RewardStars) || TakeStarsReward(null, Player.GameModes.ItemDungeons.Dungeons.RewardStars);
    }

    private bool TakeStarsReward(CCampaignDifficulty? difficulty, CRewardStars[] tiers)
    {
        // Only the first unclaimed tier is tried; if the claimer refuses it, the action counts as
        // not done.
        var index = Array.FindIndex(tiers, tier => !tier.Reward.IsClaimed);
        return index >= 0 && game.Resolve<CStageRewardClaimer>().TryClaimStars(difficulty, index, null);
    }

    /// <returns>The heroes who go; none if they cannot pay.</returns>
    private CHero[]? Begin(CStage stage)
    {
        // Shuffles the heroes and takes between one and UnitsCount of them, or fewer if the player
        // owns fewer.
        var party = Heroes.OrderBy(_ => random.Next()).Take(random.Next(1, stage.UnitsCount + 1)).ToArray();
        var places = party.Zip(Cells).ToDictionary(place => place.Second, CHero? (place) => place.First);
        return game.Resolve<CFightStarter>().TryStart(stage, places, EMissionPayment.Energy) ? party : null;
    }

    /// <summary>
    /// After a win each hero's flag is true two times in three; after a loss all of them are false,
    /// because isWon is tested first.
    /// </summary>
    private CFightResultInfoTransportData ResultOf(Place place, int index, CHero[] party, bool isWon, int deadEnemies, int enemies) => new(
        place.Mode, place.Dungeon, place.Difficulty, place.Chapter, default, index, isWon ? EFightFinishType.Win : EFightFinishType.Lose,
        Array.ConvertAll(party, hero => hero.Uid), useAutoplay: true, speedIndex: 1, Array.ConvertAll(party, _ => isWon && random.Next(3) > 0),
        deadEnemies, enemies, stageTime: random.Next(20, 200));

    private CEndFightHitResponse Report(CFightResultInfoTransportData result)
    {
        var answer = Ask<CEndFightHitRequest, CEndFightHitResponse>(new CEndFightHitRequest(result, isRetry: false, PlayTime));
        // The seed for the next stage rewards comes from the server. With the old one, the game
        // could work out other rewards than the server.
        Player.SetStageRewardsGenerationSeed(answer.NewStageRewardsGenerationSeed);
        return answer;
    }

    /// <summary>
    /// Whatever is not a campaign stage is cast to CDungeonStage, so a third kind of fixed stage
    /// would throw here. Fields that do not apply keep their defaults.
    /// </summary>
    private static Place PlaceOf(CFixedStage stage) => stage is CCampaignStage { CampaignChapter: var chapter }
        ? new Place(EGameMode.Campaign, Difficulty: chapter.Difficulty.Id, Chapter: chapter.Id)
        : new Place(EGameMode.ItemDungeons, ((CDungeonStage)stage).ItemDungeon.Id);

    /// <summary>As requests name it.</summary>
    private readonly record struct Place(
        EGameMode Mode, EItemDungeonId Dungeon = default, ECampaignDifficultyId Difficulty = default, ECampaignChapterId Chapter = default);
}
