using System.Buffers.Text;
using System.Security.Cryptography;
using ServerData;

namespace Server;

/// <summary>Knows who is behind a request.</summary>
internal sealed class Accounts(ServerOptions options, PlayerStore store, CSignInTickets tickets)
{
    private const int TokenLength = 32;

    public bool IsDeveloper => options.IsDeveloper;
    public long ClockOffset => options.ClockOffset;
    public PlayerStore Store => store;

    private Moment Now => Moment.Now(options);

    /// <param name="overrideUid">A developer can act as anybody.</param>
    /// <returns>Null for a ticket that nobody has issued.</returns>
    public string? GetUserId(string? ticket, string? overrideUid = null) =>
        IsDeveloper && !string.IsNullOrEmpty(overrideUid) ? overrideUid : tickets.GetUserId(ticket);

    public Player? Find(string userId) => Wake(store.Find(userId));

    public Player? FindConnected(string? token) => token == null ? null : Wake(store.FindByToken(token, Now.Seconds - CSignInTickets.Lifetime));

    public Player Create(string userId)
    {
        var player = new Player { UserId = userId, Now = Now };
        player.Begin();
        return player;
    }

    public void Save(Player player) => store.Save(player, Now.Seconds);

    /// <summary>The last token of the player is worth nothing any more.</summary>
    public string NewToken(string userId)
    {
        var token = Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(TokenLength));
        store.SetToken(userId, token, Now.Seconds);
        return token;
    }

    private Player? Wake(Player? player)
    {
        player?.Now = Now.After(player.TimeOffset);
        return player;
    }
}
