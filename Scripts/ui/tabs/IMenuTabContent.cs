namespace Client;

/// <summary>A page that wants to know when the menu around it opens and closes.</summary>
public interface IMenuTabContent
{
    void MenuOpen();

    void MenuClose();
}
