using System.Globalization;
using ContentBuilder;

var report = ContentBuild.Ensure(progress => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{progress.Share,5:P0} {progress.Current}")));
foreach (var fault in report.Faults.All)
    Console.Error.WriteLine(fault);
Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
    $"{report.Sources} sources, {report.Built} built and {report.Packed} bundles packed in {report.Time.TotalSeconds:0.0} s, {report.Faults.All.Count} faults"));
return report.Faults.Any ? 1 : 0;
