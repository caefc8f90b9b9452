using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

/// <summary>A web server for a test.</summary>
internal static class TestWeb
{
    private const int MostTries = 20;

    /// <param name="address">Without a stroke at the end.</param>
    public static HttpListener Start(out string address)
    {
        for (var i = 1; ; i++)
        {
            address = FindFreeAddress();
            var web = new HttpListener();
            web.Prefixes.Add(address + "/");
            try
            {
                web.Start();
                return web;
            }
            catch (HttpListenerException) when (i < MostTries)
            {
                // Another test has just taken that port.
            }
        }
    }

    private static string FindFreeAddress()
    {
        using var any = new TcpListener(IPAddress.Loopback, 0);
        any.Start();
        return $"http://{any.LocalEndpoint}";
    }
}
