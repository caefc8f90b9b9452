/*
 * Follows the messages about missing currency or a missing level to the places they point to, and
 * back again. Each test opens a screen, brings up the message, takes one of its ways out and then
 * presses Escape. What counts is the menu that is open in the end, which must be the one where the
 * player began.
 */
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>What the player is told when something is missing, and where that leads.</summary>
[Collection("Engine")]
public sealed class ShortageTests
{
    [Fact]
    public void Whoever_lacks_gold_finds_the_trader_again_after_the_shop_or_right_away()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        game.Open(EMenuId.TraderMenu);
        Lack();
        Assert.Equal("-150", game.TextOf("amountMissing"));
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.TraderMenu));

        // The first message was closed with Escape and led straight back; this one takes the
        // detour through the shop, which must end at the trader too.
        Lack();
        game.Click("sources/shop");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.ShopMenu));
        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.TraderMenu));

        void Lack()
        {
            // The menu named here is the one to return to, and the negative amount is shown as it
            // is, "-150".
            game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.Gold, -150), EMenuId.TraderMenu, isAddAction: false);
            game.Run.Run(1);
        }
    }

    [Fact]
    public void The_way_from_the_heroes_to_the_trader_leaves_their_number_behind()
    {
        using var game = new TestGame(CampaignPlayer.Prepare);
        game.Open(EMenuId.HeroesMenu);
        game.Menus.OpenNotEnoughCurrencyMenu(new SCurrency(ECurrencyId.HeroXpPotion, 0), EMenuId.HeroesMenu, isAddAction: true);
        game.Run.Run(1);
        game.Click("sources/trader");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.TraderMenu));
        // The heroes' count stands in a header text that the trader shows empty. It has to be
        // cleared on the way there and filled again on the way back, or one screen would show the
        // other's text.
        Assert.Equal("", game.TextOf("header/names/info"));

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.Equal("15/50", game.TextOf("header/names/info"));
    }

    [Theory]
    [InlineData(EMenuId.GameModes, "arena")]
    [InlineData(EMenuId.HeroesMenu, "itemsTab")]
    public void Whoever_lacks_a_level_is_led_to_the_missions_and_comes_back(EMenuId menu, string locked)
    {
        // The player must still lack the level for both places, as the click on the locked one has
        // to bring up the message with "goto".
        using var game = new TestGame(player => player.SkipTutorial = ETutorialSequenceId.RankUp);
        game.Open(menu);
        game.Click(locked);
        game.Click("goto");
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(EMenuId.QuestsMenu));

        game.Run.Press(Key.Escape);
        game.Run.Run(1);
        Assert.True(game.Menus.IsCurrentMenu(menu));
    }
}
