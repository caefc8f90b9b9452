/*
 * Summons heroes in a running game, restarts it and compares the hero list with what comes back,
 * which shows whether both sides drew alike. Scroll summons are paid first through Pay and then
 * drawn by the summoner; ritual and video summons take no scroll. The summoner is resolved again
 * after a restart, because the game behind it is a new one.
 */
using Client;
using ServerData;

namespace Scripts.Tests;

/// <summary>The server is never told whom the game has drawn, and still has to know the same heroes.</summary>
[Collection("Engine")]
public sealed class SummonTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Game_and_server_draw_the_same_heroes_in_the_same_order(int seed)
    {
        using var game = new TestGame(wishes =>
        {
            wishes.SkipTutorial = ETutorialSequenceId.RankUp;
            wishes.defaultCurrencies = [.. Scrolls(40)];
        });
        // A fixed seed repeats the same mix of summons, so a failure can be played again.
        var random = new Random(seed);
        var summoner = game.Resolve<CSummoner>();
        while (summoner.HasRoomFor(1))
            Summon(game.Player, summoner, random);

        var heroes = Describe(game.Player);
        // Makes sure that the loop has filled the slots and did not end early with little to
        // compare.
        Assert.True(heroes.Length >= CHeroesConfig.MaxPlayerHeroesSlots);
        game.Restart();
        Assert.Equal(heroes, Describe(game.Player));
    }

    /// <summary>Also when the game ends before the last one has come. Better scrolls have heroes of their own.</summary>
    [Fact]
    public void The_lessons_bring_their_heroes_and_end_with_the_fifth()
    {
        using var game = new TestGame(wishes =>
        {
            (wishes.SkipTutorial, wishes.unlockDifficulty, wishes.unlockChapter) = (ETutorialSequenceId.FirstSummoning, ECampaignDifficultyId.Normal, 2);
            wishes.defaultCurrencies = [.. Scrolls(10)];
        }, lessons: true);
        var (lessons, before) = (CGameValuesConfig.Heroes.TutorialSummonedHeroIds, game.Player.Heroes.HeroesList.Count);
        // Starts at 1 and so leaves one lesson over. Of five, four are drawn here and the fifth
        // only after the restart.
        for (var i = 1; i < lessons.Length; i++)
            SummonOne(game.Player, game.Resolve<CSummoner>(), EScrollRarity.Uncommon);
        game.Restart();
        SummonOne(game.Player, game.Resolve<CSummoner>(), EScrollRarity.Epic);
        SummonOne(game.Player, game.Resolve<CSummoner>(), EScrollRarity.Uncommon);
        Check();

        game.Restart();
        Check();
        Assert.True(game.Player.Tutorial.IsSequenceDone(ETutorialSequenceId.SecondSummoning));

        void Check()
        {
            EHeroId[] heroes = [.. game.Player.Heroes.HeroesList.Skip(before).Select(hero => hero.Id)];
            // With five lessons there are six new heroes: 0 to 3 and 5 are the lessons, 4 is the
            // Epic one. The Epic scroll must not use up a lesson.
            Assert.Equal(lessons, [.. heroes[..^2], heroes[^1]]);
            Assert.Contains(heroes[^2], CGameValuesConfig.Heroes.FirstSummonHeroIds[EScrollRarity.Epic]);
        }
    }

    private static void Summon(CPlayer player, CSummoner summoner, Random random)
    {
        // The upper bound is exclusive, so this gives 1 to 4.
        var scroll = (EScrollRarity)random.Next(1, 5);
        // A case whose condition fails falls to the default, a single summon, for which the caller
        // has checked the room. The condition of case 1 spends the ad itself, and that of the
        // ritual holds for both 2 and 3.
        switch (random.Next(5))
        {
            case 0 when summoner.HasRoomFor(CScrollsConfig.MultiSummonCount):
                Pay(player, scroll, CScrollsConfig.MultiSummonCount);
                summoner.Summon(CGameValuesConfig.Scrolls.GetConfig(scroll), CScrollsConfig.MultiSummonCount);
                break;
            case 1 when player.PlayerCurrencies.TrySpendDailyAd(ERewardedVideoPlacement.SummonHeroesCommonScroll):
                summoner.Summon(CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Common), byVideo: true);
                break;
            case 2 or 3 when !player.GrandRitual.IsAllOffersBought:
                summoner.SummonByRitual();
                break;
            default:
                SummonOne(player, summoner, scroll);
                break;
        }
    }

    private static void SummonOne(CPlayer player, CSummoner summoner, EScrollRarity scroll)
    {
        Pay(player, scroll, 1);
        summoner.Summon(CGameValuesConfig.Scrolls.GetConfig(scroll));
    }

    /// <summary>
    /// Asserts the payment, so that a test which runs out of scrolls fails here and does not summon
    /// unpaid.
    /// </summary>
    private static void Pay(CPlayer player, EScrollRarity scroll, int count) => Assert.True(player.PlayerCurrencies.TryToSpendCurrency(
        new SCurrency(CGameValuesConfig.Scrolls.GetConfig(scroll).GetScrollCurrencyId, count), null, null, CAnalytics.ECurrencyChangedSource.HeroSummon));

    private static IEnumerable<CConnectionData.SCurrencySettings> Scrolls(int count) =>
        CGameValuesConfig.Scrolls.GetAllConfigs().Select(scroll => new CConnectionData.SCurrencySettings { id = scroll.GetScrollCurrencyId, value = count });

    /// <summary>
    /// Text compares by value and in list order, also between hero objects from before and after a
    /// restart.
    /// </summary>
    private static string[] Describe(CPlayer player) => [.. player.Heroes.HeroesList.Select(hero => $"{hero.Uid} {hero.Id} {hero.Rank} {hero.Level}")];
}
