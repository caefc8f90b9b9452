/*
 * Keeps one SQLite connection open from the constructor until Dispose, with Begin for grouping
 * writes and Run for single commands.
 */
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The players on disk, one row each. Only the game's thread may use it.</summary>
internal sealed class PlayerStore : IDisposable
{
    private readonly SqliteConnection connection;

    public PlayerStore(string path)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        Run("PRAGMA journal_mode = WAL");
    }

    public SqliteTransaction Begin() => connection.BeginTransaction();

    /// <summary>
    /// SQLite answers with the single row "ok" or with rows of problems; the first row is enough to
    /// tell them apart.
    /// </summary>
    public bool IsSound() => (string)Run("PRAGMA quick_check")! == "ok";

    public void Dispose() => connection.Dispose();

    private object? Run(string text)
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        return command.ExecuteScalar();
    }
}
