/*
 * Sends a server what no proper client would send and checks that it goes on serving others. Frame
 * builds packets by hand, with a wrong length, hit or payload as a test needs it, and Exchange
 * sends them as they are. Other tests crowd the server with idle or broken connections, or with
 * many players at once. A normal Connect shows afterwards that there is still room for a player.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Net.Sockets;
using System.Text;
using ServerData;

namespace Server.Tests;

/// <summary>Whatever comes in costs its own connection at most.</summary>
public sealed class BadInputTests : IDisposable
{
    /// <summary>
    /// Five times what MaxConnections allows below, so the games cannot all be connected at the
    /// same moment and some have to wait for their turn.
    /// </summary>
    private const int CountConnections = 500;

    /// <summary>
    /// Encryption is off, so that the bytes of a handmade frame reach the parser unchanged.
    /// </summary>
    private readonly TestServer server = new(new ServerOptions { Folder = "", DoCrypt = false, MaxConnections = 100 });

    /// <summary>
    /// Where no length is given, the frame states its true one, so the fault lies only in the hit
    /// or the payload.
    /// </summary>
    public static TheoryData<string, byte[]> Frames => new()
    {
        { "no length", Frame("", length: 0) },
        { "a negative length", Frame("", length: -5) },
        { "less than a header", Frame("", length: 4) },
        { "a header alone", Frame("") },
        { "more than allowed", Frame("", length: int.MaxValue) },
        { "an unknown hit", Frame("{}", hit: 77) },
        { "an answer", Frame("{}", hit: (int)EHitId.ServiceConnectResponse) },
        { "no JSON", Frame("}{") },
        { "JSON of another kind", Frame("[1,2,3]") },
        { "wrong members", Frame("""{"ConnectionData":7,"AuthToken":{}}""") },
        { "missing members", Frame("{}") },
        { "damaged Zip data", Frame("no Zip data", isZipped: true) },
        { "a Zip bomb", Frame(Bomb(), isZipped: true) },
    };

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(Frames))]
    public void A_bad_frame_is_answered_with_an_error(string what, byte[] frame)
    {
        var answer = new Exchange(server.Server.Address, null!, doCrypt: false).Send(frame);

        Assert.True(answer.Error > EErrorState.Ok, what);
        // The server must have outlived the frame and still let a proper player in.
        server.Connect();
    }

    [Theory]
    [InlineData("port=99999")]
    [InlineData("port=-1")]
    [InlineData("secondsPerDay=0")]
    [InlineData("daysPerSeason=0")]
    [InlineData("delay=-5")]
    public void A_server_names_what_is_wrong_with_its_command_line(string argument) =>
        Assert.Contains(argument, Assert.Throws<FormatException>(() => ServerArguments.Parse([argument])).Message, StringComparison.Ordinal);

    [Fact]
    public void Silent_and_broken_connections_make_room_for_others()
    {
        // Of the 350 sockets 117 stay silent, 117 send half a length and 116 break off. The 234
        // that remain open are more than twice the allowed 100, so the server has to drop some of
        // them to let a player in.
        var sockets = Enumerable.Range(0, 350).Select(_ => new TcpClient()).ToArray();
        for (var i = 0; i < sockets.Length; i++)
        {
            sockets[i].Connect(server.Server.Address);
            // Two of the four bytes of a length, so the server is left waiting for the rest.
            if (i % 3 == 1)
                sockets[i].GetStream().Write([200, 0]);     // the beginning of a length
            if (i % 3 == 2)
                sockets[i].Client.Close(0);                 // without a farewell
        }

        server.Connect();
        // Disposed only after the player has connected. Earlier, the sockets would free their
        // places by themselves and the test would prove nothing.
        Array.ForEach(sockets, socket => socket.Dispose());
    }

    [Fact]
    public async Task Hundreds_of_games_at_once_are_all_answered()
    {
        var players = Enumerable.Range(0, CountConnections).Select(_ => server.NewPlayer()).ToArray();
        // Connect blocks its thread. LongRunning asks for a thread of its own for each player, as
        // the pool would start hundreds of blocked tasks only little by little.
        var answers = await Task.WhenAll(players.Select(player => Task.Factory.StartNew(() => player.Connect(), TaskCreationOptions.LongRunning)));
        // Different uids show that no two players were given the same account or each other's
        // answer.
        Assert.Equal(CountConnections, answers.DistinctBy(answer => answer.Player.PublicUid).Count());
    }

    private static byte[] Frame(string payload, int? length = null, int hit = (int)EHitId.ServiceConnectRequest, bool isZipped = false) =>
        Frame(Encoding.UTF8.GetBytes(payload), length, hit, isZipped);

    private static byte[] Frame(byte[] payload, int? length = null, int hit = (int)EHitId.ServiceConnectRequest, bool isZipped = false)
    {
        var frame = new byte[CPacketBase.PREFIX_BYTES_LENGHT + payload.Length];
        // The length counts the header too: a payload of 2 bytes gives the header size plus 2. A
        // length passed in changes only this field, not the bytes that are sent.
        BinaryPrimitives.WriteInt32LittleEndian(frame, length ?? frame.Length);
        BinaryPrimitives.WriteInt32LittleEndian(frame.AsSpan(CPacketBase.HIT_TYPE_INDEX), hit);
        frame[CPacketBase.DATA_COMPRESSION_INDEX] = isZipped ? (byte)1 : (byte)0;
        payload.CopyTo(frame.AsSpan(CPacketBase.PREFIX_BYTES_LENGHT));
        return frame;
    }

    /// <summary>Unfolds to a hundred megabytes.</summary>
    private static byte[] Bomb()
    {
        using var result = new MemoryStream();
        // The inner using has to end before ToArray, because the Zip stream writes its last bytes
        // when it is disposed. That closes the memory stream as well, but ToArray still works on a
        // closed one.
        using (var zip = new GZipStream(result, CompressionLevel.Optimal))
            for (var i = 0; i < 100; i++)
                zip.Write(new byte[1_000_000]);
        return result.ToArray();
    }
}
