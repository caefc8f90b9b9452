using System.Numerics;

namespace ContentBuilder;

internal static class Sizes
{
    /// <summary>Three numbers are a size each way, one counts for all.</summary>
    public static Vector3 Of(float[] numbers) => numbers.Length == 3 ? new Vector3(numbers) : new Vector3(numbers.FirstOrDefault(1));
}
