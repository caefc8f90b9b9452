/*
 * Takes pictures of the gallery's pages in a real window for a person to look at; it asserts
 * nothing about them. Each page is opened by its tab, and some get further clicks and shots.
 */
namespace Scripts.Tests;

public class LookTests
{
    [WindowFact]
    public void Look()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        foreach (var page in (string[])["wallet", "rewards", "heroes", "notices"])
        {
            game.Click(page + "Tab");
            game.Run(seconds: 0.5f);
            game.Shot($"Look {page}");
            if (page == "wallet")
            {
                game.Click("gain5000");
                game.Click("gainOre");
                game.Run(0.5f);
                game.Shot("Look wallet2");
                // Gives the gains time to land, so that the next picture shows only the payment,
                // caught 0.2 seconds after its click.
                game.Run(1);
                game.Click("pay5000");
                game.Run(0.2f);
                game.Shot("Look wallet3");
            }
            if (page == "rewards")
            {
                game.Click("greyRewards");
                game.Run(0.1f);
                game.Shot("Look rewards2");
            }
            if (page == "notices")
            {
                game.Click("banners");
                game.Run(1);
                game.Shot("Look notices2");
            }
        }
    }
}
