using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class HeroPassTests
{
    [Fact]
    public void Look()
    {
        using var game = Start(level: 14, window: true);
        game.Run.Run(1);
        game.Run.Shot("pass-0");
        game.Run.Click("heroPass");
        game.Run.Run(1.5f);
        game.Run.Shot("pass-1");
        game.Click("questsTab");
        game.Run.Shot("pass-2");
    }

    private static TestGame Start(int level, int points = 0, bool window = false) => new(player =>
    {
        player.SkipTutorial = ETutorialSequenceId.RankUp;
        player.unlockDifficulty = ECampaignDifficultyId.Normal;
        player.unlockChapter = 1;
        player.unlockStage = 7;
        player.defaultCurrencies =
        [
            new() { id = ECurrencyId.PlayerXp, value = Enumerable.Range(1, level - 1).Sum(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel) },
            new() { id = ECurrencyId.HeroPassPoint, value = points },
            new() { id = ECurrencyId.Hc, value = 100 },
        ];
    }, window: window);
}
