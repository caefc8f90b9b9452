using System.Collections;
using Engine;

namespace Client;

/// <summary>The name of the open menu, and a line about it.</summary>
public sealed class CMenuInfo : Component
{
    [Authored] private Label menuNameText = null!;
    [Authored] private Label menuInformation = null!;
    [Authored] private ContentSizeFitter contentSizeFitter = null!;
    [Authored] private HorizontalLayout horizontalLayoutGroup = null!;

    public void ShowMenuName(string menuName)
    {
        Object.SetActive(true);
        menuNameText.Text = menuName;
        ResizeContent();
    }

    public void ShowMenuInfo(string information)
    {
        menuInformation.Text = information;
        ResizeContent();
    }

    public void ResetMenuInfo() => ShowMenuInfo("");

    public void SetActive(bool state)
    {
        Object.SetActive(state);
        if (state)
            ResizeContent();
    }

    public void ResizeContent()
    {
        if (Object.ActiveInHierarchy)
            Run(Resize());
    }

    private IEnumerator Resize()
    {
        SetLayoutEnabled(true);
        yield return null;
        SetLayoutEnabled(false);
    }

    private void SetLayoutEnabled(bool state)
    {
        contentSizeFitter.Enabled = state;
        horizontalLayoutGroup.Enabled = state;
    }
}
