/*
 * Turns the command line into typed settings through a table that holds, for each option, its help
 * text and a function that stores and checks the value. Parse takes the arguments in pairs, looks
 * up the first and hands the second to that function. The first mistake throws, so a caller gets
 * settings only when all of them passed.
 */
using System.Globalization;
using System.Net;
using ServerData;

namespace Game;

/// <summary>What the command line says, each option with its value, such as <c>--place Brnovia --speed 2</c>.</summary>
internal sealed class GameArguments
{
    private const int HighestSpeed = 3;

    private readonly Dictionary<string, (string Meaning, Func<string, bool> Take)> options;

    /// <summary>
    /// Each function stores its value before judging it; Parse returns no instance after a refusal.
    /// Enum.TryParse also takes bare numbers, so Contains refuses those that are no chapter's
    /// scene. An address without a port gets port 0 and fails.
    /// </summary>
    private GameArguments() => options = new()
    {
        ["--scene"] = ("another scene than the game's first one, such as Gallery", value => (Scene = value).Length > 0),
        ["--place"] = ($"where the fight is: {string.Join(", ", CFightShow.Places)}", value => Enum.TryParse(value, ignoreCase: true, out ESceneId place) && CFightShow.Places.Contains(Place = place)),
        ["--speed"] = ($"how fast the fight is, from 1 to {HighestSpeed}", value => TryNumber(value, out var speed) && (Speed = speed) is >= 1 and <= HighestSpeed),
        ["--server"] = ("a server that runs by itself, such as 127.0.0.1:1100", value => IPEndPoint.TryParse(value, out var server) && (Server = server).Port > 0),
        ["--check"] = ("for machines: after so many seconds the game ends and says whether it ran well", value => TryNumber(value, out var seconds) && (CheckSeconds = seconds) >= 0),
    };

    public string? Scene { get; private set; }
    public ESceneId Place { get; private set; } = ESceneId.ForestOfNoReturn;
    public int Speed { get; private set; } = 1;
    public IPEndPoint? Server { get; private set; }
    public int? CheckSeconds { get; private set; }

    /// <exception cref="FormatException">Names what is wrong, and what there is.</exception>
    public static GameArguments Parse(string[] args)
    {
        var read = new GameArguments();
        foreach (var pair in args.Chunk(2))
        {
            if (!read.options.TryGetValue(pair[0], out var option))
                throw new FormatException($"There is no option '{pair[0]}'. These there are, each with a value:\n{read.Describe()}");
            // With an odd count the last pair has one element: --speed alone stops here before
            // pair[1] is read.
            if (pair.Length < 2 || !option.Take(pair[1]))
                throw new FormatException($"{pair[0]} needs another value than '{pair.ElementAtOrDefault(1)}': {option.Meaning}");
        }
        return read;
    }

    /// <summary>
    /// Takes digits only: 2 passes, but -1, +2 and numbers beyond int are refused.
    /// </summary>
    private static bool TryNumber(string value, out int number) => int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private string Describe() => string.Join('\n', options.Select(option => $"  {option.Key,-9} {option.Value.Meaning}"));
}
