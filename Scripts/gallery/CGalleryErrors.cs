/*
 * Makes its buttons when it starts, by copying a template. The values of EErrorState are read from
 * the enum, so a new one gets its button without a change here, while a dialog with its own method
 * needs a line in OnStart.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>A button for each error of the server and for all other dialogs.</summary>
public sealed class CGalleryErrors : Component
{
    private Container container = null!;
    private CErrorMessageManager errorMessageManager = null!;

    [Authored] private Button template = null!;
    [Authored] private Transform parent = null!;

    protected override void OnStart()
    {
        // Each pass has its own state, so each button keeps the error it was made for.
        foreach (var state in Enum.GetValues<EErrorState>())
            Add($"{(int)state}  {state}", () => errorMessageManager.ShowErrorState(state));
        Add("Banned", errorMessageManager.ShowBanDialog);
        Add("Old version", errorMessageManager.ShowBadGameVersionDialog);
        Add("No purchases", errorMessageManager.ShowPurchasingInitFailed);
        Add("Purchase under way", errorMessageManager.ShowPurchaseProcessing);
    }

    /// <summary>
    /// The template needs a Label on itself or below, or setting the caption throws.
    /// </summary>
    private void Add(string caption, Action show)
    {
        var button = container.Instantiate(template, parent);
        button.Name = caption;
        button.Object.GetInChildren<Label>()!.Text = caption;
        button.Click.Add(show);
    }

    private void Ctor(Container container, CErrorMessageManager errorMessageManager)
    {
        this.container = container;
        this.errorMessageManager = errorMessageManager;
    }
}
