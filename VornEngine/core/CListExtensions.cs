using Engine;

namespace VornEngine;

public static class CListExtensions
{
    /// <summary>Destroyed objects count as missing.</summary>
    public static List<T> NotNullElements<T>(this IEnumerable<T?> source) where T : class =>
        [.. source.OfType<T>().Where(element => element is not EngineObject { } o || o.Exists())];

    /// <summary>Every order is as likely as the others.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count - 1; n > 0; n--)
        {
            var k = SharedRandom.Range(0, n + 1);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }
}
