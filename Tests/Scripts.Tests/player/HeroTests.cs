/*
 * Checks heroes on the client: creation, experience, rank, stats, skills, affinity and whether
 * they can be displayed. Most heroes come from the Create helpers, which build them from server
 * data through CHero.Factory. Two tests run the client beside the server's code, once for
 * experience and once for power, because both sides calculate these on their own and have to
 * agree. Random input uses fixed seeds, so a failure can be repeated.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroTests
{
    [Fact]
    public void New_heroes_begin_where_their_rarity_says_and_get_a_number_of_their_own()
    {
        using var player = new TestPlayer();
        var heroes = player.Resolve<CHero.Factory>();
        player.Resolve<CHeroUidGenerator>().SetLastUid(41);

        var peasant = heroes.Create(EHeroId.Peasant, player.Client.LeagueRespectLevels);
        var template = heroes.CreateTemplate(EHeroId.Valkyrie);

        // Numbers go on from the last known one, so 41 is followed by 42. The template in between
        // has Uid 0 and uses up no number, which is why the next hero gets 43.
        Assert.Equal((42, 1, 0, 10, 1651L), (peasant.Uid, peasant.Rank, peasant.Level, peasant.MaxLvl, peasant.MaxXp));
        Assert.All(peasant.Equipment.Items, item => Assert.Equal((1, 1), (item.Rank, item.Level)));
        heroes.Validate();
        Assert.Equal(0, template.Uid);
        Assert.Equal((int)template.Rarity.Id, template.Rank);
        // A template starts at the lowest level of its rank: 0 for rank 1, 20 for rank 3.
        Assert.Equal(template.Rank * 10 - 10, template.Level);
        Assert.All(template.Equipment.Items, item => Assert.Equal((template.Rank, template.Level), (item.Rank, item.Level)));
        Assert.Equal(43, heroes.Create(EHeroId.Peasant, player.Client.LeagueRespectLevels).Uid);
    }

    [Theory]
    [InlineData(1950, 9, 2050, 9, 100)]
    [InlineData(3500, 10, 3600, 9, 100)]        // the last level gets the whole amount on top
    [InlineData(5000, 10, 3909, 9, 0)]          // what goes beyond a full bar is lost
    public void Experience_is_added_and_taken_back(int amount, int level, int xp, int levelAfterwards, int xpAfterwards)
    {
        using var player = new TestPlayer();
        var hero = CreatePeasant(player, level: 9, xp: 100);

        // The forecast has to come before AddXp, as it reckons from the hero's present level and
        // experience.
        Assert.Equal(level, hero.ForecastNewLevel(amount));
        hero.AddXp(amount);
        Assert.Equal((level, xp), (hero.Level, hero.Xp));

        // In the third case 100 + 5000 is cut to 3909 at level 10. Taking back 5000 is more than
        // the hero holds, so it ends at 0 on level 9 and not at the 100 it began with.
        hero.RemoveXp(amount);
        Assert.Equal((levelAfterwards, xpAfterwards), (hero.Level, hero.Xp));
    }

    [Fact]
    public void Heroes_grow_as_the_server_says()
    {
        using var player = new TestPlayer();
        var random = new Random(7);
        for (var i = 0; i < 300; i++)
        {
            // The upper limit of the amount is a random power of two from 2 to 2^23, so small
            // gains turn up as often as those that fill several levels.
            var (rank, xp, amount) = (random.Next(1, 7), random.Next(2000), random.NextInt64(1L << random.Next(1, 24)));
            // The upper bound of Next is excluded, so rank 2 gives levels 10 to 20, with both the
            // first and the full level of the rank.
            var level = random.Next(rank * 10 - 10, rank * 10 + 1);
            var client = CreatePeasant(player, level, xp, rank);
            var server = new Server.Hero { Id = EHeroId.Peasant, Rank = rank, Level = level, Xp = xp };

            client.AddXp(amount);
            server.AddXp(amount);
            Assert.Equal((server.Level, server.Xp), (client.Level, client.Xp));
        }
    }

    [Fact]
    public void A_preview_never_takes_more_than_it_gave()
    {
        using var player = new TestPlayer();
        var hero = CreatePeasant(player, level: 5, xp: 300);

        // More than the 300 in the bar is taken away: the rest is dropped, and the level does not
        // fall.
        hero.RemoveXp(1000);

        Assert.Equal((5, 0), (hero.Level, hero.Xp));
    }

    [Fact]
    public void Only_the_last_level_of_a_rank_leads_to_the_next_one()
    {
        using var player = new TestPlayer();
        var hero = CreatePeasant(player, level: 9, xp: 100);
        Assert.False(hero.TryToRankUp());

        // Reaches level 10, the last of rank 1. Ranking up keeps the level but clears the
        // experience on top of it.
        hero.AddXp(3500);
        Assert.True(hero.TryToRankUp());
        Assert.Equal((2, 10, 0, 20), (hero.Rank, hero.Level, hero.Xp, hero.MaxLvl));

        // Rank 6 is the highest, so even its last level leads nowhere.
        Assert.False(CreatePeasant(player, level: 60, xp: 0, rank: 6).TryToRankUp());
    }

    [Fact]
    public void Stats_follow_level_and_items_once_they_are_refreshed_and_respect_at_once()
    {
        using var player = new TestPlayer();
        var hero = CreatePeasant(player, level: 9, xp: 0);
        var rules = hero.HeroConfig;
        var damage = hero.Damage;
        Assert.Equal(rules.GetDamage(9) + OfItems(), damage, 0.01f);

        hero.AddXp(4000);
        hero.Equipment.Weapon.Level = 5;
        // Damage is a stored value: neither the new level nor the better weapon shows until
        // RefreshStats is called. Code that changes either has to call it.
        Assert.Equal(damage, hero.Damage);
        hero.RefreshStats();
        Assert.Equal(rules.GetDamage(10) + OfItems(), hero.Damage, 0.01f);

        // Respect is read at the moment of use, so no refresh is needed. A value of 20 doubles the
        // hero's own damage but not the part that comes from items.
        player.Client.LeagueRespectLevels.LeagueRespectLevels[hero.Affinity.Id].AttackRespectValue = 20;
        Assert.Equal(2 * rules.GetDamage(10) + OfItems(), hero.Damage, 0.01f);

        float OfItems() => hero.Equipment.GetAttribute(EAttributeId.Damage).Value;
    }

    [Fact]
    public void A_level_from_a_fight_makes_a_hero_stronger_at_once()
    {
        using var player = new TestPlayer();
        var hero = CreatePeasant(player, level: 8, xp: 0);
        var xp = player.Resolve<Client.IReward.Factory>().Create(new ServerData.CCurrencyReward(new SCurrency(ECurrencyId.HeroXp, 4000)));
        // Here the sharing refreshes the stats itself, unlike a bare AddXp, so the power equals
        // that of a hero created at level 9.
        player.Resolve<CFightRewards>().ShareHeroXp([xp], [hero]);

        Assert.Equal(9, hero.Level);
        Assert.Equal(CreatePeasant(player, level: 9, xp: 0).Power, hero.Power);
    }

    /// <summary>The server looks for opponents and plays attacks by it, and players compare it with what they see.</summary>
    [Fact]
    public void Game_and_server_find_every_hero_equally_strong()
    {
        var random = new Random(11);
        Server.Player server = null!;
        using var player = new TestPlayer(record =>
        {
            // The callback runs while the TestPlayer is being built and is the only place that
            // hands out the server's record, which the comparison below needs.
            server = record;
            foreach (var affinity in Enum.GetValues<EAffinity>().Where(affinity => affinity != EAffinity.None))
                record.Respect.Levels[affinity] = [.. Enumerable.Range(0, 9).Select(_ => random.Next(CGameValuesConfig.LeagueMaxRespectBonusLevel + 1))];
            foreach (var id in CGameValuesConfig.Heroes.AllHeroes.Select(rules => rules.Id))
                for (var rank = 1; rank <= CHeroesConfig.MaxRank; rank++)
                    foreach (var item in record.Roster.AddNew(id, rank, rank * CHeroesConfig.LevelsPerRank - random.Next(CHeroesConfig.LevelsPerRank)).Items)
                        item.Level = random.Next(1, CItemsConfig.MaxItemLevel + 1);
        });

        Assert.All(server.Roster.Heroes, hero =>
        {
            var shown = player.Client.Heroes.HeroesList.Single(other => other.Uid == hero.Uid);
            // Compares the ratio rather than the difference, so that the tolerance means the same
            // for weak and strong heroes.
            Assert.Equal(1, Server.HeroPower.Of(hero, server.Respect) / shown.Power, 0.00001f);
        });
    }

    [Fact]
    public void Skills_that_the_rules_have_changed_are_put_right()
    {
        using var player = new TestPlayer();
        var rules = CGameValuesConfig.Heroes.GetHeroConfig(EHeroId.Witch).Skills;
        // One skill that the rules know, at level 3, and one that belongs to another hero. The
        // first keeps its level and its place in front, the second is dropped, and the missing
        // ones follow at level 1.
        CSkillTransportData[] known = [new(rules[^1], 3), new(ESkillId.Peasant_Attack, 2)];

        var hero = Create(player, EHeroId.Witch, 1, 1, 0, known);

        Assert.Equal([(rules[^1], 3), .. rules[..^1].Select(id => (id, 1))], hero.Skills.Select(skill => (skill.Id, skill.Level)));
    }

    /// <summary>
    /// Respect for the attacker's own affinity adds 0.015 per point to an advantage of 1.3, so 10
    /// points give 1.45 and 20 give 1.6. A disadvantage grows in the same way: with 10 points it is
    /// 0.55, as far below 1 as 1.45 is above. Pairs without an advantage stay at 1 whatever the
    /// respect.
    /// </summary>
    [Theory]
    [InlineData(EAffinity.Fire, EAffinity.Air, 0, 1.3f)]
    [InlineData(EAffinity.Fire, EAffinity.Air, 10, 1.45f)]
    [InlineData(EAffinity.Fire, EAffinity.Water, 10, 0.55f)]
    [InlineData(EAffinity.Water, EAffinity.Fire, 20, 1.6f)]
    [InlineData(EAffinity.Air, EAffinity.Air, 20, 1)]
    [InlineData(EAffinity.Aether, EAffinity.Fire, 20, 1)]
    public void Respect_sharpens_the_advantage_over_another_affinity(EAffinity from, EAffinity to, int respect, float expected)
    {
        using var player = new TestPlayer();
        var levels = player.Client.LeagueRespectLevels;
        levels.SetupTransportData([new CPlayerAffinityRespectStateTransportData(from, 0, 0, 0, 0, 0, 0, 0, 0, respect)]);
        var affinity = new CAffinity(player.Resolve<CAffinityConfigManager>().GetConfig(from)!);

        Assert.Equal(expected, affinity.GetAffinityCoef(to, levels), 0.0001f);
    }

    [Fact]
    public void Every_hero_of_the_rules_can_be_shown()
    {
        using var player = new TestPlayer();
        var heroes = player.Resolve<CHero.Factory>();

        // Goes through all heroes of the rules, so one that is added there without an icon or a
        // model fails here.
        Assert.All(CGameValuesConfig.Heroes.AllHeroes, rules =>
        {
            var hero = heroes.CreateTemplate(rules.Id);
            Assert.True(hero.Power > 0);
            Assert.NotNull(hero.HeroIcon);
            Assert.NotNull(hero.ModelConfig);
        });
    }

    private static CHero CreatePeasant(TestPlayer player, int level, long xp, int rank = 1) => Create(player, EHeroId.Peasant, rank, level, xp, []);

    /// <summary>
    /// The Uid is fixed at 7, so heroes of one test cannot be told apart by it, and the items stay
    /// at rank 1 and level 1 whatever the hero's rank. The hero gets the player's own respect
    /// levels, so later changes to them reach it.
    /// </summary>
    private static CHero Create(TestPlayer player, EHeroId id, int rank, int level, long xp, CSkillTransportData[] skills)
    {
        var data = new CHeroTransportData(7, id, rank, level, xp, skills, new CEquipmentTransportData(type => new CItemTransportData(type, 1, 1)));
        return player.Resolve<CHero.Factory>().Create(data, player.Client.LeagueRespectLevels);
    }
}
