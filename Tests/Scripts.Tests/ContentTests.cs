using ContentBuilder;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ContentTests
{
    [Fact]
    public void Every_content_file_is_sound()
    {
        var report = ContentBuild.Ensure();
        Folders.Bundles = report.Folder;
        using var game = Headless.Start();
        foreach (var bundle in BundleIndex.Read(report.Folder).Bundles.Where(bundle => bundle.Name != Resources.BundleName))
            Bundle.OpenNow(Path.Combine(report.Folder, bundle.FileName), bundle.Checksum);

        var faults = report.Faults.All.Concat(ContentCheck.Run()).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
