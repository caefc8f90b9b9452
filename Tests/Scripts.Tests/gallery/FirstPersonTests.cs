/*
 * Goes through the first person page of the gallery in a real window: hit arrows, weakness, shot
 * and cover, key binding and a purchase. All steps share one gallery, so each part puts back what
 * it has switched on before the next begins.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class FirstPersonTests
{
    [WindowFact]
    public void The_first_person_page_shows_hits_aims_binds_keys_and_sells()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        game.Expect("Nepodařilo se najít soubor");
        game.Click("firstPersonTab");
        game.Run(seconds: 0.5f);

        game.Click("hitLeft");
        game.Click("hitBehind");
        game.Click("hitRight");
        // The arrows are short-lived: all three are there after 0.2 seconds and gone 1.6 seconds
        // later.
        game.Run(seconds: 0.2f);
        Assert.Equal(3, Arrows());
        game.Shot("First person hits");
        game.Run(seconds: 1.6f);
        Assert.Equal(0, Arrows());
        game.Click("weak");
        game.Run(seconds: 1);
        game.Shot("First person weak");
        // The button is a switch, and the second click ends the weak state before the shot is
        // pictured.
        game.Click("weak");

        game.Click("shoot");
        game.Run(seconds: 0.12f);
        game.Shot("First person shot");
        game.Click("cover");
        Assert.False(game.Find<CGalleryCrosshair>().Object.ActiveSelf);
        game.Click("cover");
        Assert.True(game.Find<CGalleryCrosshair>().Object.ActiveSelf);

        game.Click("bind");
        // A key serves one action only: giving Space to Duck takes it from Jump, and discarding
        // brings both old keys back.
        Assert.Equal(("Jump: no key", "Duck: Space"), (game.TextOf("jumpKey"), game.TextOf("duckKey")));
        game.Shot("First person keys");
        game.Click("discardKeys");
        Assert.Equal(("Jump: Space", "Duck: C"), (game.TextOf("jumpKey"), game.TextOf("duckKey")));

        game.Click("buyCloud");
        game.Step(2);
        game.Shot("First person purchase");
        game.Click("succeed");
        Assert.Equal("Bought", game.TextOf("purchase"));
        game.Click("buyCloud");
        game.Click("fail");
        Assert.Equal("Not bought: Unknown", game.TextOf("purchase"));

        // Counts the images below the arrows object anew at each call.
        int Arrows() => game.Find<RectTransform>("arrows").Object.GetAllInChildren<Image>().Length;
    }
}
