using System.Diagnostics;

namespace Engine;

/// <summary>
/// A scene on its way. Before it is switched in, worker threads unpack its places and pictures, and its templates are read,
/// a few in each frame.
/// </summary>
public sealed class SceneLoad : IWaitable
{
    /// <summary>So much of a frame may go into reading, so that the loading screen keeps moving.</summary>
    private const double ReadingMilliseconds = 8;

    private Queue<string>? unread;
    private List<AssetLoad<Place>> places = [];
    private int templates;
    private bool isTidy;

    /// <param name="isUrgent">An even picture matters less than an early one.</param>
    internal SceneLoad(string name, bool additive, bool isUrgent = false) => (Name, IsAdditive, isTidy) = (name, additive, isUrgent);

    public string Name { get; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => IsDone ? 1 : unread == null ? 0 : 1 - unread.Count / (float)(templates + 1);

    /// <summary>The scene is switched in, or there is none of that name.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>Raised when the scene is switched in.</summary>
    public Signal Completed { get; } = new();

    public bool KeepWaiting => !IsDone;

    internal bool IsAdditive { get; }

    /// <summary>Goes on reading; true when nothing is left. Tests, which move the clock by hand, wait for all of it.</summary>
    internal bool Prepare()
    {
        if (unread == null)
        {
            var words = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
            unread = new Queue<string>(TemplateLibrary.UsedBy(Name, words));
            templates = unread.Count;
            places = [.. from bundle in Bundle.Loaded from name in bundle.NamesOf<Place>() where words.Contains(name) select bundle.LoadAsync<Place>(name)];
        }

        if (ArrivingTextures.HasFilledFrame)
            return false;

        var start = Stopwatch.GetTimestamp();
        while (unread.TryDequeue(out var name))
        {
            TemplateLibrary.Find(name);
            if (Time.StepByHand == null && Stopwatch.GetElapsedTime(start).TotalMilliseconds > ReadingMilliseconds)
                break;
        }
        if (unread.Count > 0 || !places.TrueForAll(place => place.IsDone) || ArrivingTextures.Any)
            return false;
        if (isTidy || places.Count == 0 || Time.StepByHand != null)
            return true;

        // All that was read leaves garbage. Its turn would come in the next frame, which is the longest one anyway.
        GC.Collect(generation: 1);
        isTidy = true;
        return false;
    }
}
