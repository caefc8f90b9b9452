/*
 * Checks one German line at a time against a small English reference and reads the verdict from
 * the engine's log. The constructor subscribes Note, which keeps the errors and drops other kinds
 * of message. The checker takes the reference when it is built and the translation in Validate.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TranslationValidatorTests : IDisposable
{
    private const string Header = "\"Id\":\"Comment\":\"Max\":\"Text\"\n";

    private readonly GameRun game = Headless.Start();
    private readonly List<string> errors = [];

    public TranslationValidatorTests() => EngineLog.Received += Note;

    /// <summary>
    /// The event is static, so without this step it would hold on to the instance and go on filling
    /// its list.
    /// </summary>
    public void Dispose()
    {
        EngineLog.Received -= Note;
        game.Dispose();
    }

    /// <summary>
    /// Each bad line breaks a rule set by the English entry with the same key: "a" has a colour and
    /// two parameters, "b" is a reference, "c" does not exist there. A null means that no error may
    /// appear.
    /// </summary>
    [Theory]
    [InlineData("\"a\":\"\":\"0\":\"<color=#FF0000>Feuer</color>: {0} und {1}\"", null)]
    [InlineData("\"a\":\"\":\"0\":\"Feuer {0} {1}\"", "missing keyword of type __Color__")]
    [InlineData("\"a\":\"\":\"0\":\"<color=#FF0000>Feuer</color> {0}\"", "wrong amount of keywords of type __LocalizationParameter__")]
    [InlineData("\"a\":\"\":\"0\":\"Feuer \u2013 Wasser\"", "forbidden characters")]
    [InlineData("\"a\":\"\":\"0\":\"x\":\"y\"", "wrong amount of columns")]
    [InlineData("\"b\":\"\":\"0\":\"Ende\"", "missing keyword of type __IsKey__")]
    [InlineData("\"c\":\"\":\"0\":\"?\"", "reference not found")]
    [InlineData("\"d\":\"\":\"0\":\"x\"\n\"d\":\"\":\"0\":\"y\"", "repeats a key")]
    public void A_translator_learns_what_is_wrong(string line, string? expected)
    {
        if (expected != null)
            game.Expect("de: ");
        var checker = new CTranslationValidationCheckerCsv(new CTextFile("en", Header + """
            "a":"":"0":"<color=#FF0000>Fire</color>: {0} and {1}"
            "b":"":"0":"<key>a"
            "d":"":"0":"End"
            """));
        checker.Validate(new CTextFile("de", Header + line), false);

        // One matching error is enough, so a line may draw other complaints too.
        if (expected == null)
            Assert.Empty(errors);
        else
            Assert.Contains(errors, error => error.StartsWith("de: ", StringComparison.Ordinal) && error.Contains(expected));
    }

    [Fact]
    public void A_malformed_reference_stops_the_check()
    {
        game.Expect("wrong amount of columns");
        // The reference is already checked in the constructor, so no Validate call is needed to
        // get the exception.
        Assert.Throws<FormatException>(() => new CTranslationValidationCheckerCsv(new CTextFile("en", Header + "\"a\":\"b\"")));
    }

    private void Note(string text, string stack, LogType type)
    {
        if (type == LogType.Error)
            errors.Add(text);
    }
}
