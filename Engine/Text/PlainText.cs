namespace Engine;

/// <summary>Shows a text as it is written, tags included.</summary>
public sealed class PlainText() : TextGraphic(hasTags: false)
{
    /// <summary>The width of another text when nothing limits it.</summary>
    internal float WidthOf(string text) => SizeOf(text).X;
}
