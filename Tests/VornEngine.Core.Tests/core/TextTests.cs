/*
 * Checks the texts made for time spans, numbers and JSON. Time spans get their format from a
 * provider object, chosen here by a short label. Numbers are rounded to one decimal and come back
 * as shared strings, so identity is checked as well as equality.
 */
namespace VornEngine.Core.Tests;

public class TextTests
{
    /// <summary>
    /// 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds; the default format shows three
    /// parts at most and so drops the 4.
    /// </summary>
    [Theory]
    [InlineData("default", 93784, "1d 2h 3m")]
    [InlineData("default", 3725, "1h 2m 5s")]
    [InlineData("default", 86401, "1d 0h 0m")]
    [InlineData("two", 93784, "1d 2h")]
    [InlineData("two", 60, "1m 0s")]
    [InlineData("two", 0, "0s")]
    [InlineData("two", -5, "0s")]
    [InlineData("no zeros", 3600, "1h")]
    [InlineData("no zeros", 86460, "1d 0h")]
    [InlineData("no zeros", 61, "1m 1s")]
    [InlineData("no zeros", 0, "")]
    [InlineData("hms", 5, "05")]
    [InlineData("hms", 3600, "01:00:00")]
    [InlineData("hms", 90061, "01:01:01")]      // a day is left out
    [InlineData("hms", 86400, "00")]
    [InlineData("dhms", 93784, "01:02:03")]
    [InlineData("dhms", 8640000, "100:00:00")]
    public void Time_spans(string format, long seconds, string expected)
    {
        var provider = format switch
        {
            "two" => SVornTimeSpan.DefaultFormatTwoParts,
            "no zeros" => SVornTimeSpan.FormatWithNoTrailingZeros,
            "hms" => SVornTimeSpan.HMSFormat,
            "dhms" => new CVornTimeSpanProviderDHMS(),
            _ => SVornTimeSpan.DefaultFormat,
        };

        Assert.Equal(expected, new SVornTimeSpan(seconds, provider).GetTime());
    }

    [Fact]
    public void Numbers_of_labels()
    {
        Assert.Equal("123456789", CNumbers.Get(123456789));
        Assert.Equal("3.1", CNumbers.Get(3.14159f));
        Assert.Equal("2.2", CNumbers.Get(2.25f));       // a tie goes to the even digit
        Assert.Equal("2.3", CNumbers.Get(2.35f));       // the float lies just below the tie
        // Rounds to negative zero, which must not show its sign.
        Assert.Equal("0", CNumbers.Get(-0.04f));
        Assert.Equal("3000000000", CNumbers.Get(3e9f));
        Assert.Equal("2147483648", CNumbers.Get(2147483648f));      // the first that is no int any more
        // Both round to the same text and must give the same string object, across int and float.
        Assert.Same(CNumbers.Get(5), CNumbers.Get(5.01f));
        Assert.Same(CNumbers.Get(3.1f), CNumbers.Get(3.12f));
    }

    /// <summary>
    /// Punctuation, escaped quotes and backslashes inside strings must not break the line or change
    /// the depth.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":[1,2]}""", """
        {
            "a": 1,
            "b": [
                1,
                2
            ]
        }
        """)]
    [InlineData("""["a,:{}\"]","b\\"]""", """
        [
            "a,:{}\"]",
            "b\\"
        ]
        """)]
    [InlineData("{}", "{\n    \n}")]
    public void Json_gets_a_line_for_each_element(string compact, string expected) =>
        Assert.Equal(expected, CJsonHelper.FormatJson(compact).ReplaceLineEndings("\n"));
}
