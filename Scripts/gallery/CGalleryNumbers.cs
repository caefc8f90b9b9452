/*
 * Writes five sample numbers once in their short form, then starts an animated count, a countdown
 * and a loading bar. The countdown calls Restart when it reaches zero, so these three begin anew
 * in a loop, while the samples stay as they are.
 */
using Engine;

namespace Client;

/// <summary>Numbers and times as the screens of the game show them.</summary>
public sealed class CGalleryNumbers : Component
{
    private const int CountedSeconds = 95;

    private CServerTime serverTime = null!;

    [Authored] private Label counted = null!;
    [Authored] private Label examples = null!;
    [Authored] private CTimeDisplay countdown = null!;
    [Authored] private CLoadingBar progress = null!;

    protected override void OnStart()
    {
        examples.Text = string.Join("   ", ((long[])[999, 9_999, 12_345, 999_999, 1_234_567]).Select(CFormatter.GetNumberShort));
        progress.Init();
        Restart();
    }

    private void Restart()
    {
        counted.SetAnimatedNumberValue(0, 1_234_567, 1.2f, usePunchScale: true);
        countdown.Init(onReachedZero: Restart);
        // The display takes a moment, not a duration, so the server's time is read anew at each
        // restart and 95 seconds are added.
        countdown.SetTime(serverTime.EpochTime + CountedSeconds);
        countdown.SetActive(true);
        progress.SetStateText("Loading the old forest");
        progress.SetProgress("62%", 0.62f);
    }

    private void Ctor(CServerTime serverTime) => this.serverTime = serverTime;
}
