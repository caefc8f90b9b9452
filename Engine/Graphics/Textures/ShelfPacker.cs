namespace Engine;

/// <summary>Finds places for many small rectangles in a large one, in rows of similar height. It packs tightest when the highest come first.</summary>
public sealed class ShelfPacker(int width, int height)
{
    private readonly List<Shelf> shelves = [];
    private int usedHeight;

    public int Width => width;
    public int Height => height;

    /// <summary>The lower left corner; null when there is no room left.</summary>
    public (int X, int Y)? Place(int wide, int high)
    {
        foreach (var shelf in shelves)
        {
            var fits = high <= shelf.Height && high * 4 >= shelf.Height * 3 && shelf.Used + wide <= width;
            if (!fits)
                continue;

            shelf.Used += wide;
            return (shelf.Used - wide, shelf.Y);
        }
        if (wide > width || usedHeight + high > height)
            return null;

        shelves.Add(new Shelf { Y = usedHeight, Height = high, Used = wide });
        usedHeight += high;
        return (0, usedHeight - high);
    }

    private sealed class Shelf
    {
        public int Y;
        public int Height;
        public int Used;
    }
}
