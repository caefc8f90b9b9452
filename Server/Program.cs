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

using var server = LocalServer.Start(arguments.Options);
server.Faults = arguments.Faults;
Console.WriteLine($"The game server listens on {server.Address}. Press Ctrl+C to stop it.");

var stop = new ManualResetEventSlim();
Console.CancelKeyPress += (_, pressed) =>
{
    pressed.Cancel = true;
    stop.Set();
};
stop.Wait();
return 0;
