/*
 * Plays fights between randomly drawn teams and checks that they end, that a seed repeats its
 * fight and that the log is the same at two time scales. Three tests go through Play, directly or
 * by way of Tell; it seeds SharedRandom before the teams are drawn, so one number fixes the teams
 * as well as the course of the fight. The fourth runs whole stages frame by frame in a BareStages
 * and lets Click act for the player. Each test keeps one game for all its seeds, so nothing may
 * carry over from one fight to the next.
 */
using Client;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>Nobody has thought of all the combinations of a hundred heroes and their skills.</summary>
[Collection("Engine")]
public sealed class RandomFightTests
{
    private const int Fights = 2000;
    private const int FightsAtTwoSpeeds = 100;
    /// <summary>
    /// In turns. If nobody has won after 2000 of them, Play fails instead of looping for ever.
    /// </summary>
    private const int LongestFight = 2000;
    private const int TopLevel = 60;
    private const int FightsByHand = 100;

    /// <summary>In frames.</summary>
    private const int LongestFightByHand = 50_000;

    [Fact]
    public void Any_teams_can_fight_each_other_to_the_end()
    {
        using var fight = new BareFight();
        for (var seed = 1; seed <= Fights; seed++)
        {
            // Made outside the try, so that the message can still tell what happened before the
            // fault. Failed assertions from Play are exceptions too and get their seed and log the
            // same way.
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
        var first = Tell(fight, seed: 7);
        // Seed 8 is played between the two runs of seed 7, so the last line also shows that a
        // different fight leaves nothing behind.
        Assert.NotEqual(first, Tell(fight, seed: 8));
        Assert.Equal(first, Tell(fight, seed: 7));
    }

    [Fact]
    public void A_fight_is_the_same_at_every_speed()
    {
        using var fight = new BareFight();
        for (var seed = 1; seed <= FightsAtTwoSpeeds; seed++)
        {
            fight.Time.SetTimescale(1);
            var slow = Tell(fight, seed);
            fight.Time.SetTimescale(3);
            var fast = Tell(fight, seed);
            Assert.True(slow == fast, $"seed {seed}:\n{slow}\nthree times as fast:\n{fast}");
        }
    }

    [Fact]
    public void Whatever_the_player_clicks_his_fights_come_to_an_end()
    {
        using var game = new BareStages(server: false);
        var stages = game.Player.GameModes.Campaign.Difficulties[0].Chapters.Dungeons.SelectMany(chapter => chapter.Stages).ToList();
        for (var seed = 1; seed <= FightsByHand; seed++)
        {
            SharedRandom.Seed(seed);
            // A second source for the stage, the heroes and the clicks, so that these draws take
            // no numbers from SharedRandom.
            var luck = new Random(seed);
            game.Open(stages[luck.Next(stages.Count)], [.. Enumerable.Range(0, 3).Select(_ => BareGame.CreateHero(game.Game, AnyHero(luck.Next), luck.Next(1, TopLevel + 1)))]);
            for (var frames = 0; !game.IsOver; frames++)
            {
                Assert.True(frames < LongestFightByHand, $"seed {seed}: {game.Fight.CurrentAgent.Name} does not go on");
                game.Game.Step();
                Click(game, luck);
            }
        }
    }

    /// <summary>Does something with the hero who waits, if there is one, and sometimes lets the game go on for a while.</summary>
    private static void Click(BareStages game, Random luck)
    {
        var hand = game.Game.Find<CPlayerController>();
        if (luck.Next(30) == 0)
            hand.SetAutoplay(!hand.AutoPlay);

        var input = game.Game.Find<CInputController>();
        input.OnBeforeUpdate.Invoke(input);                         // as before every click
        var hero = game.Fight.CurrentAgent;
        if (hand.AutoPlay || !input.canClick || hero.TurnController.SkipTurn)
            return;

        var skills = hero.SkillController.UsableSkills;
        hand.SetSkillSelected(skills[luck.Next(skills.Count)]);
        // With null or an empty array nothing is clicked, and a later frame draws a skill anew.
        if (hand.PossibleTargets is { Length: > 0 } targets)
            hand.OnTargetClicked(targets[luck.Next(targets.Length)]);
    }

    private static string Tell(BareFight fight, int seed)
    {
        var log = new FightLog();
        Play(fight, seed, log);
        return log.ToString();
    }

    private static void Play(BareFight fight, int seed, FightLog log)
    {
        SharedRandom.Seed(seed);
        // The arguments are drawn from left to right, party first. Another order would give every
        // seed a different fight.
        fight.Start(Team(fight), Team(fight));
        log.Follow(fight.Everybody);
        for (var turns = 0; !fight.IsOver; turns++)
        {
            Assert.True(turns < LongestFight, "nobody wins");
            fight.PlayTurn();
            // One sum checks both numbers: if either is NaN or infinite, so is the result or it
            // becomes NaN.
            Assert.All(fight.Everybody, fighter => Assert.True(float.IsFinite(fighter.HpController.Hp + fighter.TurnController.TurnMeter), $"{fighter.Name} has lost its numbers"));
        }
        log.Leave();
    }

    /// <summary>Some places stay free.</summary>
    private static CHero?[] Team(BareFight fight)
    {
        var team = new CHero?[5];
        // The draw is the first filled place: 3 leaves 0 to 2 free and fills 3 and 4. It is at
        // most 4, so no team is empty.
        for (var i = SharedRandom.Range(0, team.Length); i < team.Length; i++)
            team[i] = fight.CreateHero(AnyHero(count => SharedRandom.Range(0, count)), SharedRandom.Range(1, TopLevel + 1));
        return team;
    }

    /// <summary>
    /// The caller brings the luck: draw gets the number of heroes and must return an index below
    /// it.
    /// </summary>
    private static EHeroId AnyHero(Func<int, int> draw)
    {
        var heroes = CGameValuesConfig.Heroes.AllHeroes;
        return heroes[draw(heroes.Count)].Id;
    }
}
