using System.Diagnostics;
using System.Text;
using Newtonsoft.Json;

namespace VornEngine;

/// <summary>Keeps the secrets of an installation in a file that only its user can read. The game and its local server open the same file.</summary>
public static class CCipherKeyStore
{
    public const string FileName = "Keys.json";

    private const int SecondsToWait = 5;

    /// <summary>The first call of all draws the keys.</summary>
    public static CCipherKeyMaterial Open(string folder)
    {
        var path = Path.Combine(folder, FileName);
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

        // Game and server may start at the same time: whoever has the file first decides, the other one waits and reads.
        using var file = OpenAlone(path);
        var text = new StreamReader(file).ReadToEnd();
        if (Read(text) is { } known)
            return known;

        if (text.Length > 0)
            SetAside(path, text);
        var drawn = CCipherKeyMaterial.Draw();
        file.SetLength(0);
        file.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(drawn, Formatting.Indented)));
        file.Flush(flushToDisk: true);
        return drawn;
    }

    private static FileStream OpenAlone(string path)
    {
        var patience = Stopwatch.StartNew();
        while (true)
        {
            try
            {
                return OpenPrivate(path, FileMode.OpenOrCreate);
            }
            catch (IOException) when (patience.Elapsed.TotalSeconds < SecondsToWait)
            {
                Thread.Sleep(5);
            }
        }
    }

    private static FileStream OpenPrivate(string path, FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.ReadWrite, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }

    private static CCipherKeyMaterial? Read(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<CCipherKeyMaterial>(text) is { IsUsable: true } keys ? keys : null;
        }
        catch (JsonException)
        {
            // Its message could quote the file.
            return null;
        }
    }

    private static void SetAside(string path, string damaged)
    {
        var kept = $"{path}.{Guid.NewGuid():N}.damaged";
        using (var file = OpenPrivate(kept, FileMode.CreateNew))
            file.Write(Encoding.UTF8.GetBytes(damaged));
        CDebug.LogWarning($"The keys of this installation are damaged and were set aside as {Path.GetFileName(kept)}. What was saved with them cannot be read any more.");
    }
}
