using Engine;

namespace ContentBuilder;

/// <summary>
/// How a figure differs from the plain body: 'height' scales everything, 'girth' the thickness of all but
/// the head, and a group of bones ('legs', 'arms', 'head', 'jaw', 'torso') its own length, with an optional second
/// number for its thickness.
/// </summary>
internal sealed class BodyBuild
{
    private const string Head = "head";

    private readonly Dictionary<string, (float Length, float Girth)> groups = [];

    public BodyBuild(IEnumerable<ContentElement> elements)
    {
        foreach (var element in elements)
            foreach (var name in element.AttributeNames.ToArray())
                if (element.Numbers(name) is { Length: > 0 } numbers)
                    groups[name] = (numbers[0], numbers[^1]);
    }

    public float Height => Find("height").Length;

    /// <param name="group">Names of one or more groups; their factors multiply.</param>
    public float Length(string group) => Names(group).Aggregate(1f, (product, name) => product * Find(name).Length);

    public float Girth(string group) => Names(group).Aggregate(
        Names(group).Contains(Head) ? 1 : Find("girth").Girth, (product, name) => product * Find(name).Girth);

    private static string[] Names(string group) => group.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private (float Length, float Girth) Find(string name) => groups.GetValueOrDefault(name, (1, 1));
}
