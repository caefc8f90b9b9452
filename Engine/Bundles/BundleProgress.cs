using System.Globalization;

namespace Engine;

/// <summary>Tells every program that waits for the bundles how far they are built. It lies beside them until all are there.</summary>
public static class BundleProgress
{
    private const string FileName = "Progress";

    /// <summary>Why this program cannot build them to the end, in words for the player; null while nothing is in the way.</summary>
    public static string? Hindrance { get; set; }

    /// <summary>Null when nobody builds, or just while somebody writes it.</summary>
    public static int? ReadPercent(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            return File.Exists(path) && SafeFile.Read(path) is { } text && int.TryParse(text, CultureInfo.InvariantCulture, out var percent) ? percent : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static void WritePercent(string folder, int percent)
    {
        try
        {
            File.WriteAllText(Path.Combine(folder, FileName), percent.ToString(CultureInfo.InvariantCulture));
        }
        catch (IOException)
        {
            // Somebody reads it just now, and the next number comes soon.
        }
    }
}
