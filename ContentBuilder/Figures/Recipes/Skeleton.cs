namespace ContentBuilder;

internal sealed class Skeleton
{
    private readonly Dictionary<string, int> indices = [];
    private readonly Dictionary<string, List<int>> groups = [];
    private readonly List<Bone> bones = [];

    public IReadOnlyList<Bone> Bones => bones;

    /// <param name="group">Name without the suffix that tells bones of a pair or ring apart.</param>
    public int Add(Bone bone, string group)
    {
        var index = bones.Count;
        indices[bone.Name] = index;
        bones.Add(bone);
        if (!groups.TryGetValue(group, out var members))
            groups.Add(group, members = []);
        members.Add(index);
        return index;
    }

    public bool TryFind(string name, out int index) => indices.TryGetValue(name, out index);

    /// <summary>The bone itself, or all of a pair or ring: 'arm' names 'arm.l' and 'arm.r'.</summary>
    public IReadOnlyList<int> FindAll(string name) =>
        indices.TryGetValue(name, out var single) ? [single] : groups.TryGetValue(name, out var members) ? members : [];
}
