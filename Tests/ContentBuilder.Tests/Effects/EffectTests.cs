/*
 * Checks that EffectBuilder resolves effects that build on others and reports bad ones with their
 * place in the source. Each test hands Build the inner text of an effects file; Build writes it to
 * a temporary folder beside a small set of schools and patterns, runs the builder and returns the
 * assets with the faults. Dispose deletes the folder after the test.
 */
using Engine;

namespace ContentBuilder.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void An_effect_takes_over_a_pattern_in_its_own_school_and_adds_to_it()
    {
        var (assets, faults) = Build("""<effect name="Fire" like="Puff" school="fire"><decal size="2" time="3"/></effect><effect name="More" like="Fire" school="ice"><decal time="5"/></effect>""");

        Assert.Empty(faults.All);
        Assert.Equal(["Fire", "More"], assets.Select(asset => asset.Name));
        using var reader = new BinaryReader(new MemoryStream(assets[1].Bytes));
        var effect = new Effect("More", ContentElement.Parse(reader.ReadString(), "", new ContentFaults())!.Value);
        // The length of 5 is the decal time that More sets over Fire's 3. The impact of 0.4 is the
        // end of Puff's flight, handed down through Fire.
        Assert.Equal((5, 0.4f), (effect.Length, effect.Impact));
    }

    [Theory]
    [InlineData("""<effect name="Fire" like="Paff" school="fire"/>""", "'Paff' is no pattern")]
    [InlineData("""<effect name="Fire" like="Puff" school="fir"/>""", "there is no school 'fir'")]
    [InlineData("""<effect name="Fire" like="Puff" school="fire"><decal sise="2"/></effect>""", "<decal> knows no 'sise'")]
    [InlineData("""<effect name="Fire" like="Puff" school="fire"><dacal/></effect>""", "<dacal> is no part of an effect")]
    public void A_fault_is_told_with_file_and_line(string effects, string fault)
    {
        var (_, faults) = Build(effects);
        Assert.Contains(faults.All, found => found.ToString().StartsWith($"Effects/Test.xml(2): {fault}", StringComparison.Ordinal));
    }

    private (IReadOnlyList<BuiltAsset>, ContentFaults) Build(string effects)
    {
        Write("Schools", """<schools><school name="fire" colors="#ffff00>#ff0000"/><school name="ice"/></schools>""");
        Write("Patterns", """<patterns><pattern name="Puff" flight="0..0.4"><particles time="1" life="0.5"/></pattern></patterns>""");
        var (faults, output) = (new ContentFaults(), new AssetOutput());
        new EffectBuilder().Build(new SourceFile("Test", Write("Test", $"<effects>\n{effects}</effects>"), folder, faults), output);
        return (output.Assets, faults);
    }

    private string Write(string name, string text)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Effects")).FullName, name + ".xml");
        File.WriteAllText(path, text);
        return path;
    }
}
