using Client;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Nobody has thought of all the combinations of a hundred heroes and their skills.</summary>
[Collection("Engine")]
public sealed class RandomFightTests
{
    private const int Fights = 2000;
    private const int LongestFight = 2000;
    private const int TopLevel = 60;

    [Fact]
    public void Any_teams_can_fight_each_other_to_the_end()
    {
        using var fight = new BareFight();
        for (var seed = 1; seed <= Fights; seed++)
        {
            var log = new FightLog();
            try
            {
                Play(fight, seed, log);
            }
            catch (Exception fault)
            {
                Assert.Fail($"seed {seed}: {fault}\n{log}");
            }
        }
    }

    [Fact]
    public void The_same_seed_gives_the_same_fight()
    {
        using var fight = new BareFight();
        string Tell(int seed)
        {
            var log = new FightLog();
            Play(fight, seed, log);
            return log.ToString();
        }

        var first = Tell(seed: 7);
        Assert.NotEqual(first, Tell(seed: 8));
        Assert.Equal(first, Tell(seed: 7));
    }

    private static void Play(BareFight fight, int seed, FightLog log)
    {
        SharedRandom.Seed(seed);
        fight.Start(Team(fight), Team(fight));
        log.Follow(fight.Everybody);
        for (var turns = 0; !fight.IsOver; turns++)
        {
            Assert.True(turns < LongestFight, "nobody wins");
            fight.PlayTurn();
            Assert.All(fight.Everybody, fighter => Assert.True(float.IsFinite(fighter.HpController.Hp + fighter.TurnController.TurnMeter), $"{fighter.Name} has lost its numbers"));
        }
        log.Leave();
    }

    /// <summary>Some places stay free.</summary>
    private static CHero?[] Team(BareFight fight)
    {
        var heroes = CGameValuesConfig.Heroes.AllHeroes;
        var team = new CHero?[5];
        for (var i = SharedRandom.Range(0, team.Length); i < team.Length; i++)
        {
            var hero = heroes[SharedRandom.Range(0, heroes.Count)];
            team[i] = fight.CreateHero(hero.Id, SharedRandom.Range(1, TopLevel + 1));
        }
        return team;
    }
}
