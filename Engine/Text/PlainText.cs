namespace Engine;

/// <summary>Shows a text as it is written, tags included.</summary>
public sealed class PlainText : TextGraphic
{
    public PlainText() => SetFormat(Format with { HasTags = false });
}
