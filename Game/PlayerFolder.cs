using Engine;
using Server;
using VornEngine;

namespace Game;

/// <summary>Looks before the game begins whether it will be able to save, so that nobody plays for nothing.</summary>
internal static class PlayerFolder
{
    private const string RunningName = "Running";

    /// <summary>Held until the program ends: a second game would take the session from this one, and its fight with it.</summary>
    private static FileStream? running;

    static PlayerFolder() => StaticState.OnRestart(() =>
    {
        running?.Dispose();
        running = null;
    });

    /// <summary>Another server is there for several games, and scenes that are asked for by name, such as the gallery, have a player of their own.</summary>
    private static bool MustBeAlone => CGameServerInstaller.OtherServer == null && CPreparationScreen.Scene == null;

    /// <summary>In words for the player; null when the game can begin.</summary>
    public static string? WhatHindersPlaying() =>
        MustBeAlone && IsOpenElsewhere() ? "The game is running already, in another window.\nThis one begins when you close that."
        : WhatHindersSaving() is { } fault ? $"Your game could not be saved.\n{fault}\nIt begins as soon as this is mended."
        : null;

    /// <summary>Null when everything can be written.</summary>
    private static string? WhatHindersSaving()
    {
        if (Folders.MegabytesMissingToSave() > 0)
            return $"There is no room left for {Folders.Data}.";

        var tried = Folders.Data;
        try
        {
            var probe = Path.Combine(Folders.Data, "Probe");
            SafeFile.Write(probe, []);
            File.Delete(probe);

            // Files may belong to somebody else, such as an administrator who has started the game once.
            foreach (var file in Directory.EnumerateFiles(Folders.Data).Where(file => Path.GetFileName(file) != RunningName))
                new FileStream(tried = file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete).Dispose();

            // A folder may lie in the place of a file.
            foreach (var name in (string[])["Account", "AccountOwner"])
                SafeFile.Read(tried = Path.Combine(Folders.Data, name));
            tried = Path.Combine(Folders.Data, CCipherKeyStore.FileName);
            return CGameServerInstaller.OtherServer == null ? LocalServer.FindHindrance(Folders.Data) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return $"{tried} cannot be written.";
        }
    }

    /// <summary>False also where nothing can be written.</summary>
    private static bool IsOpenElsewhere()
    {
        var path = Path.Combine(Folders.Data, RunningName);
        try
        {
            Directory.CreateDirectory(Folders.Data);
            running ??= new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            return false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault is IOException && File.Exists(path);
        }
    }
}
