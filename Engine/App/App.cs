using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using VornEngine;

namespace Engine;

/// <summary>The running program.</summary>
public static class App
{
    private static readonly Lock PostLock = new();
    private static List<Action> posted = [];
    private static List<Action> running = [];
    private static bool hadFocus, wasPaused;
    private static double sparedUntil;
    private static SynchronizationContext? usualContext;
    private static MainThread? mainThread;

    static App() => StaticState.OnRestart(Restart);

    public static Signal<bool> FocusChanged { get; } = new();
    public static Signal<bool> PauseChanged { get; } = new();

    /// <summary>The system is short of memory.</summary>
    public static Signal LowMemory { get; } = new();

    public static Signal Quitting { get; } = new();

    public static string Identifier { get; set; } = "quellrun";
    public static string Version { get; set; } = typeof(App).Assembly.GetName().Version!.ToString(3);
    public static bool IsDevelopment { get; set; }

    /// <summary>This is the last frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Frames a second; 0 follows the screen.</summary>
    public static int TargetFrameRate { get; set; }

    /// <summary>From 0, the plainest.</summary>
    public static int QualityLevel { get; set; }

    internal static Host? Host { get; private set; }

    internal static bool IsProcessorSpared => Time.RealNow < sparedUntil;

    /// <summary>Runs the game until it quits.</summary>
    public static void Run(Host host, string firstScene)
    {
        Start(host);
        using var interrupt = QuitOn(PosixSignal.SIGINT);
        using var end = QuitOn(PosixSignal.SIGTERM);
        using var hangUp = QuitOn(PosixSignal.SIGHUP);
        using (SoundMix.PlayOn(host))
        {
            Scenes.Load(firstScene);
            while (!IsQuitting)
                FrameLoop.RunFrame();
            Finish();
        }
    }

    /// <summary>Lets frames come slowly for the next second: where the processor draws, each takes time from its other work.</summary>
    public static void SpareProcessor() => sparedUntil = Time.RealNow + 1;

    /// <summary>Queues an action for the main thread's next frame. Any thread may call it.</summary>
    public static void Post(Action action)
    {
        lock (PostLock)
            posted.Add(action);
    }

    /// <summary>Shows a page in the player's browser. Only https addresses open; for others, or without a browser, there is a line in the log.</summary>
    public static void OpenUrl(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
        {
            EngineLog.Write(LogType.Warning, $"'{url}' is not opened: only https addresses are");
            return;
        }

        // The address is one argument of one program, so nothing in it can become a command.
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address.AbsoluteUri]);
        try
        {
            Process.Start(start)?.Dispose();
        }
        catch (Win32Exception fault)
        {
            EngineLog.Write(LogType.Warning, $"no browser opens {address}: {fault.Message}");
        }
    }

    /// <summary>What stands over the window, and in the system's list of windows.</summary>
    public static string Title
    {
        get => Host?.Title ?? "";
        set => Host?.Title = value;
    }

    /// <summary>The player looks at this window, as far as the system can tell.</summary>
    public static bool HasFocus => Host?.HasFocus ?? true;

    /// <summary>Gives the window the picture by which players find it among others.</summary>
    public static void SetIcon(Sprite icon) => Host?.SetIcon(icon);

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    internal static void Start(Host host)
    {
        StaticState.Restart();
        Host = host;
        GraphicsDevice.Use(host.Graphics);
        hadFocus = host.HasFocus;
        usualContext = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread = new MainThread());
        Resources.Open();
    }

    /// <summary>Every OnQuit runs before anything is destroyed.</summary>
    internal static void Finish()
    {
        Quitting.Raise();
        Life.TellQuit();
        Scenes.UnloadAll();
        mainThread = null;
        SynchronizationContext.SetSynchronizationContext(usualContext);
        Host = null;
    }

    /// <summary>In <see cref="Phase.Clock"/>.</summary>
    internal static void ReadClock()
    {
        var passed = Host?.NextStep() ?? 0;
        Time.Advance(Time.StepByHand ?? passed);
    }

    /// <summary>In <see cref="Phase.Window"/>.</summary>
    internal static void ReadWindow()
    {
        if (Host is not { } host)
            return;

        host.ReadEvents();
        if (host.HasFocus != hadFocus)
        {
            hadFocus = host.HasFocus;
            if (!hadFocus)
                EventSystem.Current.Cancel();
            Life.TellFocus(hadFocus);
            FocusChanged.Raise(hadFocus);
        }
        if (host.IsMinimised != wasPaused)
        {
            wasPaused = host.IsMinimised;
            Life.TellPause(wasPaused);
            PauseChanged.Raise(wasPaused);
        }
        if (host.WantsToClose)
            Quit();
    }

    /// <summary>In <see cref="Phase.Posted"/>.</summary>
    internal static void RunPosted()
    {
        if (Time.StepByHand != null)
            BackgroundWork.WaitForAll();

        lock (PostLock)
            (posted, running) = (running, posted);

        foreach (var action in running)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                EngineLog.Write(fault);
            }
        }
        running.Clear();
    }

    /// <summary>Lets the game end in its own way when the system or a terminal asks for it. Whoever asks twice does not want to wait.</summary>
    private static PosixSignalRegistration QuitOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, asked =>
    {
        asked.Cancel = !IsQuitting;
        Quit();
    });

    private static void Restart()
    {
        lock (PostLock)
            posted.Clear();
        FocusChanged.RemoveAll();
        PauseChanged.RemoveAll();
        LowMemory.RemoveAll();
        Quitting.RemoveAll();
        (wasPaused, IsQuitting, sparedUntil) = (false, false, 0);
        Time.Restart();
        Routines.Restart();
    }

    /// <summary>Brings whatever follows an <c>await</c> back to the main thread. What is still awaited when a game ends does not go on in the next one.</summary>
    private sealed class MainThread : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state)
        {
            if (this == mainThread)
                App.Post(() => d(state));
        }
    }
}
