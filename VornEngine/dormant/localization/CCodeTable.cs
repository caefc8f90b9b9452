/*
 * Registers enum codes with a two-character and a three-character name, and looks them up by any
 * of the three. Add builds the data through make and fills all three tables; Validate is meant for
 * the time after the last Add, as it reports codes that are still missing. Names are compared
 * exactly, so case counts.
 */
using Engine;

namespace VornEngine;

/// <summary>Finds codes by their value and by both of their names. Countries and languages have one each.</summary>
internal sealed class CCodeTable<TCode, TData>(string word, Func<TCode, string, string, TData> make) where TCode : struct, Enum where TData : class
{
    private readonly Dictionary<TCode, (TData Data, string Two, string Three)> all = [];
    private readonly Dictionary<string, TCode> byTwoChars = [];
    private readonly Dictionary<string, TCode> byThreeChars = [];

    public void Add(TCode code, string twoChars, string threeChars)
    {
        // The enum's default value stands for no code and is refused. With the word "country" the
        // message begins with "Country".
        if (code.Equals(default(TCode)))
            throw new ArgumentException($"{char.ToUpperInvariant(word[0])}{word[1..]} code enum cannot be of value:{code}");

        // For a repeated code the first entry stays, and returning here keeps its names from being
        // replaced.
        if (!all.TryAdd(code, (make(code, twoChars, threeChars), twoChars, threeChars)))
        {
            EngineLog.Write(LogType.Error, $"{char.ToUpperInvariant(word[0])}{word[1..]} code:{code} is already in db!");
            return;
        }
        // If two codes share a name, the later one takes it over.
        byTwoChars[twoChars] = code;
        byThreeChars[threeChars] = code;
    }

    /// <summary>Tells which values lack a name.</summary>
    public void Validate()
    {
        foreach (var code in Enum.GetValues<TCode>().Where(code => !code.Equals(default(TCode))))
        {
            // A code that was not added yields a default entry with null names, so both errors are
            // logged for it.
            var (_, two, three) = all.GetValueOrDefault(code);
            if (string.IsNullOrEmpty(two))
                EngineLog.Write(LogType.Error, $"Missing two characters long code definition for {word}: {code}");
            if (string.IsNullOrEmpty(three))
                EngineLog.Write(LogType.Error, $"Missing three characters long code definition for {word}: {code}");
        }
    }

    public bool TryGetData(TCode code, out TData data)
    {
        var found = all.TryGetValue(code, out var entry);
        // Null when the code is not found, so look at the result first.
        data = entry.Data;
        return found;
    }

    public bool TryGetByTwoChars(string name, out TCode code) => byTwoChars.TryGetValue(name, out code);

    public bool TryGetByThreeChars(string name, out TCode code) => byThreeChars.TryGetValue(name, out code);
}
