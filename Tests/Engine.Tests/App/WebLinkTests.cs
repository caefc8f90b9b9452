/*
 * Hands App.OpenUrl addresses that are not https (plain http, a file, a command-line switch,
 * nothing) and expects a single log line that names and refuses each.
 */
namespace Engine.Tests;

[Collection("Engine")]
public sealed class WebLinkTests
{
    [Theory]
    [InlineData("http://example.com")]
    [InlineData("file:///etc/passwd")]
    [InlineData("--help")]
    [InlineData("")]
    public void Only_safe_pages_open(string url)
    {
        var lines = new List<string>();
        void Note(string text, string stack, LogType type) => lines.Add(text);
        EngineLog.Received += Note;

        App.OpenUrl(url);

        EngineLog.Received -= Note;
        Assert.Equal($"'{url}' is not opened: only https addresses are", Assert.Single(lines));
    }
}
