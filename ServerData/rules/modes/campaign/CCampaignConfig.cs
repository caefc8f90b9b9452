/*
 * Builds the whole campaign in its constructor from the static round tables and a few reward
 * tables. The difficulties are added first, because each later call that names no difficulty loops
 * over them and appends to whatever chapter, stage or round is last at that moment. The order of
 * calls therefore is the structure: a chapter, its stages, then the boss staging of its final
 * round. Rewards come at the end, attached by chapter id. CGameValuesConfig.Heroes and
 * CGameValuesConfig.Currencies are read on the way, so both must be ready before.
 */
using static ServerData.CRewardWords;
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// Four difficulties of seven chapters with ten stages each. The difficulties share their enemies. What tells them apart
/// is the total index of their stages, which runs on from one difficulty to the next.
/// </summary>
public sealed class CCampaignConfig : CGameModeConfig
{
    /// <summary>
    /// Must match the number of AddChapter calls in the constructor. AddStage multiplies by it, so
    /// an eighth chapter in Normal would take the total indexes from 70 on, which belong to the
    /// first chapter of Hard.
    /// </summary>
    public const int ChaptersCount = 7;
    /// <summary>
    /// Must match the length of each stage table. The level formula divides by it in whole numbers:
    /// index 9 gives 4.5 + 1 = 5.5, while index 10 gives 5 + 1 - 1.5 = 4.5, the drop at a new
    /// chapter.
    /// </summary>
    public const int StagesCount = 10;

    /// <summary>
    /// The position in this list goes into the total index, so the order of the AddDifficulty calls
    /// decides which difficulty is stronger.
    /// </summary>
    private readonly List<CCampaignDifficultyConfig> difficulties = [];
    private readonly Dictionary<ECampaignDifficultyId, CCampaignDifficultyConfig> difficultiesDictionary = [];

    public CCampaignConfig()
    {
        AddDifficulty(Normal);
        AddDifficulty(Hard);
        AddDifficulty(Nightmare);
        AddDifficulty(Hell);

        AddChapter(Chapter1, ESceneId.ForestOfNoReturn);
        AddStages(CForestRounds.Stages);
        // Reaches the final round of chapter 1 only because no other chapter has been added yet.
        AddBossSetup(EBossSetup.HydraBoss);
        RefillFirstChapter();

        AddChapter(Chapter2, ESceneId.Brnovia);
        AddStages(CBrnoviaRounds.Stages);
        AddChapter(Chapter3, ESceneId.ForbiddenCity);
        AddStages(CForbiddenCityRounds.Stages);
        AddChapter(Chapter4, ESceneId.EtherealDimension);
        AddStages(CEtherealRounds.Stages);
        AddChapter(Chapter5, ESceneId.PiercingPeeks);
        AddStages(CPeeksRounds.Stages);
        AddChapter(Chapter6, ESceneId.SanctuaryOfSinfulSummoners);
        AddStages(CSanctuaryRounds.Stages);
        AddChapter(Chapter7, ESceneId.RealmOfDemons);
        AddStages(CDemonRealmRounds.Stages);
        AddBossSetup(EBossSetup.NatasrelithBoss);

        // Loops over the chapters that exist by now, so a chapter added below this call would get
        // no pools.
        AddCompleteRewards();
        AddFirstTimeRewards();
        AddStarsRewards();
    }

    public override CValueConfig StageEnergyEntryCostValueConfig { get; } = new CFormulaValueConfig(_ => 1, 0, 0);

    /// <summary>Grows by half a level with every stage, and eases a little where a chapter or a difficulty begins.</summary>
    public override CValueConfig StageEnemyLevelValueConfig { get; } = new CFormulaValueConfig(
        index => index * 0.5f + 1 - 1.5f * (index / StagesCount) - 4 * (index / (ChaptersCount * StagesCount)), 0, 0);

    public int DifficultiesCount => difficulties.Count;

    public CCampaignDifficultyConfig GetDifficulty(ECampaignDifficultyId difficultyId) => difficultiesDictionary[difficultyId];

    public override int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => RateByLosses(fightResultInfo);

    public void AddDifficulty(ECampaignDifficultyId difficultyId)
    {
        // Both value configs are set by now, since property initializers run before the
        // constructor body. A difficulty added after the first AddChapter would lack the chapters
        // before it.
        var difficulty = new CCampaignDifficultyConfig(
            difficultyId, new(StageEnergyEntryCostValueConfig, StageEnemyLevelValueConfig));
        difficulties.Add(difficulty);
        difficultiesDictionary.Add(difficultyId, difficulty);
    }

    // The calls without a difficulty build all of them at once. They go on with the last chapter, its last stage and that
    // stage's last round.

    public void AddChapter(ECampaignChapterId chapterId, ESceneId sceneId)
    {
        // Each difficulty gets its own chapter object, which lets RefillFirstChapter change Normal
        // alone.
        foreach (var difficulty in difficulties)
            difficulty.Chapters.Add(chapterId, new CCampaignChapterConfig(this, chapterId, sceneId));
    }

    public void AddStage(EFightLayout fightLayout)
    {
        for (var i = 0; i < difficulties.Count; i++)
        {
            var chapters = difficulties[i].Chapters;
            // Counts the chapters of the easier difficulties and the finished ones of this
            // difficulty. The chapter being filled is already in Count, hence the - 1.
            var chaptersBefore = i * ChaptersCount + chapters.Count - 1;
            // StagesCount is read before the stage is added, so it equals the position of the new
            // stage. The first stage of chapter 2 in Hard gets (1 * 7 + 2 - 1) * 10 + 0 = 80.
            // Normal covers 0 to 69 and Hell 210 to 279.
            chapters.AddStage(fightLayout, chaptersBefore * StagesCount + chapters.LastDungeon.StagesCount);
        }
    }

    public void AddRound() => difficulties.ForEach(difficulty => difficulty.Chapters.AddRound());

    /// <inheritdoc cref="CRoundConfig.AddEnemy(EHeroId, int, int?)"/>
    public void AddEnemy(EHeroId id, int index = -1) => difficulties.ForEach(difficulty => difficulty.Chapters.AddEnemy(id, index));

    public void AddEmptyEnemy(int index = -1) => difficulties.ForEach(difficulty => difficulty.Chapters.AddEmptyEnemy(index));

    public void AddBossSetup(EBossSetup setup) => difficulties.ForEach(difficulty => difficulty.Chapters.AddBossSetup(setup));

    public void AddStageCompleteRewardsPools(
        ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, CRewardsPool[] stageCompleteRewardsPools) =>
        GetDifficulty(difficultyId).Chapters.AddStageCompleteRewardsPools(chapterId, stageCompleteRewardsPools);

    public void AddStageFirstTimeCompleteRewards(
        ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex, IReward reward) =>
        GetDifficulty(difficultyId).Chapters.AddStageFirstTimeCompleteRewards(chapterId, stageIndex, reward);

    /// <summary>
    /// Tiers are appended without sorting, so callers must add them in ascending order of stars.
    /// </summary>
    public void AddStarsReward(ECampaignDifficultyId difficultyId, int countStars, IReward reward) =>
        GetDifficulty(difficultyId).Chapters.StarsRewards.Add(countStars, reward);

    /// <summary>
    /// The difficulties share the id table but not the rounds: each stage builds its own, and its
    /// enemies take the level of that stage.
    /// </summary>
    private void AddStages(EHeroId[][][] stages)
    {
        foreach (var rounds in stages)
        {
            AddStage(EFightLayout.FiveManLayout);
            foreach (var difficulty in difficulties)
                AddRounds(difficulty.Chapters.LastDungeon.LastStage, rounds);
        }
    }

    /// <summary>A new player meets three enemies at a time.</summary>
    private void RefillFirstChapter()
    {
        var chapter = GetDifficulty(Normal).Chapters.Get(Chapter1);
        for (var i = 0; i < chapter.StagesCount; i++)
        {
            var stage = chapter.GetStage(i);
            // Reset keeps the total index and the level, so only the enemies change. It must come
            // before AddRounds, because a round takes its number of cells from the layout when it
            // is created, here 2 * 1 + 1 = 3.
            stage.Reset(EFightLayout.ThreeManLayout);
            AddRounds(stage, CForestRounds.OpeningStages[i]);
        }
        // Reset dropped the round that carried the staging set in the constructor, so it has to be
        // set again.
        chapter.AddBossSetup(EBossSetup.HydraBoss);
    }

    private static void AddRounds(CStageConfig stage, EHeroId[][] rounds)
    {
        foreach (var enemies in rounds)
        {
            var round = stage.AddRound();
            foreach (var enemy in enemies)
            {
                // An empty cell has to be added, not skipped, because it moves the round on to the
                // next cell. Without it, a row of None, None and a boss would put the boss in cell
                // 0 instead of cell 2.
                if (enemy == EHeroId.None)
                    round.AddEmptyEnemy();
                else
                    round.AddEnemy(enemy);
            }
        }
    }

    private void AddCompleteRewards()
    {
        const float scrollWeights = 1_000_000;

        var currencies = CGameValuesConfig.Currencies;
        // Used where a pool has a single reward, so the weight has no rival and the draw is
        // certain.
        var always = new CFormulaValueConfig(_ => 1, 0, 0);
        var heroXp = new CFormulaValueConfig(index => Hc(index) * 0.494f * currencies.HeroXpPerHc, 0, 0);
        var gold = new CFormulaValueConfig(index => Hc(index) * 0.333f * currencies.GoldPerHc, 0, 0);
        // An Hc value of 1 gives a weight of about 153,970 out of 1,000,000, roughly a 15.4
        // percent chance.
        var scroll = new CFormulaValueConfig(index => Hc(index) * 0.173f * 0.89f * scrollWeights, 0, 0);
        // Takes the rest of the million, so the scroll weight can be read as a share. That needs
        // an Hc value below about 6.5, where the rest reaches zero. The None reward drawn with
        // this weight is left out by CStageConfig.GetRandomRewards.
        var noScroll = new CFormulaValueConfig(index => scrollWeights - scroll.LevelValue(index), 0, 0);
        CRewardsPool[] pools =
        [
            new CRewardsPool().AddReward(new CValueConfigCurrencyReward(HeroXp, heroXp), always),
            new CRewardsPool().AddReward(new CValueConfigCurrencyReward(Gold, gold), always),
            new CRewardsPool()
                .AddReward(Currency(ScrollCommon, 1), scroll)
                .AddReward(Currency(ECurrencyId.None, 0), noScroll),
        ];

        foreach (var difficulty in difficulties)
            for (var i = 0; i < difficulty.Chapters.Count; i++)
                AddStageCompleteRewardsPools(difficulty.Id, difficulty.Chapters.Get(i).Id, pools);

        // Inside this method the name hides the currency Hc, which the other reward methods use.
        float Hc(int index) => StageHcRewardValueConfig.LevelValue(index);
    }

    private void AddFirstTimeRewards()
    {
        AddFirstTimeReward(Normal, Chapter1, 9, ScrollUncommon, 2);
        // Starts at chapter 2 because chapter 1 has its own reward above; six entries reach
        // chapter 7. The other difficulties need seven.
        AddFirstTimeRewards(Normal, Chapter2, [(2, 3, 5), (3, 3, 6), (3, 4, 7), (4, 4, 8), (4, 5, 9), (5, 5, 10)]);
        AddFirstTimeRewards(Hard, Chapter1, [(5, 5, 10), (5, 6, 11), (6, 6, 12), (6, 7, 13), (7, 7, 14), (7, 8, 15), (8, 8, 16)]);
        AddFirstTimeRewards(
            Nightmare, Chapter1, [(8, 8, 16), (9, 9, 18), (10, 10, 20), (11, 11, 22), (12, 12, 24), (13, 13, 26), (14, 14, 28)]);
        AddFirstTimeRewards(
            Hell, Chapter1, [(14, 14, 28), (15, 15, 30), (16, 16, 32), (17, 17, 34), (18, 18, 36), (19, 19, 38), (20, 20, 40)]);
    }

    /// <param name="rewards">For each chapter from the first one on, what its stages 3, 6 and 9 give.</param>
    private void AddFirstTimeRewards(
        ECampaignDifficultyId difficultyId, ECampaignChapterId firstChapterId, (int Potions3, int Potions6, int Hc9)[] rewards)
    {
        for (var i = 0; i < rewards.Length; i++)
        {
            // Relies on chapter ids being consecutive numbers. The third entry of Hard has i = 2,
            // so Chapter1 + 2 is Chapter3, which gets 6 potions, 6 potions and 12 Hc.
            var chapterId = firstChapterId + i;
            AddFirstTimeReward(difficultyId, chapterId, 3, HeroXpPotion, rewards[i].Potions3);
            AddFirstTimeReward(difficultyId, chapterId, 6, HeroXpPotion, rewards[i].Potions6);
            AddFirstTimeReward(difficultyId, chapterId, 9, Hc, rewards[i].Hc9);
        }
    }

    private void AddFirstTimeReward(
        ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex, ECurrencyId currencyId, int amount) =>
        AddStageFirstTimeCompleteRewards(difficultyId, chapterId, stageIndex, Currency(currencyId, amount));

    private void AddStarsRewards()
    {
        // Thirteen tiers from 30 stars end at 30 + 15 * 12 = 210. The other difficulties start at
        // 15 with fourteen tiers and end at 15 + 15 * 13 = 210 too, so adding or removing an entry
        // moves the last tier.
        AddStarsRewards(Normal, 30,
        [
            new(Gold, 10_000), new(HeroXpPotion, 2), new(Hc, 3), new(HeroXpPotion, 4), new(Gold, 50_000), new(Hc, 6),
            new(Gold, 70_000), new(HeroXpPotion, 8), new(Hc, 9), new(HeroXpPotion, 10), new(Gold, 110_000), new(Hc, 12),
            new(ScrollRare, 1),
        ]);
        AddStarsRewards(Hard, 15,
        [
            new(Hc, 9), new(Gold, 100_000), new(HeroXpPotion, 11), new(Hc, 12), new(HeroXpPotion, 13), new(Gold, 140_000),
            new(Hc, 15), new(Gold, 160_000), new(HeroXpPotion, 17), new(Hc, 18), new(HeroXpPotion, 19), new(Gold, 200_000),
            new(Hc, 21), new(Ambrosia4Rank, 1),
        ]);
        AddStarsRewards(Nightmare, 15,
        [
            new(Hc, 18), new(Gold, 190_000), new(HeroXpPotion, 20), new(Hc, 21), new(HeroXpPotion, 22), new(Gold, 230_000),
            new(Hc, 24), new(Gold, 250_000), new(HeroXpPotion, 26), new(Hc, 27), new(HeroXpPotion, 28), new(Gold, 290_000),
            new(Hc, 30), new(Ambrosia5Rank, 1),
        ]);
        AddStarsRewards(Hell, 15,
        [
            new(Hc, 27), new(Gold, 280_000), new(HeroXpPotion, 29), new(Hc, 30), new(HeroXpPotion, 31), new(Gold, 320_000),
            new(Hc, 33), new(Gold, 340_000), new(HeroXpPotion, 35), new(Hc, 36), new(HeroXpPotion, 37), new(Gold, 380_000),
            new(Hc, 39), new(ScrollEpic, 1),
        ]);
    }

    /// <summary>A tier every 15 stars.</summary>
    private void AddStarsRewards(ECampaignDifficultyId difficultyId, int firstCountStars, SCurrency[] rewards)
    {
        for (var i = 0; i < rewards.Length; i++)
            AddStarsReward(difficultyId, firstCountStars + 15 * i, new CCurrencyReward(rewards[i]));
    }
}
