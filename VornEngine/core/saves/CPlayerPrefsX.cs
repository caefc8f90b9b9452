using Engine;

namespace VornEngine;

/// <summary>
/// A few small values that outlast the program. Setters answer false when nothing could be stored. Whatever is larger or
/// worth protecting lies in a save file or on the server.
/// </summary>
public static class CPlayerPrefsX
{
    public static bool SetString(string name, string text) => TryStore(() => Preferences.Set(name, text));

    public static string GetString(string name, string defaultValue = "") => Preferences.GetString(name, defaultValue);

    public static bool SetInt(string name, int value) => TryStore(() => Preferences.Set(name, value));

    public static int GetInt(string name, int defaultValue = 0) => Preferences.GetInt(name, defaultValue);

    /// <summary>Stored as the number 1 or 0.</summary>
    public static bool SetBool(string name, bool value) => SetInt(name, value ? 1 : 0);

    /// <summary>True only for the number 1.</summary>
    public static bool GetBool(string name, bool defaultValue = false) => GetInt(name, defaultValue ? 1 : 0) == 1;

    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key) => TryStore(() => Preferences.Delete(key));

    public static void DeleteAll() => TryStore(Preferences.DeleteAll);

    private static bool TryStore(Action store)
    {
        try
        {
            store();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
