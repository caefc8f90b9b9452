using Server;

var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Quellrun");
using var server = LocalServer.Start(new ServerOptions { Folder = folder, Port = 1100 });
Console.WriteLine($"The game server listens on {server.Address}. Press Ctrl+C to stop it.");

var stop = new ManualResetEventSlim();
Console.CancelKeyPress += (_, pressed) =>
{
    pressed.Cancel = true;
    stop.Set();
};
stop.Wait();
