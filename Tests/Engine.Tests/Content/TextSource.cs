namespace Engine.Tests;

/// <summary>Content files that stand in the test itself, by folder kind and name.</summary>
internal sealed class TextSource(params (string Name, string Text)[] files) : ContentSource
{
    /// <summary>Stands for pictures, sounds and other assets.</summary>
    public Func<Type, string, Asset?> Assets { get; init; } = (_, _) => null;

    public override IEnumerable<string> TextNames => files.Select(file => file.Name);

    public override string ReadText(string name) => files.First(file => file.Name == name).Text;

    public override Asset? Find(Type type, string name) => Assets(type, name);
}
