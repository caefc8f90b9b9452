/*
 * Plays one stage to its end without a view, while a listener notes the fighters of each round and
 * has the log follow them. Nothing is printed until the fight is over; then the whole log comes
 * out at once, with the outcome as its last heading.
 */
using System.Globalization;
using Client;
using Scripts.Tests;
using ServerData;
using VornEngine;

namespace Benchmarks;

/// <summary>Tells a stage of the first chapter blow by blow, such as: fight 10. A second number is the seed of its luck.</summary>
internal static class FightTeller
{
    public static void Run(string[] args)
    {
        var stage = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1;
        // Seeded before the game is built and the stage opened, so that what they draw from
        // SharedRandom follows from the seed as well.
        SharedRandom.Seed(args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 1);

        using var game = new BareStages(server: false);
        var log = new FightLog();
        // Stages count from 1 on the command line and from 0 in the list, so 'fight 10' opens
        // index 9.
        game.Open(game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(ECampaignChapterId.Chapter1).Stages[stage - 1], [.. game.Player.Heroes.HeroesList]);
        game.Fight.OnRoundReady.AddListener(() =>
        {
            var round = game.Fight.RoundInfo;
            log.Head($"Round {game.Fight.CurrentRound}: {Names(round.PlayerGroup)} against {Names(round.EnemyGroup)}");
            log.Follow(round.PlayerGroup.Concat(round.EnemyGroup));
        });
        log.Head($"{game.PlayToEnd()}");
        Console.WriteLine(log);
    }

    /// <summary>
    /// OfType drops the empty places of a group, which are null.
    /// </summary>
    private static string Names(CGameAgent?[] group) => string.Join(", ", group.OfType<CGameAgent>().Select(fighter => fighter.DataController.Hero.Id));
}
