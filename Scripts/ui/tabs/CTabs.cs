using Engine;

namespace Client;

/// <summary>Pages of which one is open. A click on the open one's button refreshes it.</summary>
public class CTabs : Component
{
    private bool inited;

    /// <summary>The next request to open a tab does nothing, so that a screen keeps the tab that it was sent to.</summary>
    private bool forceOpenTab;

    public List<CTab> Tabs { get; private set; } = [];
    public CTab? OpenedTab { get; private set; }
    public virtual CTab? DefaultTab => null;

    public virtual List<CTab> GetTabs() => [];

    public virtual void Init()
    {
        if (inited)
            return;

        inited = true;
        Tabs = GetTabs();
        foreach (var tab in Tabs)
        {
            tab.Init(OpenTab);
            tab.Close();
        }
        OpenTab(DefaultTab);
    }

    public virtual void Refresh() => OpenTab(DefaultTab);

    public void RefreshCurrentTab() => OpenTab(OpenedTab);

    /// <param name="tab">None closes the open one.</param>
    /// <param name="force">Keeps the tab open at the next call, which usually opens the default one.</param>
    public virtual void OpenTab(CTab? tab, bool force = false)
    {
        if (forceOpenTab)
        {
            forceOpenTab = false;
            return;
        }

        forceOpenTab = force;
        if (tab == OpenedTab)
        {
            OpenedTab?.Refresh();
            return;
        }

        OpenedTab?.Close();
        OpenedTab = tab;
        tab?.Open();
    }
}
