/*
 * Damages the players' database while the server is down and checks that the server starts again,
 * keeps the damaged data in a file of its own and goes on. The steps given to Restart work on the
 * files directly or run SQL through Run. Afterwards a player connects, and Kept reads what was set
 * aside.
 */
using Microsoft.Data.Sqlite;
using ServerData;

namespace Server.Tests;

public sealed class DamagedFileTests : IDisposable
{
    private const int PageLength = 4096;

    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });

    public void Dispose() => server.Dispose();

    /// <summary>
    /// One page of 4096 bytes is overwritten. At 0 that destroys the SQLite header; at 8192 the
    /// header survives and the third page is lost.
    /// </summary>
    [Theory]
    [InlineData(0)]                 // nothing tells any more what the file is
    [InlineData(2 * PageLength)]    // the beginning is still good
    public void A_damaged_file_of_players_is_kept_and_the_game_goes_on(int start)
    {
        server.Connect().Give(ECurrencyId.Gold, 7);
        byte[] damaged = [];
        server.Restart(() =>
        {
            damaged = File.ReadAllBytes(PathOfPlayers);
            damaged.AsSpan(start, PageLength).Fill(0xEE);
            File.WriteAllBytes(PathOfPlayers, damaged);
        });
        server.Connect().Give(ECurrencyId.Gold, 1);
        // The copy must equal the damaged file byte for byte, so nothing may be written to it
        // before it is set aside.
        Assert.Equal(damaged, Kept("Players.db.*.damaged"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Changes_whose_file_is_gone_are_kept(bool isEmpty)
    {
        server.Connect();
        // Read while the server runs, because SQLite normally removes the write-ahead log when the
        // last connection closes.
        var changes = ReadWhileOpen(PathOfPlayers + "-wal");
        Assert.NotEmpty(changes);
        server.Restart(() =>
        {
            File.Delete(PathOfPlayers);
            if (isEmpty)
                File.Create(PathOfPlayers).Dispose();
            File.WriteAllBytes(PathOfPlayers + "-wal", changes);
        });
        server.Connect();
        Assert.Equal(changes, Kept("Players.db.*.damaged-wal"));
    }

    [Fact]
    public void Who_has_no_readable_state_begins_anew_and_it_is_kept()
    {
        var (player, other) = (server.Connect(), server.Connect());
        // Cuts the state of one player down to its first 100 characters, which leaves broken JSON.
        // The other player's row stays whole.
        server.Restart(() => Run($"UPDATE Players SET State = substr(State, 1, 100) WHERE PublicUid = '{player.State.PublicUid}'"));
        foreach (var one in new[] { player, other })
        {
            var before = one.State.PublicUid;
            one.MoveTo(server.Server.Address);
            one.Connect();
            // The second connection must find the new state. If it began anew once more, a second
            // file would be kept and Kept would fail below.
            one.Connect();
            // The damaged player must have a new id and the other one the old id, so both sides
            // are equal in either case.
            Assert.Equal(one == other, one.State.PublicUid == before);
        }
        Assert.Equal(100, Kept("Player.*.damaged").Length);
    }

    [Fact]
    public void Only_a_later_version_opens_what_it_has_written()
    {
        var player = server.Connect();
        var before = player.State.PublicUid;
        server.Restart(() =>
        {
            Run("PRAGMA user_version = 1000");
            var written = File.ReadAllBytes(PathOfPlayers);
            Assert.Throws<LaterVersionException>(() => new PlayerStore(PathOfPlayers));
            // Refusing the file must not change a byte of it.
            Assert.Equal(written, File.ReadAllBytes(PathOfPlayers));
            Run("PRAGMA user_version = 0");         // older than all formats
        });
        player.MoveTo(server.Server.Address);
        player.Connect();
        Assert.Equal(before, player.State.PublicUid);
    }

    private string PathOfPlayers => Path.Combine(server.Folder, "Players.db");

    /// <summary>
    /// Fails unless exactly one file matches, so a copy made twice is noticed as well.
    /// </summary>
    private byte[] Kept(string name) => File.ReadAllBytes(Assert.Single(Directory.GetFiles(server.Folder, name)));

    private static byte[] ReadWhileOpen(string path)
    {
        // The server has the file open for writing, so the sharing must allow that; a stricter
        // mode would fail on Windows.
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var data = new byte[file.Length];
        file.ReadExactly(data);
        return data;
    }

    private void Run(string command)
    {
        // Without pooling the file is released on return; a pooled connection would keep it open
        // while the server starts again.
        using var players = new SqliteConnection($"Data Source={PathOfPlayers};Pooling=False");
        players.Open();
        using var run = players.CreateCommand();
        run.CommandText = command;
        run.ExecuteNonQuery();
    }
}
