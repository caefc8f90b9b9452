/*
 * Runs SoundBuilder on small XML recipes and checks either the faults it reports or the sound it
 * makes. Each test has a temporary content folder, in which the constructor puts the instruments.
 * Build writes a recipe beside them and returns the assets and faults; Hear turns an asset back
 * into a clip in a headless game and returns the mixed samples. The sound tests therefore cover
 * the whole way from recipe to output.
 */
using Engine;

namespace ContentBuilder.Tests;

[Collection("Engine")]
public sealed class SoundBuilderTests : IDisposable
{
    /// <summary>
    /// Recipes may play only these names; 'horn' is left out so that a row below can ask for it.
    /// </summary>
    private const string Instruments = """
        <instruments>
          <instrument name="bell"><struck tones="1 2" fade="0.5"/></instrument>
          <instrument name="hum"><wave decay="0" sustain="1"/></instrument>
          <instrument name="hiss"><noise high="9000" decay="0.4"/></instrument>
        </instruments>
        """;

    private readonly DirectoryInfo content = Directory.CreateTempSubdirectory("sounds");

    public SoundBuilderTests()
    {
        content.CreateSubdirectory("Sounds");
        File.WriteAllText(Path.Combine(content.FullName, "Sounds", "Instruments.xml"), Instruments);
    }

    public void Dispose() => content.Delete(recursive: true);

    /// <summary>
    /// Nine strikes one second apart begin at 0 to 8 s, so that row's text starts with "A lasts
    /// 8."; the digits after it stay open because only the beginning is compared.
    /// </summary>
    [Theory]
    [InlineData("<sound name='A'><play on='bell' notes='E7 E7' every='0.1'/></sound>", "A is piercing: ")]
    [InlineData("<sound name='A'><play on='hiss'/></sound>", "A hisses: ")]
    [InlineData("<sound name='A'><play on='bell' times='9' every='1'/></sound>", "A lasts 8.")]
    [InlineData("<sound name='A' loops='true' length='1'><play on='bell'/></sound>", "A comes again after 1.00 s")]
    [InlineData("<sound name='A'><play on='horn'/></sound>", "there is no instrument 'horn'")]
    [InlineData("<sound name='A'><play on='bell' notes='H4'/></sound>", "'H4' is no note")]
    [InlineData("<sound name='A'><play on='bell' note='G4'/></sound>", "<play> knows no 'note'")]
    [InlineData("<music name='A' form='X'><section name='X' chords='G G G'><tune on='bell' notes='G4/8 | G4/7 | G4/8'/></section></music>", "bar 2 of the tune has 7 eighths, not 8")]
    public void Bad_recipes_are_told_with_their_line(string recipe, string expected)
    {
        var (_, faults) = Build(recipe);

        var fault = Assert.Single(faults);
        Assert.Equal(("Sounds/Test.xml", 2), (fault.File, fault.Line));
        Assert.StartsWith(expected, fault.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_loop_has_its_loudness_and_no_seam()
    {
        var (assets, faults) = Build("<sound name='A' loops='true' length='6' loudness='-30' room='0'><play on='hum' notes='A4' bed='true'/></sound>");

        Assert.Empty(faults);    // a seam would be among them
        // The samples alternate between two channels, so twice their mean square is the power of
        // both channels together; -30 dB means a sum of 0.001.
        var loudness = 10 * Math.Log10(2 * Hear(assets[0], seconds: 6).Average(sample => sample * sample));
        Assert.Equal(-30, loudness, tolerance: 1.5);    // people hear 440 hertz almost as they are
    }

    [Fact]
    public void The_same_recipe_gives_the_same_bytes()
    {
        const string recipe = "<sound name='A'><play on='hiss' times='3' loose='0.1' spread='1' pan='-1..1'/><play on='bell'/></sound>";

        // Each call has a new SoundBuilder, so nothing remembered from the first run can make the
        // second one equal.
        Assert.Equal(Build(recipe).Assets[0].Bytes, Build(recipe).Assets[0].Bytes);
    }

    private (IReadOnlyList<BuiltAsset> Assets, IReadOnlyList<ContentFault> Faults) Build(string recipe)
    {
        var path = Path.Combine(content.FullName, "Sounds", "Test.xml");
        File.WriteAllText(path, $"<sounds>\n{recipe}\n</sounds>");
        var (faults, output) = (new ContentFaults(), new AssetOutput());
        new SoundBuilder().Build(new SourceFile("Test", path, content.FullName, faults), output);
        return (output.Assets, faults.All);
    }

    private static float[] Hear(BuiltAsset asset, int seconds)
    {
        using var game = Headless.Start();
        using var reader = new AssetReader(asset.Name, new MemoryStream(asset.Bytes), (_, _) => null, () => asset.Bytes);
        var speaker = new SceneObject().Add<AudioSource>();
        speaker.Clip = (AudioClip)new AudioClipKind().Read(reader, null);
        speaker.Play();
        var output = new float[seconds * SoundMix.Rate * 2];
        SoundMix.Fill(output);
        return output;
    }
}
