/*
 * Turns a text into cells measured in ems, breaks these into lines and places them as glyphs in an
 * area. SetText comes first: it parses, measures and finds the natural size. HeightIn and Arrange
 * then break the same cells at other widths, and Arrange also picks the size and fills the glyphs.
 * The lines are shared working state that each break replaces, so GetLines and WidestLine speak of
 * the latest break, while the glyphs stay as Arrange left them.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Breaks a text into lines and places its letters. Measures are kept in ems, so that shrinking costs little.</summary>
internal sealed class TextLayout
{
    /// <summary>The height of inline icons, in ems.</summary>
    public const float IconSize = 1.25f;

    private const float IconDrop = 0.27f;
    private const int ShrinkSteps = 6;

    /// <summary>
    /// Runs parallel to the cells: the same index means the same character in both.
    /// </summary>
    private readonly List<RichCharacter> characters = [];
    private readonly List<Cell> cells = [];
    private readonly List<Line> lines = [];
    private readonly List<PlacedGlyph> glyphs = [];
    private TextFormat format;
    /// <summary>
    /// Whether the latest BreakLines had to end a line inside a word.
    /// </summary>
    private bool cutsWords;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>The size in use: the format's, or less where the text had to shrink.</summary>
    public float Size { get; private set; }

    /// <summary>The height of capitals, in ems.</summary>
    public float CapHeight { get; private set; }

    /// <summary>The size that the text takes when nothing limits it.</summary>
    public Vector2 NaturalSize { get; private set; }

    public float WidestLine => Widest() * Size;

    public void SetText(string text, TextFormat newFormat)
    {
        format = newFormat;
        CapHeight = format.Font.FaceOf('H', format.Bold).CapHeight;
        RichText.Parse(text, format.HasTags, characters);
        cells.Clear();
        foreach (var character in characters)
            cells.Add(Measure(character));
        // Without a limit only line ends break, which gives the natural size.
        BreakLines(float.PositiveInfinity);
        NaturalSize = new Vector2(Widest(), lines.Count * format.LineHeight) * format.Size;
    }

    /// <summary>The height in an area of this width, at the full size.</summary>
    public float HeightIn(float width)
    {
        if (!format.Wrap || width >= NaturalSize.X)
            return NaturalSize.Y;

        // Widths are divided by the size to get ems: 60 units at size 20 allow 3 ems.
        BreakLines(width / format.Size);
        return lines.Count * format.LineHeight * format.Size;
    }

    /// <summary>Places the letters in an area, shrinking the text if it must.</summary>
    public void Arrange(Vector2 area, Align align)
    {
        Size = FittingSize(area);
        // FittingSize leaves the lines of its last trial behind, so they are broken again for the
        // chosen size.
        BreakLines(format.Wrap ? area.X / Size : float.PositiveInfinity);
        glyphs.Clear();
        var share = align.Share();
        // The block reaches from the last baseline to the top of the first line's capitals. Two
        // lines at size 20, with line height 1.25 and capitals of 0.7, make 39 units; centred in
        // 50, their baselines lie at 30.5 and 5.5.
        var blockHeight = ((lines.Count - 1) * format.LineHeight + CapHeight) * Size;
        var baseline = (area.Y - blockHeight) * share.Y + blockHeight - CapHeight * Size;
        foreach (var line in lines)
        {
            PlaceLine(line, (area.X - line.Width * Size) * share.X, baseline);
            baseline -= format.LineHeight * Size;
        }
    }

    public void GetLines(List<TextLine> into)
    {
        into.Clear();
        for (var i = 0; i < lines.Count; i++)
        {
            var count = 0;
            // Counting starts at the previous line's end, not at this line's start, so the skipped
            // blank or line end is included. "ab cd" broken at its blank gives 2 and 3.
            for (var cell = i == 0 ? 0 : lines[i - 1].End; cell < lines[i].End; cell++)
                count += characters[cell].Length;
            into.Add(new TextLine(count, lines[i].Width * Size));
        }
    }

    /// <summary>
    /// The cells are read while the caller enumerates, so no text may be set meanwhile.
    /// </summary>
    public IEnumerable<string> IconNames() => cells.Select(cell => cell.Icon).OfType<string>().Distinct();

    private float FittingSize(Vector2 area)
    {
        if (format.MinSize <= 0 || format.MinSize >= format.Size || Fits(format.Size, area, mayCutWords: false))
            return format.Size;

        // Words rather shrink than break, but one that is too long for any size does not make the whole text tiny.
        Fits(format.MinSize, area, mayCutWords: false);
        var mayCutWords = cutsWords;
        if (mayCutWords && Fits(format.Size, area, mayCutWords))
            return format.Size;

        // Halves the range six times: from 9 to 18, a fitting 13.5 leaves 13.5 to 18, and the end
        // is within about 0.14 of the limit. When no trial fits, the smallest size remains.
        float low = format.MinSize, high = format.Size;
        for (var i = 0; i < ShrinkSteps; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = Fits(middle, area, mayCutWords) ? (middle, high) : (low, middle);
        }
        return low;
    }

    private bool Fits(float size, Vector2 area, bool mayCutWords)
    {
        const float rounding = 0.01f;
        BreakLines(format.Wrap ? area.X / size : float.PositiveInfinity);
        // One line is accepted in an area of any height, so a low rectangle alone does not shrink
        // it.
        return (mayCutWords || !cutsWords) && Widest() * size <= area.X + rounding && lines.Count * format.LineHeight * size <= Math.Max(area.Y, format.LineHeight * size) + rounding;
    }

    private void PlaceLine(Line line, float x, float baseline)
    {
        for (var i = line.Start; i < line.End; i++)
        {
            var cell = cells[i];
            if (i > line.Start)
                x += Kerning(cells[i - 1], cell) * Size;
            var drop = cell.Icon == null ? 0 : IconDrop * Size;
            // A background has no width of its own and moves back over the cell before it.
            var back = i > line.Start && LabelIcon.IsBackground(cell.Icon) ? (cells[i - 1].Advance + format.Tracking) * Size : 0;
            glyphs.Add(new PlacedGlyph(cell.Face, cell.Glyph, cell.Icon, new Vector2(x - back, baseline - drop), cell.Color));
            x += (cell.Advance + format.Tracking) * Size;
        }
    }

    private Cell Measure(RichCharacter character)
    {
        if (character.Icon != null)
        {
            var shape = LabelIcon.FindSprite(character.Icon)?.Size ?? Vector2.Zero;
            // Keeps the sprite's proportions: 64 by 32 gives 2.5 ems. A missing sprite takes no
            // width.
            var width = shape.Y > 0 && !LabelIcon.IsBackground(character.Icon) ? IconSize * shape.X / shape.Y : 0;
            return new Cell(character.CodePoint, null, 0, character.Icon, width, character.Color);
        }
        // Such characters still get a cell, since indices must match and BreakLines looks for line
        // ends.
        if (!IsVisible(character.CodePoint))
            return new Cell(character.CodePoint, null, 0, null, 0, null);

        var face = format.Font.FaceOf(character.CodePoint, format.Bold || character.Bold);
        var (glyph, advance) = face.Glyph(character.CodePoint);
        return new Cell(character.CodePoint, face, glyph, null, advance, character.Color);
    }

    /// <summary>Fonts draw boxes for line ends, joiners and marks that only tell how others should look.</summary>
    private static bool IsVisible(int codePoint) =>
        codePoint is not (>= 0xFE00 and <= 0xFE0F) && CharUnicodeInfo.GetUnicodeCategory(codePoint) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate);

    /// <summary>
    /// Fills each line as far as it goes, then returns to the last possible break. With letters and
    /// blanks 1 em wide and a width of 3, "ab cd" overflows at "c" and breaks at the blank into two
    /// lines of 2 ems.
    /// </summary>
    private void BreakLines(float width)
    {
        // A label that has taken the width of its text keeps it on one line.
        const float rounding = 0.001f;
        lines.Clear();
        cutsWords = false;
        int start = 0, lastBreak = -1;
        float used = 0, usedAtBreak = 0;
        for (var i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            if (cell.CodePoint == '\n')
            {
                EndLine(i, used, i + 1);
                continue;
            }
            if (cell.CodePoint == ' ' || (i > start && LineBreaks.IsAllowedBetween(cells[i - 1].CodePoint, cell.CodePoint)))
                (lastBreak, usedAtBreak) = (i, used);

            used += cell.Advance + format.Tracking + (i > start ? Kerning(cells[i - 1], cell) : 0);
            // A blank may stick out over the edge, and the first cell of a line stays however wide
            // it is; otherwise the loop would not advance.
            if (used - format.Tracking <= width + rounding || cell.CodePoint == ' ' || i == start)
                continue;

            var end = lastBreak > start ? lastBreak : i;
            cutsWords |= lastBreak <= start;
            var next = cells[end].CodePoint == ' ' ? end + 1 : end;
            EndLine(end, end == i ? used - cell.Advance - format.Tracking : usedAtBreak, next);
            // Cells behind the break are measured again as part of the next line.
            i = next - 1;
        }
        // Runs for an empty text too, so there is at least one line.
        EndLine(cells.Count, used, cells.Count);

        void EndLine(int end, float lineWidth, int next)
        {
            // The room behind the last letter does not count towards the width.
            lines.Add(new Line(start, end, Math.Max(0, lineWidth - format.Tracking)));
            (start, lastBreak, used) = (next, -1, 0);
        }
    }

    private float Widest()
    {
        var widest = 0f;
        foreach (var line in lines)
            widest = Math.Max(widest, line.Width);
        return widest;
    }

    private static float Kerning(Cell first, Cell second) =>
        first.Face != null && first.Face == second.Face ? first.Face.Kerning(first.CodePoint, second.CodePoint) : 0;

    private readonly record struct Cell(int CodePoint, FontFace? Face, ushort Glyph, string? Icon, float Advance, Color? Color);

    /// <summary>
    /// End is exclusive; a blank or line end that was skipped lies between it and the next Start.
    /// </summary>
    private readonly record struct Line(int Start, int End, float Width);
}
