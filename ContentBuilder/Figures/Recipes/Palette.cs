using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Named finishes. A figure's own colours replace the common ones; their value is a hex code, which keeps
/// the surface of the common finish, or the name of another finish.
/// </summary>
internal sealed class Palette
{
    private static readonly Finish Matt = new(Vector3.One, 0.1f, 0, 0);

    private readonly Dictionary<string, Finish> finishes;

    public Palette(IEnumerable<ContentElement> common)
    {
        finishes = common.ToDictionary(
            element => element.Text("name"),
            element => new Finish(element.Color("color", Color.White).ToPaint(), element.Number("gloss", 0.1f), element.Number("metal", 0), element.Number("glow", 0)));
    }

    private Palette(Dictionary<string, Finish> finishes) => this.finishes = finishes;

    public Palette With(IEnumerable<ContentElement> own)
    {
        var result = new Dictionary<string, Finish>(finishes);
        foreach (var element in own)
        {
            foreach (var slot in element.AttributeNames.ToArray())
            {
                var value = element.Text(slot);
                result[slot] = value.StartsWith('#') ? result.GetValueOrDefault(slot, Matt) with { Color = element.Color(slot, Color.White).ToPaint() } : Parse(element, value);
            }
        }
        return new Palette(result);
    }

    /// <summary>Reads 'cloth', or 'cloth -0.2' for a darker and 'cloth 0.2' for a lighter shade.</summary>
    public Finish Read(ContentElement element, string attribute, string? otherwise = null) =>
        Parse(element, otherwise == null ? element.Text(attribute) : element.Text(attribute, otherwise));

    private Finish Parse(ContentElement element, string text)
    {
        var words = text.Split(' ');
        var finish = Matt;
        if (Color.TryParse(words[0], out var color))
            finish = Matt with { Color = color.ToPaint() };
        else if (!finishes.TryGetValue(words[0], out finish))
            element.Fault($"there is no colour '{words[0]}'");
        return words.Length == 1 ? finish : finish with { Color = Shade(finish.Color, element.ToNumber("color", words[1])) };
    }

    /// <summary>Shadows lean to violet and lights to warm yellow, as a painter would mix them.</summary>
    private static Vector3 Shade(Vector3 color, float amount) => amount < 0
        ? color * Vector3.Lerp(Vector3.One, new Vector3(0.25f, 0.15f, 0.35f), -amount)
        : Vector3.Lerp(color, new Vector3(1, 0.97f, 0.85f), amount);
}
