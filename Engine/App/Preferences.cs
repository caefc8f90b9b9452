using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using VornEngine;

namespace Engine;

/// <summary>
/// Small values that outlast the program. Each change is on the disk when the call returns; when it cannot be written,
/// the call throws and the old value stays. A value comes back only as the type that it was stored as.
/// </summary>
public static class Preferences
{
    private static JObject? values;
    private static string readFrom = "";

    static Preferences() => StaticState.OnRestart(() => values = null);

    private static string File => Path.Combine(Folders.Data, "Preferences.json");

    public static void Set(string key, string v) => Change(key, new JValue(v));
    public static void Set(string key, int v) => Change(key, new JValue(v));

    public static string GetString(string key, string or = "") => Values()[key] is JValue { Value: string text } ? text : or;

    public static int GetInt(string key, int or = 0) =>
        Values()[key] is JValue { Value: long and >= int.MinValue and <= int.MaxValue } number ? (int)number : or;

    public static bool Has(string key) => Values().ContainsKey(key);

    public static void Delete(string key) => Change(key, null);

    public static void DeleteAll() => Store([]);

    private static void Change(string key, JValue? value)
    {
        // A second game of the same player may have written meanwhile. A file that was lost comes back whole.
        var changed = Load() ?? new JObject(Values());
        if (JToken.DeepEquals(changed[key], value))
            return;

        if (value == null)
            changed.Remove(key);
        else
            changed[key] = value;
        Store(changed);
    }

    private static void Store(JObject changed)
    {
        SafeFile.Write(File, Encoding.UTF8.GetBytes(changed.ToString(Formatting.Indented)));
        values = changed;
        readFrom = File;
    }

    private static JObject Values()
    {
        if (values != null && readFrom == File)
            return values;

        readFrom = File;
        values = [];
        try
        {
            return values = Load() ?? values;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogType.Warning, $"{File} cannot be read, and nothing will be stored there: {fault.Message}");
            return values;
        }
    }

    /// <summary>Null when there is no file, or none that can be read.</summary>
    private static JObject? Load()
    {
        if (SafeFile.Read(File) is not { } data)
            return null;

        try
        {
            // A text that looks like a date must stay a text.
            using var reader = new JsonTextReader(new StreamReader(new MemoryStream(data))) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader);
        }
        catch (JsonException fault)
        {
            SafeFile.SetAside(File, fault.Message);
            return null;
        }
    }
}
