/*
 * Checks on a running server how heroes are summoned, equipped and fed. All tests share the player
 * that the constructor connects, with 33 uncommon scrolls and 5000 ore, and those amounts enter
 * into the expected results. After its hits a test connects again, so that it compares what the
 * server has stored and not only what it answered.
 */
using ServerData;

namespace Server.Tests;

public sealed class RosterTests : IDisposable
{
    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });
    private readonly TestPlayer player;

    public RosterTests() => player = server.Connect(Play.BeginAt(
        ETutorialSequenceId.RankUp, default, new SCurrency(ECurrencyId.ScrollUncommon, 33), new SCurrency(ECurrencyId.Ore, 5000)));

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Each round uses 11 scrolls, ten at once and one alone, so three rounds use up the 33 of the
    /// constructor. That is why the summon after the loop must be refused.
    /// </summary>
    [Fact]
    public void Summons_bring_the_heroes_that_the_game_draws()
    {
        for (var round = 0; round < 3; round++)
        {
            // The generator has to be restored before the summons, from the seed that the last
            // Connect brought. The Connect at the end of a round therefore also prepares the next
            // one.
            var generator = NewGeneratorOfGame();
            var scroll = CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Uncommon);
            // ToArray makes the draws at once. Left lazy, they would run only in the comparison
            // and read the player's level after the summons.
            var expected = Enumerable.Range(0, 11).Select(_ => generator.GetRandomHero(scroll, player.State.PlayerLevelProgress.Level).Id).ToArray();

            player.Summon(EScrollRarity.Uncommon, isMulti: true);
            player.Summon(EScrollRarity.Uncommon);
            player.Connect();
            Assert.Equal(expected, player.State.Heroes.Heroes[^11..].Select(hero => hero.Id));
        }
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CSummonHeroesHitRequest(EScrollRarity.Uncommon, false, default, false, -1, 0)));
    }

    [Fact]
    public void Upgrades_of_items_are_made_in_their_order_or_not_at_all()
    {
        player.Give(ECurrencyId.PlayerXp, 10_000);
        player.Connect();
        var hero = player.State.Heroes.Heroes[0].Uid;

        var answer = player.Ask<CUpgradeItemHitResponse>(new CUpgradeItemHitRequest([To(3), To(4), To(7)], 0));
        Assert.Equal(3, answer.Upgrades.Count);
        player.Connect();
        Assert.Equal(7, player.State.Heroes.Heroes[0].Equipment.Weapon.Level);
        // A price belongs to the level that is left, and the weapon starts at 1. So the step to 3
        // costs the prices of levels 1 and 2, the step to 4 that of 3, and the step to 7 those of
        // 4, 5 and 6.
        var paid = Enumerable.Range(1, 6).Sum(level => CGameValuesConfig.Items.GetLevelUpPrice(level)[0].Value);
        Assert.Equal(5000 - paid, player.State.Amount(ECurrencyId.Ore));

        // The last step goes back, so the first one is not kept either.
        Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(new CUpgradeItemHitRequest([To(8), To(5)], 0)));
        player.Connect();
        Assert.Equal(7, player.State.Heroes.Heroes[0].Equipment.Weapon.Level);

        // The level is the one to be reached, not a number of levels to add, so a request may skip
        // levels but not go down.
        CUpgradeItemHitRecord To(int level) => new(hero, EHeroId.Witch, EItemType.Weapon, default, 1, 0, level, 1);
    }

    [Fact]
    public void Heroes_grow_by_what_they_consume()
    {
        player.Summon(EScrollRarity.Uncommon);
        var food = player.Give(CGameValuesConfig.Heroes.GetSummonableHeroConfigs(EHeroRarity.Common)[0].Id);
        // The eater is read before the meal, as its old level is needed for the comparison below.
        var (eater, precious) = (player.State.Heroes.Heroes[0], player.State.Heroes.Heroes[1].Uid);

        var grown = player.Ask<CHeroUpgradeHitResponse>(Feed(food)).SelectedHero;

        Assert.True(grown.Level > eater.Level);
        player.Connect();
        Assert.DoesNotContain(player.State.Heroes.Heroes, hero => hero.Uid == food);
        int[] forbidden = [food, eater.Uid, precious];      // gone, itself, more than a beginner should lose
        Assert.All(forbidden, hero => Assert.Equal(EErrorState.InternalHitError, player.ErrorOf(Feed(hero))));

        CHeroUpgradeHitRequest Feed(int hero) => new(eater.Uid, [hero], 0, 0, false, EHeroUpgradeMode.LevelUp, 0);
    }

    /// <summary>The game fills its generator with what the server has stored of earlier summons.</summary>
    private CHeroGenerator NewGeneratorOfGame()
    {
        // Seed and rarity randoms belong together: the draws depend on both, so a generator
        // restored from one of them alone could foretell other heroes.
        var heroes = player.State.Heroes;
        return CHeroGenerator.Restore(heroes.RarityRandoms, heroes.GenerationSeed);
    }
}
