using Client;

namespace Scripts.Tests;

public sealed class FormatterTests
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-12_345, "-12 345")]
    [InlineData(9_999, "9 999")]
    [InlineData(10_000, "10.00k")]
    [InlineData(10_110, "10.11k")]              // a float just below it would give 10.10k
    [InlineData(12_349, "12.34k")]              // cut, so that nobody seems to have more than he has
    [InlineData(99_999, "99.99k")]
    [InlineData(999_999, "999.9k")]
    [InlineData(1_234_567, "1.234M")]
    [InlineData(12_349_999, "12.34M")]
    [InlineData(16_777_215, "16.77M")]          // the last one below which a float holds all
    [InlineData(999_999_999, "1.000B")]         // a float knows seven digits
    [InlineData(2_147_483_647, "2.147B")]
    [InlineData(5_000_000_000_000, "5.000T")]
    public void Large_amounts_are_shown_with_four_digits(long amount, string text) => Assert.Equal(text, CFormatter.GetNumberShort(amount));

    [Theory]
    [InlineData(2.5f, "3")]
    [InlineData(-2.7f, "-2")]
    public void Broken_amounts_are_rounded_first(float amount, string text) => Assert.Equal(text, CFormatter.GetNumberShort(amount));

    [Theory]
    [InlineData(90_061, false, true, "1d 1h 1m")]
    [InlineData(90_061, false, false, "1d 1h")]
    [InlineData(86_399, false, true, "23:59:59")]
    [InlineData(3_725, false, false, "01")]
    [InlineData(125, false, true, "02:05")]
    [InlineData(125, true, true, "00:02:05")]
    [InlineData(125, true, false, "00")]
    [InlineData(125, false, false, "0")]
    public void Times_have_as_many_parts_as_they_need(long seconds, bool hours, bool minutes, string text) =>
        Assert.Equal(text, CFormatter.FormatTime(seconds, hours, minutes));
}
