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
}
