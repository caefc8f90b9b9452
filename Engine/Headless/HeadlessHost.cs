/*
 * Answers for window and clock out of a HeadlessDevice, which holds the size, and two flags that
 * the Set methods change. RealNow and NextStep both return 0, so nothing here depends on real
 * time, and there are no events to read.
 */
namespace Engine;

/// <summary>Carries the game without a window. Size and focus change when a test says so.</summary>
internal sealed class HeadlessHost(int width, int height) : Host
{
    private readonly HeadlessDevice device = new(width, height);
    private bool hasFocus = true;
    private bool isMinimised;

    public override IGraphicsDevice Graphics => device;
    public override int Width => device.ScreenWidth;
    public override int Height => device.ScreenHeight;
    public override double RealNow => 0;
    public override bool HasFocus => hasFocus;
    public override bool IsMinimised => isMinimised;
    public override bool WantsToClose => false;

    public override double NextStep()
    {
        // Starts the draw count anew, so DrawCalls covers what was drawn since the latest step.
        device.BeginFrame();
        return 0;
    }

    public override void ReadEvents()
    {
    }

    public override void Show()
    {
    }

    /// <summary>
    /// Width and Height read the device, so they change at once; fullScreen has no effect.
    /// </summary>
    public override void SetResolution(int width, int height, bool fullScreen) => device.Resize(width, height);

    public override void SetFocus(bool on) => hasFocus = on;

    public override void SetMinimised(bool on) => isMinimised = on;

    public override void Dispose()
    {
    }
}
