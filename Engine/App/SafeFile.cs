namespace Engine;

/// <summary>The player's files: a write that fails or is interrupted leaves the old file whole, and nobody else can read them.</summary>
public static class SafeFile
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Replaces the file. A failure throws, and the old file stays.</summary>
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        CreateFolder(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = $"{path}.{Guid.NewGuid():N}.new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;

        try
        {
            using (var file = new FileStream(beside, options))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }
            Replace(path, beside);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>Puts a complete file in the place of the old one. Windows moves none onto a file that a game or a virus scanner has open, but exchanges the two.</summary>
    public static void Replace(string path, string by)
    {
        try
        {
            File.Move(by, path, overwrite: true);
        }
        catch (UnauthorizedAccessException) when (OperatingSystem.IsWindows() && File.Exists(path))
        {
            File.Replace(by, path, destinationBackupFileName: null);
        }
    }

    /// <summary>Null when there is no such file. On Windows, too, others can write, replace or delete it meanwhile.</summary>
    public static byte[]? Read(string path)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            var data = new byte[file.Length];
            file.ReadExactly(data);
            return data;
        }
        catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Keeps a damaged file under another name, so that the next write does not destroy what may be saved by hand.</summary>
    public static void SetAside(string path, string reason)
    {
        var kept = $"{path}.{Guid.NewGuid():N}.damaged";
        File.Move(path, kept);
        EngineLog.Write(LogType.Warning, $"{path} is damaged and was kept as {Path.GetFileName(kept)}: {reason}");
    }

    private static void CreateFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, OwnerOnly | UnixFileMode.UserExecute);
    }
}
