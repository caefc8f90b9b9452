using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// An element of a content file with typed attributes. A wrong value is noted among the faults with file and line, and
/// the reader goes on with the value given for a missing one. An attribute that nobody asked for is a fault too: see
/// <see cref="CheckAllRead"/>.
/// </summary>
public readonly struct ContentElement(XElement element, string file, ContentFaults faults, int line = 0)
{
    /// <summary>Marks an attribute that a reader has asked for. The line numbers are annotations too.</summary>
    private sealed class Read;

    public string Kind => element.Name.LocalName;
    public string File => file;

    /// <summary>Named by a class in upper case, whose members its attributes set.</summary>
    public bool IsObject => char.IsUpper(Kind[0]);

    public int Line => line > 0 ? line : ((IXmlLineInfo)element).LineNumber;
    public ContentFaults Faults => faults;
    public XElement Xml => element;

    public IEnumerable<ContentElement> Children
    {
        get
        {
            var (of, from, into) = (element, file, faults);
            return of.Elements().Select(child => new ContentElement(child, from, into));
        }
    }

    /// <summary>Reads a file; null when it is no XML at all. <paramref name="name"/> is how faults call it.</summary>
    public static ContentElement? Parse(string text, string name, ContentFaults faults)
    {
        try
        {
            return new ContentElement(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!, name, faults);
        }
        catch (XmlException fault)
        {
            faults.Add(name, fault.LineNumber, fault.Message);
            return null;
        }
    }

    /// <summary>The same element, with faults at the line of one of its attributes.</summary>
    public ContentElement At(XAttribute attribute) => new(element, file, faults, ((IXmlLineInfo)attribute).LineNumber);

    public IEnumerable<ContentElement> All(string kind) => Children.Where(child => child.Kind == kind);

    public ContentElement? Child(string kind) => All(kind).Select(child => (ContentElement?)child).FirstOrDefault();

    public void Fault(string text) => faults.Add(file, Line, text);

    public bool Has(string name) => element.Attribute(name) != null;

    /// <summary>For elements whose attributes are names of the author's own.</summary>
    public IEnumerable<string> AttributeNames => element.Attributes().Select(attribute => attribute.Name.LocalName);

    /// <summary>Reads a number that stands among other words of an attribute.</summary>
    public float ToNumber(string name, string word) => ParseNumber(name, word, 0);

    public string Text(string name)
    {
        if (Value(name) is { } text)
            return text;

        Fault($"<{Kind}> needs '{name}'");
        return "";
    }

    public string Text(string name, string otherwise) => Value(name) ?? otherwise;

    /// <summary>Words parted by blanks.</summary>
    public string[] Words(string name) => Text(name, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public bool Flag(string name, bool otherwise = false) => Value(name) switch
    {
        null => otherwise,
        "true" => true,
        "false" => false,
        var text => Wrong(name, text, "true or false", otherwise),
    };

    public int Whole(string name, int otherwise) => Value(name) is not { } text
        ? otherwise
        : int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : Wrong(name, text, "a whole number", otherwise);

    public float Number(string name, float otherwise) => Value(name) is { } text ? ParseNumber(name, text, otherwise) : otherwise;

    /// <summary>A range written as <c>low..high</c>; a single number is a range of no width.</summary>
    public (float Low, float High) Range(string name, float low, float high)
    {
        if (Value(name) is not { } text)
            return (low, high);

        var parts = text.Split("..");
        return (ParseNumber(name, parts[0], low), ParseNumber(name, parts[^1], high));
    }

    /// <summary>Numbers parted by <c>&gt;</c>: evenly spaced keys over a lifetime.</summary>
    public float[] Keys(string name, params float[] otherwise)
    {
        var self = this;
        return Value(name) is { } text ? [.. text.Split('>').Select(part => self.ParseNumber(name, part, 0))] : otherwise;
    }

    /// <summary>Numbers parted by blanks.</summary>
    public float[] Numbers(string name, params float[] otherwise)
    {
        var self = this;
        return Value(name) is { } text ? [.. SplitNumbers(text).Select(part => self.ParseNumber(name, part, 0))] : otherwise;
    }

    public Vector2 Vector2(string name, Vector2 otherwise) =>
        Value(name) is { } text && ParseNumbers(name, text, 2) is { } n ? new Vector2(n[0], n[1]) : otherwise;

    public Vector3 Vector3(string name, Vector3 otherwise) =>
        Value(name) is { } text && ParseNumbers(name, text, 3) is { } n ? new Vector3(n[0], n[1], n[2]) : otherwise;

    /// <summary>Points parted by commas: <c>0 1, 4 2, 8 0</c>.</summary>
    public Vector2[] Points(string name)
    {
        var self = this;
        return Value(name) is { } text ? [.. text.Split(',').Select(part => self.ParseNumbers(name, part, 2) is { } n ? new Vector2(n[0], n[1]) : default)] : [];
    }

    /// <summary>Points in space parted by commas.</summary>
    public Vector3[] Path(string name)
    {
        var self = this;
        return Value(name) is { } text ? [.. text.Split(',').Select(part => self.ParseNumbers(name, part, 3) is { } n ? new Vector3(n[0], n[1], n[2]) : default)] : [];
    }

    public Color Color(string name, Color otherwise) => Value(name) is { } text ? ParseColor(name, text, otherwise) : otherwise;

    /// <summary>Colours parted by <c>&gt;</c>, from the first moment to the last, or from dark to light.</summary>
    public Color[] Colors(string name, params Color[] otherwise)
    {
        var self = this;
        return Value(name) is { } text ? [.. text.Split('>').Select(part => self.ParseColor(name, part, Engine.Color.White))] : otherwise;
    }

    public T Choice<T>(string name, T otherwise) where T : struct, Enum => Value(name) is not { } text
        ? otherwise
        : Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : Wrong(name, text, "one of " + string.Join(", ", Enum.GetNames<T>()), otherwise);

    /// <summary>Reports each attribute, here and below, that no reader has asked for: it is misspelt or in the wrong place. Objects check their own.</summary>
    public void CheckAllRead()
    {
        foreach (var below in element.DescendantsAndSelf().Where(below => !char.IsUpper(below.Name.LocalName[0])))
            foreach (var attribute in below.Attributes().Where(attribute => attribute.Annotation<Read>() == null))
                faults.Add(file, ((IXmlLineInfo)attribute).LineNumber, $"<{below.Name.LocalName}> knows no '{attribute.Name.LocalName}'");
    }

    private string? Value(string name)
    {
        if (element.Attribute(name) is not { } attribute)
            return null;

        if (attribute.Annotation<Read>() == null)
            attribute.AddAnnotation(new Read());
        return attribute.Value;
    }

    private T Wrong<T>(string name, string text, string expected, T otherwise)
    {
        Fault($"{name}=\"{text}\" is not {expected}");
        return otherwise;
    }

    private static string[] SplitNumbers(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private float ParseNumber(string name, string text, float otherwise) =>
        ContentValue.Number(text) ?? Wrong(name, text, "a number", otherwise);

    private float[]? ParseNumbers(string name, string text, int count)
    {
        var parts = SplitNumbers(text);
        if (parts.Length != count)
            return Wrong<float[]?>(name, text, $"{count} numbers", null);

        var self = this;
        return [.. parts.Select(part => self.ParseNumber(name, part, 0))];
    }

    private Color ParseColor(string name, string text, Color otherwise) =>
        Engine.Color.TryParse(text, out var color) ? color : Wrong(name, text, "a colour such as #FFCC00", otherwise);
}
