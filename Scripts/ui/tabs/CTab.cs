/*
 * Ties a button to its page, so that both change together. Init has to come before Open, since it
 * prepares the page.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A button with the page that it opens.</summary>
public sealed class CTab
{
    public readonly CEvent OnOpened = new();
    public readonly CEvent OnClosed = new();

    [Authored] private CTabButton button = null!;
    [Authored] private CTabContent content = null!;

    public CTabButton Button => button;
    public CTabContent Content => content;
    public bool IsOpen { get; private set; }

    public void Init(Action<CTab, bool> OnButtonClick)
    {
        // Passes false for force, so a click does not block the next request. A second Init would
        // add a second listener.
        button.Click.Add(() => OnButtonClick(this, false));
        content.Init();
    }

    public void Open()
    {
        button.SetOpened(true);
        content.Open();
        // Listeners still see the old IsOpen, which changes only afterwards.
        OnOpened.Invoke();
        IsOpen = true;
    }

    public void Close()
    {
        button.SetOpened(false);
        content.Close();
        OnClosed.Invoke();
        IsOpen = false;
    }

    public void Refresh() => content.Refresh();
}
