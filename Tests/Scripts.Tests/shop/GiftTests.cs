using Client;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GiftTests : IDisposable
{
    private const long Day = CTime.SecondsPerDay;

    private readonly TestGame game = new(window: true, offers: true, prepare: player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies = [new CConnectionData.SCurrencySettings { id = ECurrencyId.PlayerXp, value = 2500 }];
    });

    private int Gold => game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold);
    private CDailyRewards Window => game.Menus.DailyRewards;

    public void Dispose() => game.Dispose();

    [WindowFact]
    public void The_calendar_greets_the_player_until_the_gift_is_taken_and_once_a_day()
    {
        game.Run.RunUntil(() => Window.IsActive, within: 5);
        game.Run.Run(seconds: 1);
        game.Run.Shot("DailyGifts");
        game.Click("window/close");
        Assert.True(Window.IsActive);

        var gold = Gold;
        game.Click("day1/take");
        Assert.Equal(gold + 50_000, Gold);
        game.Run.Shot("DailyGiftTaken");
        game.Click("window/close");
        Assert.False(Window.IsActive);

        game.Restart();
        game.Run.Run(seconds: 2);
        Assert.False(Window.IsActive);
        for (var day = 2; day <= 7; day++)
        {
            game.Restart(clockOffset: (day - 1) * Day);
            game.Run.RunUntil(() => Window.IsActive, within: 5);
            game.Run.Run(seconds: 1);
            game.Click(day < 7 ? $"day{day}/take" : "final/take");
            Assert.Equal(day, game.Player.DailyRewards.LastDailyRewardClaimed);
            Assert.Equal(day >= 4 && day < 5, game.Player.NoAdsManager.IsActive);
        }
        game.Run.Shot("DailyGiftsFinal");
        Assert.Contains(game.Player.Heroes.HeroesList, hero => hero.Id == EHeroId.Sprator);
        game.Restart(clockOffset: 7 * Day);
        game.Run.Run(seconds: 2);
        game.Run.Shot("DailyGiftsMonth");
    }
}
