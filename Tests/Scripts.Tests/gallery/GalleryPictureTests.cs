/*
 * Takes pictures of the gallery's pages, menus, dialogs, video and heroes in a real window. Each
 * test opens its own gallery and moves through it by clicks, keys and drags, running the game long
 * enough before each picture for the wanted moment to be on screen.
 */
using System.Numerics;
using Client;
using Engine;
using ServerData;

namespace Scripts.Tests;

/// <summary>Pictures for people to look at. The tests fail only when something cannot be shown or reached.</summary>
[Collection("Engine")]
public sealed class GalleryPictureTests
{
    /// <summary>
    /// Time given to a menu to finish its movement before it is pictured or the next click comes.
    /// </summary>
    private const float Movement = 0.4f;

    [WindowFact]
    public void Every_page_can_be_seen_in_windows_of_all_shapes()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        // One common wide shape, one narrower at 4:3 and one very wide at 7:3; with 13 pages this
        // makes 39 pictures.
        foreach (var (width, height) in ((int, int)[])[(1280, 720), (1024, 768), (1680, 720)])
        {
            game.Resize(width, height);
            // One step after the resize lets the game run in the new size before a page is opened.
            game.Step();
            foreach (var page in (string[])["menus", "errors", "widgets", "motion", "list", "sound", "languages", "coins", "wallet", "rewards", "heroes", "videos", "notices"])
            {
                // The page name serves both the tab's object name, such as "menusTab", and the
                // name of the picture, so a renamed tab has to be changed in this list too.
                game.Click(page + "Tab");
                game.Run(seconds: 0.12f);
                game.Shot($"Gallery {page} {width}x{height}");
            }
        }
    }

    [WindowFact]
    public void Menus_dialogs_and_messages_can_be_seen_over_the_gallery()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        game.Click("letterDoor");
        // Deliberately much shorter than Movement, to catch the letter while it is still opening.
        game.Run(seconds: 0.08f);
        game.Shot("Gallery letter opens");
        game.Run(Movement);
        game.Shot("Gallery letter");
        game.Click("drawer");
        game.Run(Movement);
        game.Shot("Gallery drawer over letter");
        // Closes the drawer on top before the click on "journey".
        game.Press(Key.Escape);
        game.Run(Movement);
        game.Click("journey");
        game.Run(Movement);
        game.Shot("Gallery journey");
        game.Click("home");
        game.Run(Movement);

        // The dialogs are raised through the error manager itself, not by a click in the gallery.
        var errors = game.Resolve<CErrorMessageManager>();
        errors.ShowErrorState(EErrorState.ConnectionTimeout);
        game.Run(Movement);
        game.Shot("Gallery dialog");
        errors.ShowBadGameVersionDialog();
        game.Run(Movement);
        game.Shot("Gallery dialog with two buttons");
        game.Press(Key.Escape);
        game.Run(Movement);

        game.Click("widgetsTab");
        // Both are clicked before the wait, so that one picture shows what each of them brings up.
        game.Click("hint");
        game.Click("switch");
        game.Run(Movement);
        game.Shot("Gallery tooltips");
    }

    [WindowFact]
    public void A_video_can_be_seen_that_ends_as_a_developer_says()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        game.Click("videosTab");
        game.Run(Movement);
        game.Click("playAd");
        game.Run(seconds: 12);
        game.Shot("Gallery video runs");
    }

    [WindowFact]
    public void Heroes_of_all_sizes_stand_in_their_scenes_and_one_inside_of_a_menu()
    {
        using var gallery = TestGallery.Open(window: true);
        var game = gallery.Run;
        game.Click("heroesDoor");
        game.Run(Movement);
        foreach (var hero in (string[])["samurai", "wardancer", "skull", "hellborn", "worm", "goblin"])
        {
            game.Click(hero);
            game.Run(seconds: 1);
            game.Shot($"Gallery hero {hero}");
        }
        // Turns the hero chosen last in the loop, the goblin.
        game.Drag("turnHero", new Vector2(120, -60));
        game.Run(seconds: 1);
        // Each press moves only one step, so several are needed before the hero is seen from near.
        for (var i = 0; i < 10; i++)
            game.Press(Key.PageUp);
        game.Run(seconds: 1);
        game.Shot("Gallery hero near");
        game.Click("home");
        game.Run(Movement);
        // Shows the gallery once the hero scene has been left, where anything left behind would be
        // seen.
        game.Shot("Gallery after heroes");
    }
}
