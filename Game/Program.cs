using Client;
using Engine;
using Game;

LinuxMemory.BeginWithLargePages();

GameArguments arguments;
try
{
    arguments = GameArguments.Parse(args);
}
catch (FormatException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
CPreparationScreen.Scene = arguments.Scene;
CGameServerInstaller.OtherServer = arguments.Server;
(CFightShow.Place, CFightShow.Speed) = (arguments.Place, arguments.Speed);
var check = arguments.CheckSeconds is { } seconds ? new SelfCheck(seconds) : null;

// Content files name classes of the game; this lets the engine find them.
GC.KeepAlive(typeof(CConfigBuild));

// Most times nothing has changed, and the content is ready before the window is.
ContentPreparation.Begin(firstFightIsEnough: arguments.Scene == null);
try
{
#if DEBUG
    App.IsDevelopment = true;
#endif
    using var host = new WindowHost("Quellrun", 1280, 720, growsOnDenseScreens: true);
    App.Run(host, SelfCheck.FirstScene);
}
catch (NoWindowException fault)
{
    fault.Tell();
    return 1;
}
return check?.Tell() ?? 0;
