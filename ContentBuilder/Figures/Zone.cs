namespace ContentBuilder;

/// <summary>The zone number of a triangle: its paint and whether another piece covers it.</summary>
internal static class Zone
{
    public static int Painted(int zone, int paint) => paint * 2 + (zone & 1);

    public static int Covered(int zone) => zone | 1;

    public static bool IsCovered(int zone) => (zone & 1) != 0;

    public static int PaintOf(int zone) => zone / 2;
}
