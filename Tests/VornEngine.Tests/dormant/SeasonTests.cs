/*
 * Checks on which days a CSeason is active and when CSeasonManager switches the objects in a
 * scene. SetDay replaces the clock behind UtcClock, so a test moves through the calendar without
 * waiting.
 */
using System.Globalization;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class SeasonTests : IDisposable
{
    /// <summary>
    /// Day comes before month: 20 December to 6 January, both days included. The start lies later
    /// in the calendar than the end.
    /// </summary>
    private static readonly CSeason Winter = new(ESeason.Christmas, new CSeason.SDate(20, 12), new CSeason.SDate(6, 1));

    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("2023-12-19", false)]
    [InlineData("2023-12-20", true)]
    [InlineData("2023-12-31", true)]
    [InlineData("2024-01-06", true)]
    [InlineData("2024-01-07", false)]
    public void A_season_may_run_over_the_turn_of_the_year(string day, bool isActive)
    {
        SetDay(day);
        Assert.Equal(isActive, Winter.IsActive);
    }

    [Fact]
    public void Decorations_change_when_the_player_comes_back_in_another_season()
    {
        SetDay("2024-01-06");
        var star = new SceneObject("star").Add<CSeasonActivator>();
        var manager = new SceneObject("seasons").Add<CSeasonManager>();
        manager.Init([Winter]);
        manager.FindAndRefreshAllSeasonalObjectsInScene();
        Assert.False(star.Object.ActiveSelf);           // it belongs to no season

        SetDay("2024-01-07");
        // A frame on the new day changes nothing yet; the star appears once the focus was lost and
        // has come back.
        game.Step();
        Assert.False(star.Object.ActiveSelf);
        game.Focus(false);
        game.Focus(true);
        Assert.True(star.Object.ActiveSelf);
    }

    [Fact]
    public void A_season_cannot_begin_on_a_day_that_not_every_year_has()
    {
        game.Expect("neni kazdy rok");
        game.Expect("nevalidny datum");
        var leap = new CSeason(ESeason.Christmas, new CSeason.SDate(29, 2), new CSeason.SDate(1, 3));

        // 29 February is missing in most years, so Init throws.
        Assert.Throws<ArgumentOutOfRangeException>(() => new SceneObject("seasons").Add<CSeasonManager>().Init([leap]));
    }

    /// <summary>
    /// Eleven in the evening proves that the last day counts to its end: 6 January at 23:00 is
    /// still winter.
    /// </summary>
    private static void SetDay(string day) => UtcClock.Use(() => DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(23));
}
