using System.Diagnostics;
using System.Globalization;
using Client;
using Scripts.Tests;
using ServerData;
using VornEngine;

namespace Benchmarks;

/// <summary>Fights without anything to see, played by the AI on both sides.</summary>
internal static class FightBenchmarks
{
    private const int Level = 30;

    private static readonly EHeroId[] Party = [EHeroId.Samurai, EHeroId.GuardianOfLight, EHeroId.MasterMeteorite, EHeroId.Paladin, EHeroId.Marcigold];
    private static readonly EHeroId[] Enemies = [EHeroId.Goblin, EHeroId.Yeti, EHeroId.GoblinShaman, EHeroId.Grizzly, EHeroId.Leech];

    public static void Run()
    {
        using var fight = new BareFight();
        var party = Array.ConvertAll<EHeroId, CHero?>(Party, id => fight.CreateHero(id, Level));
        var enemies = Array.ConvertAll<EHeroId, CHero?>(Enemies, id => fight.CreateHero(id, Level));
        var turns = 0;
        Play(seconds: 2);
        turns = 0;
        var fights = Play(seconds: 3);
        Report.Line("five against five, to the end", string.Create(CultureInfo.InvariantCulture, $"{fights:0} a second, {turns / (3 * fights):0} turns each"));

        double Play(double seconds)
        {
            var watch = Stopwatch.StartNew();
            var count = 0;
            for (; watch.Elapsed.TotalSeconds < seconds; count++)
            {
                SharedRandom.Seed(count);
                fight.Start(party, enemies);
                for (; !fight.IsOver; turns++)
                    fight.PlayTurn();
            }
            return count / watch.Elapsed.TotalSeconds;
        }
    }
}
