using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>The way from the main menu into its screens and back.</summary>
[Collection("Engine")]
public sealed class MainMenuTests
{
    private static readonly Action<CConnectionData> Experienced = player => player.SkipTutorial = ETutorialSequenceId.RankUp;

    [Theory]
    [InlineData("quests", EMenuId.QuestsMenu, "Quests")]
    [InlineData("heroes", EMenuId.HeroesMenu, "Heroes")]
    [InlineData("summoning", EMenuId.SummoningMenu, "Summoning")]
    public void Buildings_lead_to_their_screens_and_escape_leads_back(string building, EMenuId menu, string name)
    {
        using var game = new TestGame(Experienced);

        game.Run.Click(game.Run.Find<CMenuClickable>(building).Transform.Position);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(menu));
        Assert.Equal(name, game.TextOf("names/title"));

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.False(game.Menus.IsAnyMenuOpen);
    }

    [Fact]
    public void New_levels_are_celebrated_one_after_another_and_their_gifts_stay()
    {
        using var game = new TestGame(Experienced);
        var wallet = Wallet();
        var xp = CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(1) + CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(2) + 7;
        game.Resolve<CServerHits>()
            .Hit<CDebugHitRequest, CDebugHitResponse>(new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.PlayerXp, xp), 0)).Go();
        game.Player.LevelProgress.Refresh(xp, null);
        game.Run.Run(3);
        Assert.Equal("2", game.TextOf("sealOfLevel"));

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.Equal("3", game.TextOf("sealOfLevel"));
        game.Click("close");
        Assert.False(game.Menus.IsAnyMenuOpen);
        Assert.Equal(("3", $"7 / {CFormatter.GetNumberShort(CGameValuesConfig.PlayerLevelConfig.GetMaxCountXpPerLevel(3))}"), (game.TextOf("level"), game.TextOf("xp")));
        Assert.Equal((wallet.Crystals + 50, wallet.Gold + 50_000), Wallet());

        var paid = Wallet();
        game.Restart();
        Assert.Equal(paid, Wallet());

        (int Crystals, int Gold) Wallet() => (game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Hc), game.Player.PlayerCurrencies.GetValueCurrencyById(ECurrencyId.Gold));
    }
}
