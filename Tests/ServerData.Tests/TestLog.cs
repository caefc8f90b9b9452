using VornEngine;

namespace ServerData.Tests;

/// <summary>Collects the warnings and errors that are logged until it is disposed.</summary>
internal sealed class TestLog : IDisposable
{
    private readonly List<string> lines = [];

    public TestLog() => CLogConsole.Use((_, line, _) => lines.Add(line));

    public IReadOnlyList<string> Lines => lines;

    public void Dispose() => CLogConsole.Use((level, line, _) => Console.Error.WriteLine($"{level}: {line}"));
}
