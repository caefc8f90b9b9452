/*
 * Numbers the tabs by their place in tabsManager.Tabs, which CHeroesMenu indexes with these
 * values, so both orders must agree.
 */
namespace Client;

public partial class CHeroesMenu
{
    public enum ETab
    {
        Basic = 0,
        Upgrade = 1,
        Items = 2,
    }
}
