using System.Globalization;
using ContentBuilder;

// With --first only what a new player needs for the first fight, if nothing is built yet.
var report = ContentBuild.Ensure(progress => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{progress.Share,5:P0} {progress.Current}")),
    firstFightIsEnough: args.Contains("--first"));
foreach (var (path, time) in report.Slowest.Take(10).Where(source => source.Time.TotalSeconds > 1))
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time.TotalSeconds,5:0.0} s {path}"));
foreach (var fault in report.Faults.All)
    Console.Error.WriteLine(fault);
Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
    $"{report.Sources} sources, {report.Built} built and {report.Packed} bundles packed in {report.Time.TotalSeconds:0.0} s, {report.Faults.All.Count} faults"));
return report.Faults.Any ? 1 : 0;
