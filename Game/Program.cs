using System.Globalization;
using System.Net;
using Client;
using Engine;
using Game;

// "--check 12" is for machines: the game ends by itself after so many seconds and says whether it ran well.
var check = args is ["--check", var seconds] ? new SelfCheck(float.Parse(seconds, CultureInfo.InvariantCulture)) : null;

// "--scene Gallery" is for developers: another scene than the game's first one.
if (args is ["--scene", var scene])
    CPreparationScreen.Scene = scene;

// "--server 127.0.0.1:1100" is for developers, too: a server that runs by itself.
if (args is ["--server", var server])
    CGameServerInstaller.OtherServer = IPEndPoint.Parse(server);

// Content files name classes of the game; this lets the engine find them.
GC.KeepAlive(typeof(CConfigBuild));

// Most times nothing has changed, and the content is ready before the window is.
ContentPreparation.Begin();
using var host = new WindowHost("Quellrun", 1280, 720);
App.Run(host, "Preparation");
return check?.Tell() ?? 0;
