namespace Engine;

public readonly record struct ContentFault(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}

/// <summary>Collects everything that is wrong with content files, so that one run lists all faults.</summary>
public sealed class ContentFaults
{
    private readonly List<ContentFault> all = [];

    public IReadOnlyList<ContentFault> All => all;
    public bool Any => all.Count > 0;

    /// <summary>A fault that is there already, such as one in a style that many use, is not told again.</summary>
    public void Add(string file, int line, string text)
    {
        var fault = new ContentFault(file, line, text);
        lock (all)
            if (!all.Contains(fault))
                all.Add(fault);
    }

    public override string ToString() => string.Join('\n', all);
}
