namespace Engine.Tests;

/// <summary>Content files that stand in the test itself, by folder kind and name.</summary>
internal sealed class TextSource(params (string Name, string Text)[] files) : ContentSource
{
    public override IEnumerable<string> TextNames => files.Select(file => file.Name);

    public override string ReadText(string name) => files.First(file => file.Name == name).Text;
}
