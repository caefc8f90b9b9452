/*
 * Parses the instrument recipes into a table by name when a sound source is built, from which
 * phrases and scores then fetch theirs through Find.
 */
using Engine;

namespace ContentBuilder;

/// <summary>The instruments of Instruments.xml, which all sounds share, so that they belong together.</summary>
internal sealed class Orchestra
{
    /// <summary>
    /// Filled only in the constructor: recipes are made in parallel and look names up here at once,
    /// so it must not change later.
    /// </summary>
    private readonly Dictionary<string, Instrument> instruments = [];
    private readonly Instrument silence;

    public Orchestra(string contentFolder, ContentFaults faults)
    {
        var file = FileIn(contentFolder);
        var root = ContentElement.Parse(File.ReadAllText(file), Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), faults);
        // Of two recipes with one name the first stays.
        foreach (var recipe in root?.Children ?? [])
            if (!instruments.TryAdd(recipe.Text("name"), new Instrument(recipe)))
                recipe.Fault($"there are two instruments '{recipe.Text("name")}'");
        root?.CheckAllRead();
        // Not silent but an instrument from the file; First throws if there is none.
        silence = instruments.Values.First();
    }

    public static string FileIn(string contentFolder) => Path.Combine(contentFolder, "Sounds", "Instruments.xml");

    public Instrument Find(ContentElement user, string attribute)
    {
        var name = user.Text(attribute);
        if (instruments.TryGetValue(name, out var instrument))
            return instrument;

        // After the fault a playable instrument is still returned, so callers need no null check.
        user.Fault($"there is no instrument '{name}'");
        return silence;
    }
}
