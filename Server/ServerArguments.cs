/*
 * Turns arguments of the form name=value into the options and faults of a server. Parse begins
 * with defaults and applies the arguments from left to right, each through the function that
 * Settings holds for its name. When a name comes twice, the later value wins. Wrong input leaves
 * Parse as a FormatException, whose message the program prints.
 */
using System.Globalization;
using System.Net;
using ServerData;

namespace Server;

/// <summary>Reads how a server shall run from its command line, such as <c>port=1100 developer=true</c>.</summary>
internal sealed record ServerArguments(ServerOptions Options, ServerFaults Faults)
{
    private const int DefaultPort = 1100;

    /// <summary>The most zealous rivals of a league win so many fights a day.</summary>
    private const int SecondsOfShortestDay = 60;

    /// <summary>
    /// Each function gets the record so far and the text after the equals sign, and returns a copy
    /// with one property changed. Names must match in case. The keys also make up the list in the
    /// message for unknown arguments.
    /// </summary>
    private static readonly Dictionary<string, Func<ServerArguments, string, ServerArguments>> Settings = new()
    {
        ["folder"] = (all, value) => all with { Options = all.Options with { Folder = value } },
        ["port"] = (all, value) => all with { Options = all.Options with { Port = Number(value, 0, IPEndPoint.MaxPort) } },
        ["version"] = (all, value) => all with { Options = all.Options with { GameVersion = value } },
        ["crypt"] = (all, value) => all with { Options = all.Options with { DoCrypt = bool.Parse(value) } },
        ["developer"] = (all, value) => all with { Options = all.Options with { IsDeveloper = bool.Parse(value) } },
        ["clockOffset"] = (all, value) => all with { Options = all.Options with { ClockOffset = Number(value) } },
        ["secondsPerDay"] = (all, value) => all with { Options = all.Options with { SecondsPerDay = Number(value, SecondsOfShortestDay) } },
        ["daysPerSeason"] = (all, value) => all with { Options = all.Options with { DaysPerSeason = Number(value, 1) } },
        ["faultOf"] = (all, value) => all with { Faults = all.Faults with { HitId = Enum.Parse<EHitId>(value) } },
        ["error"] = (all, value) => all with { Faults = all.Faults with { Error = Enum.Parse<EErrorState>(value) } },
        ["delay"] = (all, value) => all with { Faults = all.Faults with { Delay = TimeSpan.FromMilliseconds(Number(value, 0)) } },
        ["silent"] = (all, value) => all with { Faults = all.Faults with { IsSilent = bool.Parse(value) } },
    };

    /// <exception cref="FormatException">Names what is wrong.</exception>
    public static ServerArguments Parse(string[] args)
    {
        // DoNotVerify gives the path even if the directory does not exist yet; an empty one would
        // make the folder relative to the working directory.
        var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quellrun");
        var all = new ServerArguments(new ServerOptions { Folder = folder, Port = DefaultPort }, new ServerFaults());
        foreach (var argument in args)
        {
            // Splits only at the first equals sign, so folder=a=b has the value a=b. An argument
            // without one is refused like an unknown name.
            if (argument.Split('=', 2) is not [var name, var value] || !Settings.TryGetValue(name, out var set))
                throw new FormatException($"'{argument}' is not one of {string.Join(", ", Settings.Keys.Select(key => $"{key}=..."))}");
            try
            {
                all = set(all, value);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or OverflowException)
            {
                // Number and bool.Parse throw FormatException, too large a number
                // OverflowException, and Enum.Parse ArgumentException for an unknown name. Here
                // they become one kind that names the argument.
                throw new FormatException($"'{argument}' has no valid value", fault);
            }
        }
        return all;
    }

    /// <summary>
    /// Both limits are allowed values: port=65535 passes, while port=65536 fails just like text
    /// that is no number.
    /// </summary>
    private static int Number(string value, int least = int.MinValue, int most = int.MaxValue) =>
        int.Parse(value, CultureInfo.InvariantCulture) is var number && number >= least && number <= most ? number : throw new FormatException();
}
