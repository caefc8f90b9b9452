using Client;
using ContentBuilder;
using Engine;
using Game;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ContentTests
{
    [Fact]
    public void Every_content_file_is_sound()
    {
        // Content files name classes of all these assemblies; this loads them.
        GC.KeepAlive((typeof(CConfigBuild), typeof(CPreparationScreen)));

        var report = ContentBuild.Ensure();
        Folders.Bundles = report.Folder;
        using var game = Headless.Start();
        foreach (var bundle in BundleIndex.Read(report.Folder).Bundles.Where(bundle => bundle.Name != Resources.BundleName))
            Bundle.OpenNow(Path.Combine(report.Folder, bundle.FileName), bundle.Checksum);

        var faults = report.Faults.All.Concat(ContentCheck.Run()).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
