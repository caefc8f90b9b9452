using Engine;
using VornEngine;

namespace Client;

/// <summary>Counts down to a moment of the server's clock.</summary>
public sealed class CTimeDisplay : Component
{
    private CServerTime serverTime = null!;
    private Func<string, string>? getTimeTextFunc;
    private Action? onReachedZero;
    private long lastTime;
    private long endTime;

    [Authored] private Label timeText = null!;

    /// <summary>In seconds.</summary>
    public long RemainingTime => CMath.Max(endTime - serverTime.EpochTime, 0);

    /// <param name="getTimeTextFunc">Puts the time into a sentence; none shows it as it is.</param>
    /// <param name="onReachedZero">Not called for a time that ran out while nobody counted.</param>
    public void Init(Func<string, string>? getTimeTextFunc = null, Action? onReachedZero = null)
    {
        this.getTimeTextFunc = getTimeTextFunc;
        this.onReachedZero = onReachedZero;
    }

    /// <param name="endTime">In unix seconds. One that has passed counts as reached at once.</param>
    public void SetTime(long endTime)
    {
        this.endTime = endTime;
        if (RemainingTime == 0)
            onReachedZero?.Invoke();
    }

    public void SetActive(bool active)
    {
        Enabled = active;
        if (active)
            UpdateTime(RemainingTime);
    }

    public void TryUpdateTime(long newTime)
    {
        if (newTime != lastTime)
            UpdateTime(newTime);
    }

    public void UpdateTime(long newTime)
    {
        if (newTime == 0 && lastTime == 1)
            onReachedZero?.Invoke();

        lastTime = newTime;
        var text = new SVornTimeSpan(newTime, SVornTimeSpan.DefaultFormatTwoParts).GetTime();
        timeText.Text = getTimeTextFunc?.Invoke(text) ?? text;
    }

    protected override void OnUpdate() => TryUpdateTime(RemainingTime);

    private void Ctor(CServerTime serverTime) => this.serverTime = serverTime;
}
