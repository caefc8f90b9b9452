/*
 * Turns the text of poses and clips into movements whose keys hold one joint pose per bone of the
 * skeleton. ReadMovements picks the clip variant for the stances, ReadMovement splits its
 * timelines, and Fit builds each pose a key names by laying it over the pose it is based on. Apply
 * then reads the words for one bone and mirrors them on the right side. ReadLimbs stands apart and
 * only finds the bones of arms and legs. Mistakes in the text are reported through Fault, after
 * which a substitute is used.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Reads the poses and clips of a kind of body and fits them to one skeleton. Poses of the right side
/// mirror the left: positive x is outwards for both.
/// </summary>
internal sealed class MotionReader
{
    private const string Standing = "stand";

    private readonly ContentElement motion;
    private readonly Skeleton skeleton;
    private readonly string[] stances;
    private readonly string[] missing;
    private readonly Dictionary<string, ContentElement> poses;
    /// <summary>
    /// Finished poses by name. Keys share these arrays, so nothing may write to one once Fit has
    /// stored it.
    /// </summary>
    private readonly Dictionary<string, JointPose[]> fitted = [];

    /// <param name="stances">How the figure stands and holds its weapon; poses and clips may have a variant 'name.stance' for each.</param>
    /// <param name="missing">Bones that this kind of body does without, though others of its movement have them.</param>
    public MotionReader(ContentElement motion, Skeleton skeleton, string[] stances, string[] missing)
    {
        this.motion = motion;
        this.skeleton = skeleton;
        this.stances = stances;
        this.missing = missing;
        // Variants are entries of their own, under their full name with the stance. Two poses of
        // the same name make this throw.
        poses = motion.All("pose").ToDictionary(pose => pose.Text("name"));
    }

    public Limb[] ReadLimbs() => [.. motion.All("limb").SelectMany(ReadLimb)];

    /// <summary>One movement for each clip of the body, in the first variant that fits a stance. A clip can be 'like' another one.</summary>
    public Movement[] ReadMovements()
    {
        var clips = motion.All("clip").ToDictionary(clip => clip.Text("name"));
        // A name with a dot is a variant and makes no movement of its own; it is only reached
        // through the plain clip of that name.
        return [.. clips.Keys.Where(name => !name.Contains('.', StringComparison.Ordinal)).Select(name => ReadMovement(name, Variant(clips, name)))];
    }

    private ContentElement Variant(Dictionary<string, ContentElement> clips, string name)
    {
        // The first stance with a variant wins: for stances a and b, 'walk.a' goes before
        // 'walk.b', and 'walk' serves if neither exists.
        var clip = clips[stances.Select(stance => $"{name}.{stance}").FirstOrDefault(clips.ContainsKey, name)];
        if (!clip.Has("like"))
            return clip;

        // The other clip replaces this one entirely, with its loop flag, faces and events, and its
        // own variants are tried again. Only the name of the movement stays that of the first
        // clip.
        if (clips.ContainsKey(clip.Text("like")))
            return Variant(clips, clip.Text("like"));

        clip.Fault($"there is no clip '{clip.Text("like")}'");
        return clip;
    }

    private IEnumerable<Limb> ReadLimb(ContentElement element)
    {
        var (uppers, lowers, ends) = (Find(element, element.Text("start")), Find(element, element.Text("middle")), Find(element, element.Text("end")));
        // The bones found for start, middle and end are matched by position, so the three lists
        // must name the sides in the same order. The shortest list sets the number of limbs.
        for (var i = 0; i < Math.Min(uppers.Count, Math.Min(lowers.Count, ends.Count)); i++)
            yield return new Limb(uppers[i], lowers[i], ends[i], Mirror.If(IsRight(ends[i]), element.Vector3("bends", Vector3.UnitZ)),
                element.Flag("planted"), skeleton.Bones[uppers[i]].Tip.Length() + skeleton.Bones[lowers[i]].Tip.Length());
    }

    private Movement ReadMovement(string name, ContentElement clip)
    {
        // Applies to keys without a third word: 'keys' of '0 stand, 0.4 raise snap' gives the
        // second key Snap and the first this one. Keys are not sorted, so they must be written in
        // order of time; the last one sets the length.
        var usual = clip.Flag("loop") ? Arrival.Flow : Arrival.Smooth;
        var keys = new List<PoseKey>();
        foreach (var words in Timeline(clip, "keys"))
            keys.Add(new PoseKey(clip.ToNumber("keys", words[0]), Fit(clip, words[1]), words.Length > 2 ? ReadName<Arrival>(clip, words[2]) : usual));
        // Sampling always blends between two neighbouring keys, so a clip with fewer gets two
        // untouched poses, one second apart.
        if (keys.Count < 2)
        {
            clip.Fault("a clip needs two keys");
            keys = [new PoseKey(0, new JointPose[skeleton.Bones.Count], usual), new PoseKey(1, new JointPose[skeleton.Bones.Count], usual)];
        }

        return new Movement(name, clip.Flag("loop"), [.. keys],
            [.. Timeline(clip, "face").Select(words => (clip.ToNumber("face", words[0]), ReadName<Expression>(clip, words[1])))],
            [.. Timeline(clip, "events")
                .Select(words => new ClipEvent(clip.ToNumber("events", words[0]), words[1], words.Length > 2 ? (int)clip.ToNumber("events", words[2]) : null))
                .OrderBy(moment => moment.Time)]);
    }

    /// <summary>Moments parted by commas: seconds, a name and more.</summary>
    private static IEnumerable<string[]> Timeline(ContentElement clip, string attribute)
    {
        foreach (var moment in clip.Text(attribute, "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var words = moment.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Callers read the first two words without checking, so shorter moments are reported
            // and left out here.
            if (words.Length > 1)
                yield return words;
            else
                clip.Fault($"'{moment}' in '{attribute}' needs seconds and a name");
        }
    }

    private static T ReadName<T>(ContentElement clip, string word) where T : struct, Enum
    {
        // A word that does not parse leaves the enum's zero value, which is Smooth for an arrival.
        if (!Enum.TryParse<T>(word, ignoreCase: true, out var value))
            clip.Fault($"'{word}' is none of {string.Join(", ", Enum.GetNames<T>())}");
        return value;
    }

    /// <summary>
    /// What a pose leaves open comes from the pose that it is 'like', by default the way the figure stands.
    /// The variants for the figure's stances are laid over the common pose.
    /// </summary>
    private JointPose[] Fit(ContentElement user, string name)
    {
        if (fitted.TryGetValue(name, out var known))
            return known;

        // The spread copies the base pose, so that changes made here do not reach the stored one.
        // The base already contains its own stance variants, and this pose goes on top of them.
        // Standing starts from all zeros, which ends the recursion.
        JointPose[] result = name == Standing ? new JointPose[skeleton.Bones.Count] : [.. Fit(user, poses.TryGetValue(name, out var pose) ? pose.Text("like", Standing) : Standing)];
        if (poses.TryGetValue(name, out var common))
            Apply(common, result);
        else
            user.Fault($"there is no pose '{name}'");
        // All matching variants are applied, in order, so a later stance overrides an earlier one.
        // Clips differ: there only the first match counts.
        foreach (var stance in stances)
            if (poses.TryGetValue($"{name}.{stance}", out var variant))
                Apply(variant, result);
        return fitted[name] = result;
    }

    private void Apply(ContentElement pose, JointPose[] joints)
    {
        // Every attribute but these two is taken as the name of a bone, and one name may stand for
        // several bones.
        foreach (var bone in pose.AttributeNames.Where(name => name is not ("name" or "like")).ToArray())
            foreach (var index in Find(pose, bone))
                Apply(pose, bone, ref joints[index], IsRight(index));
    }

    /// <summary>
    /// Changes only the parts that are named; the rest stays as the base pose left it. Words act in
    /// order, so a later one can undo an earlier one.
    /// </summary>
    private static void Apply(ContentElement pose, string attribute, ref JointPose joint, bool isMirrored)
    {
        var words = new Queue<string>(pose.Words(attribute));
        // Mirroring across x keeps the turn around x and reverses the other two: 10 20 30 becomes
        // 10 -20 -30 on the right.
        var turned = isMirrored ? new Vector3(1, -1, -1) : Vector3.One;
        while (words.TryDequeue(out var word))
        {
            switch (word)
            {
                case "move":
                    joint.Move = Mirror.If(isMirrored, Vector());
                    break;
                case "reach":
                    joint.Reach = Mirror.If(isMirrored, Vector());
                    // A grip taken over from the base pose would still pull the hand away from
                    // this place.
                    joint.Grip = 0;
                    break;
                case "turn":
                    joint.Turn = Vector() * turned;
                    // Likewise, an inherited limp hand would add the forearm's turn to this one.
                    joint.Limp = 0;
                    break;
                case "limp":
                    joint.Limp = 1;
                    joint.Turn = Vector3.Zero;
                    break;
                case "grip":
                    joint.Grip = 1;
                    joint.GripAt = Number();
                    break;
                case "swell":
                    joint.Swell = Number();
                    break;
                default:
                    pose.Fault($"knows no '{word}'; there are move, turn, reach, limp, grip and swell");
                    return;
            }
        }

        // Arguments are evaluated from left to right, so the queue yields x, y and z in the order
        // written.
        Vector3 Vector() => new(Number(), Number(), Number());

        float Number() => pose.ToNumber(attribute, words.TryDequeue(out var word) ? word : "");
    }

    private IReadOnlyList<int> Find(ContentElement user, string bone)
    {
        var found = skeleton.FindAll(bone);
        // The side is cut off before looking, so 'tail' in the list excuses 'tail.l' too. Either
        // way the result is empty and callers change nothing.
        if (found.Count == 0 && !missing.Contains(bone.Split('.')[0]))
            user.Fault($"moves '{bone}', which the body does not have");
        return found;
    }

    private bool IsRight(int bone) => skeleton.Bones[bone].Name.EndsWith(".r", StringComparison.Ordinal);
}
