using System.Text.RegularExpressions;
using Client;
using ContentBuilder;

namespace Scripts.Tests;

/// <summary>Who may know whom, where the compiler does not mind.</summary>
public sealed class BorderTests
{
    private static readonly string Repository = Path.GetDirectoryName(ContentBuild.ContentFolder!)!;

    [Theory]
    [InlineData("Raylib_cs", "Engine/Window")]
    [InlineData("SkiaSharp", "Engine/Text", "ContentBuilder")]
    public void Libraries_stay_behind_the_engine(string library, params string[] users) =>
        Assert.Equal([], SourcesBelow("Engine", "VornEngine", "VornEngine.Core", "ServerData", "Scripts", "Server", "Game", "ContentBuilder")
            .Where(file => !users.Any(folder => file.StartsWith(folder + '/', StringComparison.Ordinal)))
            .Where(file => Read(file).Contains($"using {library}", StringComparison.Ordinal)));

    [Fact]
    public void The_player_and_the_battle_know_no_screen()
    {
        // A price that cannot be paid leads to the window that says where to get more.
        string[] known = ["Scripts/player/prices/CCurrencyPrice.cs", "Scripts/player/prices/CMultipliedCurrencyPrice.cs"];
        var screens = typeof(CMenu).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(CMenu))).Select(type => type.Name).Append(nameof(CMainMenuManager));
        var names = new Regex($@"\b({string.Join('|', screens)})\b");

        Assert.Equal(known, SourcesBelow("Scripts/player", "Scripts/battle").Where(file => names.IsMatch(Read(file))));
    }

    private static IEnumerable<string> SourcesBelow(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(Repository, folder), "*.cs", SearchOption.AllDirectories)
        let path = Path.GetRelativePath(Repository, file).Replace('\\', '/')
        where !path.Contains("/obj/") && !path.Contains("/bin/")
        orderby path
        select path;

    private static string Read(string file) => File.ReadAllText(Path.Combine(Repository, file));
}
