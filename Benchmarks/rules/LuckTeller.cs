/*
 * Prints what one number leads to in three random draws of the rules. Run reads the number from
 * the first argument and hands it unchanged to three printers, one after the other; each asks the
 * game's configuration for its draw and writes a heading and indented lines to the console.
 */
using System.Globalization;
using ServerData;

namespace Benchmarks;

/// <summary>
/// Prints what a seed draws from the tables of the rules, such as: rules 42. Two builds of the game that print different
/// lines for a seed cannot play with the same server.
/// </summary>
internal static class LuckTeller
{
    public static void Run(string[] args)
    {
        // Without an argument the seed is 1. Text that is no whole number, or too large for an
        // int, throws before anything is printed.
        var seed = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1;

        PrintStageRewards(seed);
        PrintTraderOffers(seed);
        PrintSummons(seed);
    }

    private static void PrintStageRewards(int seed)
    {
        Console.WriteLine("Rewards of the last stage of each chapter:");
        var chapters = CGameValuesConfig.Campaign.GetDifficulty(ECampaignDifficultyId.Normal).Chapters;
        for (var i = 0; i < chapters.Count; i++)
        {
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
        // The generator is seeded once and then asked a hundred times in order, so each hero
        // depends on the draws before it. Chunk makes ten lines of ten.
        foreach (var heroes in Enumerable.Range(0, 100).Select(_ => generator.GetRandomHero(scroll, 25)).Chunk(10))
            Console.WriteLine("  " + string.Join(", ", heroes.Select(hero => hero.Id)));
    }
}
