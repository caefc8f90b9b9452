using ServerData;

namespace Server.Tests;

public sealed class DamagedFileTests : IDisposable
{
    private const int PageLength = 4096;

    private readonly TestServer server = new(new ServerOptions { Folder = "", IsDeveloper = true });

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(0)]                 // nothing tells any more what the file is
    [InlineData(2 * PageLength)]    // the beginning is still good
    public void A_damaged_file_of_players_is_kept_and_the_game_goes_on(int start)
    {
        server.Connect().Give(ECurrencyId.Gold, 7);
        byte[] damaged = [];
        server.Restart(() =>
        {
            var path = Path.Combine(server.Folder, "Players.db");
            damaged = File.ReadAllBytes(path);
            damaged.AsSpan(start, PageLength).Fill(0xEE);
            File.WriteAllBytes(path, damaged);
        });
        server.Connect().Give(ECurrencyId.Gold, 1);
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Directory.GetFiles(server.Folder, "Players.db.*.damaged"))));
    }
}
