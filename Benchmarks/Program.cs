using Benchmarks;

// Each command measures or prints one subject. Measure with: dotnet run -c Release --project Benchmarks -- rules 42
var commands = new Dictionary<string, Action<string[]>>
{
    ["rules"] = RulesBenchmark.Run,
    ["hero"] = HeroSheet.Print,
};

if (args.Length > 0 && commands.TryGetValue(args[0], out var run))
{
    run(args[1..]);
    return 0;
}

Console.Error.WriteLine("Commands: " + string.Join(", ", commands.Keys));
return 1;
