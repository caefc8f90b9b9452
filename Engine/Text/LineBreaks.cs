namespace Engine;

/// <summary>Where a line may end without a space: between Chinese and Japanese characters, but not before closing marks.</summary>
internal static class LineBreaks
{
    private const string NeverStartsLine = "、。，．・！？：；％）］｝」』】〉》〜ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…";
    private const string NeverEndsLine = "（［｛「『【〈《";

    public static bool IsAllowedBetween(int before, int after) =>
        (IsIdeographic(before) || IsIdeographic(after))
        && !Contains(NeverStartsLine, after)
        && !Contains(NeverEndsLine, before)
        && after != ' ';

    private static bool Contains(string marks, int codePoint) => codePoint <= char.MaxValue && marks.Contains((char)codePoint);

    private static bool IsIdeographic(int codePoint) =>
        codePoint is >= 0x3000 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000;
}
