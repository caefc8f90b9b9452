/*
 * Moves framed packets over a network stream and turns what goes wrong there into an EErrorState,
 * so that a derived socket handles results instead of exceptions. The constructor builds what its
 * exchanges share: the semaphore, the buffers and the two preparers. An exchange takes a place in
 * the semaphore, has a packet prepared, sends it with Write and fills another with
 * ReadClientInput, which calls Read until the packet is full. Failures of the stream other than
 * timeouts go through GetErrorFromException, which picks both the state to return and the level of
 * the log.
 */
using System.Globalization;
using System.Net.Sockets;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One end of connections that carry frames. No read and no write waits for ever.</summary>
public abstract class CPeerBase
{
    // The numbers of the systems for what went wrong.
    private const int TimedOut = 10060;
    private const int TimedOutOnUnix = 110;
    private const int WouldBlock = 10035;
    private const int ResetByPeer = 10054;

    /// <summary>They come wherever networks come and go, and are no errors of the game.</summary>
    private static readonly HashSet<int> noLogsCodes = [104, WouldBlock, 10050, 10051, 10057, 10058];

    private static readonly TimeSpan PauseBetweenReads = TimeSpan.FromMilliseconds(100);

    private readonly TimeSpan timeoutTime;

    /// <param name="timeoutInSecs">For a single read or write.</param>
    protected CPeerBase(CBuildSettings pBuildSettings, int pMaxConnections, int timeoutInSecs, ICrypt pCryptProvider)
    {
        BuildSettings = pBuildSettings;
        timeoutTime = TimeSpan.FromSeconds(timeoutInSecs);
        Semaphore = new SemaphoreSlim(pMaxConnections);
        // An exchange holds two packets that draw on this manager, one going out and one coming
        // in, and the argument grows by two for each connection: 10 connections give 2 * 10 + 20 =
        // 40.
        BufferManager = new CBufferManager(2 * pMaxConnections + 20);
        InDataPreparer = new CIncomingDataPreparer(pCryptProvider);
        OutDataPreparer = new COutgoingDataPreparer(pCryptProvider);
    }

    protected CBuildSettings BuildSettings { get; }

    /// <summary>Has a place for every connection that may be open at the same time.</summary>
    protected SemaphoreSlim Semaphore { get; }

    protected CBufferManager BufferManager { get; }
    protected CIncomingDataPreparer InDataPreparer { get; }
    protected COutgoingDataPreparer OutDataPreparer { get; }

    public static bool IsDisableLogErrorCode(int errorCode) => noLogsCodes.Contains(errorCode);

    protected async Task<EErrorState> Write(NetworkStream pStream, COutPacket pOutput)
    {
        // Stops at the first piece that fails. The other end may then have part of a frame, so the
        // stream can't carry another one. Each piece has a time limit of its own: three pieces at
        // 10 seconds may take up to 30.
        foreach (var piece in pOutput.Pieces)
        {
            if (!pStream.Socket.Connected)
                return EErrorState.WriteMessageFailed;
            if (await Write(pStream, piece) is var error and not EErrorState.Ok)
                return error;
        }
        return EErrorState.Ok;
    }

    protected async Task<EErrorState> Write(NetworkStream stream, ReadOnlyMemory<byte> data)
    {
        using var timeout = new CancellationTokenSource(timeoutTime);
        try
        {
            await stream.WriteAsync(data, timeout.Token);
            return EErrorState.Ok;
        }
        catch (OperationCanceledException)
        {
            return EErrorState.ConnectionTimeout;
        }
        catch (Exception fault)
        {
            return GetErrorFromException(fault);
        }
    }

    protected async Task<EErrorState> ReadClientInput(NetworkStream pStream, CInPacket pInPacket)
    {
        // Space is asked for again after each Advance, so a frame that arrives in several chunks
        // is put together here. An empty space ends the loop.
        while (pInPacket.GetSpace() is { Length: > 0 } space)
        {
            var result = await Read(pStream, space);
            if (result.ErrorState != EErrorState.Ok)
                return result.ErrorState;

            pInPacket.Advance(result.TransferedDataCount);
            // Tested as soon as the prefix is complete, so that a frame announcing too great a
            // length is refused before more of it is read.
            if (pInPacket.LenghtReaded && pInPacket.GetDataLenght() > ServerData.CSettings.MAX_MESSAGE_LENGTH)
                return EErrorState.TooLongData;
        }
        if (pInPacket.IsInputValid)
            return EErrorState.Ok;

        // Take ends with the first buffer, so a longer frame is logged only in part. The bytes are
        // decimal numbers with nothing between them: 1 and 23 appear as 123.
        var arrived = string.Concat(pInPacket.Buffers[0].Take(pInPacket.ReadedBytes).Select(value => value.ToString(CultureInfo.InvariantCulture)));
        CDebug.LogError($"Invalid input - prefix lenght:{CPacketBase.PREFIX_BYTES_LENGHT}, readed:{pInPacket.ReadedBytes}, total data lenght {pInPacket.GetDataLenght()}, data: {arrived}");
        return EErrorState.DataTransferError;
    }

    /// <summary>Reads what has arrived, at least one byte.</summary>
    protected async Task<SDataTransferResult> Read(NetworkStream stream, Memory<byte> buffer)
    {
        // One limit covers all rounds of the loop and the pauses between them. The buffer must not
        // be empty, since a read into it brings zero bytes; ReadClientInput sees to that.
        using var timeout = new CancellationTokenSource(timeoutTime);
        try
        {
            while (true)
            {
                var count = await stream.ReadAsync(buffer, timeout.Token);
                // A count of zero brings no data, so the loop pauses and asks again. A stream that
                // stays at zero ends as ConnectionTimeout.
                if (count > 0)
                    return new SDataTransferResult(count);
                await Task.Delay(PauseBetweenReads, timeout.Token);
            }
        }
        catch (OperationCanceledException)
        {
            return new SDataTransferResult(EErrorState.ConnectionTimeout);
        }
        catch (Exception fault)
        {
            return new SDataTransferResult(GetErrorFromException(fault));
        }
    }

    protected static bool IsTimeout(SocketException fault) => fault.ErrorCode is TimedOut or TimedOutOnUnix;

    protected static EErrorState GetErrorFromException(Exception exception)
    {
        // NetworkStream wraps the failure of its socket in an IOException, so the code to judge by
        // sits in the inner exception. Anything else is logged as an error.
        if (exception is not IOException { InnerException: SocketException fault })
        {
            CDebug.LogError(exception);
            return EErrorState.DataTransferError;
        }

        var state = fault.ErrorCode switch
        {
            TimedOut or TimedOutOnUnix => EErrorState.ConnectionTimeout,
            WouldBlock => EErrorState.UnableToReadDatFromTransportConnection,
            ResetByPeer => EErrorState.ConnectionResetByPeer,
            _ => EErrorState.DataTransferError,
        };
        // The state decides first, the list of codes second. 10054 gives ConnectionResetByPeer and
        // a warning; 10050 gives DataTransferError but, being in noLogsCodes, still only a
        // warning; a code found in neither is logged as an error.
        if (state != EErrorState.DataTransferError)
            CDebug.LogWarning(fault.Message);
        else if (IsDisableLogErrorCode(fault.ErrorCode))
            CDebug.LogWarning($"{fault.Message} | {fault.ErrorCode}");
        else
            CDebug.LogError(exception);
        return state;
    }

    /// <summary>How a read went.</summary>
    protected readonly struct SDataTransferResult
    {
        public SDataTransferResult(int transferedDataCount) => (ErrorState, TransferedDataCount) = (EErrorState.Ok, transferedDataCount);

        /// <summary>
        /// The count stays 0 here, so look at ErrorState before using it.
        /// </summary>
        public SDataTransferResult(EErrorState errorState) => ErrorState = errorState;

        public EErrorState ErrorState { get; }
        public int TransferedDataCount { get; }
    }
}
