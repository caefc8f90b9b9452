/*
 * Keeps the bindings in a JSON file under the data folder. LoadData fills inputData from what Read
 * accepts, or sets up and saves the defaults when Read gives nothing. After a load or SaveChanges
 * a snapshot is taken, to which DiscardSettings returns. Changes in between live in inputData
 * alone.
 */
using System.Text;
using Engine;
using Newtonsoft.Json;

namespace VornEngine;

public partial class CInputBase<TInputData, TSerializer>
{
    private const string settingsFileName = "Input.json";

    /// <summary>As last loaded or saved.</summary>
    private TInputData defaultSettings = new();

    /// <summary>Files of earlier versions are dropped when the game has one of these.</summary>
    protected abstract HashSet<string> versionReset { get; }

    protected abstract string currentGameVersion { get; }

    public static string GetPathToConfigFile() => Path.Combine(Folders.Data, "Config", settingsFileName);

    /// <summary>
    /// The snapshot is taken even if the disk refused the file, since SaveData catches that, so a
    /// later discard keeps these changes.
    /// </summary>
    public void SaveChanges()
    {
        SaveData();
        TakeSnapshot();
    }

    /// <summary>
    /// Copies the snapshot instead of handing it out, or the next change of a key would alter the
    /// snapshot too.
    /// </summary>
    public void DiscardSettings()
    {
        inputData = new TInputData();
        inputData.CloneFrom(defaultSettings);
    }

    public void SetupDefaults()
    {
        // Starts from empty tables, because adding an id that is already there is refused.
        inputData = new TInputData();
        foreach (var type in Enum.GetValues<EInputType>())
            SetupDefaults(type);
        SaveData();
    }

    /// <summary>
    /// Counterpart of GetCurrentHelper, called after the bindings are read. A subclass that stores
    /// more has to extend both, and CloneFrom of its data as well, or a discard loses the extra
    /// values.
    /// </summary>
    protected virtual void LoadExtraData(TSerializer data) => (inputData.MouseSensitivity, inputData.MouseInvert) = (data.MouseSensitivity, data.MouseInvert);

    protected virtual TSerializer GetCurrentHelper() => new()
    {
        Version = currentGameVersion,
        MouseInvert = inputData.MouseInvert,
        MouseSensitivity = inputData.MouseSensitivity,
        Buttons = [.. inputData.Buttons.Select(entry => new CInputDataSerializer.SButtonSerializer { Key = entry.Key, Value = entry.Value })],
        Axis = [.. inputData.Axis.Select(entry => new CInputDataSerializer.SAxisSerializer { Key = entry.Key, Value = entry.Value })],
        EngineAxis = [.. inputData.EngineAxis.Select(entry => new CInputDataSerializer.SEngineAxisSerializer { Key = entry.Key, Value = entry.Value })],
    };

    private void LoadData()
    {
        if (Read() is { } data)
        {
            inputData = new TInputData();
            // Assigning by index lets the last entry win if the file names an id twice, where Add
            // would throw.
            foreach (var button in data.Buttons)
                inputData.Buttons[button.Key] = button.Value;
            // An axis without a value in the file becomes one with no keys, so later code need not
            // expect null.
            foreach (var axis in data.Axis)
                inputData.Axis[axis.Key] = axis.Value ?? new CInputAxis();
            foreach (var axis in data.EngineAxis)
                inputData.EngineAxis[axis.Key] = axis.Value;
            LoadExtraData(data);
        }
        else
        {
            SetupDefaults();
        }
        TakeSnapshot();
    }

    /// <summary>None when there is nothing that counts.</summary>
    private TSerializer? Read()
    {
        if (SafeFile.Read(GetPathToConfigFile()) is not { } file)
        {
            CEngineDebug.LogError("Nepodařilo se najít soubor s configem");
            return null;
        }

        TSerializer? data = null;
        try
        {
            data = JsonConvert.DeserializeObject<TSerializer>(Encoding.UTF8.GetString(file));
        }
        catch (JsonException)
        {
            // Damaged files count as empty ones.
        }
        // A file can be valid JSON and still hold null, for the whole or for a list, which
        // LoadData could not walk through.
        if (data is not { Buttons: not null, Axis: not null, EngineAxis: not null })
        {
            CEngineDebug.LogError("Nepodařilo se načíst config");
            return null;
        }
        // Another version alone does not drop the file. One saved by 1.0 is still read by 1.1,
        // unless versionReset contains 1.1.
        if (data.Version != currentGameVersion && versionReset.Contains(currentGameVersion))
        {
            CEngineDebug.LogError("Neplatná verze configu - resetuju");
            return null;
        }
        return data;
    }

    /// <summary>A full disk costs the change after the next start, not the game.</summary>
    private void SaveData()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(GetPathToConfigFile())!);
            SafeFile.Write(GetPathToConfigFile(), Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(GetCurrentHelper())));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Other kinds of exception are not caught here and reach the caller.
            EngineLog.Write(fault);
        }
    }

    private void TakeSnapshot()
    {
        // CloneFrom adds to its tables and throws on ids that exist, so it needs a fresh object.
        defaultSettings = new TInputData();
        defaultSettings.CloneFrom(inputData);
    }
}
