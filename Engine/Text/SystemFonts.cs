using SkiaSharp;

namespace Engine;

/// <summary>Typefaces by name: those that are shipped with the game and those that are installed on the player's machine.</summary>
internal static class SystemFonts
{
    private const string PackagedFile = "Fonts/Inter.fonts";

    private static readonly Dictionary<string, FontFace?> Opened = [];
    private static readonly Dictionary<int, FontFace?> FoundAnywhere = [];
    private static readonly Lazy<Dictionary<string, byte[]>> Packaged = new(ReadPackaged);

    /// <summary>Reads what the first text needs. Any thread may call it while the main thread has other things to do.</summary>
    public static void Prepare()
    {
        _ = SKFontManager.Default;
        _ = Packaged.Value;
    }

    /// <summary>A typeface that is always there, such as "Inter-Bold".</summary>
    public static FontFace Shipped(string name) =>
        (Packaged.Value.Count == 0 ? Anywhere('A') : Open(name, () => Packaged.Value.TryGetValue(name, out var file) ? SKTypeface.FromData(SKData.CreateCopy(file)) : null))
        ?? throw new ArgumentException($"no typeface '{name}' is shipped; there are {string.Join(", ", Packaged.Value.Keys)}");

    /// <summary>The bold face of an installed family; null when it is not there. Systems may answer with a substitute, which does not count.</summary>
    public static FontFace? Installed(string family) => Open("installed " + family, () =>
    {
        var typeface = SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold);
        return string.Equals(typeface?.FamilyName, family, StringComparison.OrdinalIgnoreCase) ? typeface : null;
    });

    /// <summary>Any installed typeface that has the character.</summary>
    public static FontFace? Anywhere(int codePoint)
    {
        if (!FoundAnywhere.TryGetValue(codePoint, out var found))
            FoundAnywhere[codePoint] = found = SKFontManager.Default.FontFamilies.Where(family => Has(family, codePoint)).Select(Installed).FirstOrDefault(face => face != null);
        return found;
    }

    /// <summary>None when the file is damaged or missing.</summary>
    private static Dictionary<string, byte[]> ReadPackaged()
    {
        try
        {
            return PackagedFonts.Read(Path.Combine(AppContext.BaseDirectory, PackagedFile));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException or BadImageFormatException)
        {
            EngineLog.Write(LogType.Warning, $"the game's own fonts cannot be read, and one of this machine takes their place: {fault.Message}");
            return [];
        }
    }

    /// <summary>Opening a face takes much longer than this look.</summary>
    private static bool Has(string family, int codePoint)
    {
        using var typeface = SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold);
        using var font = new SKFont(typeface ?? SKTypeface.Empty);
        return font.ContainsGlyph(codePoint);
    }

    private static FontFace? Open(string name, Func<SKTypeface?> open)
    {
        if (Opened.TryGetValue(name, out var face))
            return face;

        var typeface = open();
        return Opened[name] = typeface == null ? null : new FontFace(typeface);
    }
}
