using Engine;

namespace Client;

/// <summary>The name of the open menu, and a line about it.</summary>
public sealed class CMenuInfo : Component
{
    [Authored] private Label menuNameText = null!;
    [Authored] private Label menuInformation = null!;

    /// <summary>Empty where there is nothing to tell.</summary>
    public string Information => menuInformation.Text;

    public void ShowMenuName(string menuName)
    {
        Object.SetActive(true);
        menuNameText.Text = menuName;
    }

    public void ShowMenuInfo(string information) => menuInformation.Text = information;

    public void ResetMenuInfo() => ShowMenuInfo("");

    public void SetActive(bool state) => Object.SetActive(state);
}
