using System.Net;
using System.Net.Sockets;
using System.Text;
using ServerData;
using VornEngine;

namespace Server;

/// <summary>
/// Takes connections on this machine, each with one request, and sends the answers. Whatever arrives costs at most one
/// connection: its sizes and times are limited.
/// </summary>
internal sealed class RequestListener : IDisposable
{
    private const int RestLength = 1024;

    private static readonly TimeSpan PauseAfterFault = TimeSpan.FromMilliseconds(100);

    /// <summary>While others wait for a place.</summary>
    private static readonly TimeSpan PatienceWithSilence = TimeSpan.FromSeconds(1);

    private readonly ServerOptions options;
    private readonly Func<CHitRequestBase, Task<CHitResponseBase?>> answer;
    private readonly CBufferManager buffers = new(pMaxBufferBlock: 64);
    private readonly CIncomingDataPreparer reader;
    private readonly COutgoingDataPreparer writer;
    private readonly TcpListener listener;
    private readonly SemaphoreSlim places;
    private readonly CancellationTokenSource stopping = new();

    /// <summary>Ends the wait for a request or a farewell that does not come, because others need the place.</summary>
    private CancellationTokenSource crowding = new();

    /// <param name="answer">Null leaves the client without an answer.</param>
    public RequestListener(ServerOptions options, ICrypt crypt, Func<CHitRequestBase, Task<CHitResponseBase?>> answer)
    {
        this.options = options;
        this.answer = answer;
        reader = new CIncomingDataPreparer(crypt, options.MaxRequestLength);
        writer = new COutgoingDataPreparer(crypt);
        places = new SemaphoreSlim(options.MaxConnections);

        listener = new TcpListener(IPAddress.Loopback, options.Port);
        listener.Start();
        Address = (IPEndPoint)listener.LocalEndpoint;
        Task.Run(Accept);       // whoever starts the server may have a thread that must not wait for it
    }

    public IPEndPoint Address { get; }

    public void Dispose()
    {
        stopping.Cancel();
        listener.Dispose();
    }

    private async Task Accept()
    {
        while (!stopping.IsCancellationRequested)
        {
            await TakePlace();
            try
            {
                _ = Serve(await listener.AcceptSocketAsync(stopping.Token));
            }
            catch (SocketException fault)       // the client has gone already, or the system has no room for another one
            {
                places.Release();
                CDebug.LogWarning(fault.Message, logStacktrace: false);
                await Task.Delay(PauseAfterFault, stopping.Token);
            }
        }
    }

    /// <summary>Nobody comes in meanwhile, so whoever still owes a request then has had all that time for it.</summary>
    private async Task TakePlace()
    {
        while (!await places.WaitAsync(PatienceWithSilence, stopping.Token))
        {
            await crowding.CancelAsync();
            crowding = new CancellationTokenSource();
        }
    }

    private async Task Serve(Socket socket)
    {
        try
        {
            using var stream = new NetworkStream(socket, ownsSocket: true);
            var received = await Receive(stream);
            var response = received.hit is CHitRequestBase request ? await answer(request) : new CHitResponseBase(received.error);
            if (response != null)
                await Send(response, stream);
        }
        catch (Exception fault) when (fault is IOException or SocketException or OperationCanceledException)
        {
            // The client has gone or was too slow. It will ask again if it still wants to know.
        }
        catch (Exception fault)
        {
            CDebug.LogError(fault);
        }
        finally
        {
            places.Release();
        }
    }

    private async Task<SHitWrapper> Receive(NetworkStream stream)
    {
        using var patience = NewPatience(crowding.Token);
        await stream.Socket.ReceiveAsync(Memory<byte>.Empty, patience.Token);      // a connection without a word needs no buffer

        using var packet = new CInPacket(buffers);
        while (packet.GetSpace() is { Length: > 0 } space)
        {
            var count = await stream.ReadAsync(space, patience.Token);
            if (count == 0)
                throw new EndOfStreamException();

            packet.Advance(count);
            if (packet.LenghtReaded && packet.GetDataLenght() > options.MaxRequestLength)
                return Refuse("A request", EErrorState.TooLongData);
        }
        return packet.IsInputValid ? Decode(packet) : Refuse("A request", EErrorState.InvalidPrefix);
    }

    private SHitWrapper Decode(CInPacket packet)
    {
        try
        {
            var received = reader.DecodeIncomingHit(packet, options.DoCrypt);
            return received switch
            {
                { error: EErrorState.Ok, hit: CHitRequestBase } => received,
                { error: EErrorState.Ok or EErrorState.BadGameVersion } => Refuse($"Request {(int)packet.HitId}", EErrorState.ParseUnkownHitName),
                _ => Refuse($"Request {(int)packet.HitId}", received.error),
            };
        }
        catch (Exception fault) when (fault is InvalidDataException or DecoderFallbackException)
        {
            return Refuse($"Request {(int)packet.HitId}", EErrorState.DataTransferError);
        }
    }

    private static SHitWrapper Refuse(string request, EErrorState error)
    {
        CDebug.LogWarning($"{request} cannot be read: {error}", logStacktrace: false);
        return new SHitWrapper(error);
    }

    private async Task Send(CHitResponseBase response, NetworkStream stream)
    {
        using var packet = new COutPacket(buffers);
        var error = writer.PrepareOutgoingData(response, packet, options.DoCrypt);
        if (error != EErrorState.Ok)
            writer.PrepareOutgoingData(new CHitResponseBase(error), packet, options.DoCrypt);

        using var patience = NewPatience();
        foreach (var piece in packet.Pieces)
            await stream.WriteAsync(piece, patience.Token);

        // The client closes when it has everything. Closing before that, or with something unread, could take the answer from it again.
        stream.Socket.Shutdown(SocketShutdown.Send);
        using var patienceWithFarewell = NewPatience(crowding.Token);
        var rest = new byte[RestLength];
        while (await stream.ReadAsync(rest, patienceWithFarewell.Token) > 0)
        {
        }
    }

    private CancellationTokenSource NewPatience(CancellationToken end = default)
    {
        var patience = CancellationTokenSource.CreateLinkedTokenSource(stopping.Token, end);
        patience.CancelAfter(options.Patience);
        return patience;
    }
}
