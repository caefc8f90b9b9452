/*
 * Checks the game's content as a whole and the start of the game before its bundles are open. The
 * first test gathers the faults of the build, of ContentCheck and of two searches of its own into
 * one list, so that a single run shows them together. Both searches need the bundles that
 * ContentBuild.Open has opened.
 */
using System.Xml;
using System.Xml.Linq;
using Client;
using ContentBuilder;
using Engine;
using Game;
using ServerData;
using VornEngine;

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
        var report = ContentBuild.Open();

        var faults = report.Faults.All.Select(fault => fault.ToString()).Concat(ContentCheck.Run().Select(fault => fault.ToString())).ToList();
        // IconsOfTexts takes the names from between the quotes of each text: a"b"c splits into a,
        // b and c, and the odd index 1 is the name.
        faults.AddRange(IconsOfTexts().Where(icon => Content.Find<Sprite>(icon) == null).Select(icon => $"texts show the icon {icon}, which no sprite has"));
        faults.AddRange(KeysWithoutText());
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void What_shows_before_the_bundles_are_open_needs_none_of_them()
    {
        using var folders = new LentFolders();
        ContentBuild.Ensure();
        // The scene is static and would lead later tests to the gallery too, hence the finally.
        // The game is declared inside the try, so it ends before the scene is cleared and the
        // folders are given back.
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

    /// <summary>Labels that are translated name their text by its key.</summary>
    private static IEnumerable<string> KeysWithoutText()
    {
        var english = new CTranslationData("en", doEscapeTags: false);
        // An attribute counts if the last part of its name is "key", so both key and title.key do.
        // Without SetLineInfo the line number in the message would be 0.
        return
            from bundle in Bundle.Loaded
            from file in bundle.TextNames
            where file.StartsWith("Menus/", StringComparison.Ordinal) || file.StartsWith("Templates/", StringComparison.Ordinal) || file.StartsWith("Scenes/", StringComparison.Ordinal)
            from attribute in XDocument.Parse(bundle.ReadText(file), LoadOptions.SetLineInfo).Descendants().Attributes()
            where attribute.Name.LocalName.Split('.')[^1] == "key" && !english.KeyExists(attribute.Value)
            select $"{file}.xml({((IXmlLineInfo)attribute).LineNumber}): there is no text '{attribute.Value}'";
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
