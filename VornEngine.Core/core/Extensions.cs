/*
 * Runs an action on each element at once, in enumeration order.
 */
namespace VornEngine;

public static class Extensions
{
    public static void ForEach<T>(this IEnumerable<T> pIe, Action<T> pAction)
    {
        foreach (var item in pIe)
            pAction(item);
    }
}
