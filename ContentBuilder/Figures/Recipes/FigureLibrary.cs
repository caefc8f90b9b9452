/*
 * Reads the XML files of the model folder and looks up bodies, parts and motions by name for
 * figure recipes. The constructor loads everything through Load and Parse; afterwards the
 * dictionaries only serve lookups through Find. Parsed XML trees are shared by the libraries of
 * one thread, while each library wraps them anew with its own faults.
 */
using System.Xml.Linq;
using Engine;

namespace ContentBuilder;

/// <summary>All bodies, parts, movements and common colours that figures are made of.</summary>
internal sealed class FigureLibrary
{
    /// <summary>
    /// The files as they were last read on this thread. Every figure reads them all for itself, as its faults are its own: without this
    /// the same 300 KB would be parsed hundreds of times.
    /// </summary>
    [ThreadStatic]
    private static Dictionary<string, (byte[] Bytes, XElement Root)>? lastRead;

    private readonly Dictionary<string, ContentElement> bodies;
    private readonly Dictionary<string, ContentElement> parts;
    private readonly Dictionary<string, ContentElement> motions;

    public FigureLibrary(string modelFolder, ContentFaults faults)
    {
        bodies = ByName(Load(modelFolder, "Bodies", faults));
        parts = ByName(Load(modelFolder, "Parts", faults).SelectMany(file => file.All("part")));
        motions = ByName(Load(modelFolder, "Motion", faults));
        Faces = new FaceReader([.. Load(modelFolder, "Faces", faults).SelectMany(file => file.Children)]);
        Template = File.ReadAllText(Path.Combine(modelFolder, "Templates", "Figure.xml"));
        Colors = new Palette(Load(modelFolder, "Colors", faults).SelectMany(file => file.Children));
    }

    public Palette Colors { get; }

    public FaceReader Faces { get; }

    /// <summary>The text that every figure fills with its bones and measures.</summary>
    public string Template { get; }

    public ContentElement? Body(ContentElement user) => Find(bodies, user, user.Text("body"));

    public ContentElement? Part(ContentElement user, string name) => Find(parts, user, name);

    public ContentElement? Motion(ContentElement body) => Find(motions, body, body.Text("motion"));

    /// <summary>
    /// Puts the fault on the element that asked for the name, as the unknown name stands there, and
    /// returns null so that callers can skip it.
    /// </summary>
    private static ContentElement? Find(Dictionary<string, ContentElement> elements, ContentElement user, string name)
    {
        if (elements.TryGetValue(name, out var element))
            return element;

        user.Fault($"there is no '{name}'");
        return null;
    }

    /// <summary>
    /// The first element of a name is kept and a later one gets the fault. Load sorts files by
    /// ordinal name, so which one wins does not depend on the file system.
    /// </summary>
    private static Dictionary<string, ContentElement> ByName(IEnumerable<ContentElement> elements)
    {
        var byName = new Dictionary<string, ContentElement>();
        foreach (var element in elements)
            if (!byName.TryAdd(element.Text("name"), element))
                element.Fault($"there are two '{element.Text("name")}'");
        return byName;
    }

    private static IEnumerable<ContentElement> Load(string modelFolder, string folder, ContentFaults faults)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(modelFolder, folder), "*.xml").Order(StringComparer.Ordinal))
            if (Parse(file, $"Models/{folder}/{Path.GetFileName(file)}", faults) is { } root)
                yield return root;
    }

    private static ContentElement? Parse(string file, string name, ContentFaults faults)
    {
        lastRead ??= [];
        var bytes = File.ReadAllBytes(file);
        // Compares the whole content, so an edited file is parsed again. The kept tree goes to
        // several libraries and must not be changed by any of them.
        if (lastRead.TryGetValue(file, out var last) && bytes.AsSpan().SequenceEqual(last.Bytes))
            return new ContentElement(last.Root, name, faults);

        var element = ContentElement.Parse(File.ReadAllText(file), name, faults);
        // A file that gives no element is not remembered, so the next library parses it again with
        // its own faults.
        if (element is { } parsed)
            lastRead[file] = (bytes, parsed.Xml);
        return element;
    }
}
