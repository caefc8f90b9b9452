using Newtonsoft.Json;

namespace VornEngine;

/// <summary>Keeps the secrets of an installation in a file that only its user can read. The game and its local server open the same file.</summary>
public static class CCipherKeyStore
{
    public const string FileName = "Keys.json";

    /// <summary>The first call of all draws the keys.</summary>
    public static CCipherKeyMaterial Open(string folder)
    {
        var path = Path.Combine(folder, FileName);
        if (TryRead(path) is { } known)
            return known;

        // Game and server may start at the same time: whoever comes first decides, the other one reads.
        return TryCreate(path, CCipherKeyMaterial.Draw())
            ?? TryRead(path)
            ?? throw new IOException($"The keys of this installation cannot be read from {path}");
    }

    private static CCipherKeyMaterial? TryRead(string path)
    {
        if (!File.Exists(path))
            return null;

        try
        {
            if (JsonConvert.DeserializeObject<CCipherKeyMaterial>(File.ReadAllText(path)) is { IsUsable: true } keys)
                return keys;
        }
        catch (JsonException)
        {
            // Its message could quote the file.
        }

        var kept = $"{path}.{Guid.NewGuid():N}.damaged";
        File.Move(path, kept);
        CDebug.LogWarning($"The keys of this installation are damaged and were set aside as {Path.GetFileName(kept)}. What was saved with them cannot be read any more.");
        return null;
    }

    /// <summary>None when there are keys already.</summary>
    private static CCipherKeyMaterial? TryCreate(string path, CCipherKeyMaterial keys)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (OperatingSystem.IsWindows())
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        }
        else
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        var beside = $"{path}.{Guid.NewGuid():N}.new";
        try
        {
            using (var file = new StreamWriter(beside, options))
                file.Write(JsonConvert.SerializeObject(keys, Formatting.Indented));
            File.Move(beside, path, overwrite: false);
            return keys;
        }
        catch (IOException) when (File.Exists(path))
        {
            File.Delete(beside);
            return null;
        }
    }
}
