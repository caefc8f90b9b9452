using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The game in a window of the player's system.</summary>
public sealed class WindowHost : Host
{
    private const int SmallestWidth = 300;
    private const int SmallestHeight = 200;
    private const int FramesWhileMinimised = 10;
    private const int FramesWhileSparing = 15;

    /// <summary>In pixels: what the window's own bar and those of the system take at most.</summary>
    private const int HeightOfBars = 80;

    /// <summary>
    /// The screen itself sets the pace where there is a graphics card. Its rate is known in whole numbers only: 59.94 is told
    /// as 59, and waiting that long would miss a picture every second.
    /// </summary>
    private const double FasterThanScreen = 1.1;

    /// <summary>Asking for the screen's rate takes too long for every frame, and the player may move the window to another screen.</summary>
    private const double SecondsBetweenRates = 1;

    private readonly long start = Stopwatch.GetTimestamp();
    private readonly WindowDevice device;
    private readonly WindowInput input = new();
    private readonly ScreenSaver screenSaver = new();
    private CursorMode cursor;
    private (int Width, int Height) size;
    private double lastFrame;
    private double nextShow;
    private int rate;
    private double nextRate;
    private bool showsLate;
    private int scenes;
    private bool wantsToClose;
    private string title;

    /// <summary>Fails with a clear message when the system has no screen, no OpenGL 3.3 or a processor without the window library.</summary>
    /// <param name="growsOnDenseScreens">There a window of so many pixels would be tiny.</param>
    public WindowHost(string title, int width, int height, bool visible = true, bool growsOnDenseScreens = false)
    {
        if (LinuxScreen.WhatIsMissing() is { } missing)
            throw new NoWindowException($"no window opens: {missing}");
        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out _))
            throw new NoWindowException($"no window opens: there is no window library for {RuntimeInformation.RuntimeIdentifier}");

        this.title = title;
        LinuxMemory.GiveBackLargeBlocks();
        WindowLog.Listen();
        // Unless it always runs, the game stands still while it is minimised and loses its server.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | (visible ? 0 : ConfigFlags.HiddenWindow));
        // The system takes its time for a window.
        Task.Run(SystemFonts.Prepare);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        if (!Raylib.IsWindowReady())
            throw new NoWindowException(NoWindowException.NoDriver);

        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        FitIntoScreen(width, height);
        if (growsOnDenseScreens)
            FollowDensity(width, height);
        device = new WindowDevice();
    }

    /// <summary>
    /// Whether mouse, keyboard and gamepad of the system count, and which window they belong to. Tests bring their own, and
    /// several run side by side: each new window takes the focus from the others, which would give up their clicks.
    /// </summary>
    public bool ReadsDevices { get; init; } = true;

    public override string Title
    {
        get => title;
        set => Raylib.SetWindowTitle(title = value);
    }

    public override IGraphicsDevice Graphics => device;
    public override int Width => device.ScreenWidth;
    public override int Height => device.ScreenHeight;

    public override int RefreshRate
    {
        get
        {
            if (RealNow >= nextRate)
                (rate, nextRate) = (Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()), RealNow + SecondsBetweenRates);
            return rate > 0 ? rate : base.RefreshRate;
        }
    }

    public override IReadOnlyList<Resolution> Resolutions => [.. Common.Where(FitsScreen)];
    public override double RealNow => Stopwatch.GetElapsedTime(start).TotalSeconds;
    public override bool HasFocus => !ReadsDevices || Raylib.IsWindowFocused();
    public override bool IsMinimised => Raylib.IsWindowMinimized();
    public override bool WantsToClose => wantsToClose;

    private double SecondsOfFrame => 1 / (
        IsMinimised ? FramesWhileMinimised
        : App.IsProcessorSpared ? FramesWhileSparing
        : App.TargetFrameRate > 0 ? App.TargetFrameRate
        : device.IsSoftware ? RefreshRate : RefreshRate * FasterThanScreen);

    private static Color32 WithoutAlpha(Color32 color) => color.A == 0 ? color : new(Share(color.R, color.A), Share(color.G, color.A), Share(color.B, color.A), color.A);

    private static byte Share(byte part, byte alpha) => (byte)Math.Min(255, part * 255 / alpha);

    private static IEnumerable<Resolution> Common =>
        [new(1280, 720), new(1366, 768), new(1600, 900), new(1920, 1080), new(2560, 1440), new(3440, 1440), new(3840, 2160)];

    public override double NextStep()
    {
        var now = RealNow;
        var step = now - lastFrame;
        lastFrame = now;
        device.BeginFrame();
        return step;
    }

    public override void ReadEvents()
    {
        Raylib.PollInputEvents();
        wantsToClose |= Raylib.WindowShouldClose();     // it is told only once, and events are read more often than asked for
        device.ReadSize();
        if (ReadsDevices)
            input.Read(Width, Height);
        ShowCursor();
        if (Screen.KeepAwake)
            screenSaver.HoldOff(RealNow);
        if (size == (Width, Height))
            return;

        // Pictures of the old size would never be asked for again.
        size = (Width, Height);
        RenderTexture.ReleaseUnused();
    }

    public override void Show()
    {
        // Reading once more in the middle of a long frame keeps quick clicks from being lost.
        ReadEvents();
        if (device.OwesPicture)
            device.Show();
        nextShow = Math.Max(nextShow + SecondsOfFrame, RealNow - SecondsOfFrame);
        if (ShowsLate())
            device.ShowLater();
        else
            device.Show();
        if (Time.StepByHand == null)
            WaitForNextFrame();
    }

    public override unsafe void SetIcon(Sprite icon)
    {
        var (all, rect) = (icon.Texture, icon.Rect);
        var (width, height) = ((int)rect.Width, (int)rect.Height);
        var texture = (Color32*)Rlgl.ReadTexturePixels((uint)all.Handle, all.Width, all.Height, Raylib_cs.PixelFormat.UncompressedR8G8B8A8);
        if (texture == null)
            return;

        // The system wants the highest row first, and colours without their alpha.
        var pixels = new Color32[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                pixels[y * width + x] = WithoutAlpha(texture[((int)rect.Y + height - 1 - y) * all.Width + (int)rect.X + x]);
        Raylib.MemFree(texture);
        fixed (Color32* first = pixels)
            Raylib.SetWindowIcon(new Raylib_cs.Image { Data = first, Width = width, Height = height, Mipmaps = 1, Format = Raylib_cs.PixelFormat.UncompressedR8G8B8A8 });
    }

    public override void SetResolution(int width, int height, bool fullScreen)
    {
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != fullScreen)
            Raylib.ToggleBorderlessWindowed();
        if (!fullScreen)
            Raylib.SetWindowSize(Math.Max(width, SmallestWidth), Math.Max(height, SmallestHeight));
    }

    public override IDisposable? OpenSound() => SoundCard.Open();

    public override void Dispose()
    {
        if (Raylib.IsWindowReady())
            Raylib.CloseWindow();
    }

    /// <summary>How large a screen is, is only known once there is a window.</summary>
    private static void FitIntoScreen(int width, int height)
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (widest, highest) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (widest <= 0 || highest <= 0 || (width <= widest && height + HeightOfBars <= highest))
            return;

        Raylib.SetWindowSize(Math.Min(width, widest), Math.Min(height, highest));
        // Made smaller again by the player, the window goes back to this place. Windows would leave its bar above the screen.
        Raylib.SetWindowPosition(0, OperatingSystem.IsWindows() ? HeightOfBars / 2 : 0);
        // The system knows where its bars are, and leaves the window's own one in sight.
        if (!Raylib.IsWindowHidden())
            Raylib.MaximizeWindow();
    }

    /// <summary>Takes as much room as on an ordinary screen, as far as there is some.</summary>
    private static void FollowDensity(int width, int height)
    {
        // Macs measure windows by that room themselves.
        var density = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X;
        var monitor = Raylib.GetCurrentMonitor();
        var (widest, highest) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var growth = Math.Min(density, Math.Min((float)widest / width, (highest - HeightOfBars * density) / height));
        if (growth <= 1)
            return;

        (width, height) = ((int)(width * growth), (int)(height * growth));
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((int)corner.X + (widest - width) / 2, (int)corner.Y + (highest - height) / 2);
    }

    private static bool FitsScreen(Resolution resolution)
    {
        var monitor = Raylib.GetCurrentMonitor();
        return resolution.Width <= Raylib.GetMonitorWidth(monitor) && resolution.Height <= Raylib.GetMonitorHeight(monitor);
    }

    private void ShowCursor()
    {
        var wanted = Cursor.Locked ? CursorMode.Locked : Cursor.Visible && Cursor.Image == null ? CursorMode.Visible : CursorMode.Hidden;
        if (wanted == cursor)
            return;

        if (cursor == CursorMode.Locked)
            Raylib.EnableCursor();
        cursor = wanted;
        switch (wanted)
        {
            case CursorMode.Visible:
                Raylib.ShowCursor();
                break;
            case CursorMode.Hidden:
                Raylib.HideCursor();
                break;
            case CursorMode.Locked:
                Raylib.DisableCursor();
                break;
        }
    }

    /// <summary>
    /// Without a graphics card, waiting until the other cores have drawn a scene takes a quarter of a frame. Who has no time
    /// for that begins the next one meanwhile, and goes on so until there is time to spare: changing often would jerk. Other
    /// pictures are shown at once, because something may be loaded after them.
    /// </summary>
    private bool ShowsLate()
    {
        var hasScene = SceneRenderer.Pictures != scenes;
        scenes = SceneRenderer.Pictures;
        return showsLate = device.IsSoftware && hasScene && nextShow - RealNow < (showsLate ? SecondsOfFrame / 2 : 0);
    }

    /// <summary>Sleeping is inexact by a millisecond or more, so the last bit is spent waiting awake.</summary>
    private void WaitForNextFrame()
    {
        const double inexact = 0.002;
        while (nextShow - RealNow is > 0 and var left)
            if (left > inexact)
                Thread.Sleep((int)((left - inexact) * 1000));
            else
                Thread.SpinWait(50);
    }

    private enum CursorMode
    {
        Visible,
        Hidden,
        Locked,
    }
}
