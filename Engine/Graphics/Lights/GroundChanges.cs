using System.Numerics;

namespace Engine;

/// <summary>
/// Where the light on the ground is another one than in the kept picture: under the shadows of all that moves, and around
/// flashes. Only there the ground is drawn anew, which saves more than half of it.
/// </summary>
internal static class GroundChanges
{
    /// <summary>How far the soft edge of a shadow reaches.</summary>
    private const float Edge = 0.15f;

    private static List<Change> changes = [];

    /// <summary>Figures may have the shadows of the picture before, see <see cref="SunShadow"/>: those of fast ones would be cut off.</summary>
    private static List<Change> lastChanges = [];

    private static Vector3 towardsSun;

    public static void Begin(Vector3 towardsSun)
    {
        GroundChanges.towardsSun = towardsSun;
        (changes, lastChanges) = (lastChanges, changes);
        changes.Clear();
    }

    /// <summary>The shadow runs from below the box to where its upper edge throws it. All places are level where somebody moves.</summary>
    public static void AddShadow(in Bounds box)
    {
        var reach = new Vector2(towardsSun.X, towardsSun.Z) * -MathF.Max(box.Max.Y, 0) / MathF.Max(towardsSun.Y, 0.05f);
        changes.Add(new Change(new Vector2(box.Min.X - Edge, box.Min.Z - Edge), new Vector2(box.Max.X + Edge, box.Max.Z + Edge), reach));
    }

    public static void AddFlash(Vector3 at, float reach) =>
        changes.Add(new Change(new Vector2(at.X - reach, at.Z - reach), new Vector2(at.X + reach, at.Z + reach), Vector2.Zero));

    public static bool Touch(in GroundPatch patch) => Touch(changes, patch) || Touch(lastChanges, patch);

    private static bool Touch(List<Change> changes, in GroundPatch patch)
    {
        foreach (var change in changes)
            if (change.Touches(patch))
                return true;
        return false;
    }

    /// <summary>A rectangle on its way from one place to another.</summary>
    private readonly record struct Change(Vector2 Min, Vector2 Max, Vector2 Way)
    {
        public bool Touches(in GroundPatch patch)
        {
            var (from, to) = (0f, 1f);
            return Narrow(patch.Min.X - Max.X, patch.Max.X - Min.X, Way.X, ref from, ref to)
                && Narrow(patch.Min.Y - Max.Y, patch.Max.Y - Min.Y, Way.Y, ref from, ref to);
        }

        /// <summary>Keeps the part of the way on which it is between two places of one axis. False when nothing is left.</summary>
        private static bool Narrow(float low, float high, float way, ref float from, ref float to)
        {
            if (MathF.Abs(way) < 1e-4f)
                return low <= 0 && high >= 0;

            (low, high) = way > 0 ? (low / way, high / way) : (high / way, low / way);
            (from, to) = (MathF.Max(from, low), MathF.Min(to, high));
            return from <= to;
        }
    }
}
