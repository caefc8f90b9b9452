using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>
/// Keeps everything temporary of this process in one folder, which goes when the process ends, however its tests end. What a
/// killed process has left goes when the next one starts.
/// </summary>
internal static class TemporaryFiles
{
    private const string Prefix = "quellrun-";

    /// <summary>Nobody else can open it as long as the process lives.</summary>
    private const string LockName = "lock";

    [ModuleInitializer]
    internal static void Begin()
    {
        // Two test assemblies may share a process.
        if (Path.GetFileName(Path.TrimEndingDirectorySeparator(Path.GetTempPath())).StartsWith(Prefix, StringComparison.Ordinal))
            return;

        foreach (var left in Directory.EnumerateDirectories(Path.GetTempPath(), Prefix + "*"))
            DeleteUnlessUsed(left);

        var folder = Directory.CreateTempSubdirectory(Prefix).FullName;
        var inUse = new FileStream(Path.Combine(folder, LockName), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Environment.SetEnvironmentVariable(OperatingSystem.IsWindows() ? "TMP" : "TMPDIR", folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            inUse.Dispose();
            DeleteUnlessUsed(folder);
        };
    }

    private static void DeleteUnlessUsed(string folder)
    {
        try
        {
            new FileStream(Path.Combine(folder, LockName), FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            Directory.Delete(folder, recursive: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Another process still works there, or cleans up itself.
        }
    }
}
