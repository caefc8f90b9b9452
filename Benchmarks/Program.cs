/*
 * Looks up the first argument among the commands and, if it is one, hands it the remaining
 * arguments and ends. Otherwise the arguments choose measurements, which run in turn under a
 * heading each. The loop goes over the table, so a measurement named twice still runs once.
 */
using Benchmarks;
using Engine;

LinuxMemory.BeginWithLargePages();

// Without a command everything is measured: dotnet run -c Release --project Benchmarks
var measurements = new Dictionary<string, Action>
{
    ["objects"] = ObjectBenchmarks.Run,
    ["events"] = EventBenchmarks.Run,
    ["timers"] = TimerBenchmarks.Run,
    ["pools"] = PoolBenchmarks.Run,
    ["tables"] = TableBenchmark.Run,
    ["fights"] = FightBenchmarks.Run,
    ["content"] = ContentBenchmark.Run,
    ["server"] = ServerBenchmark.Run,
    ["figures"] = FigureBenchmarks.Run,
    ["places"] = PlaceBenchmarks.Run,
    ["menu"] = MenuBenchmark.Run,
    ["watched"] = WatchedFightBenchmark.Run,
};

// These print what is asked for, such as: rules 42
var commands = new Dictionary<string, Action<string[]>>
{
    ["rules"] = LuckTeller.Run,
    ["hero"] = HeroSheet.Print,
    ["fight"] = FightTeller.Run,
};

if (args.Length > 0 && commands.TryGetValue(args[0], out var command))
{
    command(args[1..]);
    return 0;
}

// Checked ahead of the loop, so a misspelt name ends the program with exit code 1 before anything
// is measured. A command that is not in first place, as in 'objects rules', is refused here too.
if (args.FirstOrDefault(name => !measurements.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"'{unknown}' is none of {string.Join(", ", measurements.Keys.Concat(commands.Keys))}");
    return 1;
}

foreach (var (name, measure) in measurements.Where(subject => args.Length == 0 || args.Contains(subject.Key)))
{
    Report.Heading(name);
    try
    {
        measure();
    }
    catch (NoWindowException fault)
    {
        Report.Line("left out", fault.Message);
    }
}
return 0;
