using System.Numerics;

namespace Engine;

/// <summary>How a text is set. Heights and distances count in ems.</summary>
/// <param name="MinSize">Text that does not fit shrinks down to this size; 0 keeps it as it is.</param>
internal readonly record struct TextFormat(Font Font, float Size, float MinSize, float LineHeight, float Tracking, bool Bold, bool Wrap, bool HasTags);

/// <summary>One line of a text as it was laid out.</summary>
/// <param name="CharacterCount">Characters of the text without its tags. A blank or line end between two lines belongs to the second one.</param>
public sealed record TextLine(int CharacterCount, float Width);

/// <summary>A letter or an inline icon in its place: that of its baseline's left end, from the area's lower left corner.</summary>
internal readonly record struct PlacedGlyph(FontFace? Face, ushort Glyph, string? Icon, Vector2 Position, Color? Color);
