/*
 * Parses a content text and gathers its element names and the blank-parted attribute words that
 * begin with a letter, each once.
 */
namespace Engine;

/// <summary>Finds what a content file may need, without reading what it means.</summary>
internal static class ContentWords
{
    public static string[] In(string? text, string file)
    {
        // These faults are thrown away, so a malformed text just yields no words.
        if (text == null || ContentElement.Parse(text, file, new ContentFaults()) is not { } root)
            return [];

        var words = new HashSet<string>();
        foreach (var element in root.Xml.DescendantsAndSelf())
        {
            words.Add(element.Name.LocalName);
            foreach (var attribute in element.Attributes())
                words.UnionWith(attribute.Value.Split(' ').Where(static word => word.Length > 0 && char.IsLetter(word[0])));
        }
        return [.. words];
    }
}
