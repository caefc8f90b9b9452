using System.Globalization;
using Client;
using Scripts.Tests;
using ServerData;
using VornEngine;

namespace Benchmarks;

/// <summary>Whole stages with nobody watching: three rounds, five against five, the AI on both sides.</summary>
internal static class FightBenchmarks
{
    private const int Level = 20;
    private const int QuietFrames = 600;

    private static readonly EHeroId[] Party = [EHeroId.Samurai, EHeroId.GuardianOfLight, EHeroId.MasterMeteorite, EHeroId.Paladin, EHeroId.Marcigold];

    public static void Run()
    {
        using var game = new BareStages(server: false);
        var party = Array.ConvertAll(Party, id => BareGame.CreateHero(game.Game, id, Level));
        var stages = game.Player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(ECampaignChapterId.Chapter5).Stages;

        // The runtime compiles the code of all those skills anew, for speed.
        Play(seconds: 20);
        Report.Line("whole stages", string.Create(CultureInfo.InvariantCulture, $"{Play(seconds: 3):0} for each second of processor time"));

        // The player thinks about his next move.
        game.Open(stages[0], party);
        game.Fight.TimeController.SetTimescale(1);
        game.Game.Find<CPlayerController>().SetAutoplay(false);
        game.Game.Step(QuietFrames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        game.Game.Step(QuietFrames);
        Report.Line("allocation of a quiet frame", string.Create(CultureInfo.InvariantCulture, $"{(GC.GetAllocatedBytesForCurrentThread() - before) / QuietFrames} B"));

        // Other programs may keep the processor busy, so only the time counts that this one gets.
        double Play(double seconds)
        {
            var start = Environment.CpuUsage.TotalTime;
            var count = 0;
            double spent;
            for (; (spent = (Environment.CpuUsage.TotalTime - start).TotalSeconds) < seconds; count++)
            {
                SharedRandom.Seed(count);
                game.Open(stages[count % stages.Length], party);
                game.PlayToEnd();
            }
            return count / spent;
        }
    }
}
