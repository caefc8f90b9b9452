/*
 * Tests the client's socket below the request queue: one packet out, and one answer or error state
 * back. Most tests use the bare listener, where Ask sends a request, accepts the connection and
 * lets the test write bytes that Frame and Header have built. The last one starts a real server
 * and loads it with many requests at once. Send turns the socket's callbacks into a task, so that
 * states can be awaited and compared.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Client;
using Server;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

/// <summary>One request and what comes back, from servers that do as they like.</summary>
[Collection("Engine")]
public sealed class TransportTests : IDisposable
{
    /// <summary>
    /// How long the client waits for an answer by default. Patience is much longer and only keeps a
    /// test from hanging when no state comes at all.
    /// </summary>
    private const int TimeoutInSeconds = 1;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Port 0 lets the system choose a free one, so the real address has to be read from
    /// LocalEndpoint after the start.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TransportTests() => listener.Start();

    public void Dispose() => listener.Dispose();

    [Fact]
    public async Task An_answer_arrives_whole_however_slowly_it_comes()
    {
        // The payload has 11 bytes. At a tenth of the timeout for each byte it takes 1.1 seconds
        // even without the header, longer than the timeout of one second, so the limit must apply
        // to single reads and not to the whole answer.
        var frame = Frame("""{"Error":1}""");
        var answer = Ask(async stream =>
        {
            foreach (var value in frame)
            {
                await stream.WriteAsync(new[] { value });
                await Task.Delay(TimeoutInSeconds * 1000 / 10);     // the whole takes longer than a single read may
            }
        });
        Assert.Equal(EErrorState.Ok, await answer);
    }

    /// <summary>
    /// Ask keeps the connection open until the client has its result, so missing bytes, be it all
    /// of them or just the last, end in a timeout and not in a closed connection. The two bare
    /// headers have no payload, yet their lengths are judged at once, without waiting for more.
    /// </summary>
    public static TheoryData<EErrorState, byte[]> BadAnswers => new()
    {
        { EErrorState.ConnectionTimeout, [] },
        { EErrorState.ConnectionTimeout, Frame("""{"Error":1}""")[..^1] },
        { EErrorState.DataTransferError, Frame("") },
        { EErrorState.DataTransferError, Header(length: -1) },
        { EErrorState.TooLongData, Header(length: 16_384_001) },
        { EErrorState.BadGameVersion, Frame("""{"Error":1}""", hitId: 12345) },
        { EErrorState.InternalHitError, Frame("""{"Error":[]}""") },
        { EErrorState.ConnectionRejected, Frame("no archive", isCompressed: true) },
    };

    [Theory]
    [MemberData(nameof(BadAnswers))]
    public async Task A_bad_answer_is_told_by_its_state(EErrorState expected, byte[] answer) =>
        Assert.Equal(expected, await Ask(async stream => await stream.WriteAsync(answer)));

    [Fact]
    public async Task Nobody_answers_where_nobody_listens()
    {
        // Read before Stop, because a stopped listener no longer tells which port it was given.
        var address = (IPEndPoint)listener.LocalEndpoint;
        listener.Stop();
        Assert.Equal(EErrorState.ConnectionRejected, await Send(NewSocket(address), new CTodayPlayTimeHitRequest(0)));
    }

    [Fact]
    public async Task A_server_serves_500_connections_at_once_and_loses_no_request()
    {
        const int connections = 500;
        var folder = Directory.CreateTempSubdirectory("server");
        using (var server = LocalServer.Start(new ServerOptions { Folder = folder.FullName, IsDeveloper = true }))
        {
            var keys = CCipherKeyStore.Open(folder.FullName);
            // Allows as many connections as there are requests, so none has to wait for a free
            // one. The keys come from the server's own folder, so both sides encrypt alike.
            var socket = NewSocket(server.Address, connections, new CClientCrypt(keys.R1, keys.R2, keys.R3, keys.R4), timeout: 20);
            // Later requests carry this shared token, so the first connection must be complete
            // before the crowd is sent.
            CBaseRequestData.Token = (await Connect()).CommunicationToken;

            var states = await Task.WhenAll(Enumerable.Range(0, connections).Select(_ =>
                Send(socket, new CDebugHitRequest(new CDebugHeroTransportData(), new SCurrency(ECurrencyId.Gold, 1), 0)))).WaitAsync(Patience);

            Assert.All(states, state => Assert.Equal(EErrorState.Ok, state));
            // Each request gives one gold, so 500 requests must make 500: one that was lost or
            // counted twice would show in the sum.
            Assert.Equal(connections, (await Connect()).Player.Currencies.Currencies.Single(currency => currency.CurrencyId == ECurrencyId.Gold).Value);

            async Task<CConnectHitResponse> Connect()
            {
                CHitBase? answer = null;
                await Send(socket, new CConnectHitRequest(new CSignInTickets(keys).Issue("player"), true, "device", new CConnectionTransportData()), reply => answer = reply);
                return (CConnectHitResponse)answer!;
            }
        }
        // Stands after the using block, so that the server is already disposed when its folder
        // goes.
        folder.Delete(recursive: true);
    }

    /// <summary>Sends a request to a server that answers as the test says.</summary>
    private async Task<EErrorState> Ask(Func<NetworkStream, Task> answer)
    {
        // Started but not yet awaited, since the request cannot finish before the listener has
        // accepted it and the test has answered.
        var asked = Send(NewSocket((IPEndPoint)listener.LocalEndpoint), new CTodayPlayTimeHitRequest(0));
        using var client = await listener.AcceptTcpClientAsync();
        await answer(client.GetStream());
        return await asked.WaitAsync(Patience);
    }

    /// <summary>
    /// onReply runs before the result is set, so whoever awaits the task finds the answer already
    /// stored. SetResult throws when called twice, which obliges the socket to report each request
    /// once only.
    /// </summary>
    private static Task<EErrorState> Send(CClientSocket socket, CHitRequestBase request, Action<CHitBase>? onReply = null)
    {
        var result = new TaskCompletionSource<EErrorState>();
        socket.SendData(new COutgoingPacket(request, reply =>
        {
            onReply?.Invoke(reply);
            result.SetResult(EErrorState.Ok);
        }, result.SetResult));
        return result.Task;
    }

    private static CClientSocket NewSocket(IPEndPoint address, int maxConnections = 1, ICrypt? crypt = null, int timeout = TimeoutInSeconds)
    {
        // The first setting follows from whether there is a crypt. Without one the answers may be
        // the plain bytes that Frame builds.
        var settings = new CBuildSettings(crypt != null, false, EServerType.Master, false);
        settings.SetServersConfig(new CServerConfig(address.Address, address.Port, EServerDb.Master, EServerSubType.Main));
        return new CClientSocket(settings, maxConnections, crypt!, timeout);
    }

    /// <summary>
    /// The length in the header counts the header itself as well as the payload. It takes
    /// characters for bytes, so payloads must be plain ASCII.
    /// </summary>
    private static byte[] Frame(string payload, int hitId = (int)EHitId.PlayerTodayPlayTimeResponse, bool isCompressed = false) =>
        [.. Header(CPacketBase.PREFIX_BYTES_LENGHT + payload.Length, hitId, isCompressed), .. Encoding.UTF8.GetBytes(payload)];

    /// <summary>
    /// Bytes that are not written stay zero. The length is taken as it is given, which lets tests
    /// announce sizes that no payload follows.
    /// </summary>
    private static byte[] Header(int length, int hitId = 0, bool isCompressed = false)
    {
        var header = new byte[CPacketBase.PREFIX_BYTES_LENGHT];
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(CPacketBase.HIT_LENGHT_INDEX), length);
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(CPacketBase.HIT_TYPE_INDEX), hitId);
        header[CPacketBase.DATA_COMPRESSION_INDEX] = isCompressed ? (byte)1 : (byte)0;
        return header;
    }
}
