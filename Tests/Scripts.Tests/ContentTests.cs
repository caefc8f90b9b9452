using Client;
using ContentBuilder;
using Engine;
using Game;
using ServerData;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ContentTests
{
    [Fact]
    public void Every_content_file_is_sound()
    {
        // Content files name classes of all these assemblies; this loads them.
        GC.KeepAlive((typeof(CConfigBuild), typeof(CPreparationScreen)));

        using var game = Headless.Start();
        var report = ContentBuild.Ensure();
        Resources.Open();
        foreach (var bundle in BundleIndex.Read(report.Folder).Bundles.Where(bundle => bundle.Name != Resources.BundleName))
            Bundle.OpenNow(Path.Combine(report.Folder, bundle.FileName), bundle.Checksum);

        var faults = report.Faults.All.Select(fault => fault.ToString()).Concat(ContentCheck.Run().Select(fault => fault.ToString())).ToList();
        faults.AddRange(IconsOfTexts().Where(icon => Content.Find<Sprite>(icon) == null).Select(icon => $"texts show the icon {icon}, which no sprite has"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void What_shows_before_the_bundles_are_open_needs_none_of_them()
    {
        using var folders = new LentFolders();
        ContentBuild.Ensure();
        CPreparationScreen.Scene = "Gallery";
        try
        {
            using var game = Headless.Start("Preparation");
            game.RunUntil(() => Scenes.Active.Name == "Gallery", within: 60);
        }
        finally
        {
            CPreparationScreen.Scene = null;
        }
    }

    /// <summary>Texts name them in code, where no content file is checked.</summary>
    private static IEnumerable<string> IconsOfTexts() =>
        Enum.GetValues<EAffinity>().Select(CTextIcons.Of)
            .Concat(Enum.GetValues<EHeroRole>().Select(CTextIcons.Of))
            .Concat(Enum.GetValues<EHeroRarity>().Select(CTextIcons.Of))
            .Concat(Enum.GetValues<EBuffId>().Where(id => id != EBuffId.None).Select(Client.CBuffConfig.GetBuffIcon))
            .SelectMany(text => text.Split('"').Where((_, i) => i % 2 == 1))
            .Select(name => $"Icons/{name}")
            .Distinct();
}
