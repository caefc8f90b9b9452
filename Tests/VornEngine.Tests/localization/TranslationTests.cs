/*
 * Tests the way from translation files to the text on a label: looking up keys, filling in
 * arguments, reading the older format, choosing plural forms and picking the first language. The
 * constructor starts a game whose content holds an English and a Czech file and sets a Czech
 * locale. Tests then work on the shared CTranslation.Instance, which speaks English until
 * SetLanguage is called.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class TranslationTests : IDisposable
{
    /// <summary>
    /// Several lines are wrong on purpose. The later "play" must not replace the first, "three" has
    /// too few fields, and "round" and "about" only point at each other.
    /// </summary>
    private const string English = """
        "Id":"Comment":"Max":"Text"
        "play":"":"0":"Play"
        "start":"":"0":"<key>play"
        "hits":"":"0":"{0} strikes {1} times, {{0}} {2} {x}"
        "lines":"":"0":"one\ntwo"
        "only":"":"0":"English only"
        a note to translators
        "three":"":"fields"
        "five":"c":"5":"x":"y"
        "play":"":"0":"repeated"
        "round":"":"0":"<key>about"
        "about":"":"0":"<key>round"
        """;

    /// <summary>
    /// "lines" is absent and "only" is marked as new, so both fall back to English, while "extra"
    /// has no English counterpart.
    /// </summary>
    private const string Czech = """
        "Id":"Comment":"Max":"Text"
        "play":"":"0":"Hrát"
        "start":"":"0":"<key>play"
        "hits":"":"0":"{0} udeří {1}krát"
        "only":"":"0":"<new>not yet"
        "extra":"":"0":"navíc {0}"
        """;

    private readonly GameRun game;

    public TranslationTests()
    {
        // The build list names sk but no file for it exists, which is enough for tests that only
        // ask which language is chosen.
        game = Headless.Start(content: new TextSource(
            (CTranslationData.Folder + "build", "en\nsk\ncs"),
            (CTranslationData.Folder + "en", English),
            (CTranslationData.Folder + "cs", Czech)));
        Device.Locale = "cs-CZ";
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("play", "Hrát")]
    [InlineData("start", "Hrát")]               // stands for the other key, in the same language
    [InlineData("only", "English only")]        // not translated yet
    [InlineData("lines", "one\ntwo")]
    [InlineData("five", "x")]
    [InlineData("three", null)]
    [InlineData("round", null)]                 // two keys that stand for each other
    [InlineData("", null)]
    [InlineData("PLAY", null)]
    public void A_text_comes_from_the_language_or_from_english(string key, string? expected)
    {
        var translation = CTranslation.Instance!;
        // Null asks for the language of the system, here cs from the locale.
        translation.SetLanguage(null);

        Assert.Equal("cs", translation.CurrentLanguage);
        Assert.Equal(expected, translation.GetText(key));
    }

    [Fact]
    public void Arguments_fill_their_places_and_a_bad_place_harms_nobody()
    {
        var translation = CTranslation.Instance!;
        // Doubled braces become single ones. {2} has no argument and {x} is no number, so both are
        // left as they stand.
        Assert.Equal("Yeti strikes 2.5 times, {0} {2} {x}", translation.GetText("hits", "Yeti", 2.5f));

        translation.SetLanguage("Cs");
        Assert.Equal("Yeti udeří 3krát", translation.GetText("hits", "Yeti", 3));
        Assert.Null(translation.GetText("extra", 1));       // English does not know it
        // Without arguments the Czech text is returned as written, its place unfilled.
        Assert.Equal("navíc {0}", translation.GetText("extra"));
    }

    [Fact]
    public void Older_files_also_say_how_a_text_is_shown()
    {
        var texts = new CTranslationData();
        // In this format the text follows the comment directly, or comes after a number as in
        // "wide", where pairs of modifier and value may follow it.
        texts.ParseOld("""
            Font:"Big"
            "play":"comment":"Play\nnow"
            "start":"":"<key>play"
            "wide":"comment":"5":"text":"1;30":"2;40"
            "later":"":"<new>not yet"
            "broken":"no text"
            """);

        // No English stands behind this data, so an entry marked as new gives null, just like the
        // broken one.
        Assert.Equal(["Play\nnow", "Play\nnow", "text", null, null], new[] { "play", "start", "wide", "later", "broken" }.Select(texts.GetText));
        Assert.True(texts.GetTextShowModififer("wide", out var modifier));
        // Of the two pairs "1;30" and "2;40" it is the second that comes back, as scaleToWidth
        // with 40.
        Assert.Equal(("Big", CTranslation.TextShowModifier.scaleToWidth, 40), (texts.CurrentFont, modifier.Modifier, modifier.Value));
    }

    /// <summary>
    /// The numbers are 0, 1, 2, 12, 21 and 22, chosen where the rules part. Czech uses its last
    /// form for 22, Polish returns to the form of 2, and Russian gives 21 the form of 1. French
    /// treats 0 like 1, and Japanese has a single form.
    /// </summary>
    [Theory]
    [InlineData("En", "{0:turn|turns}", "turns turn turns turns turns turns")]
    [InlineData("Cs", "{0:kolo|kola|kol}", "kol kolo kola kol kol kol")]
    [InlineData("Pl", "{0:tura|tury|tur}", "tur tura tury tur tur tury")]
    [InlineData("Ru", "{0:ход|хода|ходов}", "ходов ход хода ходов ход хода")]
    [InlineData("Fr", "{0:tour|tours}", "tour tour tours tours tours tours")]
    [InlineData("Jp", "{0:ターン}", "ターン ターン ターン ターン ターン ターン")]
    public void Each_language_chooses_words_by_its_own_rules(string language, string text, string expected) =>
        Assert.Equal(expected, string.Join(' ', new[] { 0, 1, 2, 12, 21, 22 }.Select(number => CTextTemplate.Fill(text, language, number))));

    [Theory]
    [InlineData("sk-SK", "sk")]
    [InlineData("cs-CZ", "cs")]
    [InlineData("de-DE", "en")]                 // known, but not in this build
    [InlineData("th-TH", "en")]
    public void The_system_decides_the_first_language(string locale, string expected)
    {
        Device.Locale = locale;
        Assert.Equal(expected, CTranslation.Instance!.SystemLanguage);
    }

    [Fact]
    public void Labels_follow_the_language_while_they_are_enabled()
    {
        var label = new SceneObject("label").Add<Label>();
        label.Text = "old";
        var translated = label.Object.Add<CTextTranslation>();
        translated.Key = "play";
        game.Step();
        Assert.Equal("Play", label.Text);

        var translation = CTranslation.Instance!;
        translation.SetLanguage("cs");
        Assert.Equal("Hrát", label.Text);

        // A disabled label misses the change to English and keeps "Hrát"; enabling it catches up
        // at once, without another frame.
        translated.Enabled = false;
        translation.SetLanguage("en");
        Assert.Equal("Hrát", label.Text);
        translated.Enabled = true;
        Assert.Equal("Play", label.Text);

        game.Expect("has empty localization key");      // it was added before it got its key
    }
}
