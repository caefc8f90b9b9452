using System.Xml;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Finds which assets a built text names: values of attributes and, for templates, elements with their folders joined by
/// dots. A short name could mean anything, such as a state called "Stun", so it counts only in an attribute for that type
/// of asset: <c>effect="Stun"</c>.
/// </summary>
internal static class Mentions
{
    /// <summary>What configs look up when somebody needs it comes with the bundles of whoever needs it.</summary>
    private static readonly HashSet<string> LookedUpLater = ["fileName", "sceneName", "skillEffect", "menuMode"];

    public static string[] In(IReadOnlyList<BuiltAsset> assets)
    {
        var mentions = new HashSet<string>();
        foreach (var text in assets.Where(asset => asset.Bytes is [(byte)'<', ..]))
        {
            using var reader = XmlReader.Create(new MemoryStream(text.Bytes));
            while (reader.Read())
            {
                if (reader.NodeType != XmlNodeType.Element)
                    continue;

                mentions.Add(reader.LocalName.Replace('.', '/'));
                while (reader.MoveToNextAttribute())
                    foreach (var word in IsNoAsset(reader.LocalName) ? [] : reader.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                        mentions.Add(word.Contains('/', StringComparison.Ordinal) ? word : $"{reader.LocalName}={word}");
            }
        }
        return [.. mentions.Order(StringComparer.Ordinal)];
    }

    /// <summary>An id or a text may be called as an asset is, and means another thing.</summary>
    private static bool IsNoAsset(string attribute) => LookedUpLater.Contains(attribute)
        || attribute.EndsWith("id", StringComparison.OrdinalIgnoreCase) || attribute.EndsWith("text", StringComparison.OrdinalIgnoreCase);

    /// <param name="kinds">The kinds of assets by their names.</param>
    public static bool IsAmong(string mention, ILookup<string, string> kinds)
    {
        var parts = mention.Split('=', 2);
        return parts.Length == 1 ? kinds.Contains(mention) : kinds[parts[1]].Any(kind => IsFor(parts[0], kind));
    }

    /// <summary>Such as <c>clip</c> for an <see cref="AudioClip"/>. Any attribute may name a template.</summary>
    private static bool IsFor(string attribute, string kind) => AssetKind.Find(kind)?.AssetType.Name is not { } type
        || type.EndsWith(attribute, StringComparison.OrdinalIgnoreCase) || attribute.EndsWith(type, StringComparison.OrdinalIgnoreCase);
}
