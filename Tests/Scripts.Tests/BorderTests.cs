/*
 * Reads the sources of the repository as text and fails where a file names something it should not
 * know. The tests collect paths with SourcesBelow, load them with Read and compare what they find
 * with an empty list or a list of known cases, so a failure names the files. As nothing is
 * compiled here, the patterns at the end decide what counts as a type or a reference.
 */
using System.Text.RegularExpressions;
using Client;
using ContentBuilder;

namespace Scripts.Tests;

/// <summary>Who may know whom, where the compiler does not mind.</summary>
public sealed partial class BorderTests
{
    /// <summary>
    /// Paths in this class are relative to this folder, the parent of the content folder.
    /// </summary>
    private static readonly string Repository = Path.GetDirectoryName(ContentBuild.ContentFolder!)!;

    /// <summary>
    /// The folders after the library are those that may use it, with everything below them. The
    /// slash added in the test keeps Engine/Text from also allowing a folder whose name merely
    /// begins that way.
    /// </summary>
    [Theory]
    [InlineData("Raylib_cs", "Engine/Window")]
    [InlineData("SkiaSharp", "Engine/Text", "Engine/Graphics/Textures", "ContentBuilder")]
    public void Libraries_stay_behind_the_engine(string library, params string[] users) =>
        Assert.Equal([], SourcesBelow("Engine", "VornEngine", "VornEngine.Core", "ServerData", "Scripts", "Server", "Game", "ContentBuilder")
            .Where(file => !users.Any(folder => file.StartsWith(folder + '/', StringComparison.Ordinal)))
            .Where(file => Read(file).Contains($"using {library}", StringComparison.Ordinal)));

    [Fact]
    public void The_player_and_the_battle_know_no_screen()
    {
        var screens = typeof(CMenu).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(CMenu))).Select(type => type.Name).Append(nameof(CMainMenuManager));
        // Word borders keep a longer name that contains a screen's name from counting.
        var names = new Regex($@"\b({string.Join('|', screens)})\b");

        Assert.Equal([], SourcesBelow("Scripts/player", "Scripts/battle").Where(file => names.IsMatch(Read(file))));
    }

    /// <summary>
    /// README lists the folders of Scripts, and references point down that list. Those that still point up stand in a file of their
    /// own, which only gets shorter.
    /// </summary>
    [Fact]
    public void References_within_the_game_point_down_the_list_of_folders()
    {
        var fromTop = ScriptsFolder().Matches(Read("README.md")).Select(row => row.Groups[1].Value).ToList();
        var sources = SourcesBelow("Scripts").ToDictionary(file => file["Scripts/".Length..], file => Comment().Replace(Read(file), ""));
        // Sorted on both sides, so this checks that README and disk have the same folders. The
        // order in README matters only below, where a folder's index is its rank and 0 is the top.
        Assert.Equal(sources.Keys.Select(FolderOf).Distinct().Order(), fromTop.Order());

        // Parts of a class can lie in several folders, each beside what it is about. The lowest one counts.
        var homes = sources.SelectMany(source => Declaration().Matches(source.Value), (source, type) => (Name: type.Groups[1].Value, Folder: FolderOf(source.Key)))
            .GroupBy(type => type.Name, type => fromTop.IndexOf(type.Folder))
            .ToDictionary(type => type.Key, type => type.Max());
        // A reference points up if the type's home has a smaller index than the folder of the
        // file, such as a file in folder 3 that names a type of folder 1. Names that are not
        // declared in Scripts have no home and are passed over.
        var upwards = from source in sources
                      let place = fromTop.IndexOf(FolderOf(source.Key))
                      from name in Name().Matches(source.Value).Select(name => name.Value).Distinct()
                      where homes.TryGetValue(name, out var home) && home < place
                      select $"{source.Key} {name}";

        var known = File.ReadAllLines(Path.Combine(Repository, "Tests/Scripts.Tests/ReferencesUpwards.txt"));
        var now = upwards.Order(StringComparer.Ordinal).ToArray();
        // The file has to match line by line in ordinal order, so a reference that is gone fails
        // too until its line is removed. If only the order is wrong, both lists in the message are
        // empty.
        Assert.True(now.SequenceEqual(known), $"""
            New, to be turned round: {string.Join(", ", now.Except(known))}
            Gone, to be taken from the file: {string.Join(", ", known.Except(now))}
            """);
    }

    /// <summary>
    /// Needs a path with a folder: "battle/A.cs" gives "battle", and a source directly in Scripts
    /// would throw.
    /// </summary>
    private static string FolderOf(string source) => source[..source.IndexOf('/')];

    [GeneratedRegex(@"^\| `Scripts/(\w+)` \|", RegexOptions.Multiline)]
    private static partial Regex ScriptsFolder();

    /// <summary>
    /// Strings are matched along with comments so that two slashes inside a string do not pass for
    /// the start of a comment.
    /// </summary>
    [GeneratedRegex(@"//.*|""(\\.|[^""\\\n])*""")]
    private static partial Regex Comment();

    /// <summary>
    /// Starts at the beginning of a line, so indented types, such as nested ones, are not found.
    /// </summary>
    [GeneratedRegex(@"^(?:(?:public|internal|static|sealed|abstract|readonly|partial) )*(?:class|struct|enum|interface|record|record struct) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    /// <summary>
    /// Finds candidates by their spelling: CMenu fits, Client does not because of its small second
    /// letter.
    /// </summary>
    [GeneratedRegex(@"\b[CSEI][A-Z]\w+\b")]
    private static partial Regex Name();

    private static IEnumerable<string> SourcesBelow(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(Repository, folder), "*.cs", SearchOption.AllDirectories)
        let path = Path.GetRelativePath(Repository, file).Replace('\\', '/')
        where !path.Contains("/obj/") && !path.Contains("/bin/")
        orderby path
        select path;

    private static string Read(string file) => File.ReadAllText(Path.Combine(Repository, file));
}
