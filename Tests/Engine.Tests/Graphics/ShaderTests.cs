/*
 * Follows a shader from its text to a material: ShaderText.Resolve fills in the includes,
 * ShaderText.Parse reads properties, keywords and passes, and Compose gives the vertex and
 * fragment source of one pass. Faults in the text are collected in a ContentFaults that goes
 * through both steps.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class ShaderTests
{
    private const string Sound = """
        [properties]
        color tint = #ff0000
        [keywords]
        GLOW
        [vertex]
        #include Common
        void main() { }
        [pass 0] blend=add cull=none depth=test
        void main() { }
        [pass 1] shadow
        void main() { }
        """;

    [Fact]
    public void A_file_holds_programs_with_their_states()
    {
        var faults = new ContentFaults();
        // Common includes itself here, so an include must be taken only once, or resolving would
        // not end.
        var text = ShaderText.Parse(ShaderText.Resolve(Sound, name => name == "Common" ? "#include Common\nint shared;" : null, "Test", faults), "Test", faults);

        Assert.Empty(faults.All);
        Assert.Equal(new RenderState(Blend.Add, Cull.None, DepthTest: true, DepthWrite: false), text.Passes[0].State);
        Assert.Equal((RenderState.Solid, true), (text.Passes[1].State, text.Passes[1].CastsShadow));
        var (vertex, fragment) = text.Compose(1, ["GLOW"]);
        Assert.Contains("#define PASS 1", vertex, StringComparison.Ordinal);
        Assert.Contains("#define GLOW", fragment, StringComparison.Ordinal);
        Assert.Contains("uniform vec4 tint;", fragment, StringComparison.Ordinal);
        Assert.Single(vertex.Split('\n'), line => line == "int shared;");
    }

    [Theory]
    [InlineData("color tint = #ff0000", "colour tint", "Test(2): 'colour tint' is no property")]
    [InlineData("#include Common", "#include Missing", "there is no 'Missing' to include")]
    [InlineData("blend=add", "blend=mix", "Test(8): 'blend=mix' is none of")]
    [InlineData("[pass 1]", "[pass 2]", "'[pass 2] shadow' is none of")]
    public void A_fault_is_told_with_its_line(string right, string wrong, string fault)
    {
        var faults = new ContentFaults();
        var text = Sound.Replace(right, wrong, StringComparison.Ordinal);
        ShaderText.Parse(ShaderText.Resolve(text, name => name == "Common" ? "int shared;" : null, "Test", faults), "Test", faults);
        Assert.Contains(faults.All, found => found.ToString().Contains(fault, StringComparison.Ordinal));
    }

    [Fact]
    public void A_missing_shader_or_keyword_is_told_and_the_game_goes_on()
    {
        using var game = Headless.Start();
        // An error that is not announced would fail the run when the game is disposed.
        game.Expect("there is no shader 'Nothing'");
        Assert.Null(Shader.Find("Nothing"));

        var material = new Material(Shader.Find("Plain")!);
        material.SetKeyword("UNHEARD_OF", true);    // a warning
        material.Use();
        Assert.False(material.IsKeywordOn("UNHEARD_OF"));
    }
}
