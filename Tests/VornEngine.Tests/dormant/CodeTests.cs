/*
 * Checks that country and language codes are turned into enum values and back, and that unknown
 * codes give None with an error. It also pins the numbers behind some enum members.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class CodeTests : IDisposable
{
    private readonly GameRun game = Headless.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Countries_and_languages_are_found_by_their_codes()
    {
        Assert.Equal(250, Enum.GetValues<ECountryCode>().Length);
        // Inserting or sorting members would shift these numbers. The order is not alphabetical
        // throughout: AF comes right after ZA.
        Assert.Equal((1, 51, 52, 249), ((int)ECountryCode.AE, (int)ECountryCode.ZA, (int)ECountryCode.AF, (int)ECountryCode.ZW));
        // Two and three letters both work, in either case.
        Assert.Equal(ECountryCode.GB, CCountryCodes.GetCode("gb"));
        Assert.Equal(ECountryCode.GB, CCountryCodes.GetCode("GBR"));
        Assert.Equal("CZE", CCountryCodes.GetStringThreeCharFormat(ECountryCode.CZ));

        Assert.Equal((77, 184), ((int)ELanguageCode.Ja, (int)ELanguageCode.Zu));
        Assert.Equal(ELanguageCode.Cs, CLanguageCodes.GetCode("CES"));
        Assert.Equal(ELanguageCode.Ja, CLanguageCodes.GetCode("JP"));       // outdated, but in use
        Assert.Equal(ELanguageCode.Pt_Br, CLanguageCodes.GetCode("pt-br"));
        // A regional variant has no three-letter code of its own, and "_" stands in its place.
        Assert.Equal("_", CLanguageCodes.GetRawStringThreeChar(ELanguageCode.Pt_Br));

        game.Expect("enum not found");
        Assert.Equal(ECountryCode.None, CCountryCodes.GetCode("GBRX"));
        Assert.Equal(ELanguageCode.None, CLanguageCodes.GetCode(""));
    }
}
