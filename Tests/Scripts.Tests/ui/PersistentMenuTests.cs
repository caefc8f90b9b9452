/*
 * Checks that CPersistentMenuManager keeps the menus and shop tab asked for until someone collects
 * them.
 */
using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class PersistentMenuTests
{
    [Fact]
    public void Screens_to_show_are_handed_over_once()
    {
        using var game = Headless.Start();
        var menus = new SceneObject("menus").Add<CPersistentMenuManager>();
        var told = 0;
        menus.OnAddedMenu.AddListener(() => told++);
        menus.SetMenusToShow(2, EMenuId.ShopMenu, EMenuId.QuestsMenu);
        menus.TryRemoveMenu(EMenuId.QuestsMenu);
        Assert.Equal((true, false, 2), (menus.IsMenuExists(EMenuId.ShopMenu), menus.IsMenuExists(EMenuId.QuestsMenu), menus.ShopTabIndex));

        // GetMenusToShow empties the list as it hands it over, so the ShopMenu returned here is
        // gone when the next two lines look.
        Assert.Equal([EMenuId.ShopMenu], menus.GetMenusToShow());
        Assert.False(menus.IsExistsAnyMenu());
        Assert.Empty(menus.GetMenusToShow());

        menus.SetMenusToShow();
        Assert.Equal(2, told);
    }
}
