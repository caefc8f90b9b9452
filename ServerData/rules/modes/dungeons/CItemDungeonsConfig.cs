/*
 * Sets up the item dungeons in three passes: first each dungeon with its stages, then the rewards
 * of each dungeon, then the tiers for stars. AddStages takes no dungeon id, since stages, rounds
 * and enemies go to the dungeon added last; each AddItemDungeon must stand right before its own
 * AddStages. The rewards come after the stages because AddFirstTimeRewards walks over the stages
 * that exist. The unqualified None in this class is that of ECurrencyId and means no second ingot.
 */
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>Five dungeons of ten stages that give ingots to improve equipment with.</summary>
public sealed class CItemDungeonsConfig : CGameModeConfig
{
    public const int StagesCount = 10;
    public const int DungeonsCount = 5;

    public CItemDungeonsConfig()
    {
        // Both value configs are property initialisers and so exist before this line runs.
        Dungeons = new(StageEnergyEntryCostValueConfig, StageEnemyLevelValueConfig);
        AddItemDungeon(EItemDungeonId.Dungeon1, ESceneId.RealmOfDemons, IngotWeapon, IngotGloves);
        AddStages(CItemDungeonRounds.Dungeon1);
        AddItemDungeon(EItemDungeonId.Dungeon2, ESceneId.RealmOfDemons, IngotHelmet, IngotArmor);
        AddStages(CItemDungeonRounds.Dungeon2);
        AddItemDungeon(EItemDungeonId.Dungeon3, ESceneId.RealmOfDemons, IngotPants, IngotBoots);
        AddStages(CItemDungeonRounds.Dungeon3);
        AddItemDungeon(EItemDungeonId.Dungeon4, ESceneId.RealmOfDemons, IngotRing, IngotAmulet);
        AddStages(CItemDungeonRounds.Dungeon4);
        AddItemDungeon(EItemDungeonId.Dungeon5, ESceneId.RealmOfDemons, IngotOffhand, None);
        AddStages(CItemDungeonRounds.Dungeon5);

        for (var i = 0; i < Dungeons.Count; i++)
        {
            AddCompleteRewards(Dungeons.Get(i));
            AddFirstTimeRewards(Dungeons.Get(i));
        }
        AddStarsRewards();
    }

    public override CValueConfig StageEnergyEntryCostValueConfig { get; } = new CFormulaValueConfig(_ => 1, 0, 0);

    /// <summary>
    /// Levels rise by five with each stage: index 0 gives 5 and index 9 gives 50, the same in all
    /// five dungeons.
    /// </summary>
    public override CValueConfig StageEnemyLevelValueConfig { get; } = new CFormulaValueConfig(index => 5 * index + 5, 0, 0);

    public CDungeonsConfig<EItemDungeonId, CItemDungeonConfig> Dungeons { get; }

    /// <summary>The stages, rounds and enemies that are added next belong to it.</summary>
    public void AddItemDungeon(EItemDungeonId id, ESceneId sceneId, ECurrencyId ingot1, ECurrencyId ingot2) =>
        Dungeons.Add(id, new CItemDungeonConfig(this, id, sceneId, ingot1, ingot2));

    public override int GetFightStarsRating(CFightResultInfoTransportData fightResultInfo) => RateByLosses(fightResultInfo);

    private void AddStages(EHeroId[][][] lineUps)
    {
        // The line-ups repeat by the remainder: with four of them, stage 5 takes line-up 1. An
        // empty array would make the remainder divide by zero.
        for (var i = 0; i < StagesCount; i++)
        {
            Dungeons.AddStage(EFightLayout.FiveManLayout);
            foreach (var round in lineUps[i % lineUps.Length])
            {
                Dungeons.AddRound();
                // Spreads three names over five slots in order: [Peasant, Grizzly, Peasant]
                // becomes Peasant, Grizzly, Peasant, Grizzly, Peasant.
                foreach (var enemy in (EHeroId[])[round[0], round[1], round[2], round[1], round[0]])
                    Dungeons.AddEnemy(enemy);
            }
        }
    }

    private void AddCompleteRewards(CItemDungeonConfig dungeon)
    {
        var currencies = CGameValuesConfig.Currencies;
        var ingots = new CRewardsPool();
        // The returned pool is dropped here, as the call is made for its effect on the pool passed
        // in. Both kinds of ingots share this pool, while ore and gold get pools of their own.
        AddReward(ingots, dungeon.Ingot1, currencies.IngotPerHc);
        if (dungeon.Ingot2 != None)
            AddReward(ingots, dungeon.Ingot2, currencies.IngotPerHc);

        Dungeons.AddStageCompleteRewardsPools(dungeon.Id,
        [
            ingots,
            AddReward(new CRewardsPool(), Ore, currencies.OrePerHc),
            AddReward(new CRewardsPool(), Gold, currencies.GoldPerHc),
        ]);
    }

    private CRewardsPool AddReward(CRewardsPool pool, ECurrencyId currencyId, int amountPerHc)
    {
        // A third of the stage's hc reward, converted at the given rate: an hc reward of 10 and a
        // rate of 100 make 10 * 0.33 * 100 = 330. The lambda reads StageHcRewardValueConfig when
        // it is called, not when it is created.
        var amount = new CFormulaValueConfig(index => StageHcRewardValueConfig.LevelValue(index) * 0.33f * amountPerHc, 0, 0);
        return pool.AddReward(new CValueConfigCurrencyReward(currencyId, amount), new CFormulaValueConfig(_ => 1, 0, 0));
    }

    /// <summary>A dungeon with one kind of ingots gives twice as many of it.</summary>
    private static void AddFirstTimeRewards(CItemDungeonConfig dungeon)
    {
        for (var i = 0; i < dungeon.StagesCount; i++)
        {
            var stage = dungeon.GetStage(i);
            // Stage 0 pays 100 ingots of each kind and 2 Hc, stage 9 pays 1,000 of each and 20 Hc.
            // With a single kind, stage 9 pays 2,000 of it, so the total stays equal between
            // dungeons.
            var ingots = 100 * i + 100;
            stage.AddFirstTimeCompleteRewards(Currency(Hc, 2 * i + 2));
            if (dungeon.Ingot2 == None)
            {
                stage.AddFirstTimeCompleteRewards(Currency(dungeon.Ingot1, 2 * ingots));
                continue;
            }

            stage.AddFirstTimeCompleteRewards(Currency(dungeon.Ingot1, ingots));
            stage.AddFirstTimeCompleteRewards(Currency(dungeon.Ingot2, ingots));
        }
    }

    /// <summary>A tier every five stars, over all dungeons.</summary>
    private void AddStarsRewards()
    {
        // Leaving out the four tiers that give one scroll or ambrosia, the n-th reward is 30,000
        // gold, 3,000 ore or 3 Hc times n. The tenth tier is the ninth of these and so gives
        // 27,000 ore.
        SCurrency[] rewards =
        [
            new(Gold, 30_000), new(Ore, 6_000), new(Ore, 9_000), new(Gold, 120_000), new(Hc, 15), new(Gold, 180_000),
            new(Ore, 21_000), new(Hc, 24), new(ScrollRare, 1), new(Ore, 27_000), new(Gold, 300_000), new(Hc, 33),
            new(Gold, 360_000), new(Ore, 39_000), new(Hc, 42), new(Ambrosia4Rank, 1), new(Ore, 45_000), new(Gold, 480_000),
            new(Hc, 51), new(Gold, 540_000), new(Ore, 57_000), new(Hc, 60), new(Ambrosia5Rank, 1), new(Ore, 63_000),
            new(Gold, 660_000), new(Hc, 69), new(Gold, 720_000), new(Ore, 75_000), new(Hc, 78), new(ScrollEpic, 1),
        ];
        // The place in the array sets the threshold: the first reward needs 5 stars and the
        // thirtieth 150, which is three for each of the 50 stages. Inserting a reward moves the
        // later ones up by five stars.
        for (var i = 0; i < rewards.Length; i++)
            Dungeons.StarsRewards.Add(5 * (i + 1), new CCurrencyReward(rewards[i]));
    }
}
