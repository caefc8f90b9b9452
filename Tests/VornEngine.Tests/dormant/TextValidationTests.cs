/*
 * Sends one typed text through a CTextValidation with a small alphabet.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TextValidationTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_typed_text_loses_what_the_language_does_not_have_and_what_is_never_allowed()
    {
        var validation = new SceneObject("input").Add<Letters>();
        validation.Init();
        // The 7 goes because the alphabet lacks it; &, < and > go although Letters lists them.
        // Both blanks around & stay.
        Assert.Equal("Tom  Jerry", validation.ParsePlayerInput("Tom & Jerry<7>"));
    }

    private sealed class Letters : CTextValidation
    {
        protected override int[] GetUnicodeCharacters() => [.. "TomJerry &<>".Select(letter => (int)letter)];
    }
}
