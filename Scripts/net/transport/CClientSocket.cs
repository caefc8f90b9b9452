using System.Net.Sockets;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Carries requests to the server and brings the answers, each over a connection of its own.</summary>
public sealed class CClientSocket(CBuildSettings pBuildSettings, int pMaxConnections, ICrypt pCrypt, int timeoutTime)
    : CPeerBase(pBuildSettings, pMaxConnections, timeoutTime, pCrypt)
{
    private const int ConnectAttempts = 2;

    /// <summary>Tells the server that its answer has arrived.</summary>
    private static readonly byte[] KeepAliveBuffer = [0];

    /// <summary>The last one that was given to this socket.</summary>
    private COutgoingPacket? currentPacket;

    /// <summary>Returns at once. The packet is told on a worker thread how it went.</summary>
    public void SendData(COutgoingPacket pMessage)
    {
        currentPacket = pMessage;
        Task.Run(() => DoSendData(pMessage));
    }

    /// <summary>Lets go of the last packet: nobody is told of its answer any more.</summary>
    public void KillCurrentTask() => currentPacket?.Cancel();

    private async Task DoSendData(COutgoingPacket packet)
    {
        var answer = await Exchange(packet.Hit);
        if (answer is { error: EErrorState.Ok, hit: { } hit })
            packet.RaiseOnComplete(hit);
        else
            packet.RaiseOnError(answer.error);
    }

    private async Task<SHitWrapper> Exchange(CHitBase request)
    {
        await Semaphore.WaitAsync();
        try
        {
            return await Ask(request);
        }
        catch (SocketException fault) when (IsTimeout(fault))
        {
            CDebug.LogWarning($"Exception error code: {fault.ErrorCode}");
            return new SHitWrapper(EErrorState.ConnectionTimeout);
        }
        catch (Exception fault)
        {
            CDebug.LogWarning(fault.Message);
            return new SHitWrapper(EErrorState.ConnectionRejected);
        }
        finally
        {
            Semaphore.Release();
        }
    }

    private async Task<SHitWrapper> Ask(CHitBase request)
    {
        (request as CHitRequestTokenBased)?.LoadToken();        // the newest one: the request may have waited for long
        using var output = new COutPacket(BufferManager);
        var error = OutDataPreparer.PrepareOutgoingData(request, output, BuildSettings.DoCrypt);
        if (error != EErrorState.Ok)
            return new SHitWrapper(error);

        var server = BuildSettings.ServerCfg!;
        using var client = new TcpClient(server.Ip.AddressFamily);
        await Connect(client, server);
        using var stream = client.GetStream();
        error = await Write(stream, output);
        if (error != EErrorState.Ok)
            return new SHitWrapper(error);

        using var input = new CInPacket(BufferManager);
        error = await ReadClientInput(stream, input);
        if (error != EErrorState.Ok)
            return new SHitWrapper(error);

        await Write(stream, KeepAliveBuffer);
        return InDataPreparer.DecodeIncomingHit(input, BuildSettings.DoCrypt);
    }

    private static async Task Connect(TcpClient client, CServerConfig server)
    {
        for (var attempt = 1; !client.Connected; attempt++)
        {
            try
            {
                await client.ConnectAsync(server.Ip, server.Port);
            }
            catch (SocketException) when (attempt < ConnectAttempts)
            {
            }
        }
    }
}
