/*
 * Opens gallery menus by clicks, closes them with Escape and compares the ids in OpenedMenus after
 * each move.
 */
using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class GalleryTests
{
    /// <summary>
    /// Waited after every click and key press, so that the list is read once the menu has finished
    /// moving.
    /// </summary>
    private const float Movement = 0.6f;

    [Fact]
    public void Menus_stack_take_each_others_place_and_answer_to_Escape()
    {
        using var game = TestGallery.Open();
        var menus = game.Resolve<CQrMenuManager>();
        Click("letterDoor");
        Click("drawer");
        Assert.Equal([1001, 1002, 1003], Open());

        game.Press(Key.Escape);
        game.Run(Movement);
        Assert.Equal([1001, 1002], Open());

        // 1004 takes the place of 1002 instead of lying on top of it.
        Click("journey");
        Assert.Equal([1001, 1004], Open());

        game.Press(Key.Escape);
        game.Run(Movement);
        // Only 1001 is left by now, and Escape must not close it.
        game.Press(Key.Escape);
        game.Run(Movement);
        Assert.Equal([1001], Open());

        IEnumerable<int> Open() => menus.OpenedMenus.Select(menu => menu.GetMenuId());

        void Click(string name)
        {
            game.Click(name);
            game.Run(Movement);
        }
    }
}
