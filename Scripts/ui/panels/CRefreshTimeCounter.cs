/*
 * Shows a translated text and a time, both fetched anew in every frame while the line is active.
 * Init has to come before Refresh, because it supplies the condition that Refresh calls. Until
 * then isActive is false and OnUpdate leaves the delegates alone.
 */
using Engine;

namespace Client;

/// <summary>A line that tells when something is renewed.</summary>
public sealed class CRefreshTimeCounter : Component
{
    private CQrTranslation translation = null!;
    private Func<string> timeCounterMethod = null!;
    private Func<bool> isActiveCondition = null!;
    private string timeTextKey = "";
    private bool isActive;

    [Authored] private Label refreshText = null!;
    [Authored] private Label timeText = null!;

    /// <param name="isActiveCondition">Asked at every <see cref="Refresh"/>, not while the line is shown.</param>
    public void Init(string textKey, Func<string> timeCounterMethod, Func<bool> isActiveCondition)
    {
        timeTextKey = textKey;
        this.timeCounterMethod = timeCounterMethod;
        this.isActiveCondition = isActiveCondition;
        Refresh();
    }

    public void Refresh()
    {
        // The answer is kept for OnUpdate, so both labels and their updates switch together.
        isActive = isActiveCondition();
        refreshText.Enabled = timeText.Enabled = isActive;
    }

    public void SetTextKey(string key) => timeTextKey = key;

    protected override void OnUpdate()
    {
        if (!isActive)
            return;

        // Read in each frame, so a key given to SetTextKey shows without another Refresh.
        refreshText.Text = translation.GetText(timeTextKey);
        timeText.Text = timeCounterMethod();
    }

    private void Ctor(CQrTranslation translation) => this.translation = translation;
}
