using System.Runtime.InteropServices;
using System.Text;
using VornEngine;

namespace Engine;

/// <summary>The player's machine.</summary>
public static partial class Device
{
    private const string IdKey = "Device.Id";
    private const long Megabyte = 1_000_000;
    private const int LongestLocale = 85;
    private const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const uint Utf8 = 0x08000100;       // that library's number for it

    private static readonly Dictionary<string, string> Languages = new()
    {
        ["ar"] = "Arabic",
        ["bg"] = "Bulgarian",
        ["cs"] = "Czech",
        ["da"] = "Danish",
        ["de"] = "German",
        ["el"] = "Greek",
        ["en"] = "English",
        ["es"] = "Spanish",
        ["fi"] = "Finnish",
        ["fr"] = "French",
        ["hi"] = "Hindi",
        ["hu"] = "Hungarian",
        ["id"] = "Indonesian",
        ["it"] = "Italian",
        ["ja"] = "Japanese",
        ["ko"] = "Korean",
        ["nb"] = "Norwegian",
        ["nl"] = "Dutch",
        ["pl"] = "Polish",
        ["pt"] = "Portuguese",
        ["ro"] = "Romanian",
        ["ru"] = "Russian",
        ["sk"] = "Slovak",
        ["sv"] = "Swedish",
        ["th"] = "Thai",
        ["tr"] = "Turkish",
        ["uk"] = "Ukrainian",
        ["vi"] = "Vietnamese",
    };

    private static string? locale, id;

    static Device() => StaticState.OnRestart(() => (locale, id) = (null, null));

    /// <summary>Tells this player's machine from others. It is made up, says nothing about the machine, and goes with the player's files.</summary>
    public static string Id => id ??= ReadId();

    /// <summary>Language and country as the system names them, such as <c>pt-BR</c>. Tests set it.</summary>
    public static string Locale
    {
        get => locale ??= ReadLocale();
        set => locale = value;
    }

    /// <summary>Two small letters.</summary>
    public static string Language => Locale.Split('-')[0];

    /// <summary>Two capital letters; empty where the system names none.</summary>
    public static string Country => Locale.Split('-')[^1] is { Length: 2 } last && char.IsUpper(last[0]) ? last : "";

    /// <summary>In English; written Chinese is "Chinese simplified" or "Chinese traditional".</summary>
    public static string SystemLanguageName => Language == "zh"
        ? Locale.Contains("Hant", StringComparison.Ordinal) || Country is "TW" or "HK" or "MO" ? "Chinese traditional" : "Chinese simplified"
        : Languages.GetValueOrDefault(Language, Language);

    /// <summary>The store that has installed the game; empty on a desktop.</summary>
    public static string Installer => "";

    /// <summary>By which advertisers would know this machine. A desktop has none.</summary>
    public static string? AdvertisingId => null;

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    /// <summary>What the game's own objects take.</summary>
    public static long HeapBytes => GC.GetTotalMemory(forceFullCollection: false);

    /// <summary>The machine's time zone, without daylight saving.</summary>
    public static TimeSpan UtcOffset => TimeZoneInfo.Local.BaseUtcOffset;

    /// <summary>A desktop lies still.</summary>
    public static void Vibrate()
    {
    }

    private static string ReadId()
    {
        if (Preferences.GetString(IdKey) is { Length: > 0 } known)
            return known;

        var made = Guid.NewGuid().ToString("N");
        try
        {
            Preferences.Set(IdKey, made);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogType.Warning, $"this machine will be a new one at the next start: {fault.Message}");
        }
        return made;
    }

    private static string ReadLocale()
    {
        if (OperatingSystem.IsWindows())
        {
            Span<char> name = stackalloc char[LongestLocale];
            var length = GetUserDefaultLocaleName(name, name.Length);
            return length > 1 ? new string(name[..(length - 1)]) : "en-US";
        }

        if (OperatingSystem.IsMacOS())
            return ReadPreferredLanguage();

        var set = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
        var written = set.Split('.', '@')[0].Replace('_', '-');
        return written.Length < 2 || written is "POSIX" ? "en-US" : written;
    }

    /// <summary>Whatever is started from the desktop there finds no language in its environment.</summary>
    private static string ReadPreferredLanguage()
    {
        var languages = CFLocaleCopyPreferredLanguages();
        Span<byte> name = stackalloc byte[LongestLocale];
        var isKnown = CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, Utf8) != 0;
        CFRelease(languages);
        return isKnown ? Encoding.UTF8.GetString(name[..name.IndexOf((byte)0)]) : "en-US";
    }

    [LibraryImport(CoreFoundation)]
    private static partial nint CFLocaleCopyPreferredLanguages();

    [LibraryImport(CoreFoundation)]
    private static partial nint CFArrayGetCount(nint array);

    [LibraryImport(CoreFoundation)]
    private static partial nint CFArrayGetValueAtIndex(nint array, nint index);

    /// <returns>0 if the text is too long.</returns>
    [LibraryImport(CoreFoundation)]
    private static partial byte CFStringGetCString(nint text, Span<byte> buffer, nint length, uint encoding);

    [LibraryImport(CoreFoundation)]
    private static partial void CFRelease(nint copy);

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName(Span<char> name, int length);
}
