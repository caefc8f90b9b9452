/*
 * Runs ContentPipeline on a small content folder and checks what it builds again, how it recovers
 * from damage, and which faults and dependencies it reports. The constructor writes three bundles
 * and three words before each test. Run makes a new pipeline on the same build folder, so what a
 * pipeline knows of earlier runs comes from disk. Built turns a report into the numbers of sources
 * built and bundles packed, and TextIn reads a finished asset back out of its bundle.
 */
using System.Text;
using Engine;

namespace ContentBuilder.Tests;

public sealed class ContentPipelineTests : IDisposable
{
    private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("pipeline");
    private readonly WordBuilder words = new();

    public ContentPipelineTests()
    {
        // Words/Extra lies inside Words but goes to the bundle Extra, so the more exact entry
        // wins. Words/Stun names a single source, without its extension.
        Write("Bundles.xml", """
            <bundles>
              <bundle id="1" name="Core" folders="Words Templates"/>
              <bundle id="2" name="Extra" folders="Words/Extra Words/Stun"/>
              <bundle id="3" name="Hero" folders="Words/Hero" onDemand="true"/>
            </bundles>
            """);
        Write("Words/common.txt", "!");
        Write("Words/Sun.txt", "sun");
        Write("Words/Extra/Moon.txt", "moon");
        Write("Words/Hero/Yeti.txt", "yeti");
    }

    private string Content => Path.Combine(root.FullName, "Content");

    public void Dispose() => root.Delete(recursive: true);

    [Fact]
    public void Only_what_has_changed_is_built_again()
    {
        // The three sources are Sun, Moon and Yeti, one for each bundle. The shared common.txt is
        // not counted.
        Assert.Equal((3, 3), Built(Run()));
        Assert.Equal((0, 0), Built(Run()));

        Write("Words/Extra/Moon.txt", "new moon");
        Assert.Equal((1, 1), Built(Run()));
        Assert.Equal("new moon!", TextIn("Extra", "Extra/Moon"));

        Write("Words/common.txt", "?");
        // WordBuilder appends common.txt to each word and lists it as a shared file, so changing
        // it affects all three.
        Assert.Equal((3, 3), Built(Run()));
        Assert.Equal("sun?", TextIn("Core", "Sun"));

        File.Delete(Path.Combine(root.FullName, "build", "content", "Hero.bundle"));
        // No source has changed, so the lost bundle is packed again from earlier results.
        Assert.Equal((0, 1), Built(Run()));
    }

    [Fact]
    public void A_first_fight_does_not_wait_for_the_rest()
    {
        Write("Bundles.xml", File.ReadAllText(Path.Combine(Content, "Bundles.xml")).Replace("name=\"Extra\"", "name=\"Extra\" first=\"true\"", StringComparison.Ordinal));
        var report = Run(onlyFirst: true);
        Assert.Equal(1, report.Built);
        Assert.Equal(("Extra", false), (BundleIndex.Read(report.Folder).Bundles.Single().Name, BundleIndex.Read(report.Folder).IsComplete));

        // The full run adds Sun and Yeti with their bundles and keeps what the first run made of
        // Moon.
        Assert.Equal((2, 2), Built(Run()));
        Assert.Equal((3, true), (BundleIndex.Read(report.Folder).Bundles.Count, BundleIndex.Read(report.Folder).IsComplete));
        Assert.Equal((0, 0), Built(Run()));
    }

    [Fact]
    public void What_a_power_cut_or_a_former_plan_has_left_does_no_harm()
    {
        var report = Run();
        // Overwrites the entries with zeros of the same length, so that file sizes do not give the
        // damage away.
        foreach (var entry in Directory.GetFiles(Path.Combine(root.FullName, "build", "cache")))
            File.WriteAllBytes(entry, new byte[new FileInfo(entry).Length]);
        File.WriteAllText(Path.Combine(root.FullName, "build", "state.json"), "");
        File.WriteAllText(Path.Combine(report.Folder, "Old.bundle"), "");

        Assert.Equal((3, 3), Built(Run()));
        Assert.Equal("sun!", TextIn("Core", "Sun"));
        Assert.False(File.Exists(Path.Combine(report.Folder, "Old.bundle")));

        // This time the index alone is damaged, while the state and the bundles are intact.
        File.WriteAllText(Path.Combine(report.Folder, BundleIndex.FileName), "");
        Run();
        Assert.Equal(3, BundleIndex.Read(report.Folder).Bundles.Count);
    }

    [Fact]
    public void What_cannot_be_written_to_its_end_takes_no_room()
    {
        var output = Path.Combine(root.FullName, "build", "content");
        // A folder that bears the name of the bundle file makes writing that file fail.
        var hindrance = Directory.CreateDirectory(Path.Combine(output, "Core.bundle"));
        Assert.ThrowsAny<Exception>(() => Run());
        Assert.Empty(Directory.GetFiles(output, "*.new"));

        hindrance.Delete();
        // The sources were built before the writing failed and are kept, so the bundles are all
        // that is left to do.
        Assert.Equal((0, 3), Built(Run()));
    }

    [Fact]
    public void Faults_are_told_by_every_build_and_do_not_stop_the_rest()
    {
        Write("Templates/Card.xml", "<Image>\n  <Label>\n</Image>");
        Write("Words/Bad.txt", "crash");
        Write("Lost/Moon.txt", "nobody wants it");
        // Makes Run add a second WordBuilder for this folder, which no bundle lists.
        words.Folders.Add("Lost");

        // Nothing changes between the two runs, so the second shows that faults are told again and
        // not just when a source is new. Sorting puts them in order of their paths.
        for (var run = 0; run < 2; run++)
        {
            var faults = Run().Faults.All.Select(fault => fault.ToString()).Order().ToList();

            Assert.Equal(3, faults.Count);
            Assert.StartsWith("Lost/Moon.txt(1): no bundle", faults[0], StringComparison.Ordinal);
            Assert.StartsWith("Templates/Card.xml(3): ", faults[1], StringComparison.Ordinal);
            Assert.StartsWith("Words/Bad.txt(1): WordBuilder failed", faults[2], StringComparison.Ordinal);
            Assert.Equal("sun!", TextIn("Core", "Sun"));
        }

        words.IsPatient = true;    // the builder is mended, not the source
        // Bad.txt is tried again although no file has changed, so a failure must not be remembered
        // as a finished result.
        Run();
        Assert.Equal("crash!", TextIn("Core", "Bad"));
    }

    [Theory]
    [InlineData("Sun", 0)]              // its own
    [InlineData("Hero/Yeti", 0)]        // a hero's bundle is always asked for by name
    [InlineData("Sun Extra/Moon", 2)]
    public void A_bundle_depends_on_those_whose_assets_it_names(string names, int expected) => CheckDependency($"""<Image with="{names}"/>""", expected);

    [Theory]
    [InlineData("state", 0)]            // this could be any word
    [InlineData("hitEffect", 2)]
    public void A_short_name_counts_where_such_an_asset_is_expected(string attribute, int expected)
    {
        // The entry Words/Stun puts this word into bundle 2, and WordBuilder gives it the type
        // Effect, which suits the attribute hitEffect.
        Write("Words/Stun.txt", "stun");
        CheckDependency($"""<Image {attribute}="Stun"/>""", expected);
    }

    [Theory]
    [InlineData("at='-8'", 1)]
    [InlineData("title.anchor='middle'", 1)]
    [InlineData("at='-8 0' title.anchor='tall left' layout='at'", 0)]
    public void Places_are_checked_without_the_classes_that_the_file_names(string attributes, int expected)
    {
        Write("Templates/Card.xml", $"<CCard>\n  <CTitle {attributes}/>\n</CCard>");
        Assert.Equal(expected, Run().Faults.All.Count(fault => fault.ToString().StartsWith("Templates/Card.xml(2): ", StringComparison.Ordinal)));
    }

    private void CheckDependency(string card, int expected)
    {
        Write("Templates/Card.xml", card);
        var report = Run();

        var index = BundleIndex.Read(report.Folder);

        // Card.xml and Sun belong to Core, the first bundle in the index, so naming Sun adds no
        // dependency. An expected 0 stands for an empty list.
        Assert.Equal(expected == 0 ? [] : [expected], index.Bundles[0].Dependencies);
        Assert.All(index.Bundles, bundle => Assert.Equal(bundle.Size, new FileInfo(Path.Combine(report.Folder, bundle.FileName)).Length));
    }

    private BuildReport Run(bool onlyFirst = false) =>
        new ContentPipeline(Content, Path.Combine(root.FullName, "build"), [words, .. words.Folders.Select(folder => new WordBuilder(folder)), new TemplateBuilder()]).Run(onlyFirst: onlyFirst);

    /// <summary>
    /// Fails if the run has told a fault, so the tests that expect faults use the report of Run
    /// directly.
    /// </summary>
    private static (int Sources, int Bundles) Built(BuildReport report)
    {
        Assert.Empty(report.Faults.All);
        return (report.Built, report.Packed);
    }

    private string TextIn(string bundle, string name)
    {
        var folder = Path.Combine(root.FullName, "build", "content");
        var record = BundleIndex.Read(folder).Bundles.Single(record => record.Name == bundle);
        using var file = BundleFile.Open(Path.Combine(folder, record.FileName), record.Checksum);
        return Encoding.UTF8.GetString(file.Read(file.Entries.Single(entry => entry.Name == name)));
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(Content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private sealed class WordBuilder(string folder = "Words") : SourceBuilder
    {
        /// <summary>
        /// Read by Run, which makes a further builder for each folder named here; this builder
        /// itself keeps to its own.
        /// </summary>
        public List<string> Folders { get; } = [];
        public bool IsPatient { get; set; }

        public override string Folder => folder;
        public override string[] Code => [];
        public override string Pattern => "*.txt";
        public override IEnumerable<string> SharedFiles(string contentFolder) => [Path.Combine(contentFolder, "Words", "common.txt")];

        public override void Build(SourceFile source, AssetOutput output)
        {
            if (source.ReadText() == "crash" && !IsPatient)
                throw new InvalidOperationException("as asked");

            // The word sun and the shared text ! become sun!, which is what TextIn finds in the
            // bundle.
            output.Add(new BuiltAsset(source.Name == "Stun" ? "Effect" : "Word", source.Name, Encoding.UTF8.GetBytes(source.ReadText() + File.ReadAllText(Path.Combine(source.ContentFolder, "Words", "common.txt")))));
        }
    }
}
