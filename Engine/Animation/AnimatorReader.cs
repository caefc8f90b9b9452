/*
 * Turns the XML of an animator controller into an AnimatorGraph and a table of clips by slot.
 * ReadGraph collects the parameters and then the state names before it reads any state, because
 * speeds, conditions and transitions are stored as indices into those lists. Faults are noted on
 * the element concerned and reading goes on with a usable value, so one pass can report many. A
 * reader serves one root, as its lists fill up while it reads.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// Reads the text of an animator controller:
/// <code>
/// &lt;animator&gt;
///   &lt;float name="Speed" start="1"/&gt; &lt;bool name="Run"/&gt; &lt;trigger name="Hit"/&gt;
///   &lt;state name="Idle" slot="Idle" speed="Speed"&gt;&lt;to state="Run" when="Run" fade="0.1"/&gt;&lt;/state&gt;
///   &lt;state name="Run" slot="Run"&gt;&lt;to state="Idle" when="!Run"/&gt;&lt;/state&gt;
///   &lt;state name="Hit" slot="Hit"&gt;&lt;to state="Idle" after="1"/&gt;&lt;/state&gt;
///   &lt;any except="Dead"&gt;&lt;to state="Hit" when="Hit"/&gt;&lt;/any&gt;
/// &lt;/animator&gt;
/// </code>
/// Elements in upper case are <see cref="StateBehaviour"/>s of the state, or of the whole machine, that they stand in.
/// </summary>
/// <param name="findClip">Null only checks the text: neither its clips nor the classes of its behaviours need to be at hand.</param>
internal sealed class AnimatorReader(ContentElement root, Func<string, AnimationClip?>? findClip)
{
    private readonly ValueReader values = new(new ObjectNames());
    private readonly List<AnimatorParameter> parameters = [];
    private readonly Dictionary<string, AnimationClip?> clips = [];
    private string[] stateNames = [];

    public static AnimatorController Read(ContentElement root, Func<string, AnimationClip?>? findClip)
    {
        var reader = new AnimatorReader(root, findClip);
        var graph = reader.ReadGraph();
        // Comes after ReadGraph, once all that the reader understands has been asked for.
        root.CheckAllRead();
        return new AnimatorController(graph, reader.clips);
    }

    private AnimatorGraph ReadGraph()
    {
        // The element's own name is its kind in any case of letters, so <float> makes a Float. The
        // place in the list becomes the parameter's index.
        foreach (var element in root.Children)
            if (Enum.TryParse<ParameterKind>(element.Kind, ignoreCase: true, out var kind))
                parameters.Add(new AnimatorParameter(element.Text("name"), kind, element.Number("start", 0)));

        var states = root.All("state").ToArray();
        // All names are gathered before the first state is read, so a transition can lead to a
        // state further down.
        stateNames = [.. states.Select(state => state.Text("name"))];
        if (states.Length == 0)
            root.Fault("an animator needs a <state>");
        return new AnimatorGraph([.. parameters], [.. states.Select(ReadState)], ReadBehaviours(root));
    }

    private AnimatorStateEntry ReadState(ContentElement state)
    {
        var name = state.Text("name");
        // The slot falls back to the clip's name and then to the state's: name="Run" clip="Sprint"
        // gives the slot "Sprint".
        var slot = state.Text("slot", state.Text("clip", name));
        // A state that names no clip adds nothing here, so its slot plays nothing until an
        // AnimatorOverride or another state with that slot fills it.
        if (state.Has("clip"))
            clips[slot] = findClip?.Invoke(state.Text("clip"));

        // Less than 0 means no parameter, and Animator then multiplies the speed by 1.
        var speed = -1;
        if (state.Has("speed"))
            speed = Find(state, state.Text("speed"));

        // Transitions from <any> are put before the state's own, and Animator takes the first that
        // is ready, so they win when both are. A state not listed in "except" gets them even if
        // they lead back to itself.
        var common = root.All("any").Where(any => !any.Words("except").Contains(name)).SelectMany(any => any.All("to"));
        return new AnimatorStateEntry(name, slot, speed, state.Flag("backwards"), [.. common.Concat(state.All("to")).Select(ReadTransition)], ReadBehaviours(state));
    }

    /// <summary>
    /// Behaviours of unknown types come back as null and are dropped by OfType.
    /// </summary>
    private StateBehaviour[] ReadBehaviours(ContentElement owner) =>
        findClip == null ? [] : [.. owner.Children.Where(child => child.IsObject).Select(ReadBehaviour).OfType<StateBehaviour>()];

    private StateBehaviour? ReadBehaviour(ContentElement element)
    {
        if (ContentTypes.Find(element.Kind, typeof(StateBehaviour), element) is not { } type)
        {
            element.Fault($"unknown state behaviour '{element.Kind}'");
            return null;
        }

        // Made once for the controller, so animators that share it call the same instance and pass
        // themselves as the argument. Data kept in a behaviour's fields is therefore shared among
        // them.
        var behaviour = (StateBehaviour)AuthoredType.Of(type).Make();
        values.Fill(behaviour, element);
        ValueReader.CheckRequired(behaviour, element);
        return behaviour;
    }

    private AnimatorTransition ReadTransition(ContentElement to)
    {
        // Finds the first state of that name if several share it.
        var target = Array.IndexOf(stateNames, to.Text("state"));
        if (target < 0)
            to.Fault($"there is no state '{to.Text("state")}'");
        // An unknown target becomes state 0 to keep the index valid. Without "after" the -1 means
        // no waiting, and without "fade" the pose changes at once.
        return new AnimatorTransition(Math.Max(target, 0), [.. to.Words("when").Select(word => ReadCondition(to, word))], to.Number("after", -1), to.Number("fade", 0));
    }

    /// <summary>Reads <c>Run</c>, <c>!Run</c> and <c>Variant=2</c>.</summary>
    private TransitionCondition ReadCondition(ContentElement to, string word)
    {
        var equals = word.IndexOf('=', StringComparison.Ordinal);
        // Matches how Animator stores values: SetBool writes 1 or 0 and SetTrigger writes 1, so
        // "Run" asks for 1 and "!Run" for 0.
        if (equals < 0)
            return new TransitionCondition(Find(to, word.TrimStart('!')), word[0] == '!' ? 0 : 1);

        // For "Variant=2" the part behind the sign gives 2 and the part before it the parameter.
        // Animator tests for exact equality.
        if (!float.TryParse(word[(equals + 1)..], NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            to.Fault($"'{word}' compares with something that is no number");
        return new TransitionCondition(Find(to, word[..equals]), value);
    }

    private int Find(ContentElement user, string parameter)
    {
        var index = parameters.FindIndex(known => known.Name == parameter);
        if (index < 0)
            user.Fault($"there is no parameter '{parameter}'");
        // An unknown name gives 0 after its fault is noted, so the rest of the text can still be
        // checked.
        return Math.Max(index, 0);
    }
}
