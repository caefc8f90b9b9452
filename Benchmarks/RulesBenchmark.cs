/*
 * Run prints three lists drawn from the rules: stage rewards, trader offers and summoned heroes.
 * Each list is handed the seed itself, not the state that another list left behind. MeasureTables
 * stands apart from this: it has the static properties of CGameValuesConfig read on fresh threads
 * and reports how long that takes.
 */
using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using ServerData;

namespace Benchmarks;

/// <summary>
/// Times how long the tables of the rules take to build, and prints what a seed draws from them. Two builds of the game that
/// print different lines for a seed cannot play with the same server.
/// </summary>
internal static class RulesBenchmark
{
    public static void Run(string[] args)
    {
        // Without an argument the seed is 1; text that is no whole number throws.
        var seed = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1;

        PrintStageRewards(seed);
        PrintTraderOffers(seed);
        PrintSummons(seed);
    }

    public static void MeasureTables()
    {
        // Has to stay ahead of the next line: the first pass includes compiling the code, while
        // the next line reports the fastest of 20 later passes.
        Report.Line("build all tables, with the code compiled on the way", $"{BuildAllTables(),9:0.00} ms");
        Report.Line("build all tables, with the code at hand", $"{Enumerable.Range(0, 20).Min(_ => BuildAllTables()),9:0.00} ms");
    }

    /// <summary>A new thread has none of the tables yet.</summary>
    private static double BuildAllTables()
    {
        var milliseconds = 0.0;
        var thread = new Thread(() =>
        {
            var start = Stopwatch.GetTimestamp();
            // Reading the properties is what gets the tables built; their values are dropped. The
            // cost of reflection is part of the figure.
            foreach (var table in typeof(CGameValuesConfig).GetProperties(BindingFlags.Public | BindingFlags.Static))
                table.GetValue(null);
            milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
        thread.Start();
        // Waits until the thread has stored its time; without this the method could return the
        // initial 0.
        thread.Join();
        return milliseconds;
    }

    private static void PrintStageRewards(int seed)
    {
        Console.WriteLine("Rewards of the last stage of each chapter:");
        var chapters = CGameValuesConfig.Campaign.GetDifficulty(ECampaignDifficultyId.Normal).Chapters;
        for (var i = 0; i < chapters.Count; i++)
        {
            // Every chapter draws with the same seed. The cast below throws if a reward is
            // anything but a currency.
            var rewards = chapters.Get(i).LastStage.GetRandomRewards(EFightFinishType.Win, 1, 1, seed);
            Console.WriteLine($"  {chapters.Get(i).Id}: {string.Join(", ", rewards.Cast<CCurrencyReward>().Select(reward => reward.Currency))}");
        }
        Console.WriteLine();
    }

    private static void PrintTraderOffers(int seed)
    {
        Console.WriteLine("The trader's offers for a player of level 25:");
        foreach (var offer in CGameValuesConfig.TraderOffersConfig.GetRandomOffers(25, seed, ETraderSpecialOffersId.None))
            Console.WriteLine($"  {offer.Name} for {((CCurrencyPrice)offer.Price).Currency}");
        Console.WriteLine();
    }

    private static void PrintSummons(int seed)
    {
        Console.WriteLine("A hundred summons:");
        var generator = new CHeroGenerator();
        generator.SetGenerationSeed(seed);
        var scroll = CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Rare);
        // The draws are lazy and Chunk pulls them in order, ten to a line, so the hundred heroes
        // fill ten lines in the order they were drawn.
        foreach (var heroes in Enumerable.Range(0, 100).Select(_ => generator.GetRandomHero(scroll, 25)).Chunk(10))
            Console.WriteLine("  " + string.Join(", ", heroes.Select(hero => hero.Id)));
    }
}
