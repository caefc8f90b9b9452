/*
 * Runs a server as a console program: it reads the arguments, starts the server and blocks until
 * Ctrl+C. Wrong arguments or a failed start print a message and return 1.
 */
using System.Net.Sockets;
using Microsoft.Data.Sqlite;
using Server;

ServerArguments arguments;
try
{
    arguments = ServerArguments.Parse(args);
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

using var server = Start(arguments.Options);
if (server == null)
    return 1;

server.Faults = arguments.Faults;
Console.WriteLine($"The game server listens on {server.Address}. Press Ctrl+C to stop it.");

var stop = new ManualResetEventSlim();
Console.CancelKeyPress += (_, pressed) =>
{
    // Otherwise the process would end at once, and the server would not be disposed, which
    // finishes and stores waiting requests.
    pressed.Cancel = true;
    stop.Set();
};
stop.Wait();
return 0;

static LocalServer? Start(ServerOptions options)
{
    try
    {
        return LocalServer.Start(options);
    }
    catch (Exception fault) when (fault is SocketException or IOException or UnauthorizedAccessException or SqliteException or LaterVersionException)
    {
        Console.Error.WriteLine($"No game server starts with port={options.Port} and folder={options.Folder}: {fault.Message}");
        return null;
    }
}
