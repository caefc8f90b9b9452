/*
 * Pins down the rules of the player's wallet: how energy grows, what a payment takes, which events
 * are told and what runs out for the day. Each test builds a TestPlayer, whose callback can change
 * the server's record before the client is filled from it, and then calls the client's wallet
 * directly. Time moves only through Pass, so timestamps can be compared exactly.
 */
using Client;
using ServerData;
using static Client.CAnalytics.ECurrencyChangedSource;
using static ServerData.ECurrencyId;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class WalletTests
{
    /// <summary>
    /// A point takes 1440 seconds and the clock moves by whole points. 3000 seconds hold two, so it
    /// moves by 2880 and 120 remain. 10000 seconds hold six, which is 8640, though only one point
    /// fits between 14 and the limit of 15. 1439 is one second short.
    /// </summary>
    [Theory]
    [InlineData(10, 3000, 12, 2880)]        // two minutes are kept for the next point
    [InlineData(14, 10000, 15, 8640)]       // the clock goes on although the bar is full
    [InlineData(10, 1439, 10, 0)]
    [InlineData(20, 9000, 20, 0)]           // a gift beyond the limit stays and nothing grows
    public void Energy_grows_by_a_point_every_24_minutes(int energy, int seconds, int expected, int clockMoves)
    {
        using var player = new TestPlayer(record => record.Wallet.Set(Energy, energy));
        var start = player.Wallet.LastEnergyRefreshTimestamp = player.Now;
        // Asks for growth again from inside the change event. The same seconds must not count a
        // second time while the first call is still running.
        player.Wallet.OnCurrencyChanged.AddListener((_, _) => player.Wallet.TryToRegenerateEnergy());       // nothing grows twice

        player.Pass(seconds);
        player.Wallet.TryToRegenerateEnergy();

        Assert.Equal((expected, clockMoves), (player[Energy], player.Wallet.LastEnergyRefreshTimestamp - start));
    }

    [Fact]
    public void The_clock_of_a_full_energy_bar_starts_when_it_is_first_used()
    {
        using var player = new TestPlayer();
        player.Pass(5000);

        // The 5000 seconds with a full bar must not count as growth, so the clock is set to the
        // moment of this spending.
        Assert.True(player.Wallet.TryToSpendCurrencies([new SCurrency(Energy, 1)], Fight));
        Assert.Equal(player.Now, player.Wallet.LastEnergyRefreshTimestamp);

        player.Pass(100);
        player.Wallet.TryToSpendCurrency(new SCurrency(Energy, 1), null, null, Fight);
        // The bar was already below its limit at the second spending, so the clock keeps the time
        // of the first, 100 seconds ago.
        Assert.Equal(player.Now - 100, player.Wallet.LastEnergyRefreshTimestamp);
    }

    [Fact]
    public void Every_currency_can_be_shown()
    {
        using var player = new TestPlayer();
        var looks = player.Resolve<CCurrencyConfigManager>();

        // A missing config fails as well as a missing icon, since the ?. turns both into null.
        Assert.All(Enum.GetValues<ECurrencyId>().Where(id => id != ECurrencyId.None), id => Assert.NotNull(looks.GetConfig(id)?.Icon));
    }

    [Fact]
    public void Refills_take_nothing_away()
    {
        using var player = new TestPlayer(record =>
        {
            record.Wallet.Set(Energy, 20);
            record.Wallet.Set(MultiBattle, 3);
        });

        player.Wallet.RefillEnergy(Shop);
        player.Wallet.RefillMultiBattleEnergy();

        // Energy stays at 20, above its limit, while MultiBattle is filled from 3 to 30.
        Assert.Equal((20, 30), (player[Energy], player[MultiBattle]));
    }

    [Fact]
    public void Whoever_cannot_pay_everything_pays_nothing()
    {
        using var player = new TestPlayer(record => record.Wallet.Set(Gold, 100));
        // Each 60 could be paid from 100, but both together are 120. The check has to add up
        // entries of the same currency before it takes anything.
        SCurrency[] twice = [new(Gold, 60), new(Gold, 60)];
        // The Gold could be paid and the id 99 could not, so the Gold must stay too.
        SCurrency[] unknown = [new(Gold, 10), new((ECurrencyId)99, 1)];

        Assert.False(player.Wallet.TryToSpendCurrencies(Shop, null, null, twice));
        Assert.False(player.Wallet.TryToSpendCurrencies([.. twice], Shop));
        Assert.False(player.Wallet.TryToSpendCurrencies([.. unknown], Shop));
        Assert.False(player.Wallet.TryToSpendCurrency(new SCurrency(Gold, 101), null, null, Shop));
        Assert.Equal(100, player[Gold]);

        // The cast picks the overload for lists, which reports HasEnough for the unknown id. The
        // plain array goes to the overload that answers false.
        Assert.Equal(EHasCurrencyResult.HasEnough, player.Wallet.HasEnoughCurrencies((IReadOnlyList<SCurrency>)unknown));
        Assert.False(player.Wallet.HasEnoughCurrencies(unknown));
    }

    /// <summary>
    /// Energy has an answer of its own only when nothing else is missing. Together with Gold it
    /// gives MissingOther, in whichever order the price names them.
    /// </summary>
    [Theory]
    [InlineData(EHasCurrencyResult.MissingEnergy, Energy)]
    [InlineData(EHasCurrencyResult.MissingOther, Energy, Gold)]
    [InlineData(EHasCurrencyResult.MissingOther, Gold, Energy)]
    [InlineData(EHasCurrencyResult.MissingArenaBattleMedal, Gold, HeroPassPoint)]
    public void The_wallet_says_what_is_missing(EHasCurrencyResult expected, params ECurrencyId[] price)
    {
        using var player = new TestPlayer();

        Assert.Equal(expected, player.Wallet.HasEnoughCurrencies(price.Select(id => new SCurrency(id, 1000)).ToList()));
    }

    /// <summary>
    /// The event before a change carries the difference, the one after it the new balance: 100 + 20
    /// = 120, then 70, then 20. HeroPassPoint is only told as collected, LeaguePassPoint and
    /// PlayerXp not at all. Spending through the list tells just the new balance.
    /// </summary>
    [Fact]
    public void Gains_and_spendings_are_told_with_the_amounts_that_matter()
    {
        using var player = new TestPlayer(record => record.Wallet.Set(Gold, 100));
        var told = new List<string>();
        player.Wallet.OnBeforeCurrencyChanged.AddListener(currency => told.Add($"before {currency}"));
        player.Wallet.OnCurrencyChanged.AddListener((id, amount) => told.Add($"{id} is {amount}"));
        player.Wallet.OnCollectCurrency.AddListener(data => told.Add($"got {data.Currency}"));
        player.Wallet.OnSpendCurrency.AddListener(data => told.Add($"spent {data.Currency}"));

        player.Wallet.AddCurrency(new SCurrency(Gold, 20), null, null, Quest);
        player.Wallet.AddCurrency(new SCurrency(HeroPassPoint, 5), null, null, Quest);
        player.Wallet.AddCurrency(new SCurrency(LeaguePassPoint, 5), null, null, Quest);
        player.Wallet.AddCurrency(new SCurrency(PlayerXp, 5), null, null, Quest);
        player.Wallet.TryToSpendCurrency(new SCurrency(Gold, 50), null, null, Shop);
        player.Wallet.TryToSpendCurrencies([new SCurrency(Gold, 50)], Shop);

        Assert.Equal(
            ["before Gold 20", "Gold is 120", "got Gold 20", "got HeroPassPoint 5", "before Gold 50", "Gold is 70", "spent Gold 50", "Gold is 20"], told);
    }

    [Fact]
    public void Random_ingots_are_those_that_the_server_gives()
    {
        Server.Player server = null!;
        // Keeps the server's own record, so that the test can add to it in step with the client.
        using var player = new TestPlayer(record => server = record);

        for (var i = 0; i < 20; i++)
        {
            // Both sides draw for themselves. They agree only as long as they make the same gains
            // in the same order.
            player.Wallet.AddCurrency(new SCurrency(IngotRandom, 10), null, null, Shop);
            server.Wallet.Add(new SCurrency(IngotRandom, 10));
        }

        Assert.All(CGameValuesConfig.ParticularIngots, ingot => Assert.Equal(server.Wallet[ingot], player[ingot]));
        // 20 gains of 10 make 200, so no random ingot is lost when it becomes a particular one.
        Assert.Equal(200, CGameValuesConfig.ParticularIngots.Sum(ingot => player[ingot]));
    }

    [Fact]
    public void Videos_and_free_prices_run_out_for_the_day()
    {
        using var player = new TestPlayer();
        // Announced beforehand, because the question about TEST at the end brings this message.
        player.Game.Expect("CPlayerCurrencies.dailyAds neobsahuje polozku: TEST");
        const ERewardedVideoPlacement video = ERewardedVideoPlacement.RefreshArenaEnemies;

        var left = player.Wallet.RemainingAds(video);
        for (var i = 0; i < left; i++)
            Assert.True(player.Wallet.TrySpendDailyAd(video));
        // The tuple holds the five counted before the loop and the result of a sixth try, which
        // must fail.
        Assert.Equal((5, false), (left, player.Wallet.TrySpendDailyAd(video)));
        Assert.True(player.Wallet.TrySpendFreePrice(EFreePriceId.GrandRitual));
        Assert.False(player.Wallet.TrySpendFreePrice(EFreePriceId.GrandRitual));
        Assert.False(player.Wallet.CanShowDailyAd(ERewardedVideoPlacement.TEST));

        // Renews the wallet in the server's record and fills the client from it, which brings the
        // five videos back.
        player.Connect(record => record.Wallet.Renew());
        Assert.Equal(5, player.Wallet.RemainingAds(video));
    }

    [Fact]
    public void The_best_scroll_counts_those_that_the_grand_ritual_still_offers()
    {
        using var player = new TestPlayer(record =>
        {
            record.Wallet.Set(ScrollCommon, 0);
            record.Wallet.Set(ScrollUncommon, 2);
        });
        // Two are owned and one is still on offer, which makes 3. Once the offers are claimed,
        // only the two owned count.
        Assert.Equal(new SCurrency(ScrollUncommon, 3), player.Wallet.TryToGetBestSummonScroll());

        for (var i = 0; i < player.Client.GrandRitual.CountOffers; i++)
            player.Client.GrandRitual.ClaimCurrentReward();
        Assert.Equal(new SCurrency(ScrollUncommon, 2), player.Wallet.TryToGetBestSummonScroll());

        player.Wallet.TryToSpendCurrency(new SCurrency(ScrollUncommon, 2), null, null, HeroSummon);
        // With no scroll left the answer is the default currency with -1, not zero, so callers
        // have to check the amount.
        Assert.Equal(new SCurrency(default, -1), player.Wallet.TryToGetBestSummonScroll());
    }
}
