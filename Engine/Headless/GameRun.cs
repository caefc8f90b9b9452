using System.Numerics;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// A game that a test plays. Time moves only when the test says so. An error in the log that the test does not expect fails it at
/// the end. Only one game runs at a time in a process.
/// </summary>
public sealed class GameRun : IDisposable
{
    private const int LongestLoad = 600;

    private static GameRun? current;

    private readonly Host host;
    private readonly LentFolders? folders;
    private readonly List<string> errors = [];
    private readonly List<string> expected = [];
    private readonly TestPlayer player;
    private Picture? picture;
    private bool isTakingPicture;
    private readonly int thread = Environment.CurrentManagedThreadId;
    private SynchronizationContext? mainThread;
    private Exception? lastException;

    /// <summary>The test has been told what the log says.</summary>
    private bool hasFailed;

    // The picture is complete only inside of a frame.
    static GameRun() => FrameLoop.At(Phase.EndOfFrame, () => current?.TakePicture());

    public GameRun(Host host, string scene, Action<Container>? bindings = null, ContentSource? content = null)
    {
        if (Interlocked.CompareExchange(ref current, this, null) != null)
            throw new InvalidOperationException("Another test runs a game right now: put the test's class into the collection 'Engine'");

        this.host = host;
        folders = LentFolders.AreLent ? null : new LentFolders();
        player = new TestPlayer(Fail, () => Step());
        try
        {
            Begin(scene, bindings, content);
        }
        catch
        {
            // Nobody gets this object to dispose of it.
            End();
            throw;
        }
    }

    /// <summary>How fast the player's machine draws.</summary>
    public int FramesPerSecond { get; set; } = 60;

    /// <summary>Draws every frame, for measuring. Otherwise a window draws only those that a test looks at, since drawing takes most of the time.</summary>
    public bool DrawsAll { get; set; }

    /// <summary>Where shots are saved.</summary>
    public static string PictureFolder { get; set; } = Path.Combine(AppContext.BaseDirectory, "Pictures");

    /// <param name="frames">How many frames to run.</param>
    /// <param name="seconds">How long each of them takes, if another time than usual. A player's machine may stall.</param>
    public void Step(int frames = 1, double? seconds = null) => RunFrames(frames, seconds ?? 1.0 / FramesPerSecond);

    /// <summary>One frame that takes as long as it takes, as for a player: for measuring.</summary>
    public void StepInRealTime() => RunFrames(1, null);

    public void Run(float seconds) => Step((int)MathF.Round(seconds * FramesPerSecond));

    public void RunUntil(Func<bool> condition, float within)
    {
        for (var frames = within * FramesPerSecond; frames > 0; frames--)
        {
            if (condition())
                return;
            Step();
        }
        if (!condition())
            Fail($"What the test waits for has not happened within {within} seconds");
    }

    public void Press(Key k) => player.Press(k);

    /// <summary>Clicks the middle of an object on a canvas, unless something lies in front of it.</summary>
    public void Click(string nameOrPath) => player.Click(nameOrPath);

    public void Click(Vector3 worldPoint) => player.Click(worldPoint);

    /// <summary>Clicks whatever is there.</summary>
    public void Click(Vector2 pixel) => player.Click(pixel);

    public void Drag(string from, Vector2 by) => player.Drag(from, by);

    public void Resize(int width, int height)
    {
        host.SetResolution(width, height, fullScreen: false);
        Step();
    }

    /// <summary>Gives the window the focus or takes it away.</summary>
    public void Focus(bool on)
    {
        host.SetFocus(on);
        Step();
    }

    /// <summary>Minimises the window, which pauses the game, or brings it back.</summary>
    public void Minimise(bool on)
    {
        host.SetMinimised(on);
        Step();
    }

    /// <summary>The first one in the scenes, active ones first. A name is the object's or a path below another one.</summary>
    public T Find<T>(string? name = null) where T : class
    {
        foreach (var inactive in (ReadOnlySpan<bool>)[false, true])
            foreach (var transform in Objects.FindAll<Transform>(inactive))
                if ((name == null || HasPath(transform, name)) && (transform as T ?? transform.Object.Get<T>()) is { } found)
                    return found;

        Fail(name == null ? $"There is no {typeof(T).Name}" : $"There is no {typeof(T).Name} on an object named '{name}'");
        return null!;
    }

    /// <summary>What stands on the label of that name, or on one below it.</summary>
    public string TextOf(string name)
    {
        foreach (var transform in Objects.FindAll<Transform>())
            if (HasPath(transform, name) && transform.Object.GetInChildren<TextGraphic>() is { } label)
                return label.Text;

        Fail($"Nothing active with a text is named '{name}'");
        return "";
    }

    /// <summary>What the screen shows, also saved for people to look at. The time does not move.</summary>
    public Picture Shot(string name)
    {
        (picture, isTakingPicture) = (null, true);
        Step(seconds: 0);
        picture!.Save(Path.Combine(PictureFolder, name + ".png"));
        return picture;
    }

    /// <summary>A service of the scene, or of the project.</summary>
    public T Resolve<T>()
    {
        var context = Scenes.Loaded.Select(scene => (Context?)scene.Context).FirstOrDefault(context => context is { HasRun: true }) ?? ProjectContext.Current;
        if (context is not { HasRun: true })
            Fail("No context has run in this scene");
        return context!.Container.Resolve<T>();
    }

    /// <summary>An error whose text has this part does not fail the test, but its absence does.</summary>
    public void Expect(string logPart) => expected.Add(logPart);

    public void Dispose()
    {
        if (current != this)
            return;

        End();
        if (hasFailed)
            return;

        var missing = expected.Where(part => !errors.Exists(error => error.Contains(part, StringComparison.Ordinal))).ToList();
        var unexpected = errors.Where(error => !expected.Exists(part => error.Contains(part, StringComparison.Ordinal))).ToList();
        if (unexpected.Count > 0)
            throw new GameRunException($"The log has errors:\n{string.Join('\n', unexpected)}{TellLastException()}");
        if (missing.Count > 0)
            throw new GameRunException($"The log misses an expected error: {string.Join(", ", missing)}");
    }

    internal static bool HasPath(Transform transform, string path)
    {
        var at = transform;
        foreach (var name in path.Split('/').Reverse())
        {
            if (at?.Name != name)
                return false;
            at = at.Parent;
        }
        return true;
    }

    private void Begin(string scene, Action<Container>? bindings, ContentSource? content)
    {
        AppDomain.CurrentDomain.FirstChanceException += NoteException;
        EngineLog.Received += NoteErrors;
        App.Start(host);
        mainThread = SynchronizationContext.Current;
        Device.Locale = "en-US";        // a test reads the same texts on every machine
        if (content != null)
            Content.Add(content);
        if (bindings != null)
            bindings(Container.Hiding = new Container("test"));
        Scenes.Load(scene);
        var frames = 0;
        do
        {
            if (frames++ > LongestLoad)
                Fail($"The scene '{scene}' does not load");
            Step();
        }
        while (Scenes.IsLoading);
    }

    private void RunFrames(int frames, double? seconds)
    {
        Time.StepByHand = seconds;
        var isSeen = DrawsAll || isTakingPicture || seconds == null || host is HeadlessHost;

        // xunit has a context of its own around each test, and would wait for good for what the game still awaits at the end.
        var test = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(mainThread);
        try
        {
            for (var i = 0; i < frames; i++)
                FrameLoop.RunFrame(isSeen);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(test);
        }
    }

    /// <summary>Leaves nothing behind that would make the next test fail.</summary>
    private void End()
    {
        try
        {
            App.Finish();
            host.Dispose();
        }
        finally
        {
            AppDomain.CurrentDomain.FirstChanceException -= NoteException;
            EngineLog.Received -= NoteErrors;
            Time.StepByHand = null;
            current = null;
            folders?.Dispose();
        }
    }

    /// <summary>This exception takes the place of the one that ended the test, if there was one. It would be missed.</summary>
    private string TellLastException() =>
        lastException == null || errors.Exists(error => error.Contains(lastException.Message, StringComparison.Ordinal)) ? "" : $"\nThe last exception was: {lastException.Message}";

    private void NoteException(object? sender, FirstChanceExceptionEventArgs e) => lastException = Environment.CurrentManagedThreadId == thread ? e.Exception : lastException;

    private void TakePicture()
    {
        if (!isTakingPicture)
            return;

        isTakingPicture = false;
        picture = new Picture(host.Width, host.Height, host.Graphics.ReadPixels(0, 0, 0, host.Width, host.Height));
    }

    private void Fail(string text)
    {
        hasFailed = true;
        lock (errors)
            throw new GameRunException(errors.Count == 0 ? text : $"{text}. The log has errors:\n{string.Join('\n', errors)}");
    }

    private void NoteErrors(string text, string stack, LogType type)
    {
        if (type is LogType.Log or LogType.Warning)
            return;

        lock (errors)
            errors.Add(text);
    }
}
