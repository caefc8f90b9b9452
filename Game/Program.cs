using System.Globalization;
using System.Net;
using Client;
using Engine;
using Game;
using ServerData;

SelfCheck? check = null;
for (var i = 0; i + 1 < args.Length; i += 2)
{
    switch (args[i], args[i + 1])
    {
        // For machines: the game ends by itself after so many seconds and says whether it ran well.
        case ("--check", var seconds):
            check = new SelfCheck(float.Parse(seconds, CultureInfo.InvariantCulture));
            break;

        // For developers: another scene than the game's first one, such as the Gallery.
        case ("--scene", var scene):
            CPreparationScreen.Scene = scene;
            break;

        // A server that runs by itself, such as 127.0.0.1:1100.
        case ("--server", var server):
            CGameServerInstaller.OtherServer = IPEndPoint.Parse(server);
            break;

        // Where the fight takes place that the game begins with, and how fast it is.
        case ("--place", var place):
            CFightShow.Place = Enum.Parse<ESceneId>(place, ignoreCase: true);
            break;
        case ("--speed", var speed):
            CFightShow.Speed = int.Parse(speed, CultureInfo.InvariantCulture);
            break;

        case var (option, _):
            Console.Error.WriteLine($"There is no option '{option}'. There are --scene, --place, --speed, --server and --check, each with a value.");
            return 2;
    }
}

// Content files name classes of the game; this lets the engine find them.
GC.KeepAlive(typeof(CConfigBuild));

// Most times nothing has changed, and the content is ready before the window is.
ContentPreparation.Begin();
using var host = new WindowHost("Quellrun", 1280, 720);
App.Run(host, "Preparation");
return check?.Tell() ?? 0;
