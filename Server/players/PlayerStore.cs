using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using VornEngine;

namespace Server;

/// <summary>The players on disk, one row each. Only the game's thread may use it.</summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>
    /// Raise it with everything that older versions cannot read or would lose, such as a new hero or a new member of a player. They
    /// then leave the file as it is. 0 is from before there were formats.
    /// </summary>
    private const int Format = 1;

    private const int Busy = 5, Locked = 6, Corrupt = 11, NoDatabase = 26;        // SQLite's codes

    private readonly string path;
    private readonly SqliteConnection connection;

    /// <param name="patience">How many seconds another program may keep the file locked.</param>
    /// <exception cref="LaterVersionException">Nothing has changed.</exception>
    public PlayerStore(string path, int patience = 30)
    {
        this.path = path;
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = patience }.ToString());
        try
        {
            Open();
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    public static string PathIn(string folder) => Path.Combine(folder, "Players.db");

    /// <summary>Tries whether players can be stored in this folder.</summary>
    /// <returns>What is in the way; null if nothing is.</returns>
    public static string? FindHindrance(string folder)
    {
        try
        {
            using var store = new PlayerStore(PathIn(folder), patience: 1);
            using var change = store.Begin();
            return null;
        }
        catch (LaterVersionException fault)
        {
            return fault.Message;
        }
        catch (SqliteException fault)
        {
            return fault.SqliteErrorCode is Busy or Locked ? $"Another program uses {PathIn(folder)}." : $"{PathIn(folder)} cannot be written.";
        }
    }

    public SqliteTransaction Begin() => connection.BeginTransaction();

    public bool IsSound()
    {
        try
        {
            return (string)Run("PRAGMA quick_check")! == "ok";
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode is Corrupt or NoDatabase)
        {
            return false;
        }
    }

    public Player? Find(string userId) => Read(Run("SELECT State FROM Players WHERE UserId = $1", userId));

    /// <param name="oldest">Tokens that were last used before this time, in unix seconds, are worth nothing.</param>
    public Player? FindByToken(string token, long oldest) =>
        Read(Run("SELECT State FROM Players WHERE TokenHash = $1 AND TokenTime >= $2", Hash(token), oldest));

    /// <param name="time">Keeps the player's token alive.</param>
    public void Save(Player player, long time) => Run(
        """
        INSERT INTO Players (UserId, PublicUid, TokenTime, State) VALUES ($1, $2, $3, $4)
        ON CONFLICT (UserId) DO UPDATE SET PublicUid = $2, TokenTime = $3, State = $4
        """,
        player.UserId, player.PublicUid, time, PlayerJson.Write(player));

    /// <summary>The token itself is known to the game only. It replaces the last one.</summary>
    public void SetToken(string userId, string token, long time) =>
        Run("UPDATE Players SET TokenHash = $2, TokenTime = $3 WHERE UserId = $1", userId, Hash(token), time);

    public void Delete(string userId) => Run("DELETE FROM Players WHERE UserId = $1", userId);

    /// <summary>Gives the player another user id. Whoever had it is gone.</summary>
    public void Move(string userId, string newUserId)
    {
        if (newUserId == userId)
            return;
        Delete(newUserId);
        Run("UPDATE Players SET UserId = $2 WHERE UserId = $1", userId, newUserId);
    }

    public void SavePreset(string name, Player player) =>
        Run("INSERT INTO Presets VALUES ($1, $2) ON CONFLICT (Name) DO UPDATE SET State = $2", name, PlayerJson.Write(player));

    public Player? FindPreset(string name) => Read(Run("SELECT State FROM Presets WHERE Name = $1", name));

    public void Dispose() => connection.Dispose();

    private void Open()
    {
        // SQLite would delete changes whose file is gone.
        if (LengthOf(path) == 0 && LengthOf(path + "-wal") > 0)
            SetAside();
        connection.Open();
        if (!IsSound())
        {
            connection.Close();
            SetAside();
            connection.Open();
        }
        var format = (long)Run("PRAGMA user_version")!;
        if (format > Format)
            throw new LaterVersionException();

        Run("PRAGMA journal_mode = WAL");
        Run(
            """
            CREATE TABLE IF NOT EXISTS Players (
                UserId TEXT PRIMARY KEY,
                PublicUid TEXT NOT NULL UNIQUE,
                TokenHash BLOB UNIQUE,
                TokenTime INTEGER NOT NULL DEFAULT 0,
                State TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS Presets (
                Name TEXT PRIMARY KEY,
                State TEXT NOT NULL);
            """);
        if (format < Format)
            Run($"PRAGMA user_version = {Format}");
    }

    /// <summary>Keeps what may be saved by hand. The last changes lie in files of their own.</summary>
    private void SetAside()
    {
        var kept = $"{path}.{Guid.NewGuid():N}.damaged";
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part))
                File.Move(path + part, kept + part);
        CDebug.LogWarning($"The players' file is damaged and was kept as {Path.GetFileName(kept)}. Everybody begins anew.", logStacktrace: false);
    }

    /// <summary>Null for a player who is not there or whose state is damaged. The latter is kept, because the player then begins anew.</summary>
    private Player? Read(object? state)
    {
        if (state is not string text)
            return null;

        try
        {
            return PlayerJson.Read(text);
        }
        catch (JsonException) when (!PlayerJson.IsJson(text))
        {
            var kept = Path.Combine(Path.GetDirectoryName(path)!, $"Player.{Guid.NewGuid():N}.damaged");
            File.WriteAllText(kept, text);
            CDebug.LogWarning($"A player's state is damaged and was kept as {Path.GetFileName(kept)}. The player begins anew.", logStacktrace: false);
            return null;
        }
    }

    private static long LengthOf(string file) => File.Exists(file) ? new FileInfo(file).Length : 0;

    private static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <returns>The first value of the answer; null if there is none.</returns>
    private object? Run(string text, params object[] values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command.ExecuteScalar();
    }
}

/// <summary>An older version must not touch what it would only half understand.</summary>
public sealed class LaterVersionException() : Exception("This progress belongs to a later version of the game. Please start that one.");
