/*
 * Arranges children in a grid whose column count is either fixed or derived from the width at
 * hand. LayoutGroup calls PreferredSize when others ask how much room the grid needs, and Arrange
 * once per axis to place the children. Both count columns and rows the same way, and the height
 * relies on the width being set already, since that decides how many rows there are.
 */
using System.Numerics;

namespace Engine;

/// <summary>Children in equal cells, row by row from the upper left corner.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cellSize = new(100), spacing;
    private int columns;
    private bool stretchWidth;

    [Authored]
    public Vector2 CellSize
    {
        get => cellSize;
        set => LayoutPass.Change(this, ref cellSize, value);
    }

    [Authored]
    public Vector2 Spacing
    {
        get => spacing;
        set => LayoutPass.Change(this, ref spacing, value);
    }

    /// <summary>0 puts as many side by side as there is room for.</summary>
    [Authored]
    public int Columns
    {
        get => columns;
        set => LayoutPass.Change(this, ref columns, value);
    }

    /// <summary>Widens the cells until they fill their row.</summary>
    [Authored]
    public bool StretchWidth
    {
        get => stretchWidth;
        set => LayoutPass.Change(this, ref stretchWidth, value);
    }

    protected override float PreferredSize(Axis axis)
    {
        var count = Children.Count;
        // Without fixed columns, the preferred width is that of all children in one row, while the
        // height follows from the columns that fit the present width.
        var inRow = columns > 0 ? columns : axis == Axis.Horizontal ? Math.Max(1, count) : ColumnsIn(Rectangle.Rect.Width - Measure.Along(Padding, Axis.Horizontal));
        return Measure.Along(Padding, axis) + Length(axis, axis == Axis.Horizontal ? Math.Min(inRow, count) : (count + inRow - 1) / inRow);
    }

    protected override void Arrange(Axis axis)
    {
        var children = Children;
        var room = Rectangle.Rect.Size - new Vector2(Measure.Along(Padding, Axis.Horizontal), Measure.Along(Padding, Axis.Vertical));
        var inRow = columns > 0 ? columns : ColumnsIn(room.X);
        // The cells and the gaps between them fill the room exactly: room 350, spacing 10 and 3
        // columns give 360 / 3 - 10 = 110. Cells never get narrower than CellSize.
        var cell = stretchWidth ? cellSize with { X = Math.Max(cellSize.X, (room.X + spacing.X) / inRow - spacing.X) } : cellSize;
        // Rows are rounded up, so 7 children in 3 columns take (7 + 2) / 3 = 3 rows.
        var (lines, free) = axis == Axis.Horizontal ? (Math.Min(inRow, children.Count), room.X) : ((children.Count + inRow - 1) / inRow, room.Y);
        var start = axis == Axis.Horizontal
            ? Padding.Left + (free - Length(axis, lines, cell)) * Align.Share().X
            : Padding.Top + (free - Length(axis, lines, cell)) * (1 - Align.Share().Y);
        for (var i = 0; i < children.Count; i++)
        {
            var line = axis == Axis.Horizontal ? i % inRow : i / inRow;
            Place(children[i], axis, start + line * Measure.Along(cell + spacing, axis), Measure.Along(cell, axis));
        }
    }

    /// <summary>
    /// Never below 1, because callers divide by it. A last column needs no spacing after it, hence
    /// the added spacing: width 320 with cells of 100 and spacing 10 gives 330 / 110 = 3. The small
    /// allowance keeps a float error from dropping a column.
    /// </summary>
    private int ColumnsIn(float width)
    {
        const float rounding = 0.001f;
        var step = cellSize.X + spacing.X;
        return step > 0 ? Math.Max(1, (int)((width + spacing.X + rounding) / step)) : 1;
    }

    private float Length(Axis axis, int lines) => Length(axis, lines, cellSize);

    private float Length(Axis axis, int lines, Vector2 cell) => lines * Measure.Along(cell, axis) + Math.Max(0, lines - 1) * Measure.Along(spacing, axis);
}
