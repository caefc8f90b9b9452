/*
 * Follows amounts from the wallet to the currency bar, where a gain may travel as flying particles
 * before the number changes. Tests change CPlayerCurrencies, advance the game, then compare the
 * labels of the CCurrencyField objects and the count of particles in flight. The wallet holds the
 * new amount before the bar shows it, and most tests here are about that gap. One test leaves the
 * wallet alone and checks which fields the bar shows, and in what order.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;
using static Client.CAnalytics;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class CurrencyBarTests : IDisposable
{
    private readonly TestGame game = new(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
    private readonly CPlayerCurrencies wallet;
    private readonly CCurrencyFieldsManager bar;

    public CurrencyBarTests()
    {
        game.Run.Step(5);
        wallet = game.Player.PlayerCurrencies;
        bar = game.Resolve<CCurrencyFieldsManager>();
    }

    private static int CountFlying => Objects.FindAll<CUiSheetParticle>().Length;

    /// <summary>
    /// 4,999 and 5,000 stand on either side of a step: one gold more raises the count from 52 to 75
    /// coins.
    /// </summary>
    [Theory]
    [InlineData(55, 6)]
    [InlineData(4_999, 52)]
    [InlineData(5_000, 75)]
    public void Gold_flies_in_coins_and_the_number_arrives_with_them(int amount, int coins)
    {
        var before = wallet.GetValueCurrencyById(ECurrencyId.Gold);
        Gain(ECurrencyId.Gold, amount);
        game.Run.Step();
        Assert.Equal(coins, CountFlying);
        // One step after the gain all coins are in the air and the bar still shows the old amount.
        Assert.Equal(CFormatter.GetNumberShort(before), Shown(ECurrencyId.Gold));

        game.Run.Run(1.1f);
        Assert.Equal(0, CountFlying);
        Assert.Equal(CFormatter.GetNumberShort(before + amount), Shown(ECurrencyId.Gold));
    }

    [Fact]
    public void Gains_and_payments_in_one_moment_end_at_the_exact_amount_and_a_field_that_came_for_them_goes()
    {
        var target = game.Run.Find<Image>("play").Transform;
        // Each round gains 7 and pays 3, so four rounds leave 4 × 4 = 16. Even rounds pass a
        // second transform and odd ones null, which covers both ways to pay.
        for (var i = 0; i < 4; i++)
        {
            Gain(ECurrencyId.Ore, 7);
            Assert.True(wallet.TryToSpendCurrency(new SCurrency(ECurrencyId.Ore, 3), target, i % 2 == 0 ? target : null, ECurrencyChangedSource.None));
        }
        game.Run.Run(1.5f);
        Assert.Equal("16", Shown(ECurrencyId.Ore));

        // Ore has no lasting place on the bar: 2.5 seconds after the changes its field is gone and
        // Shown returns null.
        game.Run.Run(1);
        Assert.Null(Shown(ECurrencyId.Ore));
        Assert.Equal(0, CountFlying);
    }

    [Fact]
    public void Whoever_pays_with_gold_that_is_still_flying_owes_nothing()
    {
        Assert.Equal("0", Shown(ECurrencyId.Gold));
        Gain(ECurrencyId.Gold, 5000);
        // After 0.3 seconds the gold is still on its way, but the wallet already has all 5000, so
        // paying 4000 succeeds.
        game.Run.Run(0.3f);
        Assert.True(wallet.TryToSpendCurrency(new SCurrency(ECurrencyId.Gold, 4000), null, null, ECurrencyChangedSource.None));
        // Looks after every single step, because a negative number could flash up briefly and be
        // gone by the end.
        for (var i = 0; i < 90; i++)
        {
            game.Run.Step();
            Assert.DoesNotContain("-", Shown(ECurrencyId.Gold));
        }
        Assert.Equal("1 000", Shown(ECurrencyId.Gold));
    }

    [Fact]
    public void What_changes_without_a_flight_shows_at_once()
    {
        Gain(ECurrencyId.Energy, 3);
        // Lets the gain settle first. No step follows the payment below, so the field has to
        // change within the call itself.
        game.Run.Run(2);
        Assert.True(wallet.TryToSpendCurrencies((IReadOnlyList<SCurrency>)[new SCurrency(ECurrencyId.Energy, 2)], ECurrencyChangedSource.None));
        Assert.Equal($"{wallet.GetValueCurrencyById(ECurrencyId.Energy)} / {wallet.GetMaxEnergy()}", Shown(ECurrencyId.Energy));
    }

    [Fact]
    public void Screens_choose_what_is_shown()
    {
        bar.AddDynamicCurrencyField(ECurrencyId.Ore);
        bar.OverrideCurrencyFields(ECurrencyId.Hc, ECurrencyId.ArenaEnergy);
        // The override replaces the usual fields, but a field added dynamically stays and comes
        // after them.
        Assert.Equal([ECurrencyId.Hc, ECurrencyId.ArenaEnergy, ECurrencyId.Ore], AllShown());

        bar.RemoveDynamicCurrencyField(ECurrencyId.Ore);
        // Hc is already there through the override: adding it must not show it twice, and removing
        // it must not take the override's field away.
        bar.AddDynamicCurrencyField(ECurrencyId.Hc);
        bar.RemoveDynamicCurrencyField(ECurrencyId.Hc);
        Assert.Equal([ECurrencyId.Hc, ECurrencyId.ArenaEnergy], AllShown());

        bar.CancelCurrencyFieldsOverride();
        Assert.Equal(bar.GetVisualCurrencies(), AllShown());
    }

    [Fact]
    public void A_flight_survives_the_end_of_its_start_and_of_its_target()
    {
        // The test owns both ends of the flight so that it can destroy them: the start right after
        // take-off, the target 0.3 seconds later. The number must still reach what the wallet
        // holds.
        var (start, target) = (new SceneObject("start"), new SceneObject("target"));
        wallet.AddCurrency(new SCurrency(ECurrencyId.Gold, 10), null, null, ECurrencyChangedSource.None);
        wallet.AddCurrency(new SCurrency(ECurrencyId.Gold, 10), start.Transform, target.Transform, ECurrencyChangedSource.None);
        Objects.Destroy(start);
        game.Run.Run(0.3f);
        Objects.Destroy(target);
        game.Run.Run(2);
        Assert.Equal(CFormatter.GetNumberShort(wallet.GetValueCurrencyById(ECurrencyId.Gold)), Shown(ECurrencyId.Gold));
    }

    public void Dispose() => game.Dispose();

    private void Gain(ECurrencyId id, int amount) => wallet.AddCurrency(new SCurrency(id, amount), null, null, ECurrencyChangedSource.None);

    /// <summary>
    /// Sorted by sibling index, so that the tests compare the order on the bar and not the order of
    /// the search.
    /// </summary>
    private static ECurrencyId[] AllShown() =>
        [.. Objects.FindAll<CCurrencyField>().OrderBy(field => field.Transform.SiblingIndex).Select(field => field.Id)];

    /// <summary>Null for a currency that is not on the bar.</summary>
    private static string? Shown(ECurrencyId id) =>
        Objects.FindAll<CCurrencyField>().SingleOrDefault(field => field.Id == id)?.Object.GetAllInChildren<Label>().First().Text;
}
