using System.Globalization;

namespace Scripts.Tests;

/// <summary>
/// Nobody has thought of all the moments at which a player can click. Whoever changes a screen lets more of them play, for longer:
/// <code>dotnet test Tests/Scripts.Tests --filter RandomClickTests -e SEEDS=1-50 -e DEEDS=500</code>
/// </summary>
[Collection("Engine")]
public sealed class RandomClickTests
{
    public static TheoryData<int> Seeds
    {
        get
        {
            var wished = (Environment.GetEnvironmentVariable("SEEDS") ?? "1-2").Split('-');
            var first = int.Parse(wished[0], CultureInfo.InvariantCulture);
            return [.. Enumerable.Range(first, int.Parse(wished[^1], CultureInfo.InvariantCulture) - first + 1)];
        }
    }

    private static int Deeds => int.Parse(Environment.GetEnvironmentVariable("DEEDS") ?? "150", CultureInfo.InvariantCulture);

    [Theory, MemberData(nameof(Seeds))]
    public void No_click_ends_in_an_error_or_where_nothing_answers(int seed)
    {
        using var player = new ClickingPlayer(seed);
        for (var i = 0; i < Deeds; i++)
            player.Act();
        player.GoHome();
        player.Restart();
    }
}
