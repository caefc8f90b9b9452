/*
 * Wraps a StringReader so that lines can be taken singly with Next or enumerated with Lines.
 */
namespace VornEngine;

/// <summary>Gives a text file line by line.</summary>
public sealed class CTextAssetReader(string text)
{
    private readonly StringReader reader = new(text);

    public static IEnumerable<string> Lines(string text)
    {
        var reader = new CTextAssetReader(text);
        while (reader.Next(out var line))
            yield return line;
    }

    public bool Next(out string line)
    {
        var next = reader.ReadLine();
        // Only null means the end: a blank line comes as an empty string with true.
        line = next ?? "";
        return next != null;
    }
}
