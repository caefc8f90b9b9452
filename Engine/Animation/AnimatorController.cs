namespace Engine;

/// <summary>
/// Says which clips an object plays and when: parameters, states with their clips, and transitions between them. Many
/// animators share one.
/// </summary>
public class AnimatorController : Asset
{
    private readonly Dictionary<string, AnimationClip?> clips;

    internal AnimatorController(AnimatorGraph graph, Dictionary<string, AnimationClip?> clips)
    {
        Graph = graph;
        this.clips = clips;
    }

    internal AnimatorGraph Graph { get; }

    internal IEnumerable<AnimationClip> Clips => clips.Values.OfType<AnimationClip>();

    /// <summary>Reads a controller. <paramref name="findClip"/> gives the clips that it names itself; slots stay open for overrides.</summary>
    public static AnimatorController Parse(ContentElement element, Func<string, AnimationClip?> findClip) => AnimatorReader.Read(element, findClip);

    /// <summary>Notes what is wrong with the text of a controller.</summary>
    public static void Check(ContentElement element) => AnimatorReader.Read(element, null);

    /// <summary>The clip that states with this slot play; null when it is empty.</summary>
    internal virtual AnimationClip? ClipIn(string slot) => clips.GetValueOrDefault(slot);
}
