using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>One fragment program of a shader with the state that it is drawn in.</summary>
/// <param name="CastsShadow">The pass draws into shadow maps instead of the picture.</param>
/// <param name="OnlyWith">The keyword without which the pass is left out.</param>
public sealed record ShaderPass(string Code, RenderState State, bool CastsShadow, string? OnlyWith);

/// <summary>
/// A shader as it stands in its file: <c>[properties]</c> with a type, a name and a value each, <c>[keywords]</c>,
/// <c>[vertex]</c>, and one <c>[pass n]</c> per fragment program, whose state follows on the same line, such as
/// <c>[pass 0] blend=add cull=none depth=test</c>. A pass with <c>shadow</c> draws into shadow maps, one with <c>if=WORD</c>
/// is left out while that keyword is off. The pass's number is defined as PASS in both programs. A line
/// <c>#include Name</c> takes over another file.
/// </summary>
public sealed partial class ShaderText
{
    private readonly Dictionary<string, ShaderValue> defaults = [];
    private readonly StringBuilder uniforms = new();
    private readonly List<ShaderPass> passes = [];
    private string[] keywords = [];
    private string vertex = "";

    public IReadOnlyList<string> Keywords => keywords;
    public IReadOnlyList<ShaderPass> Passes => passes;

    internal IReadOnlyDictionary<string, ShaderValue> Defaults => defaults;

    /// <summary>Reads a file. Faults are reported with the file's name and line; what is sound is kept.</summary>
    public static ShaderText Parse(string text, string name, ContentFaults faults)
    {
        var shader = new ShaderText();
        var header = "";
        var from = 0;
        var body = new StringBuilder();
        var lines = text.Split('\n');
        for (var i = 0; i <= lines.Length; i++)
        {
            var line = i < lines.Length ? lines[i].TrimEnd() : "";
            if (i < lines.Length && !line.StartsWith('['))
            {
                body.Append(line).Append('\n');
                continue;
            }
            shader.AddSection(header, body.ToString(), (name, from, faults));
            header = line;
            from = i + 1;
            body.Clear();
        }
        if (shader.vertex == "" || shader.passes.Count == 0)
            faults.Add(name, 1, "a shader needs [vertex] and [pass 0]");
        return shader;
    }

    /// <summary>Puts the text of other files in the place of <c>#include</c> lines, each file once.</summary>
    public static string Resolve(string text, Func<string, string?> find, string name, ContentFaults faults)
    {
        const string include = "#include ";
        var result = new StringBuilder();
        var section = new HashSet<string>();
        Append(text, name);
        return result.ToString();

        void Append(string part, string partName)
        {
            var number = 0;
            foreach (var line in part.Split('\n'))
            {
                number++;
                if (line.StartsWith('['))
                    section.Clear();
                if (!line.StartsWith(include, StringComparison.Ordinal))
                {
                    result.Append(line.TrimEnd()).Append('\n');
                    continue;
                }
                var wanted = line[include.Length..].Trim();
                if (!section.Add(wanted))
                    continue;

                if (find(wanted) is { } found)
                    Append(found, wanted);
                else
                    faults.Add(partName, number, $"there is no '{wanted}' to include");
            }
        }
    }

    /// <summary>The vertex and the fragment program of a pass with the given keywords switched on.</summary>
    public (string Vertex, string Fragment) Compose(int pass, IEnumerable<string> switchedOn)
    {
        var head = new StringBuilder("#version 330\n").Append(CultureInfo.InvariantCulture, $"#define PASS {pass}\n");
        foreach (var keyword in switchedOn)
            head.Append("#define ").Append(keyword).Append('\n');
        head.Append(uniforms);
        return (head + vertex, head + passes[pass].Code);
    }

    private void AddSection(string header, string body, (string Name, int Line, ContentFaults Faults) at)
    {
        var end = header.IndexOf(']');
        var kind = end < 0 ? header : header[1..end];
        switch (kind)
        {
            case "":
                break;
            case "properties":
                AddProperties(body, at);
                break;
            case "keywords":
                keywords = body.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                break;
            case "vertex":
                vertex = body;
                break;
            case var _ when kind == $"pass {passes.Count}":
                passes.Add(ParsePass(body, header[(end + 1)..], at));
                break;
            default:
                at.Faults.Add(at.Name, at.Line, $"'{header}' is none of [properties], [keywords], [vertex], [pass {passes.Count}]");
                break;
        }
    }

    private void AddProperties(string body, (string Name, int Line, ContentFaults Faults) at)
    {
        var number = at.Line;
        foreach (var line in body.Split('\n'))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("//", StringComparison.Ordinal))
                continue;

            var match = Property().Match(line);
            var type = match.Groups["type"].Value switch { "color" => "vec4", "texture" => "sampler2D", var other => other };
            if (!match.Success || !TryParseValue(match.Groups["value"].Value, out var value))
            {
                at.Faults.Add(at.Name, number, $"'{line}' is no property: write a type (float, int, vec2, vec3, vec4, color, mat4, texture), a name and a value");
                continue;
            }
            uniforms.Append("uniform ").Append(type).Append(' ').Append(match.Groups["name"].Value).Append(";\n");
            defaults[match.Groups["name"].Value] = value;
        }
    }

    private static bool TryParseValue(string text, out ShaderValue value)
    {
        value = default;
        if (text.Length == 0)
            return true;
        if (Color.TryParse(text, out var color))
        {
            value.Vector = color.ToVector();
            return true;
        }

        Span<float> numbers = stackalloc float[4];
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > 4)
            return false;
        for (var i = 0; i < words.Length; i++)
            if (!float.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return false;

        value.Vector = new Vector4(numbers);
        return true;
    }

    private static ShaderPass ParsePass(string code, string settings, (string Name, int Line, ContentFaults Faults) at)
    {
        var pass = new ShaderPass(code, RenderState.Solid, CastsShadow: false, OnlyWith: null);
        foreach (var setting in settings.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (!TrySet(ref pass, setting))
                at.Faults.Add(at.Name, at.Line, $"'{setting}' is none of blend=off|premultiplied|add|multiply, cull=none|back|front, depth=write|test|off, shadow, if=KEYWORD");
        return pass;
    }

    private static bool TrySet(ref ShaderPass pass, string setting)
    {
        var parts = setting.Split('=');
        var value = parts[^1];
        switch (parts[0])
        {
            case "blend" when Enum.TryParse<Blend>(value, ignoreCase: true, out var blend):
                pass = pass with { State = pass.State with { Blend = blend } };
                return true;
            case "cull" when Enum.TryParse<Cull>(value, ignoreCase: true, out var cull):
                pass = pass with { State = pass.State with { Cull = cull } };
                return true;
            case "depth" when value is "write" or "test" or "off":
                pass = pass with { State = pass.State with { DepthTest = value != "off", DepthWrite = value == "write" } };
                return true;
            case "shadow" when value == "shadow":
                pass = pass with { CastsShadow = true };
                return true;
            case "if" when value != "":
                pass = pass with { OnlyWith = value };
                return true;
            default:
                return false;
        }
    }

    [GeneratedRegex(@"^(?<type>float|int|vec[234]|color|mat4|texture) (?<name>\w+)( = (?<value>.+))?$")]
    private static partial Regex Property();
}
