namespace Client;

/// <summary>A page that does something when the menu around it opens and closes, whether it is open itself or not.</summary>
public class CQrMenuTabContent : CTabContent, IMenuTabContent
{
    public bool MenuOpened { get; private set; }

    /// <summary>The player sees it.</summary>
    public bool TabIsActive => MenuOpened && IsOpen;

    public virtual void MenuOpen()
    {
        if (MenuOpened)
            return;

        MenuOpened = true;
        OnMenuOpen();
    }

    public virtual void MenuClose()
    {
        if (!MenuOpened)
            return;

        MenuOpened = false;
        OnMenuClose();
    }

    protected virtual void OnMenuOpen()
    {
    }

    protected virtual void OnMenuClose()
    {
    }
}
