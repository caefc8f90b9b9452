namespace Engine;

/// <summary>Shows a text as it is written, tags included.</summary>
public sealed class PlainText() : TextGraphic(hasTags: false)
{
    /// <summary>The width of the text when nothing limits it.</summary>
    internal float NaturalWidth => Layout.NaturalSize.X;
}
