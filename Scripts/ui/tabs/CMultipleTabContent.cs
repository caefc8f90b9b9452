/*
 * Passes opening, closing and menu events on to a group of pages, of which only those that are
 * IMenuTabContent hear about the menu.
 */
using Engine;

namespace Client;

/// <summary>Several pages that one tab shows together.</summary>
public sealed class CMultipleTabContent : CTabContent, IMenuTabContent
{
    [Authored] private CTabContent[] tabContents = [];

    public override void Init()
    {
        base.Init();
        ForEach(static page => page.Init());
    }

    public void MenuOpen() => ForEach(static page => (page as IMenuTabContent)?.MenuOpen());

    public void MenuClose() => ForEach(static page => (page as IMenuTabContent)?.MenuClose());

    /// <summary>
    /// Replaces the base's own showing, so this object needs no canvas; each page shows itself.
    /// </summary>
    protected override void OnOpenStart() => ForEach(static page => page.Open());

    protected override void OnCloseEnd() => ForEach(static page => page.Close());

    /// <summary>
    /// Runs from the last page to the first.
    /// </summary>
    private void ForEach(Action<CTabContent> action)
    {
        for (var i = tabContents.Length - 1; i >= 0; i--)
            action(tabContents[i]);
    }
}
